/*
 * Turns a table row into a typed skill and answers what it costs, reaches and requires for a given
 * creature. The describe methods bind columns to fields; ReadNames must run after that, before the
 * enum fields or the tick times are used. Since creatures share the row, their differences come
 * from the modifier container of each creature, and the modified values are not stored here.
 * Operation objects are built on first request and kept. Conditions of use are texts in the row,
 * compared with the state of the battle at the moment of asking.
 */
#include "skill/SkillData.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/DamageFlag.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "core/GameManager.h"
#include "core/base/Numbers.h"
#include "core/base/Record.h"
#include "skill/CoolTimeManager.h"
#include "skill/SkillController.h"
#include "skill/operations/OperationData.h"
#include "skill/operations/SkillModifierContainer.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonManager.h"

// Both tables hold the same kind of row, and SkillDataContainer reads them under these two names.
static const Table<SkillData> table("SkillTable");
static const Table<SkillData> moreSkills("SkillTable1");

void SkillData::describe(Shape& shape) {
    shape.FIELDS(SkillGradeType, SkillAttrType, Index, TriggerType, TriggerValue, TriggerRatio,
                 TriggerDisabled, TriggerFlag, ActiveCondition, Mp, ReqHpRatio, CoolTimeMs, InitialCoolTimeMs,
                 DurationTimeMs, TickTimeValue, TargetType, TargetCount, MaxRangeMm, FireTargetRangeMm,
                 RetargetOnFire, ViewTargetWhileUse, UseMyDirectionWhileUse);
    // Column numbers start at 1, array positions at 0: Operations[0] reads the columns ending in
    // 1.
    for (int i = 0; i < MaxOperationCount; ++i) Operations[i].describe(shape, toText(i + 1));
    shape.FIELDS(NextIndex, FollowLevelIndex, FollowModifyIndex);
    shape.key(Index);
    shape.refers(NextIndex, "SkillTable");
    shape.refers(FollowLevelIndex, "SkillTable");
    shape.refers(FollowModifyIndex, "SkillTable");
}

void OperationColumns::describe(Shape& shape, const std::string& number) {
    const auto column = [&](const char* name, auto& field) {
        // The name is put together from three parts: "DelayMs" with number 2 is the column
        // "OperationDelayMs2". The texts must match the table, whatever the fields are called;
        // "Type" fills TypeName, for instance.
        shape.field("Operation" + (name + number), field);
    };
    column("Type", TypeName);
    column("TargetType", TargetTypeName);
    column("TargetSelectType", TargetSelectType);
    column("AreaOffsetMm", AreaOffsetMm);
    column("RadiusMm", RadiusMm);
    column("Width", Width);
    column("Angle", Angle);
    column("Direction", ForcedDirection);
    column("Value", Values);
    column("ValueLevelFactor", ValueFactors);
    column("DelayMs", DelayMs);
    column("State", State);
    column("DurationMs", DurationMs);
    column("TickTimeMs", TickTimeMs);
    column("ReqSkillIndex", ReqSkillIndex);
    column("ConditionType", ConditionTypeName);
    column("ConditionValue", ConditionValues);
    column("ReverseCheck", ReverseCheck);
    column("HitChance", HitChance);
    column("FireChance", FireChance);
    column("MaxAccCount", MaxAccCount);
    column("Flags", FlagNames);
    shape.refers(State, "StateTable");
    shape.refers(ReqSkillIndex, "SkillTable");
}

// ---- What the row says in texts

namespace {
template <class T>
void readName(const std::string& name, T& value) {
    // An empty text gives the enum's zero value instead of reaching the parser, which throws on an
    // unknown name.
    value = name.empty() ? T() : EnumParser::Parse<T>(name);
}
template <class T>
void readNames(const List<std::string>& names, List<T>& values) {
    values = New;
    // Here an empty text gets no such exception and goes to the parser like any other.
    for (const std::string& name : names) values.add(EnumParser::Parse<T>(name));
}
}  // namespace

