/*
 * Does vector arithmetic on 64-bit whole numbers, where 1000 stands for one scene unit.
 * Conversions from and to Vec3 are explicit, so a change of scale shows at the place where it
 * happens. Sums keep the scale, but products of two vectors carry it twice, and callers must
 * divide it out or compare only like with like. Lengths, distances and order all rest on
 * SumComponentSqrs, and the squared forms avoid the root.
 */
#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>

#include "core/base/List.h"
#include "platform/Geometry.h"

namespace Utility {
/// A position, direction or distance of the battle, in whole thousandths of a scene unit.
/// Order is by length: two vectors of one length are neither smaller nor greater.
struct Vector3 {
    int64_t x = 0;
    int64_t y = 0;
    int64_t z = 0;

    // Only declared here, because Vector3 is still incomplete inside its own body; the values
    // follow the struct.
    static const Vector3 origin, zero, xAxis, right, left, yAxis, up, down, zAxis, forward, back;

    constexpr Vector3() = default;
    constexpr Vector3(int64_t x, int64_t y, int64_t z) : x(x), y(y), z(z) {}
    explicit Vector3(Vec3 v);
    // The list must hold exactly three numbers; SetArray fails otherwise.
    explicit Vector3(const List<int64_t>& array) { SetArray(array); }
    // Components become float before the division, so beyond 16'777'216 thousandths the last
    // digits may be lost.
    explicit operator Vec3() const { return {x / 1000.0f, y / 1000.0f, z / 1000.0f}; }

    std::array<int64_t, 3> Array() const { return {x, y, z}; }
    void SetArray(const List<int64_t>& array);
    int64_t& operator[](int index);
    // Borrows the checked access of the other overload. The cast does no harm to const vectors,
    // since the component is only read and returned by value.
    int64_t operator[](int index) const { return const_cast<Vector3&>(*this)[index]; }

    friend Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    // The factor is a plain number, not thousandths: 2 doubles the vector. For a factor in
    // thousandths, divide by 1000 afterwards.
    friend Vector3 operator*(Vector3 a, int64_t s) { return {a.x * s, a.y * s, a.z * s}; }
    friend Vector3 operator*(int64_t s, Vector3 a) { return a * s; }
    friend Vector3 operator/(Vector3 a, int64_t s);
    Vector3 operator-() const { return {-x, -y, -z}; }
    Vector3 operator+() const { return *this; }
    Vector3& operator+=(Vector3 b) { return *this = *this + b; }
    Vector3& operator-=(Vector3 b) { return *this = *this - b; }

    // Equality compares components, unlike the order below. right and up are unequal, yet
    // CompareTo gives 0 and both <= and >= hold.
    friend bool operator==(const Vector3&, const Vector3&) = default;
    // Squared lengths have the same order as the lengths and lose nothing to a cut root.
    friend bool operator<(Vector3 a, Vector3 b) { return a.MagnitudeSqr() < b.MagnitudeSqr(); }
    friend bool operator>(Vector3 a, Vector3 b) { return b < a; }
    friend bool operator<=(Vector3 a, Vector3 b) { return !(b < a); }
    friend bool operator>=(Vector3 a, Vector3 b) { return !(a < b); }
    int CompareTo(Vector3 other) const { return *this < other ? -1 : *this > other ? 1 : 0; }
    // Equal vectors share a hash, but so do all with the same sum, such as (1, 2, 3) and (3, 2,
    // 1). The remainder keeps the value within 32 bits.
    int32_t GetHashCode() const { return static_cast<int32_t>((x + y + z) % 2147483647); }

    int64_t SumComponents() const { return x + y + z; }
    // The sum must fit 64 bits, which holds for lengths up to about 3'000'000'000.
    int64_t SumComponentSqrs() const { return x * x + y * y + z * z; }
    int64_t MagnitudeSqr() const { return SumComponentSqrs(); }
    int64_t Magnitude() const;
    static int64_t Abs(Vector3 a) { return a.Magnitude(); }
    /// Stretches by a whole factor only: a length below the present one gives the zero vector.
    void SetMagnitude(int64_t value);
    // Exact despite its name: a single thousandth in one component makes it false.
    bool approximatelyZero() const { return *this == Vector3(); }
    // Magnitude is cut down, so anything from 1000 to just below 1001 passes, for example (1000,
    // 40, 0).
    bool IsUnitVector() const { return Magnitude() == 1000; }
    /// Of length 1000; the zero vector stays zero.
    Vector3 normalized() const;
    static Vector3 Normalize(Vector3 a) { return a.normalized(); }

