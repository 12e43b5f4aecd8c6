#pragma once

/// What the hero gains and loses with what is worn.
class PlayerEquipStat {
public:
    static void AddWeaponEquipStat(int ItemIndex, bool isAdd);
    static void AddAccessoryEquipStat(int ItemIndex, bool isAdd);
};
