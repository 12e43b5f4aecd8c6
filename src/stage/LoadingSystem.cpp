/*
 * Leads from one stage to the next behind a picture, on a clock that the fixed step advances.
 * StartLoadingAndSetDungeon stores the target and raises _StartLoading. onFixedStep then fades the
 * picture in, calls ChangeStage once, fades out, and calls Finish when CampaignDungeonManager
 * reports CompleteSetDungeon. WaveEnd is set with the request and cleared in Finish.
 */
#include "stage/LoadingSystem.h"

#include "battle/BattleCreature.h"
#include "battle/FriendCreature.h"
#include "battle/Player.h"
#include "boot/LoadingImgController.h"
#include "core/GameManager.h"
#include "core/ResourcesManager.h"
#include "platform/Log.h"
#include "platform/Model.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "presentation/DropItemPool.h"
#include "presentation/GuideChattingManager.h"
#include "presentation/SpeechBubbleManager.h"
#include "presentation/TouchEffectManager.h"
#include "stage/CampaignDungeonManager.h"
#include "ui/CenterMessage.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIManager.h"

COMPONENT(LoadingSystem);

void LoadingSystem::describe(ComponentType& type) {
    type.OPTIONAL(LoadingCanvas);
}

void LoadingSystem::onStarted() {
    if (LoadingCanvas) LoadingCanvas->InitLoadingImg(GetLoadingTypeUsingChapter(-1));
}

void LoadingSystem::StartLoadingAndSetDungeon(int chapterIndex, int dungeonIndex, bool hasChapterMessage,
                                              bool clearSideMenu) {
    if (_StartLoading) return;
    const Ref<UIManager> ui = UIManager::Instance;
    if (const Ref<TouchEffectManager> touches = TouchEffectManager::Instance) touches->ReleaseAll();
    if (clearSideMenu && ui) ui->MustCloseSideMenu();
    // A story that went on would free the next battle, or hold it.
    const Ref<GuideChattingManager> chat = GuideChattingManager::Instance;
    if (chat && chat->IsInDungeonChatting()) chat->EndDungeonChatting();

    HasChapterMessage = hasChapterMessage;
    GameManager::WaveEnd = true;
    // A 0 is resolved now, at the request, so a later change of the present chapter doesn't move
    // the target.
    ChapterIndex = chapterIndex == 0 ? *GameManager::CurrentChapter : chapterIndex;
    DungeonIndex = dungeonIndex == 0 ? *GameManager::CurrentDungeon : dungeonIndex;
    if (ui) {
        // These parts stay visible only in sleep mode or with the shop open; Finish shows them
        // again.
        ui->ShowParts(GameManager::SleepMode || ui->IsWindowOpened(windowType::shop),
                      &UIManager::UIDisableLoading);
    }
    if (LoadingCanvas) LoadingCanvas->object().setActive(!GameManager::SleepMode);
    _StartLoading = true;
    // Only the first load of the scene gets extra covered time, from BeginFirstLoad.
    loadingTime = 0;
}

// An ordinary load fades in during the first second, changes the stage after 1.2 s and can finish
// after 1.2 + 0.6 = 1.8 s. The first load starts its clock at 1 with loadingTime 2: it changes the
// stage at 1.2, stays covered until 3.2 and can finish after 3.8.
void LoadingSystem::onFixedStep() {
    if (!_StartLoading) return;
    if (GameStartLoading) BeginFirstLoad();
    if (LoadingCanvas) LoadingCanvas->UpdateImage(GetLoadingTypeUsingChapter(-1), alphatime);
    if (CurrentTime < 1) alphatime = std::min(alphatime + Time::frame(), 1.0f);
    CurrentTime += Time::frame();
    if (CurrentTime <= StopTime) return;
    // The clock stays beyond StopTime from here on, so LoadingComplete is what keeps the stage
    // from being changed again on each step.
    if (!LoadingComplete) ChangeStage();
    if (CurrentTime <= StopTime + loadingTime) return;
    // At double speed a full picture is gone in half a second, within FadeOutTime.
    alphatime = std::max(alphatime - 2 * Time::frame(), 0.0f);
    if (CurrentTime <= StopTime + FadeOutTime + loadingTime) return;
    // If the stage isn't set up yet, this is asked again on each step, with the picture already
    // faded out.
    if (CampaignDungeonManager::Instance->CompleteSetDungeon) Finish();
}

