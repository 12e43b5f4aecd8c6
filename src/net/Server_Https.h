#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

enum class EClientAction : int32_t;

/// The connection to the game server.
class Server_Https : public Component {
public:
    static inline Static<Ref<Server_Https>> instance;
    bool StopSendPacket = false;
    /// The connection goes to a developer's server.
    bool DevVersion = false;
    static bool IsLiveVersion();

    bool Send(EClientAction actionType, const List<std::string>& Msg, bool sendCount);
    void SendNoticeCheck();
    void SendVersionCheck(bool isTitle);

protected:
    void onCreated() override { instance = this; }
};
