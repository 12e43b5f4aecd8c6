#pragma once
#include <string>

#include "core/base/Shared.h"
#include "platform/Component.h"

class BigNumber;
class Button;
class Image;
struct ItemData;
class Label;
struct RewardResult;
class SpriteSelecter;

/// The cell that shows anything the player can own or receive: its icon, its grade as a frame, how much.
class ItemComponent : public Component {
public:
    void describe(ComponentType& type);

    Ref<Image> ItemIcon;
    Ref<SpriteSelecter> IconBackGround;  // by the number of the grade
    Ref<Label> ItemCount;
    Ref<Image> SkillStoneIcon;  // what a stone or jewel belongs to, on top of it
    Ref<Button> DescButton;
    Ref<Label> BottomText;
    Ref<SceneObject> EffectObject;  // of something just received
    std::string ItemCode;
    Shared<ItemData> itemData;  // none for what is no item

    /// An amount of 0 isn't written.
    void SetUpItemIconComponent(const std::string& Code, int64_t value, bool spawnEffect, bool hasInfoButton);
    void SetUpItemIconComponent(const std::string& Code, int value, bool spawnEffect, bool hasInfoButton) {
        SetUpItemIconComponent(Code, int64_t(value), spawnEffect, hasInfoButton);
    }
    void SetUpItemIconComponent(const std::string& Code, const BigNumber& value, bool spawnEffect,
                                bool hasInfoButton);
    void SetUpItemIconComponent(const RewardResult& data, bool spawnEffect, bool hasInfoButton);
    void SetUpItemIconComponentForCurrency(const std::string& Code, const BigNumber& value, bool spawnEffect,
                                           bool hasInfoButton);
    void SetUpItemIconComponentForExp(const std::string& value, bool spawnEffect, bool hasInfoButton);

    void SetItemGradePanel(int grade);
    void ApplyItemNameText(const std::string& code);

private:
    void Reset(const std::string& code, bool spawnEffect, bool hasInfoButton);
    void Show(const std::string& iconPath, int grade, const std::string& amount);
};
