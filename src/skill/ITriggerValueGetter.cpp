/*
 * Reads one trigger value as text and splits it into whole numbers.
 */
#include "skill/ITriggerValueGetter.h"

List<int> ITriggerValueGetter::GetTriggerValues(const Ref<BattleCreature>& firedCreature, int valueIndex,
                                                std::string_view splitter) const {
    const std::string text = GetTriggerValue(firedCreature, valueIndex);
    // The null list tells a missing value from a list of numbers. With "|" as splitter, "10|x|30"
    // gives 10, 0 and 30.
    if (text.empty()) return nullptr;
    List<int> values = New;
    for (const std::string& part : split(text, splitter)) values.add(parseInt(part).value_or(0));
    return values;
}
