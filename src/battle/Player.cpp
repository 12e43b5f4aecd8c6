/*
 * Sets the hero up, steers it on each fixed step and winds the battle down when it dies. onCreated
 * copies the player's record into static fields, builds the battle creature and starts the
 * repeated refreshes; onStarted then starts that creature and may bring a companion. Move turns
 * the axes into an offset for the hero's TransformController. The axes and bounds are static, so
 * they can be read without the component.
 */
#include "battle/Player.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/FriendCreature.h"
#include "battle/StatController.h"
#include "battle/StatData.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/ConstantDataContainer.h"
#include "core/EnumParser.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/NumberCalculator.h"
#include "core/Probability.h"
#include "growth/character/CalculateBattleScoreDataContainer.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/StarBlessDataContainer.h"
#include "platform/Input.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Stick.h"
#include "player/CharData.h"
#include "presentation/CharacterVoiceManager.h"
#include "quests/GameGuideManager.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"
#include "skill/AutoBehavior.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/UsingSkillInfo.h"
#include "social/GuildDataContainer.h"
#include "social/RankWindow.h"
#include "stage/BattleDefineRuleController.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/LoadingSystem.h"
#include "ui/CenterMessage.h"
#include "ui/UIManager.h"

COMPONENT(Player);

using Utility::Vector3;

void Player::describe(ComponentType& type) {
    type.OPTIONAL(Joystick, FriendCreatureTemplate);
}

// ---- Its start

void Player::onCreated() {
    GameRoot& root = *GameRoot::instance;
    Instance = this;
    Level = readInt(root.GetCharDataValue(CharData::Level));
    CurrentExp = NumberCalculator::StringNumberToInt(root.GetCharDataValue(CharData::Exp));
    moonGrade = EnumParser::Parse<MoonGrade>(root.GetCharDataValue(CharData::Grade));
    StarTier = root.StarBlessManager->StarBlessTier;
    battleCreature = object().get<BattleCreature>();
    object().setParent(nullptr);
    object().keepAcrossScenes();

    // The creature has to be looked up before this, because CreateBattleCreatureInfo hands it to
    // the container to be filled. The model is applied to the result.
    CreateBattleCreatureInfo();
    battleCreature->ApplyModel("", "");
    ExpData = root.PlayerLevelExpDataContainer;
    DeadPenaltyData = ConstantDataContainer::ReturnConstantArrayValue("PlayerDeadPenalty");

    // The first number is the delay and the second the interval, in seconds: the score starts at
    // once and comes every second, while ranking and guild wait 3 seconds and then come every 60
    // and 600.
    callEvery(&Player::UpdateBattleScore, 0, 1);
    callEvery(&Player::UpdateOneMinData, 3, 60);
    callEvery(&Player::UpdateTenMinData, 3, 600);
    callLater(&Player::StartAutoForce, 1);
}

void Player::CreateBattleCreatureInfo() {
    const auto info = BattleCreatureCreateInfo::CreateInfo(1, true, 0, false, false, nullptr);
    BattleCreatureContainer::instance->Create(info, battleCreature, 0);
}

void Player::onStarted() {
    battleCreature->StartPlayer();
    if (GameRoot::instance->FriendCreatureManager->HasFriendCreature()) SpawnFriendCreature(1);
}

void Player::SpawnFriendCreature(int index) {
    FriendCreature = &FriendCreatureTemplate.copy();
    FriendCreature->object().setActive(true);
    FriendCreature->InitFriendCreature(index);
}

// ---- What is looked at again and again

void Player::UpdateBattleScore() {
    CalculateBattleScoreDataContainer& score = *CalculateBattleScoreDataContainer::Instance;
    const bool hasChanged = score.CheckUpdateBattleScore();
    BattleScore = score.CalculateBattleScore();
    const Ref<UIManager> ui = UIManager::Instance;
    if (ui && ui->BattleScoreText) ui->BattleScoreText->text = score.CalculateBattleScoreString();
    // The text above is refreshed on every call, but the guide quests are checked only when the
    // container reports a change.
    if (!hasChanged) return;
    GameRoot::instance->GuideQuestManager->CheckGuideComplete(GuideConditionType::BattleScore,
                                                              "ConditionValue", false);
}

void Player::UpdateRanking() {
    const Ref<UIManager> ui = UIManager::Instance;
    if (!ui || !ui->RankingText) return;
    if (const Ref<RankWindow> ranking = RankWindow::Instance) {
        ranking->UpdateMyRankData(ERankType::MoonPower);
    } else {
        ui->UpdateRankingText(-1);
    }
}

void Player::UpdateGuildData() {
    GameRoot::instance->GuildManager->Update_GuildState(nullptr);
}

void Player::StartAutoForce() {
    if (AutoBehavior::isAuto) return;
    const Ref<GameGuideManager> guide = GameGuideManager::Instance;
    const bool isGuided = guide && guide->CurrentGuideIndex > 14;
    // One of the two is enough. Guide index 15 starts auto at any level; without a guide, level
    // 100 is turned away and 101 passes.
    if (!isGuided && Level <= 100) return;
    if (const Ref<UIManager> ui = UIManager::Instance) ui->StartAuto();
}

// ---- Steering

void Player::ReadAxes() {
    axis = Input::axis("Horizontal");
    Yaxis = Input::axis("Vertical");
    if (Joystick) {
        // The stick fills in only an axis that the other input leaves at 0, each axis by itself.
        if (axis == 0) axis = Joystick->horizontal();
        if (Yaxis == 0) Yaxis = Joystick->vertical();
    }
    // Only a full tilt is stopped at the bounds; the hero's place is held within them anyway.
    const Vec3 place = object().worldPosition();
    // X1 is the right bound and X2 the left. With BoundaryX1 at 10 and the hero at 10.1, an axis
    // of 1 becomes 0, while -1 still leads back and 0.9 passes.
    if ((axis == -1 && place.x < BoundaryX2) || (axis == 1 && place.x > BoundaryX1)) axis = 0;
    if ((Yaxis == -1 && place.y < BoundaryY2) || (Yaxis == 1 && place.y > BoundaryY1)) Yaxis = 0;
}

