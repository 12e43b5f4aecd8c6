/*
 * Puts the pictures of the worn wing costume onto the renderers below WingSprite. UpdateWing finds
 * the costume through the character data, loads its pictures and hands them out in child order, or
 * in the order that the parent's PlayerModel holds for that costume; SetUpParent must come first
 * for such an order to count.
 */
#include "battle/PlayerWingModel.h"

#include "battle/PlayerModel.h"
#include "core/GameRoot.h"
#include "core/ResourcesManager.h"
#include "growth/equipment/CostumeData.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "platform/SceneObject.h"
#include "platform/SpriteRenderer.h"
#include "player/CharData.h"

COMPONENT(PlayerWingModel);

void PlayerWingModel::describe(ComponentType& type) {
    type.REFERENCES(WingSprite);
}

void PlayerWingModel::UpdateWing() {
    GameRoot& root = *GameRoot::instance;
    const auto costume =
        root.CostumeManager->CostumeDataDic.get(root.GetCharDataIntValue(CharData::WingCostume));
    // Without a costume row the old pictures stay.
    if (!costume) return;
    const std::string& code = costume->ModelCode;
    ModelCode = ResourcesManager::instance->LoadSprites("Creature/" + code);

    PlayerModel* model = _parent ? _parent->get<PlayerModel>() : nullptr;
    const List<int>* order = model ? model->SpriteData().find(code) : nullptr;
    const auto renderers = WingSprite->allInChildren<SpriteRenderer>();
    const int shown = std::min(ModelCode.count(), static_cast<int>(renderers.size()));
    // An order counts from 1: an entry of 3 picks ModelCode[2].
    for (int i = 0; i < shown; ++i) renderers[i]->sprite = ModelCode[order ? (*order)[i] - 1 : i];
}
