#pragma once
#include <string>

#include "core/base/List.h"

struct DBItemInstance;

/// The skill jewels.
class SkillJewelDataContainer {
public:
    void InitManager();
    void ApplyUserDBData(const std::string& presets, const List<Shared<DBItemInstance>>& items);
};
