#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

enum class ELoadingType : int32_t;
class LoadingImgController;

/// Covers the screen while one stage gives way to the next. The battle waits meanwhile.
class LoadingSystem : public Component {
public:
    static inline Static<bool> _StartLoading = false;
    void describe(ComponentType& type);

    /// 0: the present one. While a stage is being loaded, further requests are ignored.
    void StartLoadingAndSetDungeon(int chapterIndex, int dungeonIndex, bool hasChapterMessage,
                                   bool clearSideMenu);
    void OpenAppReviewPopup();
    /// -1: of the stage that is being loaded.
    ELoadingType GetLoadingTypeUsingChapter(int chapter) const;

protected:
    void onStarted() override;
    void onFixedStep() override;

private:
    void BeginFirstLoad();
    void ChangeStage();
    void Finish();
    void ShowChapterMessage();

    static constexpr float StopTime = 1.2f;  // until the stages change
    static constexpr float FadeOutTime = 0.6f;

    Ref<LoadingImgController> LoadingCanvas;
    int ChapterIndex = 1;
    int DungeonIndex = 1;
    bool HasChapterMessage = false;
    float CurrentTime = 0;
    float alphatime = 0;
    float loadingTime = 0;         // that the screen stays covered on top
    bool LoadingComplete = false;  // the new stage stands
    bool GameStartLoading = true;  // the first one of the scene
};
