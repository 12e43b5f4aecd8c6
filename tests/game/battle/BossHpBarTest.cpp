/*
 * Checks the boss's health bar: the stack of sliders that follows its Hp, the score of a boss that
 * is hit for points, and the gauge that hits and crowd control wear down until the boss breaks.
 * The fixture puts the bar on a bare canvas beside a stage manager without a stage. A test calls
 * setBars first if it wants a stack, then addBoss, which binds a monster to the bar; after that
 * hurt or the gauge calls change it and a frame brings the sliders up to date.
 */
#include "FieldTest.h"
#include "battle/BossHpBarController.h"
#include "battle/BossTacticData.h"
#include "battle/DelegateStateModifier.h"
#include "battle/SliderController.h"
#include "battle/StateData.h"
#include "platform/Label.h"
#include "platform/Slider.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationInfo.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"

namespace {
class BossHpBarTest : public FieldTest {
protected:
    BossHpBarTest() {
        CampaignDungeonManager::Instance = &SceneObject::create("stage").add<CampaignDungeonManager>();
        bar = Template::read("BossHpBarTest.xml", "<Canvas><BossHpBar/></Canvas>")
                  ->copy()
                  .getInChildren<BossHpBarController>();
        frame();
    }
    /// The stack of bars of the present stage; without one there is a single bar.
    void setBars(int count, int64_t hp) {
        const Shared<BossHpBarData> row = New;
        row->HpBarCount = count;
        row->BarHp = hp;
        bar->hpBarDictionary.set(std::pair(0, 0), row);
    }
    BattleCreature& addBoss(int64_t hp, const Shared<BossTacticData>& tactic = nullptr,
                            bool hasScore = false) {
        const auto row = campRow(201);
        row->IsBoss = true;
        BattleCreature& boss = *addMonster(row).battleCreature;
        // The table's Hp is overwritten first, then the cached stat is dropped so that ResetHpMp
        // fills up to the new maximum. The bar is applied last and so measures the boss at full
        // health.
        boss.CreateInfo->StatData->SetStat(StatType::MaxHp, hp);
        boss.StatController->ClearCachedStat();
        boss.ResetHpMp();
        bar->object().setActive(true);
        bar->ApplyHpBar(&boss, hasScore, false, 0, tactic);
        frame();
        return boss;
    }
    void hurt(BattleCreature& boss, int64_t damage) {
        boss.StatController->SetHp(boss.StatController->Hp - damage);
        frame();
    }
    /// What the bars hold, the front one first.
    std::vector<int64_t> bars() {
        std::vector<int64_t> values;
        for (const auto* each : bar->object().allInChildren<SliderController>()) {
            // The children come from back to front, so putting each at the beginning turns the
            // order round.
            values.insert(values.begin(), each->GetCurrentValue());
        }
        return values;
    }
    std::string text(const char* name) {
        for (const Label* label : bar->object().allInChildren<Label>()) {
            if (label->object().name == name) return label->text;
        }
        return "none";
    }
    static Shared<BossTacticData> tactic() {
        const Shared<BossTacticData> row = New;
        // The first break takes 100 and the second 200; a hit takes 60 before the hero's
        // BreakPower is added.
        row->TotalGaugePower = {100, 200};
        row->DecreaseByDamage = 60;
        return row;
    }
    using Bars = std::vector<int64_t>;