void Player::ReleaseStick() {
    axis = 0;
    Yaxis = 0;
    if (Joystick) Joystick->release();
}

void Player::Move() {
    BattleCreature& hero = **battleCreature;
    if (GameManager::SleepMode || LoadingSystem::_StartLoading || !hero.IsAlive() || InCutScene ||
        hero.StateController->CannotMoveState()) {
        // Cleared and not just ignored, or IsPlayerForceMove would go on reporting the last
        // steering while the hero cannot move.
        axis = 0;
        Yaxis = 0;
        return;
    }
    ReadAxes();
    if (!IsPlayerForceMove()) return;

    bool keepsFacing = false;
    if (const auto skill = hero.SkillController->UsingSkillInfo;
        skill && !skill->SkillData->UseMyDirectionWhileUse) {
        // Settled before the skill is stopped, so the very step that breaks off a base attack
        // still keeps its facing. Other skills run on while the hero walks.
        keepsFacing = true;
        if (skill->IsBaseAttack) hero.SkillController->StopUsingDurationalSkill(false);
    }
    // Millimetres per second become units per second at 200 to one, cut to a whole number: 3500
    // gives 17, and less than 200 gives 0.
    const int speed = hero.TransformController->GetSpeedMms() / 200;
    const Vec3 offset = Vec3{axis, Yaxis, 0} * static_cast<float>(speed) * Time::frame();
    hero.TransformController->MoveBy(Vector3(offset), keepsFacing);
    // The skill is asked for again, since the stop above may have ended it. One that still runs
    // keeps its own motion instead of "Run".
    if (hero.CreatureSkeletonAnimation && !hero.SkillController->UsingSkillInfo) {
        hero.ChangeSkeletonAnimation("Run", 0, false, false);
    }
}

void Player::SetPlayerMoveBoundary(const List<int>& MapSize, const List<float>& MoveBoundary) {
    BackgroundSizeX = static_cast<float>(MapSize[0]);
    BackgroundSizeY = static_cast<float>(MapSize[1]);
    const List<float>& box = MoveBoundary;
    // Two numbers are half the width and half the height around the origin: {10, 6} gives -10 to
    // 10 and -6 to 6. Four are left, right, top and bottom, in that order. With another count the
    // former bounds stay.
    if (box.count() == 2) {
        BoundaryX1 = box[0];
        BoundaryX2 = -box[0];
        BoundaryY1 = box[1];
        BoundaryY2 = -box[1];
    } else if (box.count() == 4) {
        BoundaryX2 = box[0];
        BoundaryX1 = box[1];
        BoundaryY1 = box[2];
        BoundaryY2 = box[3];
    }
}

void Player::CheckPlayerPositionError() {
    constexpr float Allowed = 1.2f;
    const Vec3 place = object().worldPosition();
    // A fifth beyond the bounds is tolerated: with a right bound of 10, x = 11.9 is left alone,
    // while 12.1 sends the hero back to the origin.
    if (place.x <= Allowed * BoundaryX1 && place.x >= Allowed * BoundaryX2 &&
        place.y <= Allowed * BoundaryY1 && place.y >= Allowed * BoundaryY2) {
        return;
    }
    object().setWorldPosition({});
    CenterMessage::Open("플레이어 위치가 잘못되어 돌아갑니다", 1.5f);
}

// ---- Death

void Player::Dead() {
    GameManager::WaveEnd = true;
    BattleCreature& hero = **battleCreature;
    hero.SkillController->StopUsingDurationalSkill(true);
    hero.ChangeSkeletonAnimation("Dead", 0, false, true);
    CharacterVoiceManager::Instance->StartStoryVoice("Sounds/Voice/PlayerDead_" +
                                                     toText(Probability::RandomRange(1, 2)));
    if (const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance) {
        stage->EndCampaign(BattleType::None, true);
    }
    const Ref<UIManager> ui = UIManager::Instance;
    if (ui && ui->BattleDefineRuleController) ui->BattleDefineRuleController->EndBattleFromOtherReason();
    for (const auto& creature : BattleCreatureContainer::instance->GetAllCreatures()) {
        // The hero is passed over, or "Idle" would replace the "Dead" motion started above. The
        // others lose their order to walk as well as their motion, so that they don't glide on
        // while idle.
        if (!creature || !creature->CreatureSkeletonAnimation || creature == battleCreature) continue;
        creature->TransformController->CurrentMoveHandle.reset();
        creature->ChangeSkeletonAnimation("Idle", 0, true, false);
    }
}

int64_t Player::GetHeroStat(StatType type) {
    const Ref<BattleCreature> hero = battleCreature;
    return hero ? hero->StatController->GetFinalStat(type) : 0;
}
void Player::AddHeroStat(StatType type, int64_t value) {
    const Ref<BattleCreature> hero = battleCreature;
    // The value goes into the stats the hero was created with, and marking the stat dirty makes
    // the final one follow. Unlike GetHeroStat, this needs a hero to exist.
    hero->CreateInfo->StatData->AddStat(type, value);
    hero->StatController->MakeStatDirty(type);
}
void Player::AddHeroStat(const List<StatType>& types, const List<int64_t>& values) {
    const Ref<BattleCreature> hero = battleCreature;
    hero->CreateInfo->StatData->AddStat(types, values);
    for (const StatType type : types) hero->StatController->MakeStatDirty(type);
}
