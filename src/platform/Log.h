#pragma once
#include <functional>
#include <string>
#include <string_view>

/// Developers' texts; the live build writes none of them.
void log(std::string_view text);
void logWarning(std::string_view text);
void logError(std::string_view text);

/// Tests and the on-screen log read what was written.
enum class LogLevel { Note, Warning, Error };
void setLogReader(std::function<void(LogLevel, std::string_view)> reader);

/// An exception that ended a callback: logged, and passed on to the crash reports.
void reportFailure(std::string_view where, const std::exception& failure);
/// How many failures were reported since the process began or was reset.
int failureCount();
void setFailureReader(std::function<void(std::string_view where, const std::exception&)> reader);

/// Calls the operation; what it throws ends only it. Around every callback that the engine makes. The two
/// parts of the place are joined only when it fails.
template <class Operation>
bool guarded(std::string_view where, std::string_view part, Operation&& operation) {
    try {
        operation();
        return true;
    } catch (const std::exception& failure) {
        reportFailure(std::string(where).append(part), failure);
        return false;
    }
}
template <class Operation>
bool guarded(std::string_view where, Operation&& operation) {
    return guarded(where, "", std::forward<Operation>(operation));
}
