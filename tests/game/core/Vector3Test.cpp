/*
 * Pins down vector arithmetic in whole numbers, where 1000 stands for 1.0 of the float vector
 * Vec3. Fractions are cut toward zero at each conversion and division, so short vectors lose much
 * of their precision, and several expected values below show that loss. Calls without a sensible
 * result, such as a division by zero or a negative length, throw Failure.
 */
#include "core/Vector3.h"

#include "../GameTest.h"
#include "core/CreateVector3.h"

using Utility::Vector3;

TEST(Vector3, CutsTowardZeroWhenItBecomesWhole) {
    EXPECT_EQ(Vector3(Vec3{1.5f, -0.0004f, 2}), Vector3(1500, 0, 2000));
    EXPECT_EQ(Vector3(Vec3{0.0019f, -1.9999f, 0}), Vector3(1, -1999, 0));
    EXPECT_EQ(Vec3(Vector3(1500, -250, 0)), (Vec3{1.5f, -0.25f, 0}));
    EXPECT_EQ(Vector3(7, -7, 0) / 2, Vector3(3, -3, 0));
    EXPECT_THROW(Vector3(1, 1, 1) / 0, Failure);
}

TEST(Vector3, HasLengthsInWholeThousandths) {
    Vector3 v(3000, 4000, 0);
    EXPECT_EQ(v.Magnitude(), 5000);
    EXPECT_EQ(v.normalized(), Vector3(600, 800, 0));
    // The length 1.73 is cut to 1, so each part becomes 1 * 1000 / 1 and the result is longer than
    // 1000.
    EXPECT_EQ(Vector3(1, 1, 1).normalized(), Vector3(1000, 1000, 1000));
    EXPECT_EQ(Vector3().normalized(), Vector3::zero);
    EXPECT_EQ(Vector3::DistanceWithoutY(v, Vector3(0, 0, 4000)), 5000);
    v.SetMagnitude(10'000);
    EXPECT_EQ(v, Vector3(6000, 8000, 0));
    EXPECT_THROW(v.SetMagnitude(-1), Failure);
    // The scale is a whole number: 10000 / 5000 doubled the vector above, but 2500 / 10000 is cut
    // to 0 and wipes it out. A zero vector has no direction, so the next call throws.
    v.SetMagnitude(2500);
    EXPECT_EQ(v, Vector3::zero);
    EXPECT_THROW(v.SetMagnitude(1), Failure);
}

TEST(Vector3, AnglesAreWholeDegrees) {
    EXPECT_EQ(Vector3::Angle(Vector3::right, Vector3::up), 90);
    EXPECT_EQ(Vector3::Angle(Vector3::right, {1000, 1000, 0}), 45);
    EXPECT_EQ(Vector3::AngleM(Vector3::right, Vector3::left), 180'000);
    // The length 1.41 is cut to 1, so the cosine would come out as 2 / (1 * 1), outside the range
    // of an arc cosine. The angle must still be 0.
    EXPECT_EQ(Vector3::Angle({1, 1, 0}, {1, 1, 0}), 0);
}

TEST(Vector3, IsOrderedByLength) {
    EXPECT_FALSE(Vector3::right < Vector3::forward || Vector3::right > Vector3::forward);
    // Both have the same length, and a tie gives the first argument.
    EXPECT_EQ(Vector3::Max(Vector3::right, Vector3::forward), Vector3::right);
    EXPECT_EQ(Vector3::Min({0, 0, 2}, {1, 0, 0}), Vector3(1, 0, 0));
}

TEST(Vector3, Interpolates) {
    const Vector3 end(1000, 2000, -3000);
    EXPECT_EQ(Vector3::Interpolate({}, end, 500), Vector3(500, 1000, -1500));
    // The factor is in thousandths, so 1001 lies just past the end; the last argument allows that.
    EXPECT_THROW(Vector3::Interpolate({}, end, 1001), Failure);
    EXPECT_EQ(Vector3::Interpolate({}, end, 2000, true), Vector3(2000, 4000, -6000));
}

TEST(Vector3, TurnsByThousandthsOfARadian) {
    // The sine of 1.571 is a hair below 1, so 1000 turns into 999 when cut, and the tiny negative
    // cosine part becomes 0.
    const int64_t quarter = 1571;  // a little more than a right angle
    EXPECT_EQ(Vector3::Yaw({0, 5, 1000}, quarter), Vector3(999, 5, 0));
    EXPECT_EQ(Vector3::Pitch({5, 1000, 0}, quarter), Vector3(5, 0, 999));
    EXPECT_EQ(Vector3::Roll({1000, 0, 5}, quarter), Vector3(0, 999, 5));
    Vector3 v(100, 7, 1100);
    // The offset from the pivot, (0, 7, 1000), turns into (999, 7, 0); adding the pivot back gives
    // (1099, 7, 100).
    v.YawPoint({100, 0, 100}, quarter);
    EXPECT_EQ(v, Vector3(1099, 7, 100));
}

TEST(Vector3, IsMadeOfTheListsOfTables) {
    EXPECT_EQ(Vector3(1500, 0, -250).ToString(), "(1500, 0, -250)");
    EXPECT_EQ(Vector3(1500, 0, -250).ToString("z"), "-250");
    // Missing parts become 1 here, but an empty list throws, and so does the constructor below
    // when it gets two values.
    EXPECT_EQ(CreateVector3::MakeVector3({2}), (Vec3{2, 1, 1}));
    EXPECT_EQ(CreateVector3::MakeUtilityVector3FromVector2ByInt1000({1500, -250, 9}), Vector3(1500, -250, 0));
    EXPECT_THROW(CreateVector3::MakeVector3(New), Failure);
    EXPECT_THROW(Vector3(List<int64_t>{1, 2}), Failure);
}
