/*
 * Keeps the time of one mark on the ground. Its owner fills in the reservation, calls
 * SetWarningSpeed, then WarningUpdate with each step until that returns false, and at last
 * ReturnWarningEffect.
 */
#include "presentation/WarningObject.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "platform/Particles.h"
#include "platform/SceneObject.h"
#include "presentation/WarningObjectPool.h"
#include "skill/operations/ReservedOperationInfo.h"

COMPONENT(WarningObject);

void WarningObject::describe(ComponentType& type) {
    type.REFERENCES(WarningParticles);
}

float WarningObject::DelaySeconds() const {
    return static_cast<float>(reservedOperationInfo->DelayTimeMs) / 1000;
}

void WarningObject::SetWarningSpeed() {
    IsCanceled = false;
    const float delay = DelaySeconds();
    // A delay of 2000 ms gives a speed of 0.5, so particles of one second last two. Without a
    // delay the normal speed avoids a division by zero.
    for (const auto& particles : WarningParticles) particles->speed = delay > 0 ? 1 / delay : 1;
}

bool WarningObject::WarningUpdate(float seconds) {
    if (reservedOperationInfo && OperationInfo && lineType != LineType::None) {
        currentTime += seconds;
        if (currentTime >= DelaySeconds()) return false;
    }
    const Ref<BattleCreature> hero = Player::battleCreature;
    // Cancelling, or a dead or absent hero, ends the mark before its delay is over.
    return !IsCanceled && hero && !hero->StatController->IsDead();
}

void WarningObject::ReturnWarningEffect() {
    WarningObjectPool& pool = **WarningObjectPool::Instance;
    if (isEnemyWarning) {
        pool.ReturnEnemyWarning(this, lineType);
    } else {
        pool.Return(this, lineType);
    }
    currentTime = 0;
}
