/*
 * Decides whether a condition on an operation holds, by finding its type in a table of small
 * tests. MeetCondition bundles the fired operation, the creature it is on and the argument texts
 * into a Case, and the matching row reads what it needs from there or from the global state of the
 * battle. Arguments go by position, and their meaning differs from row to row.
 */
#include "skill/operations/OperationConditionFactory.h"

#include <array>

#include "battle/BattleCreature.h"
#include "battle/Enemy.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "core/ArgParser.h"
#include "core/GameManager.h"
#include "core/Probability.h"
#include "skill/CoolTimeManager.h"
#include "skill/SkillController.h"
#include "skill/operations/FiredOperationInfo.h"
#include "skill/operations/OperationCondition.h"
#include "skill/operations/OperationType.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"

namespace {
using OperationCondition::CheckType;

/// What a condition is asked about, with its arguments.
struct Case {
    // These are references, so a Case must not outlive the call to MeetCondition that builds it.
    const FiredOperationInfo& fired;
    const Ref<BattleCreature>& applied;
    const List<std::string>& values;

    std::string text(int index) const { return ArgParser::GetValueString(values, index); }
    int number(int index) const { return ArgParser::GetValueInt(values, index, 0); }
    bool hasNumber(int wanted) const {
        // The arguments are alternatives: one match is enough, and an empty list matches nothing.
        for (int i = 0; i < values.count(); ++i) {
            if (number(i) == wanted) return true;
        }
        return false;
    }
    /// The one that the operation is on, unless a flag asks for its firer.
    const Ref<BattleCreature>& creature(int flagIndex) const {
        return ArgParser::GetValueBool(values, flagIndex, false) ? fired.FiredCreature : applied;
    }
    template <class T>
    bool compares(T current, int valueIndex, CheckType otherwise = CheckType::Equal) const {
        // The comparison stands right after its value. With 300 and Less, the test is current <
        // 300, so 250 passes and 300 does not. The value is cast to the type of current because
        // CheckCompareResult takes both as one type.
        const auto type = ArgParser::GetValueEnum(values, valueIndex + 1, otherwise);
        return OperationCondition::Condition::CheckCompareResult(type, static_cast<T>(number(valueIndex)),
                                                                 current);
    }
};

// Null without a creature, for a player and for a creature without enemy data, so Boss and Elite
// are not met for these. The pointer is borrowed from the enemy and is meant for use at once.
const EnemyData* monster(const Case& is) {
    const Ref<BattleCreature>& creature = is.applied;
    return creature && !creature->IsPlayer(true) && creature->enemy ? creature->enemy->enemyData.get()
                                                                    : nullptr;
}

// The getter is a template argument, so each ratio becomes a plain function that fits Row::isMet.
// Arguments: value, comparison, flag for the firer. Without a creature the ratio counts as 0.
template <float (StatController::*ratio)()>
bool comparesRatio(const Case& is) {
    const Ref<BattleCreature>& creature = is.creature(2);
    return is.compares(creature ? ((*creature->StatController).*ratio)() : 0, 0);
}

// Lambdas without captures convert to this plain function pointer, which lets the table be
// constexpr. A new test must therefore take all it needs from its Case or from globals.
struct Row {
    OperationConditionType type;
    bool (*isMet)(const Case&);
};
using enum OperationConditionType;

constexpr Row Rows[] = {
    {Random, [](const Case& is) { return Probability::Random1000(static_cast<float>(is.number(0))); }},
    {HpRatio, comparesRatio<&StatController::HpRatioM>},
    {State,
     [](const Case& is) {
         const auto& creature = is.creature(1);
         const std::string type = is.text(0);
         return !type.empty() && creature && creature->StateController->IsInState(type);
     }},
    {MpRatio, comparesRatio<&StatController::MpRatioM>},
    {StateCount,
     [](const Case& is) {
         // Unlike the ratios, a missing creature fails here instead of counting as 0.
         const std::string type = is.text(0);
         return !type.empty() && is.applied &&
                is.compares(is.applied->StateController->GetStateStackCount(type, nullptr), 1);
     }},
    {SkillLevel,
     [](const Case& is) {
         // Asks the firer, not the creature that the operation is on. The comparison defaults to
         // More, so a value of 5 alone needs level 6.
         const auto& firer = is.fired.FiredCreature;
         return firer && is.compares(firer->GetUserSkillLevel(is.number(0)), 1, CheckType::More);
     }},
    {IsCoolTime,
     [](const Case& is) {
         const auto& creature = is.creature(1);
         return creature && creature->SkillController->CoolTimeManager->IsInCooltime(is.number(0));
     }},
    {BattleDefineCode,
     [](const Case& is) {
         const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
         const std::string code = is.text(0);
         return !code.empty() && stage && stage->CampaignDungeonData &&
                stage->CampaignDungeonData->BattleDefineCode == code;
     }},
    {BattleTypeCode,
     [](const Case& is) {
         const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
         return stage && ArgParser::GetValueEnum(is.values, 0, BattleType::None) == stage->CurrentBattleType;
     }},
    {Boss,
     [](const Case& is) {
         const EnemyData* data = monster(is);
         return data && data->IsBoss;
     }},
    {Elite,
     [](const Case& is) {
         const EnemyData* data = monster(is);
         return data && data->IsElite;
     }},
    {Chapter,
     [](const Case& is) {
         // A chapter of 0 or less is ruled out first, so it cannot match an argument of 0.
         return GameManager::CurrentChapter > 0 && is.hasNumber(GameManager::CurrentChapter);
     }},
    {CreatureIndex, [](const Case& is) { return is.applied && is.hasNumber(is.applied->CreatureIndex()); }},
};
}  // namespace

bool OperationConditionFactory::MeetCondition(OperationConditionType conditionType,
                                              const Shared<FiredOperationInfo>& firedOperationInfo,
                                              const Ref<BattleCreature>& appliedCreature,
                                              const List<std::string>& values, bool reverseCheck) const {
    for (const Row& row : Rows) {
        if (row.type != conditionType) continue;
        // The inequality flips the answer when reverseCheck is set. A test that fails for want of
        // a creature or a stage is thus met in reverse.
        return row.isMet({*firedOperationInfo, appliedCreature, values}) != reverseCheck;
    }
    return true;
}
