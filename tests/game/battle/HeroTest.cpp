/*
 * Checks how the player's character is steered, rises in level, dies and is dressed. The tests
 * write tables in GameRoot, stats or character records, call the method that should react, and
 * then read back numbers, animations or the pictures in the model's slots. Steering goes through
 * key events and passing frames instead, and the timed penalties need advance to run. Costumes and
 * equipment share the same slots, so the order in which something is recorded, equipped and
 * refreshed decides which picture shows.
 */
#include "FieldTest.h"
#include "battle/CostumePart.h"
#include "battle/DeadPenaltyComponent.h"
#include "battle/PlayerModel.h"
#include "battle/PlayerWingModel.h"
#include "core/ConstantDataContainer.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/MoonBlessDataContainer.h"
#include "growth/character/PlayerLevelExpDataContainer.h"
#include "growth/character/StarBlessDataContainer.h"
#include "growth/character/UserFriendCreatureData.h"
#include "growth/equipment/CostumeData.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "growth/equipment/WeaponData.h"
#include "growth/skills/SkillListData.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/Model.h"
#include "platform/Sprite.h"
#include "platform/SpriteRenderer.h"
#include "player/CharData.h"
#include "player/UserBaseItemInventory.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/UsingSkillInfo.h"

namespace {
class HeroTest : public FieldTest {
protected:
    static GameRoot& root() { return *GameRoot::instance; }
    // Keeps a key down for a stretch of time. The frame after the release lets the hero take
    // notice of it before the caller looks.
    void hold(Key key, double seconds) {
        Input::feed({.kind = InputEvent::KeyDown, .key = key});
        advance(seconds);
        Input::feed({.kind = InputEvent::KeyUp, .key = key});
        frame();
    }
    /// The name of the picture that the hero's model has in a slot.
    static std::string worn(const char* slot) {
        const Model& model = *hero().CreatureSkeletonAnimation;
        // The slot's name serves twice: it finds the slot, and it names the part within it.
        const auto sprite = model.skin()->part(model.slot(slot), slot).sprite();
        return sprite ? sprite->name : "";
    }
    // Each call writes its costume to index 900, so a second call takes the place of the first.
    // Equipping and refreshing the model are separate steps, and the picture is checked after
    // both.
    static void wearCostume(const char* part, const char* model) {
        const Shared<CostumeData> costume = New;
        costume->CostumeIndex = 900;
        costume->Part = part;
        costume->ModelCode = model;
        root().CostumeManager->CostumeDataDic.set(900, costume);
        BattleCreature::EquipCostume(900, false, true);
        hero().UpdatePlayerModel(costume->EPart());
    }
};

TEST_F(HeroTest, IsSteeredWithinTheBounds) {
    EXPECT_GT(hero().StatController->Hp, 0);
    // Of these numbers the test reaches -5 and 3, the ends of the way to the left and to the
    // right.
    player().SetPlayerMoveBoundary({30, 20}, {-5, 3, 12, -8});
    hold(Key::Right, 0.5);
    const float halfWay = hero().object().worldPosition().x;
    EXPECT_NEAR(halfWay, 1.5f, 0.1f) << "a speed of 600 is three units a second";
    EXPECT_FALSE(hero().IsFlip);
    EXPECT_FALSE(Player::IsPlayerForceMove());
    // Two more seconds at three units each would lead from 1.5 to 7.5, so stopping at 3 is the
    // work of the boundary. Five seconds to the left would likewise go far past -5.
    hold(Key::Right, 2);
    EXPECT_NEAR(hero().object().worldPosition().x, 3, 0.07f);
    hold(Key::Left, 5);
    EXPECT_NEAR(hero().object().worldPosition().x, -5, 0.07f);
    EXPECT_TRUE(hero().IsFlip);

    // By the ratio above, 150 would still give 0.75 units in a second. Staying at -5 therefore
    // shows that steering is refused, not merely slow.
    setHeroStat(StatType::MoveSpeed, 150);
    hold(Key::Right, 1);
    EXPECT_NEAR(hero().object().worldPosition().x, -5, 0.07f) << "too slow to be steered";
}

TEST_F(HeroTest, KeepsItsFacingInSkillsThatSaySo) {
    // Puts a skill in use by hand, faces the hero along y, presses Right for a moment and returns
    // the direction that results. The skill is taken away again so that both calls start alike.
    // Despite the flag's name, true lets the key turn the hero, and false keeps the old facing.
    const auto use = [this](bool turns) {
        const Shared<UsingSkillInfo> used = New;
        used->SkillData = New;
        used->SkillData->UseMyDirectionWhileUse = turns;
        hero().SkillController->UsingSkillInfo = used;
        hero().TransformController->SetDirection({0, 1000, 0});
        hold(Key::Right, 0.02);
        hero().SkillController->UsingSkillInfo = nullptr;
        return hero().TransformController->Direction;
    };
    EXPECT_EQ(use(false), Utility::Vector3(0, 1000, 0));
    EXPECT_EQ(use(true), Utility::Vector3(1000, 0, 0));
}

TEST_F(HeroTest, RisesOneLevelAtATimeAndKeepsItsExperience) {
    // One row grants 3 points for levels from 2 on. They turn up below as the count of item 131.
    root().MoonBlessPointDataContainer = New;
    const Shared<MoonBlessPointData> points = New;
    points->BonusType = "Level";
    points->MinLevel = 2;
    points->GetPoint = 3;
    root().MoonBlessPointDataContainer.add(1, points);

    player().PlayerLevelUp();
    EXPECT_EQ(Player::Level, 1) << "not enough";
    // The requirement is kept in a variable because the level changes before it is compared again.
    // Rising does not spend experience, so CurrentExp still equals it afterwards.
    const BigNumber needed = player().ExpData.at(2)->GetRequireExp();
    player().AddPlayerExp(needed, false);
    player().PlayerLevelUp();
    EXPECT_EQ(Player::Level, 2);
    EXPECT_EQ(*Player::CurrentExp, needed);
    EXPECT_EQ(root().GetCharDataValue(CharData::Level), "2");
    EXPECT_EQ(root().userBaseItemDataDic.at(131)->Count, 3);
    EXPECT_TRUE(player().CanLevelUp());

    // With only the row of level 2 left, level 3 has none. The answer turns to false although the
    // experience is the same as before.
    player().ExpData = {{2, player().ExpData.at(2)}};
    EXPECT_FALSE(player().CanLevelUp()) << "there is no higher level";
}

TEST_F(HeroTest, BonusesRaiseExperienceInBattle) {
    // The bonus is in thousandths and counts only when the second argument is true: 100 + 100 *
    // 1.5 = 250.
    setHeroStat(StatType::BonusExpPercent, 500);
    player().AddPlayerExp(100, false);
    player().AddPlayerExp(100, true);
    EXPECT_EQ(*Player::CurrentExp, BigNumber(250));
}

TEST_F(HeroTest, DeathsCostGoldForFiveMinutes) {
    EXPECT_EQ(Player::GetDeadPenaltyRatio(), 1000);
    // A sixth death adds nothing, as the count stops at 5. Each counted death takes 100 of the
    // 1000, which leaves 500.
    for (int i = 0; i < 6; ++i) player().ApplyCampaignDeadPenalty();
    EXPECT_EQ(Player::DeadCount, 5);
    EXPECT_EQ(Player::GetDeadPenaltyRatio(), 500);
    advance(200);
    // The count is already full, yet this death still restarts the 300 seconds. That is why 299
    // seconds later, 499 after the first deaths, all five still count, and two seconds more clear
    // them.
    player().ApplyCampaignDeadPenalty();
    advance(299);
    EXPECT_EQ(Player::DeadCount, 5) << "each death begins the time anew";
    advance(2);
    EXPECT_EQ(Player::DeadCount, 0);
}

TEST_F(HeroTest, AMarkShowsWhatDeathsCost) {
    SceneObject& canvas = Template::read("DeathPenaltyTest.xml", "<Canvas><DeathPenalty/></Canvas>")->copy();
    DeadPenaltyComponent& mark = *canvas.getInChildren<DeadPenaltyComponent>();
    EXPECT_FALSE(mark.object().isActive());
    // Three deaths cost a tenth each, hence the 30 looked for in the text. The mark shows itself
    // without a frame in between.
    for (int i = 0; i < 3; ++i) player().ApplyCampaignDeadPenalty();
    EXPECT_TRUE(mark.object().isActive());
    EXPECT_EQ(mark.CountText->text, "3");
    EXPECT_NE(mark.DescText->text.find("30"), std::string::npos) << mark.DescText->text;
    // Half of the 300 seconds leaves half of the circle.
    advance(150);
    EXPECT_NEAR(mark.DurationTimeCircle->fill, 0.5f, 0.01f);
    player().ResetDeadPenalty();
    frame();
    EXPECT_FALSE(mark.object().isActive());
}

TEST_F(HeroTest, BlessingsAndTheStarTierMakeItStronger) {
    // An open blessing is worth DefaultValue + LevelValue * CurrentLevel, here 5 + 2 * 3 = 11. A
    // closed one is worth nothing.
    const auto bless = [](const char* stat, bool isOpen) {
        const Shared<MoonBlessData> row = New;
        row->StatType = stat;
        row->DefaultValue = 5;
        row->LevelValue = 2;
        row->CurrentLevel = 3;
        row->IsOpen = isOpen;
        return row;
    };
    root().MoonBlessDataContainer = {{1, bless("BonusItemPercent", true)},
                                     {2, bless("BonusItemPercent", false)}};
    StarTierData& tier = *root().StarTierDataContainer.at(0);
    tier.StatType = {"BonusItemPercent", "BreakPower"};
    tier.StatValue = {100, 7};
    CostumeData& costume = *root().CostumeManager->CostumeDataDic.at(1);
    costume.StatType = {"BreakPower", "Toughness"};
    // Toughness has no value beside it, so the call below has to cope with lists of unequal
    // length.
    costume.StatValue = {3};  // one too few
    // Gathers blessings, star tier and costume into the final stats: 11 + 100 = 111 for
    // BonusItemPercent, and 7 + 3 = 10 for BreakPower.
    hero().InitEquipOptionData();
    EXPECT_EQ(hero().StatController->GetFinalStat(StatType::BonusItemPercent), 111);
    EXPECT_EQ(hero().StatController->GetFinalStat(StatType::BreakPower), 10);
    EXPECT_TRUE(root().WeaponDataContainer.at(10111)->Equiped) << "as every new player's first weapon";
}

TEST_F(HeroTest, EachStartBringsOneMoreOfTheFirstSkills) {
    // This is a reference to the entry itself, so assigning New replaces the constant in the
    // dictionary and not just a local copy.
    Shared<ConstantData>& skills = root().ConstantDataDic.at("DefaultSkill");
    skills = New;
    skills->Value = "[1010,1030,2010]";
    const auto owned = [](int skill) { return root().SkillListDataContainer.at(skill)->HasSkill; };
    EXPECT_TRUE(owned(1010)) << "the first start was before this test";
    // This start passes over 1010, which is owned already, gives 1030 and goes no further down the
    // list.
    hero().InitEquipOptionData();
    EXPECT_TRUE(owned(1030));
    EXPECT_FALSE(owned(2010));
}

TEST_F(HeroTest, ItsDeathStopsTheWave) {
    BattleCreature& monster = *addMonster().battleCreature;
    // The monster gets an order to walk to the hero, so that there is one for the hero's death to
    // cancel.
    monster.TransformController->MoveToCreature(&hero(), 0, 0, 0);
    hero().Die();
    EXPECT_TRUE(GameManager::WaveEnd);
    EXPECT_EQ(hero().CreatureSkeletonAnimation->current(0)->name, "Dead");
    EXPECT_FALSE(monster.TransformController->CurrentMoveHandle);
    advance(5);
    EXPECT_EQ(hero().CreatureSkeletonAnimation->current(0)->name, "Dead") << "it stays down";
}

TEST_F(HeroTest, KnowsWhatItWears) {
    // Each field has its own answer when nothing is recorded: 10111 for the weapon, 1 for the body
    // costume, 0 for wings and ring. The wing records tried here give 0 as well.
    const struct {
        CharData field;
        const char* record;
        int item;
    } cases[] = {{CharData::EquipWeapon, "10211", 10211},
                 {CharData::EquipWeapon, "None", 10111},
                 {CharData::EquipWing, "", 0},
                 {CharData::EquipWing, "Wing_1_1", 0},
                 {CharData::BodyCostume, "None", 1},
                 {CharData::EquipAccessoryRing, "None", 0}};
    for (const auto& [field, record, item] : cases) {
        root().SetCharDataValue(field, record);
        EXPECT_EQ(player().GetEquipedItemIndex(field), item) << nameOf(field) << " " << record;
    }
}

TEST_F(HeroTest, WeaponAndWingsStayWhenTheBodyChanges) {
    auto& companions = root().FriendCreatureManager->UserFriendCreature;
    companions = New;
    companions.add(1, make<UserFriendCreatureData>());  // it has no weapon yet
    // The hero's model is made to show a companion's weapon. With none recorded for the companion,
    // the first picture of its kind is used, and ChangeWeapon then puts the hero's own back.
    hero()._PlayerModel->UpdateSkeletonWeaponModel(1);
    EXPECT_EQ(worn("Weapon"), "FriendWeapon_1_1_1");
    hero().ChangeWeapon();
    EXPECT_EQ(worn("Weapon"), "Weapon_1_1_1");
    root().SetCharDataValue(CharData::EquipWeapon, "10211");
    hero().ChangeWeapon();
    // The wings are only recorded here, with no call to show them. Changing the body has to fetch
    // them from the record and put the weapon back too.
    root().SetCharDataValue(CharData::EquipWing, "Wing_2_1");
    hero()._PlayerModel->UpdateSkeletonBody(1);
    EXPECT_EQ(worn("Weapon"), "Weapon_2_1_1");
    EXPECT_EQ(worn("WingL"), "Wing_2_1_L");
}

TEST_F(HeroTest, CostumesHideWhatItIsEquippedWith) {
    root().SetCharDataValue(CharData::EquipWing, "Wing_2_1");
    wearCostume("Wing", "Wing_1_1");
    EXPECT_EQ(worn("WingR"), "Wing_1_1_R");
    wearCostume("Weapon", "Weapon_2_1_1");
    EXPECT_EQ(worn("Weapon"), "Weapon_2_1_1");
    BattleCreature::ReleaseCostume(CostumePart::Weapon);
    // Once the costume is released, the slot goes back to the equipped weapon. No other weapon was
    // recorded in this test, so it is the first one.
    hero().ChangeWeapon();
    EXPECT_EQ(worn("Weapon"), "Weapon_1_1_1");
}

TEST_F(HeroTest, WingsInSeveralPicturesKeepTheOrderOfTheirCostume) {
    // The second renderer starts inactive, yet it is expected to receive a picture like the first.
    PlayerWingModel& wings = *Template::read("WingsTest.xml", R"(
        <PlayerWingModel>
            <Object name="WingSprite"><SpriteRenderer/><SpriteRenderer active="false"/></Object>
        </PlayerWingModel>)")
                                  ->copy()
                                  .get<PlayerWingModel>();
    const auto shown = [&](int i) { return wings.WingSprite->child(i).get<SpriteRenderer>()->sprite; };
    wings.UpdateWing();
    EXPECT_FALSE(shown(0)) << "no costume";
    wearCostume("Wing", "Hero/Larvendore");  // any folder with several pictures
    wings.UpdateWing();
    // The order set below asks for the third picture, so there must be at least three.
    ASSERT_GT(wings.ModelCode.count(), 2);
    EXPECT_EQ(shown(1), wings.ModelCode[1]);

    wings.SetUpParent(&hero()._PlayerModel->object());
    // The order counts from 1: {3, 1} puts ModelCode[2] into the first renderer and ModelCode[0]
    // into the second. The wings find it through the model handed to SetUpParent.
    hero()._PlayerModel->SpriteData().set("Hero/Larvendore", {3, 1});
    wings.UpdateWing();
    EXPECT_EQ(shown(0), wings.ModelCode[2]);
    EXPECT_EQ(shown(1), wings.ModelCode[0]);
}
}  // namespace
