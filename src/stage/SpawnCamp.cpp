#include "stage/SpawnCamp.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SpawnCamp);

void SpawnCamp::ApplyCampChase() {
    NOT_BUILT("SpawnCamp::ApplyCampChase");
}
void SpawnCamp::ApplyCampAttacked() {
    NOT_BUILT("SpawnCamp::ApplyCampAttacked");
}
void SpawnCamp::BossCreatureDie() {
    NOT_BUILT("SpawnCamp::BossCreatureDie");
}
void SpawnCamp::CampEnded(bool, bool, bool) {
    NOT_BUILT("SpawnCamp::CampEnded");
}
