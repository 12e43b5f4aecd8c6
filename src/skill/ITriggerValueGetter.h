#pragma once
#include <optional>
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"
#include "skill/ValueText.h"

class BattleCreature;

/// A passive skill's own say in which events fire it, as its owner's skill modifiers change it.
/// A value that is missing or empty reads as none.
class ITriggerValueGetter {
public:
    virtual ~ITriggerValueGetter() = default;
    virtual bool HasTriggerValue(int valueIndex) const = 0;
    /// Empty past the end.
    virtual std::string GetTriggerValue(const Ref<BattleCreature>& firedCreature, int valueIndex) const = 0;

    template <class T>
    std::optional<T> GetTriggerValueT(const Ref<BattleCreature>& firedCreature, int valueIndex) const {
        const std::string text = GetTriggerValue(firedCreature, valueIndex);
        if (text.empty()) return std::nullopt;
        return To<T>(text);
    }
    /// Whole numbers; a part that is none is 0.
    List<int> GetTriggerValues(const Ref<BattleCreature>& firedCreature, int valueIndex,
                               std::string_view splitter) const;
};
