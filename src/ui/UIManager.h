#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class ServerForcedStopGameWindow;
class SkillSlotComponent;

/// The windows and the main screen.
class UIManager : public Component {
public:
    static inline Static<Ref<UIManager>> Instance;
    List<Ref<SkillSlotComponent>> skillSlotList;
    Ref<::ServerForcedStopGameWindow> ServerForcedStopGameWindow;

    void ServerConnectWait(bool isStart, bool mustActive);
};
