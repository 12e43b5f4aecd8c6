#include "boot/BackendConnect.h"

#include "platform/NotBuilt.h"

void BackendConnect::UpdateSessionKey() {
    NOT_BUILT("BackendConnect::UpdateSessionKey");
}
void BackendConnect::ForcedExpireSession() {
    NOT_BUILT("BackendConnect::ForcedExpireSession");
}
