#pragma once

class GameRoot;

/// The registry with all tables, as the title leaves it.
GameRoot& startWithTables();

/// Starts without a login: builds the tables and hands over the data of a new player, which lie in the table
/// "NewPlayer" as the game server's answers would bring them.
void startAsNewPlayer();
