#pragma once

/// The crafting recipes.
class CraftItemDataContainer {
public:
    void InitManager();
    bool CheckCanCraft(int index, int count);
};
