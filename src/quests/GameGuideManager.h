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

    int CurrentGuideIndex = -1;
    Shared<GameGuideData> CurrentData;
};
