/*
 * Does the arithmetic of vectors, rotations, colours and transforms, and reads colours and points
 * from template text. Rotations are quaternions, and products of rotations or transforms apply the
 * right factor first. The two forms of Rotation::degrees convert from angles and back, and
 * Rotation::look builds a rotation from directions. A transform keeps three axes, already scaled,
 * and an origin. The readValue functions parse a text and report what does not fit through
 * reader.failHere.
 */
#include "platform/Geometry.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "core/base/JsonText.h"
#include "core/base/Text.h"

namespace {
// Brings an angle into the range from 0 to 360. fmod keeps the sign, so -90 stays -90 and then
// becomes 270, while 450 gives 90.
float turn(float degrees) {
    const float rest = std::fmod(degrees, 360.0f);
    return rest < 0 ? rest + 360 : rest;
}
}  // namespace

float Vec2::length() const {
    return std::hypot(x, y);
}
float Vec3::length() const {
    return std::sqrt(dot(*this, *this));
}
Vec3 Vec3::normalized() const {
    const float size = length();
    // Too short to have a direction: the zero vector comes back, and look tests for exactly that.
    return size > 1e-6f ? *this * (1 / size) : Vec3{};
}
float dot(Vec3 a, Vec3 b) {
    return a.x * b.x + a.y * b.y + a.z * b.z;
}
Vec3 cross(Vec3 a, Vec3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
float blend(float a, float b, float t) {
    return a + (b - a) * std::clamp(t, 0.0f, 1.0f);
}
Vec3 lerp(Vec3 a, Vec3 b, float t) {
    return a + (b - a) * std::clamp(t, 0.0f, 1.0f);
}

Rotation Rotation::degrees(Vec3 angles) {
    const auto about = [](Vec3 axis, float degrees) {
        const float half = degrees * Degree / 2;
        const Vec3 part = axis * std::sin(half);
        return Rotation{part.x, part.y, part.z, std::cos(half)};
    };
    // The turn about z comes first, then x, then y. The angles {0, 90, 0} give about {0, 0.707, 0,
    // 0.707}, which carries the z axis onto the x axis.
    return about({0, 1, 0}, angles.y) * about({1, 0, 0}, angles.x) * about({0, 0, 1}, angles.z);
}

Rotation Rotation::look(Vec3 forward, Vec3 up) {
    const Vec3 z = forward.normalized();
    if (z == Vec3{}) return {};
    Vec3 x = cross(up, z).normalized();
    if (x == Vec3{}) x = cross(Vec3{0, 0, 1}, z).normalized();  // looking straight up
    const Vec3 y = cross(z, x);
    // The turn of a matrix whose columns are x, y, z, taken from its largest diagonal part.
    const float trace = x.x + y.y + z.z;
    Rotation r;
    // In each branch s is four times the part written as s / 4, and choosing the branch by size
    // keeps that divisor away from 0. Looking along {1, 0, 0} with up {0, 1, 0} has trace 1 and s
    // 2.83, and gives {0, 0.707, 0, 0.707}.
    if (trace > 0) {
        const float s = std::sqrt(trace + 1) * 2;
        r = {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    } else if (x.x > y.y && x.x > z.z) {
        const float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        r = {s / 4, (y.x + x.y) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    } else if (y.y > z.z) {
        const float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        r = {(y.x + x.y) / s, s / 4, (z.y + y.z) / s, (z.x - x.z) / s};
    } else {
        const float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
        r = {(z.x + x.z) / s, (z.y + y.z) / s, s / 4, (x.y - y.x) / s};
    }
    return r;
}

// The angles describe the same turn but need not be those it was made from: {120, 0, 0} comes back
// as {60, 180, 180}.
Vec3 Rotation::degrees() const {
    // Rounding can push the sine just past 1, where asin gives no number.
    const float sinX = std::clamp(2 * (w * x - y * z), -1.0f, 1.0f);
    Vec3 angles;
    angles.x = std::asin(sinX);
    // With x at 90 or -90, y and z turn about the same line and cannot be told apart, so the whole
    // turn goes into y.
    if (std::abs(sinX) > 0.99999f) {
        angles.y = std::atan2(2 * (w * y - x * z), 1 - 2 * (y * y + z * z));
    } else {
        angles.y = std::atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y));
        angles.z = std::atan2(2 * (x * y + w * z), 1 - 2 * (x * x + z * z));
    }
    return {turn(angles.x / Degree), turn(angles.y / Degree), turn(angles.z / Degree)};
}

Rotation operator*(Rotation a, Rotation b) {
    return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y - a.x * b.z + a.y * b.w + a.z * b.x,
            a.w * b.z + a.x * b.y - a.y * b.x + a.z * b.w, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}
// Turns v without building quaternion products; the formula holds only for a rotation of length 1.
Vec3 operator*(Rotation r, Vec3 v) {
    const Vec3 axis{r.x, r.y, r.z};
    const Vec3 twice = cross(axis, v) * 2;
    return v + twice * r.w + cross(axis, twice);
}

Color Color::rgb(uint32_t hex, float alpha) {
    return {((hex >> 16) & 255) / 255.0f, ((hex >> 8) & 255) / 255.0f, (hex & 255) / 255.0f, alpha};
}
Color lerp(Color a, Color b, float t) {
    return {blend(a.r, b.r, t), blend(a.g, b.g, t), blend(a.b, b.b, t), blend(a.a, b.a, t)};
}
float luminance(Color color) {
    return 0.299f * color.r + 0.587f * color.g + 0.114f * color.b;
}

Transform Transform::of(Vec3 position, Rotation rotation, Vec3 scale) {
    return {rotation * Vec3{scale.x, 0, 0}, rotation * Vec3{0, scale.y, 0}, rotation * Vec3{0, 0, scale.z},
            position};
}
// The cross products of the axes, divided by the determinant, are the rows of the inverse, so they
// are stored crosswise to become its axes.
Transform Transform::inverse() const {
    const float size = dot(axisX, cross(axisY, axisZ));
    if (std::abs(size) < 1e-20f) return {{}, {}, {}, {}};  // a scale of 0 has no way back
    const Vec3 a = cross(axisY, axisZ) * (1 / size);
    const Vec3 b = cross(axisZ, axisX) * (1 / size);
    const Vec3 c = cross(axisX, axisY) * (1 / size);
    Transform back{{a.x, b.x, c.x}, {a.y, b.y, c.y}, {a.z, b.z, c.z}, {}};
    // back.origin is still zero here, so apply only turns and scales. An origin at x 10 under a
    // scale of 2 gives -5.
    back.origin = back.apply(origin) * -1;
    return back;
}
Transform operator*(const Transform& a, const Transform& b) {
    // Axes are directions, so the origin of a is left out for them and counts only for b.origin.
    const auto turn = [&](Vec3 v) { return a.axisX * v.x + a.axisY * v.y + a.axisZ * v.z; };
    return {turn(b.axisX), turn(b.axisY), turn(b.axisZ), a.apply(b.origin)};
}

std::optional<Color> parseColor(std::string_view text) {
    static constexpr std::pair<std::string_view, uint32_t> Names[] = {
        {"aqua", 0x00FFFF},    {"black", 0x000000},    {"blue", 0x0000FF},      {"brown", 0xA52A2A},
        {"cyan", 0x00FFFF},    {"darkblue", 0x0000A0}, {"fuchsia", 0xFF00FF},   {"green", 0x008000},
        {"grey", 0x808080},    {"gray", 0x808080},     {"lightblue", 0xADD8E6}, {"lime", 0x00FF00},
        {"magenta", 0xFF00FF}, {"maroon", 0x800000},   {"navy", 0x000080},      {"olive", 0x808000},
        {"orange", 0xFFA500},  {"purple", 0x800080},   {"red", 0xFF0000},       {"silver", 0xC0C0C0},
        {"teal", 0x008080},    {"white", 0xFFFFFF},    {"yellow", 0xFFFF00}};
    if (!text.starts_with('#')) {
        for (const auto& [name, hex] : Names) {
            if (equalsIgnoringCase(text, name)) return Color::rgb(hex);
        }
        return std::nullopt;
    }
    uint32_t value = 0;
    for (const char c : text.substr(1)) {
        const int digit = c >= '0' && c <= '9'                 ? c - '0'
                          : (c | 32) >= 'a' && (c | 32) <= 'f' ? (c | 32) - 'a' + 10
                                                               : -1;
        if (digit < 0) return std::nullopt;
        value = value << 4 | uint32_t(digit);
    }
    if (text.size() == 7) return Color::rgb(value);
    // Eight digits end in the alpha: #FF000080 gives red with 128 / 255, about 0.5. Short forms
    // such as #F00 are refused.
    if (text.size() == 9) return Color::rgb(value >> 8, float(value & 255) / 255);
    return std::nullopt;
}

namespace {
/// "1 2" or "1, 2": as many numbers as the point has.
void readNumbers(JsonReader& reader, std::initializer_list<float*> numbers) {
    const std::string text = reader.readText();
    std::string_view rest = text;
    for (float* number : numbers) {
        // The search gives npos when nothing is found, and min keeps the cut within the text. From
        // "1, 2" the first round takes 1; the second skips the comma and the space and takes 2.
        rest.remove_prefix(std::min(rest.find_first_not_of(", "), rest.size()));
        const size_t length = std::min(rest.find_first_of(", "), rest.size());
        const auto value = parseFloat(rest.substr(0, length));
        if (!value) reader.failHere("\"" + text + "\" has too few numbers");
        *number = *value;
        rest.remove_prefix(length);
    }
    // Spaces at the end are allowed, a comma there is not.
    if (!trim(rest).empty()) reader.failHere("\"" + text + "\" has too many numbers");
}
}  // namespace

void readValue(JsonReader& reader, Color& color) {
    const std::string text = reader.readText();
    const auto read = parseColor(text);
    if (!read) reader.failHere("\"" + text + "\" is no colour");
    color = *read;
}
void readValue(JsonReader& reader, Vec2& point) {
    readNumbers(reader, {&point.x, &point.y});
}
void readValue(JsonReader& reader, Vec3& point) {
    readNumbers(reader, {&point.x, &point.y, &point.z});
}