void SkillData::ReadNames() {
    readName(SkillAttrType, SkillAttrTypeEnum);
    // An attribute without a namesake in DamageFlag becomes None and does not throw, unlike the
    // other names read here.
    DamageAttrTypeEnum = enumNamed<DamageFlag>(SkillAttrType).value_or(DamageFlag::None);
    readName(TriggerType, SkillTriggerType);
    readNames(TriggerFlag, SkillTriggerFlag);
    // Only the first entry names the condition. CanActiveTrigger reads the others as value,
    // comparer and an optional permission.
    readName(ActiveCondition.isEmpty() ? "" : ActiveCondition.first(), ActiveConditionType);
    readName(TargetType, SkillTargetType);
    for (OperationColumns& operation : Operations) {
        readName(operation.TypeName, operation.Type);
        readName(operation.TargetTypeName, operation.TargetType);
        readName(operation.ConditionTypeName, operation.ConditionType);
        readNames(operation.FlagNames, operation.Flags);
        // An empty list becomes three zeros, so positions 0 to 2 can be read. A list with fewer
        // entries is kept as it is.
        if (operation.DelayMs.isEmpty()) operation.DelayMs = {0, 0, 0};
    }
    // Started afresh, so a second run does not double the ticks. The count before each addition
    // serves as the index: 0, 1, 2.
    TickTime = New;
    for (const std::string& text : TickTimeValue) TickTime.add(CreateTickTimeData(TickTime.count(), text));
}

Shared<SkillTickTime> SkillData::CreateTickTimeData(int tickIndex, const std::string& text) {
    Shared<SkillTickTime> tick = New;
    tick->TickIndex = tickIndex;
    // In "500[1:3]" the brackets are at 3 and 7, which gives 500 ms and the operations 1 and 3. In
    // "500" nothing is found, the whole text is the time, and the empty list stands for all
    // operations.
    const size_t open = text.find('['), close = text.find(']');
    tick->TickMs = parseInt(text.substr(0, open)).value_or(0);
    // The second test is needed for "500[1": a missing bracket yields npos, which is greater than
    // any position.
    if (open < close && close != text.npos) {
        for (const std::string& number : split(text.substr(open + 1, close - open - 1), ":")) {
            tick->OperationNo.add(parseInt(number).value_or(0));
        }
    }
    return tick;
}

// ---- Its operations

const std::array<Shared<OperationData>, SkillData::MaxOperationCount>& SkillData::GetOperationDataAll()
    const {
    // The first entry stands for the whole array, since all five are made together.
    if (!_operationData[0]) {
        for (int i = 0; i < MaxOperationCount; ++i) _operationData[i] = make<OperationData>(*this, i + 1);
    }
    return _operationData;
}
Shared<OperationData> SkillData::GetOperationDataNo(int operationNo) const {
    // Numbers 1 to 5 become positions 0 to 4. A 0 quietly yields none, while a number such as 6 is
    // also logged.
    if (IsValidOperationNo(operationNo)) return GetOperationDataAll()[operationNo - 1];
    if (operationNo != 0) DebugLog::LogWarning("오퍼레이션 번호 오류");
    return nullptr;
}
int SkillData::GetOperationCount() const {
    // Counts the slots in use, wherever they are. With slots 1 and 3 filled the result is 2, so it
    // is not the highest operation number.
    return static_cast<int>(std::count_if(Operations.begin(), Operations.end(), [](const auto& operation) {
        return operation.Type != OperationType::None;
    }));
}

// ---- For one creature

