/*
 * Finds the model and its renderer below the monster's own object, then drives skin, motion and
 * visibility through them. SetUpSkeletonAnimation has to run first, since the other methods use
 * the two references without a test.
 */
#include "battle/MonsterModel.h"

#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "platform/Model.h"
#include "platform/ModelRenderer.h"
#include "platform/SceneObject.h"

COMPONENT(MonsterModel);

void MonsterModel::SetUpSkeletonAnimation() {
    ModelSkeletonAnimation = object().getInChildren<Model>();
    MeshRenderer = object().getInChildren<ModelRenderer>();
}
void MonsterModel::CheckMeshEnable() {
    MeshRenderer->enabled = !GameManager::SleepMode;
}

void MonsterModel::ApplySkin(const std::string& codeName) {
    if (ModelSkeletonAnimation->setSkin(codeName)) return;
    DebugLog::LogWarning(object().name + "의 Skin" + codeName + "이 없습니다.");
    ModelSkeletonAnimation->setSkin("A1");
}

void MonsterModel::ChangeAnimation(const std::string& motionName, float speed, bool Loop) {
    CurrentAniName = motionName;
    // Track 0 is the one that GetCurrentAniName reads back, so that method tells what is playing,
    // while CurrentAniName holds what was last asked for.
    AnimationTrack = ModelSkeletonAnimation->play(0, motionName, Loop);
    if (AnimationTrack->speed == speed) return;
    CurrentAniSpeed = speed;
    AnimationTrack->speed = speed;
}
std::string MonsterModel::GetCurrentAniName() const {
    const auto playing = ModelSkeletonAnimation->current(0);
    return playing ? playing->name : "";
}
