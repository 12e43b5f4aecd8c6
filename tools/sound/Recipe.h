#pragma once
#include <map>
#include <string>
#include <vector>

namespace synthesis {

/// A value that moves while a sound lasts: "200>800>400". Between positive values it moves in equal
/// ratios, as the ear hears pitch.
class Curve {
public:
    explicit Curve(float value = 0) : _points{value} {}
    explicit Curve(std::vector<float> points) : _points(std::move(points)) {}
    float at(float part) const;  // 0: the beginning, 1: the end
    float first() const { return _points.front(); }

private:
    std::vector<float> _points;
};

/// One line of a recipe: a word for what sounds, then pairs of a name and a value.
class RecipeLine {
public:
    RecipeLine(std::string place, const std::string& text);

    std::string kind;

    bool has(const std::string& name) const { return _values.contains(name); }
    std::string text(const std::string& name, const std::string& otherwise = {}) const;
    float number(const std::string& name, float otherwise) const;
    /// Numbers, or notes such as C#5, joined by ">".
    Curve curve(const std::string& name, float otherwise) const;
    /// Numbers or notes with commas between them.
    std::vector<float> list(const std::string& name) const;
    /// Throws when a name was given that nobody asked for.
    void checkAllRead() const;

    [[noreturn]] void fail(const std::string& what) const;

private:
    std::vector<float> numbers(const std::string& name, char separator) const;

    std::string _place;  // "file:line"
    std::map<std::string, std::string> _values;
    mutable std::map<std::string, bool> _read;
};

struct Recipe {
    std::string name;
    std::string text;
    std::vector<RecipeLine> lines;
};

/// Reads all sounds of one file. A line at the margin names a sound; the indented ones below it are its
/// layers.
std::vector<Recipe> readRecipes(const std::string& file, const std::string& text);
}  // namespace synthesis
