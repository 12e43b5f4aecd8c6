/*
 * Tells a live server from a developer's one through the shared instance; the sending methods go
 * to NOT_BUILT.
 */
#include "net/Server_Https.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(Server_Https);

bool Server_Https::IsLiveVersion() {
    // Without an instance this is false, and DevVersion is not read.
    return *instance && !instance->DevVersion;
}

bool Server_Https::Send(EClientAction, const List<std::string>&, bool) {
    NOT_BUILT("Server_Https::Send");
    return false;
}
void Server_Https::SendNoticeCheck() {
    NOT_BUILT("Server_Https::SendNoticeCheck");
}
void Server_Https::SendVersionCheck(bool) {
    NOT_BUILT("Server_Https::SendVersionCheck");
}
