#pragma once

/// An accessory of the table, and what the player has of it.
struct AccessoryData {
    int AccessoryCount = 0;
    bool HasItem = false;
    bool Equiped = false;
    bool CollectionOptionApplied = false;
    bool CanAwake();
};
