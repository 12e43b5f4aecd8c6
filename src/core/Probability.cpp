/*
 * Defines the seeded generator's singleton and, during static initialization, points the draws'
 * warnings at the debug log.
 */
#include "core/Probability.h"

#include "core/DebugLog.h"

Singleton<Probability::SeedProbablility> Probability::_seedProbability;

[[maybe_unused]] static const bool warningsAreLogged = [] {
    detail::warnOfDraw = &DebugLog::LogWarning;
    return true;
}();
