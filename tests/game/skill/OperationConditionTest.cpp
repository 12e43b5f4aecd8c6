/*
 * Checks the conditions that decide whether an operation takes effect, and how comparisons are
 * read from text. A single scene is set up so that hero and monster differ in health, states and
 * cooldowns. The answer then shows which of the two a condition looked at.
 */
#include "FightTest.h"
#include "skill/operations/OperationCondition.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"

namespace {
class OperationConditionTest : public FightTest {
protected:
    // The hero is the one who fired and the monster the one the condition is asked about.
    bool isMet(OperationConditionType type, const List<std::string>& values, bool reverse = false) {
        Shared<FiredOperationInfo> fired = New;
        fired->FiredCreature = &hero;
        return GameRoot::instance->OperationConditionFactory->MeetCondition(type, fired, &monster, values,
                                                                            reverse);
    }
};

TEST_F(OperationConditionTest, EachLooksAtItsOwn) {
    using enum OperationConditionType;
    hero.StatController->Hp = 900;
    monster.StatController->Hp = 500;
    addBody(monster).enemyData->IsBoss = true;
    GameManager::CurrentChapter = 3;
    auto& stage = SceneObject::create().add<CampaignDungeonManager>();
    CampaignDungeonManager::Instance = &stage;
    stage.CurrentBattleType = BattleType::Raid;
    stage.CampaignDungeonData = New;
    stage.CampaignDungeonData->BattleDefineCode = "Raid1";
    const Shared<StateData> burn = New;
    burn->StateType = "Burn";
    burn->MaxStack = 5;
    GameRoot::instance->StateDataContainer.add("Burn", burn);
    fire(
        "'OperationType1':'ModDefence','OperationTargetType1':'Target','OperationState1':'Burn',"
        "'OperationDurationMs1':9000");
    // The skill's operation needs a step to reach the monster. Its 9000 ms far outlast that, so
    // Burn is still there for the cases.
    step();
    hero.SkillController->CoolTimeManager->StartCoolTime(*addSkill(7, "'CoolTimeMs':1000"), 1000, true);
    hero.SkillLevelDictionary.set(7, 4);

    // A last value of "true", in either case, turns the question to the firer: 500 thousandths or
    // less holds for the monster with 500 of 1000, but not for the hero with 900. Likewise the
    // monster has the Burn and the hero the cooldown of skill 7. Without a comparison, level 4
    // passes against 3 but not against 4. Random uses 0 and 1000, where chance has no say.
    const std::tuple<OperationConditionType, List<std::string>, bool> cases[] = {
        {Random, {"0"}, false},
        {Random, {"1000"}, true},
        {HpRatio, {"500", "LessOrEqual"}, true},
        {HpRatio, {"500"}, true},
        {HpRatio, {"499", "more"}, true},
        {HpRatio, {"500", "LessOrEqual", "true"}, false},
        {HpRatio, {"500", "Lesser"}, false},
        {MpRatio, {"0"}, true},
        {State, {"Burn"}, true},
        {State, {"Burn", "TRUE"}, false},
        {State, {""}, false},
        {StateCount, {"Burn", "1"}, true},
        {StateCount, {"Burn", "1", "More"}, false},
        {SkillLevel, {"7", "3"}, true},
        {SkillLevel, {"7", "4"}, false},
        {IsCoolTime, {"7"}, false},
        {IsCoolTime, {"7", "true"}, true},
        {BattleDefineCode, {"Raid1"}, true},
        {BattleDefineCode, {"raid1"}, false},
        {BattleTypeCode, {"Raid"}, true},
        {BattleTypeCode, New, false},
        {Boss, New, true},
        {Elite, New, false},
        {Chapter, {"0", "3"}, true},
        {Chapter, {"0", "2"}, false},
        {CreatureIndex, {"1", "3"}, true},
        {CreatureIndex, {"1"}, false},
    };
    for (const auto& [type, values, expected] : cases) {
        const std::string what = nameOf(type) + " " + (values.isEmpty() ? "" : values.first());
        EXPECT_EQ(isMet(type, values), expected) << what;
        // Reversing has to flip the answer in every case of the table; None below is the
        // exception.
        EXPECT_EQ(isMet(type, values, true), !expected) << what;
    }
    EXPECT_TRUE(isMet(None, New, true)) << "what isn't there is always met";
}

TEST_F(OperationConditionTest, ComparisonsAreReadFromTexts) {
    using OperationCondition::CheckType;
    using OperationCondition::Condition;
    const auto level = Condition::GetCondition(" Level >= 10 ");
    EXPECT_EQ(level->CheckType, CheckType::MoreOrEqual);
    EXPECT_EQ(level->ToString(), "Level>=10");
    // The same text gives the very same object, not just an equal one.
    EXPECT_EQ(Condition::GetCondition(" Level >= 10 "), level);
    // The "!=" is found before the "<" that stands further left, which stays part of the name.
    EXPECT_EQ(Condition::GetCondition("a<b!=c")->AttributeName, "a<b");
    // Text without a comparison gives null, so a caller has to expect it.
    for (const char* none : {"", "NONE", "Level 10"})
        EXPECT_EQ(Condition::GetCondition(none), nullptr) << none;
}
}  // namespace
