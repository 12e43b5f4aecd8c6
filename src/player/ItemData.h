#pragma once
#include <string>

class Shape;
enum class ItemType : int32_t;

/// An item of the game.
struct ItemData {
    int Index = 0;
    int Grade = 0;
    std::string ItemCode;
    std::string ItemType;
    int SkillStoneIndex = 0;
    std::string ReplaceIcon;
    std::string Exp;  // what the hero gains from one
    void describe(Shape& shape);

    /// None for a text that is no kind of item.
    ::ItemType GetItemType();
    const std::string& GetIconCode() const { return ReplaceIcon.empty() ? ItemCode : ReplaceIcon; }

private:
    ::ItemType E_ItemType{};
};
