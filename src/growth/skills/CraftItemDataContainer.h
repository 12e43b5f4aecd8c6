#pragma once

/// The crafting recipes.
class CraftItemDataContainer {
public:
    void InitManager();
};
