#pragma once
#include <cstdint>
#include <numbers>
#include <optional>
#include <string_view>

// The engine layer's own numbers: floats, in scene units or design pixels, angles in degrees.
constexpr float Degree = std::numbers::pi_v<float> / 180;  // in radians

struct Vec2 {
    float x = 0, y = 0;
    friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend Vec2 operator*(Vec2 a, float f) { return {a.x * f, a.y * f}; }
    friend Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
    friend bool operator==(Vec2, Vec2) = default;
    float length() const;
};

struct Vec3 {
    float x = 0, y = 0, z = 0;
    friend Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend Vec3 operator*(Vec3 a, float f) { return {a.x * f, a.y * f, a.z * f}; }
    friend Vec3 operator*(Vec3 a, Vec3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
    friend bool operator==(Vec3, Vec3) = default;
    Vec2 xy() const { return {x, y}; }
    float length() const;
    Vec3 normalized() const;  // the zero vector stays zero
};
float dot(Vec3 a, Vec3 b);
Vec3 cross(Vec3 a, Vec3 b);
/// As lerp() of the others; the standard headers own that name for floats.
float blend(float a, float b, float t);  // t is held in 0..1
Vec3 lerp(Vec3 a, Vec3 b, float t);

struct Rotation {
    float x = 0, y = 0, z = 0, w = 1;
    /// Turns about z first, then x, then y.
    static Rotation degrees(Vec3 angles);
    static Rotation degrees(float x, float y, float z) { return degrees({x, y, z}); }
    /// The rotation whose forward axis (z) looks along `forward`.
    static Rotation look(Vec3 forward, Vec3 up = {0, 1, 0});
    Vec3 degrees() const;  // each in 0..360
    Rotation inverse() const { return {-x, -y, -z, w}; }
    friend Rotation operator*(Rotation a, Rotation b);
    friend Vec3 operator*(Rotation r, Vec3 v);
    friend bool operator==(Rotation, Rotation) = default;
};

struct Color {
    float r = 1, g = 1, b = 1, a = 1;
    friend Color operator*(Color a, Color b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }
    friend bool operator==(Color, Color) = default;
    static Color rgb(uint32_t hex, float alpha = 1);
};
Color lerp(Color a, Color b, float t);  // t is held in 0..1
float luminance(Color color);
/// "#rrggbb", "#rrggbbaa" or a name such as "lime", in any case.
std::optional<Color> parseColor(std::string_view text);

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
    bool contains(Vec2 p) const { return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height; }
    friend bool operator==(Rect, Rect) = default;
};

/// Where an object's local points lie in the world: an affine map.
struct Transform {
    Vec3 axisX{1, 0, 0}, axisY{0, 1, 0}, axisZ{0, 0, 1}, origin{};
    static Transform of(Vec3 position, Rotation rotation, Vec3 scale);
    Vec3 apply(Vec3 p) const { return axisX * p.x + axisY * p.y + axisZ * p.z + origin; }
    Transform inverse() const;
    friend Transform operator*(const Transform& a, const Transform& b);
};

// In templates: color="#ffcc00" or color="lime", size="120 40".
class JsonReader;
void readValue(JsonReader& reader, Color& color);
void readValue(JsonReader& reader, Vec2& point);
void readValue(JsonReader& reader, Vec3& point);