    Ref<BossHpBarController> bar;
};

TEST_F(BossHpBarTest, BarsLieOnEachOther) {
    // With no Hp given for a bar, the boss's is divided: 4000 / 4 = 1000. Three sliders show the
    // four bars.
    setBars(4, 0);
    BattleCreature& boss = addBoss(4000);
    EXPECT_EQ(bars(), (Bars{1000, 1000, 1000}));
    hurt(boss, 300);
    EXPECT_EQ(bars().front(), 700);
    EXPECT_EQ(text("HpText"), "3K 700");
    hurt(boss, 1900);
    // 1800 are left: a last full bar of 1000 and 800 of the one before it.
    EXPECT_EQ(bars(), (Bars{800, 1000, 0})) << "two are gone; the third drains";
    hurt(boss, 1000);
    EXPECT_EQ(bars(), (Bars{0, 800, 0})) << "the last one comes forward below the emptied one";
    hurt(boss, 800);
    EXPECT_EQ(bars(), (Bars{0, 0, 0}));
}

TEST_F(BossHpBarTest, OpenStacksEndWhenTheBossIsNearlyDead) {
    // A count of 0 leaves the stack open, with 10 Hp to a bar. 975 left means 97 full bars and one
    // of 5, and the third slider is still emptying.
    setBars(0, 10);
    BattleCreature& boss = addBoss(1000);
    hurt(boss, 25);
    EXPECT_EQ(bars(), (Bars{5, 10, 0}));
    // 46 * 20 = 920 brings the boss to 55, where the pattern of 5 and 10 still holds.
    for (int i = 0; i < 46; ++i) hurt(boss, 20);
    EXPECT_EQ(bars(), (Bars{5, 10, 0})) << "they keep coming";
    hurt(boss, 7);
    hurt(boss, 30);
    EXPECT_EQ(boss.StatController->Hp, 18);
    // The boss still has 18 Hp, but the bars are used up.
    EXPECT_EQ(bars(), (Bars{0, 0, 0})) << "none comes after the last";
}

TEST_F(BossHpBarTest, ASingleBarTakesAnyDamageForTheScore) {
    for (const int count : {0, 1}) {
        if (count) setBars(count, 0);
        BattleCreature& boss = addBoss(1000, nullptr, true);
        // Damage far beyond the 1000 Hp empties the bar and no more, while the score takes it
        // whole.
        bar->AddTotalDamage(5'000'000, 0);
        EXPECT_EQ(bars(), (Bars{0}));
        EXPECT_EQ(text("TotalScoreText"), "5,000,000");
        bar->AddTotalDamage(3'000'000, 2);
        // 5,000,000 and twice 3,000,000; a count of 0 above added the damage once. The second
        // round expects 5,000,000 again, so a new boss starts a new total.
        EXPECT_EQ(bar->TotalDamage, BigNumber(11'000'000));
        EXPECT_NE(text("TotalScoreText"), "11,000,000") << "in units from eight digits on";
        boss.StatController->SetHp(0);
    }
}

TEST_F(BossHpBarTest, HitsWearTheGaugeUntilTheBossBreaks) {
    BattleCreature& boss = addBoss(1000, tactic());
    // 500 adds half: a hit takes 60 * 1.5 = 90, so 100 goes to 10 and the second hit breaks the
    // boss.
    setHeroStat(StatType::BreakPower, 500);
    bar->ApplyCcGaugeByDamage(&hero());
    EXPECT_EQ(bar->CcGaugeCurrentValue, 10);
    bar->ApplyCcGaugeByDamage(&hero());
    EXPECT_EQ(bar->BreakCount, 1);
    EXPECT_EQ(bar->CcGaugeMaxValue, 200);
    bar->ApplyCcGaugeByDamage(&hero());
    EXPECT_EQ(bar->BreakCount, 1) << "once is enough";

    // No skill holds it down: the break ends by itself, and the gauge fills within a second.
    Timer& clock = **GameManager::MainTimer;
    const auto wait = [&](int ms) {
        clock.Advance(ms);
        frame();
    };
    // At exactly 1000 ms the break still holds; one more millisecond ends it and the filling
    // begins.
    wait(1000);
    EXPECT_EQ(bar->CcGaugeCurrentValue, 0);
    wait(1);
    EXPECT_EQ(bar->CcGaugeCurrentValue, 4);
    wait(1000);
    // A frame adds 4, whether the clock moved by 1 ms or by 1000. The shown value therefore lags
    // behind the clock, which decides when the gauge may be worn again.
    EXPECT_EQ(bar->CcGaugeCurrentValue, 8);
    bar->ApplyCcGaugeByDamage(&hero());
    EXPECT_EQ(bar->CcGaugeCurrentValue, 8) << "it wears only when it has filled";
    clock.Advance(1);
    // The second has now passed by the clock, and with 8 in the gauge a single hit of 90 is
    // enough.
    bar->ApplyCcGaugeByDamage(&hero());
    EXPECT_EQ(bar->BreakCount, 2);
    EXPECT_EQ(bar->CcGaugeMaxValue, 200) << "the last size repeats";
    EXPECT_TRUE(boss.IsAlive());
}

/// What a stun of two seconds is to the gauge.
struct Stun : IOperationRuntime, DelegateStateModifier {
    Stun() { StateType = "Stun"; }
    void Init(const Shared<OperationInfo>&) override {}
    void Begin() override {}
    void End() override {}
    void Tick() override {}
};

TEST_F(BossHpBarTest, CrowdControlWearsTheGaugeByItsElement) {
    const auto row = tactic();
    row->TotalGaugePower = {1000};
    row->LightDecreasePower = 500;
    BattleCreature& boss = addBoss(1000, row);
    GameRoot::instance->StateDataContainer.at("Stun")->CcPower = 55;
    setHeroStat(StatType::BreakPower, 50);

    const Shared<OperationInfo> stun = New;
    stun->Runtime = make<Stun>();
    stun->DurationMs = 2000;
    stun->FiredInfo = New;
    stun->FiredInfo->FiredCreature = &hero();
    stun->FiredInfo->SkillData = New;
    bar->ApplyCCGauge(stun);
    EXPECT_EQ(bar->CcGaugeCurrentValue, 1000) << "it is on nobody";
    stun->Creature = &boss;
    bar->ApplyCCGauge(stun);
    // 55 for each of 2 seconds is 110, and a BreakPower of 50 adds a twentieth: 115.5.
    EXPECT_EQ(bar->CcGaugeCurrentValue, 1000 - 116) << "115.5, to the even neighbour";
    stun->FiredInfo->SkillData->SkillAttrTypeEnum = SkillAttributeType::Light;
    bar->ApplyCCGauge(stun);
    // The element's 500 adds half to the rounded number, 116 * 1.5 = 174; from 115.5 it would have
    // been 173.
    EXPECT_EQ(bar->CcGaugeCurrentValue, 1000 - 116 - 174);
}

TEST_F(BossHpBarTest, ABossThatDiedInItsBreakMakesWayForTheNext) {
    BattleCreature& boss = addBoss(1000, tactic());
    for (int i = 0; i < 2; ++i) bar->ApplyCcGaugeByDamage(&hero());
    EXPECT_EQ(bar->BreakCount, 1);
    boss.StatController->SetHp(0);
    BattleCreature& next = addBoss(500, tactic());
    EXPECT_EQ(bar->BossCreature, Ref<BattleCreature>(&next));
    // The gauge is back at its first size of 100, not the 200 that follows a break.
    EXPECT_EQ(bar->CcGaugeCurrentValue, 100);
    EXPECT_EQ(bars(), (Bars{500}));
}

TEST_F(BossHpBarTest, ABodyShowsTheBarOfItsPresentLife) {
    Template::read("EnemyHpBarTest.xml", R"(
        <Canvas with="UIManager" EnemyHpBar="EnemyHpBar"><EnemyHpBar/><WindowLayers/></Canvas>)")
        ->copy();
    const Shared<CampaignDungeonData> stage = New;
    stage->BattleDefineData = New;
    stage->BattleDefineData->BossHpBar = true;
    // Without a stage that asks for the boss bar, the boss would not be bound to it; this sets the
    // stage before the monster is made.
    CampaignDungeonManager::Instance->CampaignDungeonData = stage;

    const auto row = campRow(201);
    row->IsBoss = true;
    Enemy& body = addMonster(row);
    EXPECT_EQ(body.battleCreature->hpBar, Ref<SceneObject>(&bar->object()));
    EXPECT_TRUE(bar->object().isShown());

    // The same body is used again for an ordinary monster and must let go of the boss's bar,
    // taking a small one of its own.
    body.Init(campRow(101), false, nullptr);
    BattleCreature& jelly = *body.battleCreature;
    ASSERT_NE(jelly.hpBar, Ref<SceneObject>(&bar->object()));
    EXPECT_FALSE(jelly.hpBar->isActive()) << "only when it is hurt";
    jelly.StatController->SetHp(100);
    jelly.OnDamage(false);
    EXPECT_TRUE(jelly.hpBar->isActive());
    // The slider needs a moment to arrive at the Hp of 100.
    advance(0.5);
    EXPECT_FLOAT_EQ(jelly.hpBarSlider->value(), 100);
}
}  // namespace
