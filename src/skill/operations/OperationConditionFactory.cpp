#include "skill/operations/OperationConditionFactory.h"

#include "platform/NotBuilt.h"

bool OperationConditionFactory::MeetCondition(OperationConditionType, const Shared<FiredOperationInfo>&,
                                              const Ref<BattleCreature>&, const List<std::string>&,
                                              bool) const {
    NOT_BUILT("OperationConditionFactory::MeetCondition");
    return true;
}
