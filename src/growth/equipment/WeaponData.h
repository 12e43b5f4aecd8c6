#pragma once

/// A weapon of the table, and what the player has of it.
struct WeaponData {
    int WeaponCount = 0;
    bool HasItem = false;
    bool Equiped = false;
    bool CollectionOptionApplied = false;
    bool CanLearnWeaponSkill();
};
