/*
 * Carries out the vector operations that need roots, angles, checks or text. Components are whole
 * thousandths, so formulas multiply before they divide, and trigonometry runs in double before its
 * results return to whole numbers. Magnitude supports most of the rest: normalized, SetMagnitude
 * and the unit test build on it, and Angle builds on normalized.
 */
#include "core/Vector3.h"

#include <cmath>
#include <numbers>

#include "core/base/Numbers.h"
#include "core/base/Text.h"

namespace Utility {
namespace {
constexpr const char* ThreeComponents = "Array must contain exactly three components , (x,y,z)";
}

// Scene units become thousandths: 1.5 turns into 1500.
Vector3::Vector3(Vec3 v) : x(toLong(v.x * 1000)), y(toLong(v.y * 1000)), z(toLong(v.z * 1000)) {}

void Vector3::SetArray(const List<int64_t>& array) {
    if (array.count() != 3) fail(ThreeComponents);
    *this = {array[0], array[1], array[2]};
}
int64_t& Vector3::operator[](int index) {
    switch (index) {
        case 0:
            return x;
        case 1:
            return y;
        case 2:
            return z;
        default:
            // Relies on fail not returning, as there is no component to refer to.
            fail(ThreeComponents);
    }
}

Vector3 operator/(Vector3 a, int64_t s) {
    return {divide(a.x, s), divide(a.y, s), divide(a.z, s)};
}

int64_t Vector3::Magnitude() const {
    const int64_t sqr = MagnitudeSqr();
    // The root is cut down, so (1, 1, 0) has length 1.
    return sqr > 0 ? static_cast<int64_t>(std::sqrt(static_cast<double>(sqr))) : 0;
}
void Vector3::SetMagnitude(int64_t value) {
    if (value < 0) fail("The magnitude of a Vector3 must be a positive value, (i.e. greater than 0)");
    // Also keeps the division below from a length of 0: any other vector is at least 1 long.
    if (approximatelyZero()) fail("Cannot change the magnitude of Vector3(0,0,0)");
    *this = *this * divide(value, Magnitude());
}
Vector3 Vector3::normalized() const {
    const int64_t length = Magnitude();
    // Multiplying first keeps the digits: (3, 4, 0) of length 5 gives (600, 800, 0), while
    // dividing first would leave (0, 0, 0).
    return length ? *this * 1000 / length : Vector3();
}

int32_t Vector3::Angle(Vector3 a, Vector3 b) {
    // Short vectors are normalized to more than length 1000.
    const double cosine = static_cast<double>(DotProduct(a.normalized(), b.normalized())) / 1'000'000;
    // (1, 1, 0) normalizes to (1000, 1000, 0), whose cosine with itself comes to 2; without the
    // clamp acos would give NaN. A zero vector has cosine 0 and so stands at 90 degrees to
    // everything.
    return toInt(std::acos(std::clamp(cosine, -1.0, 1.0)) * 180 / std::numbers::pi);
}

Vector3 Vector3::Interpolate(Vector3 a, Vector3 b, int64_t controlM, bool allowExtrapolation) {
    // The message speaks of 0 to 1, which controlM expresses as 0 to 1000.
    if (!allowExtrapolation && (controlM < 0 || controlM > 1000)) {
        fail("Control parameter must be a value between 0 & 1\nThe argument provided has a value of " +
             toText(controlM));
    }
    // With 0 and 100 at controlM 250 this is (0 * 750 + 100 * 250) / 1000 = 25.
    return (a * (1000 - controlM) + b * controlM) / 1000;
}
Vector3 Vector3::SqrtComponents(Vector3 a) {
    // Components must not be negative, as their root would be NaN.
    const auto root = [](int64_t component) { return toLong(std::sqrt(static_cast<double>(component))); };
    return {root(a.x), root(a.y), root(a.z)};
}

namespace {
/// Turns (x, y) from the first axis to the second. Each product is cut to a whole number by itself.
std::pair<int64_t, int64_t> turned(int64_t x, int64_t y, int64_t radianM) {
    const double radian = radianM / 1000.0;
    const double sine = std::sin(radian);
    const double cosine = std::cos(radian);
    return {toLong(x * cosine) - toLong(y * sine), toLong(x * sine) + toLong(y * cosine)};
}
}  // namespace

Vector3 Vector3::Yaw(Vector3 a, int64_t degreeM) {
    // Passing z before x makes a positive angle turn forward towards right.
    const auto [z, x] = turned(a.z, a.x, degreeM);
    return {x, a.y, z};
}
Vector3 Vector3::Pitch(Vector3 a, int64_t degreeM) {
    // A positive angle turns up towards forward.
    const auto [y, z] = turned(a.y, a.z, degreeM);
    return {a.x, y, z};
}
Vector3 Vector3::Roll(Vector3 a, int64_t degreeM) {
    // A positive angle turns right towards up.
    const auto [x, y] = turned(a.x, a.y, degreeM);
    return {x, y, a.z};
}
void Vector3::YawPoint(Vector3 point, int64_t radian) {
    // Turns the offset from the point, then adds the point back; height is left as it was.
    const Vector3 turned = point + Yaw(*this - point, radian);
    *this = {turned.x, y, turned.z};
}

std::string Vector3::ToString() const {
    return "(" + toText(x) + ", " + toText(y) + ", " + toText(z) + ")";
}
std::string Vector3::ToString(std::string_view format) const {
    // Only the first letter counts, so "xyz" gives x. An empty or other format gives all three.
    if (format.starts_with('x')) return toText(x);
    if (format.starts_with('y')) return toText(y);
    if (format.starts_with('z')) return toText(z);
    return ToString();
}
std::string Vector3::ToVerbString() const {
    return std::string(IsUnitVector() ? "Unit vector composing of " : "Positional vector composing of  ") +
           "( x=" + toText(x) + ", y=" + toText(y) + ", z=" + toText(z) + " ) of magnitude " +
           toText(Magnitude());
}
}  // namespace Utility
