#include "battle/Player.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(Player);

void Player::MakeCharDataDirty(CharData) {
    NOT_BUILT("Player::MakeCharDataDirty");
}
