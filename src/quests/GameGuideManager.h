#pragma once
#include "core/base/Enum.h"
#include "core/base/Static.h"
#include "platform/Component.h"

struct GameGuideData;

/// The banner of the game's guide.
class GameGuideManager : public Component {
public:
    static inline Static<Ref<GameGuideManager>> Instance;
    NAMED_ENUM_IN(GuideArrowContentsType, None, Stat, Equip, Skill, Menu, Portal, Mission, Pass, WorldBoss,
                  Growth, Shop, Auto)

    /// Says whether its steps speak; the others are steps of the table.
    Shared<::GameGuideData> GameGuideData;
    int CurrentGuideIndex = -1;
    Shared<::GameGuideData> CurrentData;
    // The step whose reward waits. Clear: it can be taken.
    int ReadyGetRewardGuideIndex = -1;
    Shared<::GameGuideData> ReadyGetRewardData;
    bool Clear = false;
    bool CompleteGuide = false;  // all steps are over
};
