/*
 * Passes texts on to the platform's log unless the server connection reports the live version,
 * which is asked anew at each call.
 */
#include "core/DebugLog.h"

#include "net/Server_Https.h"
#include "platform/Log.h"
#include "platform/SceneObject.h"

COMPONENT(DebugLog);

void DebugLog::Log(std::string_view text) {
    if (!Server_Https::IsLiveVersion()) log(text);
}
void DebugLog::LogWarning(std::string_view text) {
    if (!Server_Https::IsLiveVersion()) logWarning(text);
}
void DebugLog::LogError(std::string_view text) {
    if (!Server_Https::IsLiveVersion()) logError(text);
}
void DebugLog::LogError(const std::exception& failure) {
    // The string_view picks the text overload, where the live check is made.
    LogError(std::string_view(failure.what()));
}