    // The result is in millionths: right with itself gives 1'000'000.
    static int64_t DotProduct(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
    static Vector3 CrossProduct(Vector3 a, Vector3 b) {
        // The scale is squared here too: right and up give (0, 0, 1'000'000), which points forward
        // but is a thousand times as long.
        return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
    }
    // Three factors multiply the scale, so unit vectors along the axes give 1'000'000'000 and
    // large ones overflow soon.
    static int64_t MixedProduct(Vector3 a, Vector3 b, Vector3 c) { return DotProduct(CrossProduct(a, b), c); }
    static bool IsBackFace(Vector3 normal, Vector3 lineOfSight) {
        // A normal at a right angle to the line of sight does not count as a back face.
        return DotProduct(normal, lineOfSight) < 0;
    }
    // Needs a product of exactly 0, so directions rounded to thousandths can miss it narrowly.
    static bool IsPerpendicular(Vector3 a, Vector3 b) { return DotProduct(a, b) == 0; }

    static int64_t Distance(Vector3 a, Vector3 b) { return (a - b).Magnitude(); }
    static int64_t DistanceSqr(Vector3 a, Vector3 b) { return (a - b).MagnitudeSqr(); }
    // Height is dropped from the difference: (3, 50, 4) lies 5 from the origin.
    static int64_t DistanceWithoutY(Vector3 a, Vector3 b) { return (a - b).WithoutY().Magnitude(); }
    static int64_t DistanceSqrWithoutY(Vector3 a, Vector3 b) { return (a - b).WithoutY().MagnitudeSqr(); }
    /// In whole degrees.
    static int32_t Angle(Vector3 a, Vector3 b);
    // Moves in steps of 1000, because Angle has already cut the fraction of a degree.
    static int32_t AngleM(Vector3 a, Vector3 b) { return Angle(a, b) * 1000; }

    // Compares lengths, not components. For equal lengths both Max and Min return a.
    static Vector3 Max(Vector3 a, Vector3 b) { return a >= b ? a : b; }
    static Vector3 Min(Vector3 a, Vector3 b) { return a <= b ? a : b; }
    /// controlM goes from 0 (a) to 1000 (b).
    static Vector3 Interpolate(Vector3 a, Vector3 b, int64_t controlM, bool allowExtrapolation = false);
    // Squares the raw thousandths, so 2000 becomes 4'000'000; SqrtComponents leads back to 2000.
    static Vector3 SqrComponents(Vector3 a) { return {a.x * a.x, a.y * a.y, a.z * a.z}; }
    static Vector3 SqrtComponents(Vector3 a);

    // The angles are thousandths of a radian, whatever their names say.
    static Vector3 Yaw(Vector3 a, int64_t degreeM);
    static Vector3 Pitch(Vector3 a, int64_t degreeM);
    static Vector3 Roll(Vector3 a, int64_t degreeM);
    /// Turns this about the point in the x-z plane.
    void YawPoint(Vector3 point, int64_t radian);

    std::string ToString() const;
    /// "x", "y" or "z" gives that component alone.
    std::string ToString(std::string_view format) const;
    std::string ToVerbString() const;

private:
    Vector3 WithoutY() const { return {x, 0, z}; }
};

// These can be constexpr only here, where the type is complete; inline lets every file that
// includes the header share them. The directions are one scene unit long, which is why they pass
// IsUnitVector.
inline constexpr Vector3 Vector3::origin{};
inline constexpr Vector3 Vector3::zero{};
inline constexpr Vector3 Vector3::xAxis{1000, 0, 0};
inline constexpr Vector3 Vector3::right{1000, 0, 0};
inline constexpr Vector3 Vector3::left{-1000, 0, 0};
inline constexpr Vector3 Vector3::yAxis{0, 1000, 0};
inline constexpr Vector3 Vector3::up{0, 1000, 0};
inline constexpr Vector3 Vector3::down{0, -1000, 0};
inline constexpr Vector3 Vector3::zAxis{0, 0, 1000};
inline constexpr Vector3 Vector3::forward{0, 0, 1000};
inline constexpr Vector3 Vector3::back{0, 0, -1000};
}  // namespace Utility
