/*
 * Parses comparison texts into conditions and keeps them in a table keyed by the exact text.
 * GetCondition looks there first and turns to CreateFromString only for a text it does not hold,
 * so its callers share one object per text.
 */
#include "skill/operations/OperationCondition.h"

#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "core/base/Text.h"

namespace OperationCondition {
namespace {
// Longer ones come before those that they contain.
constexpr std::pair<std::string_view, CheckType> CompareTokens[] = {
    {"!=", CheckType::NotEqual}, {"==", CheckType::Equal},       {">=", CheckType::MoreOrEqual},
    {">", CheckType::More},      {"<=", CheckType::LessOrEqual}, {"<", CheckType::Less}};

Static<Dictionary<std::string, Shared<Condition>>> activeConditions = New;
}  // namespace

Shared<Condition> Condition::GetCondition(const std::string& conditionString) {
    if (conditionString.empty() || equalsIgnoringCase(conditionString, "none")) return nullptr;
    if (const auto* known = activeConditions->find(conditionString)) return *known;
    const Shared<Condition> condition = CreateFromString(conditionString);
    // A text without a comparison is not stored, so it is searched again at each request.
    if (condition) activeConditions->add(conditionString, condition);
    return condition;
}
Shared<Condition> Condition::CreateFromString(const std::string& conditionString) {
    // The order of the table decides: "Level>=10" is split at ">=" into "Level" and "10", while
    // trying ">" first would leave "=10" as the value.
    for (const auto& [token, type] : CompareTokens) {
        const size_t place = conditionString.find(token);
        if (place == std::string::npos) continue;
        const std::string_view text = conditionString;
        return make<Condition>(Condition{conditionString, std::string(trim(text.substr(0, place))), type,
                                         std::string(trim(text.substr(place + token.size())))});
    }
    return nullptr;
}
std::string Condition::ToString() const {
    for (const auto& [token, type] : CompareTokens) {
        if (type == CheckType) return AttributeName + std::string(token) + CompareValue;
    }
    // None and In have no token, so the two parts are joined bare.
    return AttributeName + CompareValue;
}
}  // namespace OperationCondition
