#include "skill/ITriggerValueGetter.h"

#include "platform/NotBuilt.h"

List<int> ITriggerValueGetter::GetTriggerValues(const Ref<BattleCreature>&, int, std::string_view) const {
    NOT_BUILT("ITriggerValueGetter::GetTriggerValues");
    return New;
}
