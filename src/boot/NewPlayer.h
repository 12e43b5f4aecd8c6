#pragma once

/// Starts without a login: builds the tables and hands over the data of a new player, which lie in the table
/// "NewPlayer" as the game server's answers would bring them.
void startAsNewPlayer();