int SkillData::GetModified(const Ref<BattleCreature>& firedCreature, OperationFieldType fieldType,
                           int original) const {
    // The answer is 0, not the original value. Callers that need the row's own number without a
    // creature must test for that themselves.
    if (!firedCreature) return 0;
    return firedCreature->SkillController->ModifierContainer->GetModifiedInt(Index, 0, fieldType, 0,
                                                                             original);
}
int SkillData::GetMp(const Ref<BattleCreature>& firedCreature) const {
    return GetModified(firedCreature, OperationFieldType::SkillMp, Mp);
}
int SkillData::GetCoolTimeMs(const Ref<BattleCreature>& firedCreature) const {
    return GetModified(firedCreature, OperationFieldType::SkillCoolTimeMs, CoolTimeMs);
}
int SkillData::GetMaxRangeMm(const Ref<BattleCreature>& firedCreature) const {
    return GetModified(firedCreature, OperationFieldType::SkillMaxRangeMm, MaxRangeMm);
}
int SkillData::GetTargetCount(const Ref<BattleCreature>& firedCreature) const {
    // Falling back to 0 would be wrong here, because a target count of 0 means all.
    return firedCreature ? GetModified(firedCreature, OperationFieldType::SkillTargetCount, TargetCount)
                         : TargetCount;
}
SkillTargetType SkillData::GetSkillTargetType(const Ref<BattleCreature>& firedCreature) const {
    if (!firedCreature) return ::SkillTargetType::Myself;
    return firedCreature->SkillController->ModifierContainer->GetModifiedT(
        Index, 0, OperationFieldType::SkillTargetType, 0, SkillTargetType);
}

int SkillData::GetRequireMpBySkillLevel(const Ref<BattleCreature>& firedCreature) const {
    // The modifiers come first and the level's share is taken from their result, so a modifier
    // also changes what each level adds.
    return MpAtLevel(firedCreature, GetMp(firedCreature));
}
int SkillData::GetOriginalMpBySkillLevel(const Ref<BattleCreature>& firedCreature) const {
    return MpAtLevel(firedCreature, Mp);
}
/// Each level adds a hundredth.
int SkillData::MpAtLevel(const Ref<BattleCreature>& firedCreature, int mp) const {
    if (mp == 0 || !firedCreature) return mp;
    // Level 1 adds nothing. At level 11 a cost of 50 grows by 10 hundredths, which is 5, to 55; at
    // level 4 a cost of 40 grows by 1.2, rounded to 1, to 41. Halves go to the even number.
    const float added = static_cast<float>(firedCreature->GetUserSkillLevel(*this) - 1) * 0.01f * mp;
    return mp + toInt(roundEven(added));
}

bool SkillData::HasTriggerFlag(::SkillTriggerFlag flag, const Ref<BattleCreature>& firedCreature) const {
    // Without a creature the answer is no, even if the row itself has the flag.
    if (!firedCreature) return false;
    const SkillModifierContainer& modifiers = *firedCreature->SkillController->ModifierContainer;
    // Each flag of the row is passed through the modifiers at its own position. A modifier can
    // thus turn one flag into another, but a row without flags has no position to change.
    for (int i = 0; i < SkillTriggerFlag.count(); ++i) {
        const auto field = OperationFieldType::SkillTriggerFlag;
        if (modifiers.GetModifiedT(Index, 0, field, i, SkillTriggerFlag[i]) == flag) return true;
    }
    return false;
}
bool SkillData::HasTriggerValue(int valueIndex) const {
    // The index counts from 0 and must not be negative.
    return valueIndex < TriggerValue.count();
}
std::string SkillData::GetTriggerValue(const Ref<BattleCreature>& firedCreature, int valueIndex) const {
    // A value that the row lacks is passed on as an empty text, so the modifiers are asked about
    // that position too.
    const std::string value = HasTriggerValue(valueIndex) ? TriggerValue[valueIndex] : "";
    if (!firedCreature) return value;
    return firedCreature->SkillController->ModifierContainer->GetModifiedString(
        Index, 0, OperationFieldType::SkillTriggerValue, valueIndex, value, false);
}

// ---- The condition of its use

