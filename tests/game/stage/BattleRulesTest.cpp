/*
 * Checks the rules that end a stage and what the screen shows of them, as well as which skills a
 * dungeon admits. The main timer is set by hand and UpdateDungeonUI() is called directly, so a
 * test decides which call ends the wave. Running out of time or reaching the goal of kills shows
 * in GameManager::WaveEnd.
 */
#include "StageTest.h"
#include "platform/Label.h"
#include "stage/BattleDefineRuleController.h"
#include "stage/DungeonSkillRuleManager.h"
#include "stage/KillCountController.h"

namespace {
class BattleRulesTest : public StageTest {
protected:
    BattleRulesTest() {
        start();
        Template::read("screen.xml", R"(<Canvas with="UIManager"><WindowLayers/><StageHud/></Canvas>)")
            ->copy();
        // Both controllers belong to the screen, so they are fetched after it has been copied.
        rules = windows().BattleDefineRuleController;
        kills = windows().KillCountBar;
    }
    void passTo(int64_t ms) { GameManager::MainTimer->Set(ms); }
    /// The fifth call looks at the time.
    void look() {
        for (int i = 0; i < 5; ++i) rules->UpdateDungeonUI(false);
    }

    Shared<BattleDefineRuleController> rules;
    Ref<KillCountController> kills;
};
}  // namespace

TEST_F(BattleRulesTest, TimeRunsOut) {
    rules->SetDungeonUI(BattleType::Campaign, 60'000, -1);
    EXPECT_EQ(windows().TimerText->text, "01 : 00");
    // 10,040 ms remain, and a second that has begun counts as whole: 11. The colour changes once
    // exactly 10 seconds are left.
    passTo(49'960);
    look();
    EXPECT_EQ(windows().TimerText->text, "00 : 11");
    EXPECT_EQ(windows().TimerText->color, Color());
    passTo(50'000);
    look();
    EXPECT_NE(windows().TimerText->color, Color());
    passTo(60'000);
    // look() used up whole rounds of five, so these four calls pass although the time is over, and
    // the next one ends the wave.
    for (int i = 0; i < 4; ++i) rules->UpdateDungeonUI(false);
    EXPECT_FALSE(GameManager::WaveEnd);
    rules->UpdateDungeonUI(false);
    EXPECT_TRUE(GameManager::WaveEnd);
    EXPECT_TRUE(LoadingSystem::_StartLoading) << "a campaign that ends begins again";
}

TEST_F(BattleRulesTest, TheGoalOfKillsEndsAtOnce) {
    rules->SetDungeonUI(BattleType::Campaign, 60'000, 3);
    kills->StartGlobalKillCount({3}, false);
    kills->AddGlobalKillCount(2);
    // With true, the goal is checked in this very call, without waiting for the fifth.
    rules->UpdateDungeonUI(true);
    EXPECT_FALSE(GameManager::WaveEnd);
    kills->AddGlobalKillCount(1);
    rules->UpdateDungeonUI(true);
    EXPECT_TRUE(GameManager::WaveEnd);
}

TEST_F(BattleRulesTest, CountsKills) {
    Label& text = *kills->object().childNamed("KillCounter")->get<Label>();
    const auto shown = [&] {
        kills->UpdateGlobalKillCount();
        return text.text;
    };
    kills->StartGlobalKillCount({50}, false);
    kills->AddGlobalKillCount(37);
    EXPECT_EQ(shown(), "37 / 50");
    // 57 kills are counted, but the text stops at the goal. After StopUpdate() a further kill is
    // not added.
    kills->AddGlobalKillCount(20);
    EXPECT_EQ(shown(), "50 / 50");
    kills->StopUpdate();
    kills->AddGlobalKillCount(1);
    EXPECT_EQ(kills->GetNowGlobalKillCount(), 57);

    // A new start counts from zero again, and with true the goal is left out of the text.
    kills->StartGlobalKillCount({50}, true);
    kills->AddGlobalKillCount(7);
    EXPECT_EQ(shown(), "7");
    kills->EndGlobalKillCount();
    EXPECT_FALSE(kills->isShown());
}

TEST_F(BattleRulesTest, DungeonsAllowSkills) {
    DungeonSkillRuleManager manager;
    const auto rule = [&](int chapter, bool reverse) {
        Shared<DungeonSkillRuleData> row = New;
        // The list names the allowed skills or, with ReverseCheck, the forbidden ones: of six
        // skills 1, 2, 4 and 6 remain.
        row->CanUseSkillIndex = {3, 5};
        row->ReverseCheck = reverse;
        manager.SkillRuleDic.set(chapter, row);
    };
    rule(1, false);
    rule(2, true);
    auto& skills = GameRoot::instance->SkillListDataContainer;
    skills = New;
    // The keys are enough for the reversed rule, so the entries can be null.
    for (int skill = 1; skill <= 6; ++skill) skills.add(skill, nullptr);
    EXPECT_TRUE(manager.GetSkillListCanUse(1).sameElements({3, 5}));
    EXPECT_TRUE(manager.GetSkillListCanUse(2).sameElements({1, 2, 4, 6}));
    // Without a rule for the chapter the result is null, not an empty list.
    EXPECT_FALSE(manager.GetSkillListCanUse(3));
}
