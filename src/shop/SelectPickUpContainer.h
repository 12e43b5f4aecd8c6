#pragma once
#include "core/base/List.h"

/// The pick-ups that the player chooses.
class SelectPickUpContainer {
public:
    void InitManager();
    List<std::string> GetUserSelectItemList(const std::string& pickUpCode);
};