void LoadingSystem::BeginFirstLoad() {
    GameStartLoading = false;
    // Opaque at once, because a clock that starts at 1 skips the fade-in.
    alphatime = 1;
    CurrentTime = 1;
    loadingTime = 2;
    if (const Ref<UIManager> ui = UIManager::Instance) ui->InitAllWindowInstance();
    if (const Ref<GameManager> game = GameManager::Instance) game->ApplyGameOptionAtFirst();
}

void LoadingSystem::ChangeStage() {
    LoadingComplete = true;  // also when a part of it fails: the screen must not stay covered
    CampaignDungeonManager& stage = **CampaignDungeonManager::Instance;
    guarded("the end of a stage", [&] {
        ResourcesManager::instance->ResetAssetBundleDic();
        // The old stage is taken down before StartStage sets up the next; the other way round,
        // this would reset the new one.
        stage.ResetCurrentStage();
        if (const Ref<DropItemPool> drops = DropItemPool::Instance) drops->ReturnAllComponent();
        // Puts a creature back to Idle, so that no animation of the last fight runs on in the new
        // stage. Does nothing without a creature or its skeleton.
        const auto rest = [](const Ref<BattleCreature>& creature) {
            if (creature && creature->CreatureSkeletonAnimation) {
                creature->CreatureSkeletonAnimation->play(0, "Idle", true);
            }
        };
        rest(Player::battleCreature);
        const Ref<Player> player = Player::Instance;
        if (player && player->FriendCreature) rest(player->FriendCreature->battleCreature);
    });
    stage.StartStage(ChapterIndex, DungeonIndex, true);
    stage.InitPlayerPosition();
}

void LoadingSystem::Finish() {
    // Taken back here, so that the next load waits for its own stage and doesn't pass on this
    // one's flag.
    CampaignDungeonManager::Instance->CompleteSetDungeon = false;
    if (LoadingCanvas) LoadingCanvas->object().setActive(false);
    if (const Ref<UIManager> ui = UIManager::Instance) ui->ShowParts(true, &UIManager::UIDisableLoading);
    _StartLoading = false;
    // Clock and LoadingComplete must both go back: the next request would otherwise skip its
    // fade-in and never change the stage.
    CurrentTime = 0;
    LoadingComplete = false;
    GameManager::WaveEnd = false;
    if (const Ref<SpeechBubbleManager> bubbles = SpeechBubbleManager::Instance) {
        bubbles->SetDungeonStartSpeechBubble();
    }
    if (const Ref<GuideChattingManager> chat = GuideChattingManager::Instance)
        chat->AddDungeonStartChatting();
    ShowChapterMessage();
}

void LoadingSystem::ShowChapterMessage() {
    constexpr int LastAnnounced = 7;
    const int chapter = GameManager::CurrentChapter;
    // Chapters up to 7 are announced at their first dungeon even if the request didn't ask for it;
    // chapter 8 only if it did.
    const bool isBeginning = chapter <= LastAnnounced && GameManager::CurrentDungeon == 1;
    if (!HasChapterMessage && !isBeginning) return;
    CenterMessage::Open(
        LocalizationTextManager::instance->GetStringWithLocalKey("CHAPTER_MESSAGE_" + toText(chapter)), 3,
        true, CenterMessage::MessagePositionType::Chapter);

    const Ref<UIManager> ui = UIManager::Instance;
    // The review popup needs chapter 2 and a waiting request, and comes only after a chapter
    // message.
    if (chapter != 2 || !ui || ui->EndBattleMessage != EOpenSelectMessege::OpenAppReview) return;
    callLater(&LoadingSystem::OpenAppReviewPopup, 4);
    // Cleared at once, not when the popup opens, so that another load meanwhile can't schedule a
    // second one.
    ui->EndBattleMessage = EOpenSelectMessege::None;
}
void LoadingSystem::OpenAppReviewPopup() {
    // Looked up again, since the UI may be gone after the delay.
    if (const Ref<UIManager> ui = UIManager::Instance) ui->OpenWindow(windowType::AppReviewWindow);
}

ELoadingType LoadingSystem::GetLoadingTypeUsingChapter(int chapter) const {
    // Chapter 50 alone has the Voz picture.
    return (chapter == -1 ? ChapterIndex : chapter) == 50 ? ELoadingType::Voz : ELoadingType::Vor;
}
