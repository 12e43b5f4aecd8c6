/*
 * Finds targets by walking the whole scene tree for shown objects whose tag is the name of the
 * wanted type, then filters them by distance and cuts the list to the wanted count.
 */
#include "battle/TargetController.h"

#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(TargetController);

namespace {
void collect(SceneObject& object, const std::string& tag, const List<Ref<SceneObject>>& found) {
    // A hidden object is passed over, but its children are still visited.
    if (object.isShown() && object.tag == tag) found.add(&object);
    for (const auto& child : object.children()) collect(*child, tag, found);
}
}  // namespace

List<Ref<SceneObject>> TargetController::GetEnemyTarget(const Ref<SceneObject>& firedCreature,
                                                        TargetType targetType, int targetCount, int _range,
                                                        bool checkRangeToFiredCreature) const {
    List<Ref<SceneObject>> targets = New;
    // None and Myself come before Enemy and find nobody.
    if (targetType < TargetType::Enemy) return targets;
    collect(Runtime::get().top(), nameOf(targetType), targets);
    const bool isMeasured = checkRangeToFiredCreature && firedCreature != Ref<SceneObject>(&object());
    targets.removeIf([&](const Ref<SceneObject>& target) {
        const float distance =
            isMeasured ? (target->worldPosition() - firedCreature->worldPosition()).length() : 0;
        // Unmeasured targets count as distance 0 and stay for a positive _range; one exactly at
        // _range is dropped.
        return distance >= static_cast<float>(_range);
    });
    if (targetCount != 0 && targets.count() > targetCount) targets.resize(targetCount);
    return targets;
}
