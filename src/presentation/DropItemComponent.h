#pragma once
#include <string>

#include "platform/Component.h"
#include "platform/Geometry.h"

struct ItemData;
class Label;
class Pool;
class SpriteRenderer;

/// One dropped thing: it jumps out of the monster, shows its name, and flies to the hero.
class DropItemComponent : public Component {
public:
    void describe(ComponentType& type);

    Ref<SpriteRenderer> Icon, SkillStoneIcon;
    // Each pair lies on each other; the second ones are for small things.
    Ref<Label> ItemNameText, ItemNameText2, CurrencyNameText, CurrencyNameText2;
    std::string ItemCode;
    int ItemGrade = 0;
    Shared<Pool> EffectPool;  // of its shine, or none
    Ref<SceneObject> EffectObject;
    bool MoveStart = false;
    float AddedMoveSpeedByDistance = 1;
    float defaultSpeed = 7;  // units a second
    bool isSmall = false;

    void SetDropItem(const std::string& itemCode, int grade, Vec3 position, const Shared<ItemData>& itemData);
    void ReturnComponent();

protected:
    void onFixedStep() override;

private:
    void ShowSkillStone(const Shared<ItemData>& itemData);
    void ShowName(bool isCurrency, const Shared<ItemData>& itemData);
    void JumpOut(Vec3 position);
    void SetItemText();
    void MoveItemStart() { MoveStart = true; }
};
