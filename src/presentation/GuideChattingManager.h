#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Static.h"
#include "presentation/GuideChattingComponent.h"
#include "presentation/IdleQueue.h"

struct SpeechBubbleData;
struct SpeechBubbleTextData;

/// Stories that are told in a stage, during which the battle holds, and the hints of the game's guide.
class GuideChattingManager : public Component {
public:
    static inline Static<Ref<GuideChattingManager>> Instance;
    static constexpr const char* defaultPath = "Sprites/Icon/ProfileFacial/Portrait_Character_Default";
    static constexpr const char* smilePath = "Sprites/Icon/ProfileFacial/Portrait_Character_Smile";
    void describe(ComponentType& type);

    Ref<SceneObject> NextTouch, SkipButton;

    void AddDungeonStartChatting();
    /// Gives the seconds that the story takes; 0 where there is none.
    float AddDungeonEndChatting();
    void GoNextDungeonChatting();
    /// Frees the battle. Whoever loads another stage calls it first.
    void EndDungeonChatting();
    bool IsInDungeonChatting() const { return !_dungeonText.isEmpty(); }

    void AddChattingFromGameGuide(const std::string& localKey, float lifeTime,
                                  const std::string& profilePath);
    void Return(const Ref<::GuideChattingComponent>& component);

protected:
    void onCreated() override;

private:
    bool StartStory(List<int> SpeechBubbleData::*lines);
    void AddChattingFromDungeonStart();
    void ShowLine(const Shared<SpeechBubbleTextData>& line);
    void StopStory();

    void RepeatChatting();
    void StartRepeating();
    void GuideSpeechBubble(bool isCleared, bool hasDeem);
    void AddGuideChatting(const std::string& localKey, float lifeTime, const std::string& profilePath,
                          bool hasDeem);

    RowTemplate<::GuideChattingComponent> GuideChattingComponent;
    IdleQueue<::GuideChattingComponent> GuideChattingComponentQueue;
    float interval = 0;
    bool Skiped = false;
    List<int> _dungeonText = New;
    int _dungeonTextCount = 0;  // shown so far
};
