/*
 * Declares the calls that load skill jewels, add one and ask about them; the class has no fields,
 * so an instance keeps no jewels itself.
 */
#pragma once
#include <string>

#include "core/base/List.h"

struct DBItemInstance;
struct ServerSkillJewelOption;

/// The skill jewels.
class SkillJewelDataContainer {
public:
    void InitManager();
    void ApplyJewelStatAtFirst();
    void ApplyUserDBData(const std::string& presets, const List<Shared<DBItemInstance>>& items);
    void AddSkillJewelItem(int index, const Shared<ServerSkillJewelOption>& option);
    bool HasNewSkillJewel();
    bool MustEquipSkillJewel();
};
