#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class SpeechBubbleController;
struct SpeechBubbleData;
struct SpeechBubbleTextData;

/// Lets the hero and the companion say something now and then.
class SpeechBubbleManager : public Component {
public:
    static inline Static<Ref<SpeechBubbleManager>> Instance;
    void describe(ComponentType& type);

    Ref<::SpeechBubbleController> SpeechBubbleController;
    Shared<::SpeechBubbleData> SpeechBubbleData;  // of the present stage, or none
    int ChapterIndex = 0;
    int DungeonIndex = 0;
    Dictionary<std::pair<int, int>, Shared<::SpeechBubbleData>> SpeechDataDic = New;
    Dictionary<int, Shared<SpeechBubbleTextData>> SpeechTextDataDic = New;
    List<int> FriendChatList = New;  // the companion's lines

    void SetDungeonStartSpeechBubble();
    /// A given line of the hero, for 5 s.
    void SetSpeechBubble(const std::string& localKey);
    /// Without the companion's lines where there is no companion, or only the hero shall speak.
    List<int> ValidTextList(const List<int>& list, bool onlyPlayer) const;

protected:
    void onCreated() override { Instance = this; }
    void onStarted() override;

private:
    void ReadTables();
    bool FindStage();
    bool SpeakAny(const List<int>& lines);
    void ReapeatSpeechBubble();
    void StartRepeating();

    int interval = 0;
};