bool SkillData::CanActiveTrigger(const Ref<BattleCreature>& firedCreature, bool isAutoUse) const {
    // Without a condition the creature is not touched and may be null; further down it is
    // dereferenced.
    if (ActiveConditionType == SkillActiveConditionType::None) return true;
    // The entries are name, value, comparer and an optional fourth. Even conditions that read
    // neither value nor comparer need the first three, and a shorter row forbids the use.
    if (ActiveCondition.count() < 3) {
        DebugLog::Log("SkillActiveCondition Data Short");
        return false;
    }
    // The player may decide otherwise.
    if (!isAutoUse && ActiveCondition.count() > 3 && equalsIgnoringCase(ActiveCondition[3], "TRUE")) {
        return true;
    }
    return MeetsActiveCondition(*firedCreature, ActiveCondition[1], ActiveCondition[2]);
}

bool SkillData::MeetsActiveCondition(BattleCreature& creature, const std::string& value,
                                     const std::string& comparer) const {
    using enum SkillActiveConditionType;
    const BattleCreatureContainer& creatures = *BattleCreatureContainer::instance;
    // There may be no stage; the two conditions that ask it are then not met.
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    const auto compare = [&](int64_t current) {
        // A value that is not a number meets no condition, not even NotEqual.
        const auto target = parseLong(value);
        return target && CompareConditionValue(current, *target, comparer);
    };
    switch (ActiveConditionType) {
        case BattleType:
            // Compared as text, so the comparer has no effect here.
            return stage && nameOf(stage->CurrentBattleType) == value;
        case BattleDefineCode:
            return stage && stage->BattleDefineData && stage->BattleDefineData->BattleDefineCode == value;
        case EnemyCount:
            // The other team is seen from the creature's side, so the same row works for players
            // and enemies.
            return compare(creatures.GetAliveCreaturesOfOtherTeam(creature.TeamType, New).count());
        case AllyCount:
            return compare(creatures.GetAliveCreaturesOfTeam(creature.TeamType, New).count());
        case SummoneeCount:
            return compare(creatures.GetSummoneeCount(&creature));
        case ChapterIndex:
            return compare(GameManager::CurrentChapter);
        case HpRatio:
            return compare(creature.StatController->GetHpRatioM());
        case MpRatio:
            return compare(creature.StatController->GetMpRatioM());
        case BossExist:
            return !creatures.GetAllBossCreatures().isEmpty();
        case StateCount: {
            // The value holds two things: "X|3" with MoreOrEqual is met from three stacks of the
            // state X upwards. Without the second part there is no count, and the condition is not
            // met.
            const auto parts = split(value, "|");
            const auto count = parts.size() > 1 ? parseLong(parts[1]) : std::nullopt;
            const int stacks = creature.StateController->GetStateStackCount(parts[0], nullptr);
            return count && CompareConditionValue(stacks, *count, comparer);
        }
        case IsCoolTime: {
            const auto skillIndex = parseInt(value);
            // Asks about the skill named in the value, which need not be this one. The comparer is
            // not read, so it cannot be turned round.
            return skillIndex && creature.SkillController->CoolTimeManager->IsInCooltime(*skillIndex);
        }
        default:
            DebugLog::Log("Invalid SkillActiveCondition - " + nameOf(ActiveConditionType));
            return false;
    }
}

bool SkillData::CompareConditionValue(int64_t currentValue, int64_t targetValue,
                                      const std::string& compareTypeString) {
    using enum ValueComparer;
    // An unknown comparer is never met. The current value stands on the left: Less with 300 now
    // and 500 in the row is true.
    const auto comparer = enumNamed<ValueComparer>(compareTypeString);
    if (!comparer) return false;
    switch (*comparer) {
        case Equal:
            return currentValue == targetValue;
        case More:
            return currentValue > targetValue;
        case Less:
            return currentValue < targetValue;
        case MoreOrEqual:
            return currentValue >= targetValue;
        case LessOrEqual:
            return currentValue <= targetValue;
        case NotEqual:
            return currentValue != targetValue;
    }
    return false;
}
