#include "battle/Player.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(Player);

void Player::Dead() {
    NOT_BUILT("Player::Dead");
}
void Player::MakeCharDataDirty(CharData) {
    NOT_BUILT("Player::MakeCharDataDirty");
}
int64_t Player::GetHeroStat(StatType) {
    NOT_BUILT("Player::GetHeroStat");
    return 0;
}
int Player::GetDeadPenaltyRatio() {
    NOT_BUILT("Player::GetDeadPenaltyRatio");
    return 0;
}
void Player::AddPlayerExp(const BigNumber&, bool) {
    NOT_BUILT("Player::AddPlayerExp");
}
bool Player::CanLevelUp() {
    NOT_BUILT("Player::CanLevelUp");
    return false;
}
