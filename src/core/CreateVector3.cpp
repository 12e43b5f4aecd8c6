/*
 * Builds vectors from number lists and fills up what a short list lacks. The first number is read
 * without a check, so a list must hold at least one.
 */
#include "core/CreateVector3.h"

#include "core/DebugLog.h"
#include "core/Probability.h"

Vec3 CreateVector3::MakeVector3(const List<float>& array) {
    // {3} becomes (3, 1, 1).
    return {array[0], array.count() > 1 ? array[1] : 1, array.count() > 2 ? array[2] : 1};
}
Vec3 CreateVector3::MakeVector3FromVector2(const List<float>& array) {
    if (array.count() == 1) DebugLog::LogWarning("좌표 개수가 틀리다" + toText(array[0]));
    return MakeVector3(array);
}
Utility::Vector3 CreateVector3::MakeUtilityVector3FromVector2ByInt1000(const List<int>& array) {
    return {array[0], array.count() > 1 ? array[1] : 0, 0};
}
Vec3 CreateVector3::MakeVector3FromVector2ByInt1000(const List<int>& array) {
    return Vec3(MakeUtilityVector3FromVector2ByInt1000(array));
}

// Each axis is ordered by itself, so the corners may come in any order: 5 and 2 draw from 2 to 5.
Vec3 CreateVector3::MakeRandomVector3(Vec3 a, Vec3 b) {
    const auto between = [](float a, float b) {
        return Probability::RandomRange(std::min(a, b), std::max(a, b));
    };
    return {between(a.x, b.x), between(a.y, b.y), between(a.z, b.z)};
}
