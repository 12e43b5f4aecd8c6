#pragma once
#include "core/Vector3.h"

/// Makes vectors of the number lists of tables. Their further numbers are ignored.
struct CreateVector3 {
    /// Missing ones are 1.
    static Vec3 MakeVector3(const List<float>& array);
    /// An empty list is the other vector.
    static Vec3 MakeVector3(const List<float>& array, Vec3 otherwise) {
        return array.isEmpty() ? otherwise : MakeVector3(array);
    }
    static Vec3 MakeVector3FromVector2(const List<float>& array);
    // Of two thousandths; a missing second one is 0.
    static Utility::Vector3 MakeUtilityVector3FromVector2ByInt1000(const List<int>& array);
    static Vec3 MakeVector3FromVector2ByInt1000(const List<int>& array);
    /// Anywhere between two corners, and up to 1 beyond.
    static Vec3 MakeRandomVector3(Vec3 a, Vec3 b);
};
