#pragma once

/// A companion's weapon, and what the player has of it.
struct FriendWeaponData {
    bool HasItem = false;
    int WeaponCount = 0;
};
