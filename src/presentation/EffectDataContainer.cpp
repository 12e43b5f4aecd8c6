#include "presentation/EffectDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::pair<int, int>, Shared<BeginFireSkillEffectData>>
EffectDataContainer::AddBeginFireSkillData() {
    NOT_BUILT("EffectDataContainer::AddBeginFireSkillData");
    return New;
}
Dictionary<std::pair<int, int>, Shared<BeginOperationEffectData>>
EffectDataContainer::AddBeginOperationData() {
    NOT_BUILT("EffectDataContainer::AddBeginOperationData");
    return New;
}
Dictionary<std::pair<int, int>, Shared<BeginProjectileEffectData>>
EffectDataContainer::AddBeginProjectileData() {
    NOT_BUILT("EffectDataContainer::AddBeginProjectileData");
    return New;
}
Dictionary<std::pair<int, int>, Shared<ReserveOperationEffectData>>
EffectDataContainer::AddReserveOperationData() {
    NOT_BUILT("EffectDataContainer::AddReserveOperationData");
    return New;
}
Dictionary<std::pair<int, int>, Shared<FireOperationEffectData>> EffectDataContainer::AddFireOperationData() {
    NOT_BUILT("EffectDataContainer::AddFireOperationData");
    return New;
}
Dictionary<std::pair<int, int>, Shared<ObjectApproachEffectData>>
EffectDataContainer::AddObjectApproachData() {
    NOT_BUILT("EffectDataContainer::AddObjectApproachData");
    return New;
}
Dictionary<std::pair<int, int>, Shared<EndOperationEffectData>> EffectDataContainer::AddEndOperationData() {
    NOT_BUILT("EffectDataContainer::AddEndOperationData");
    return New;
}
