#include "battle/Enemy.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(Enemy);

void Enemy::EnemyDead() {
    NOT_BUILT("Enemy::EnemyDead");
}
