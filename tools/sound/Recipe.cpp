/*
 * Turns the text of a recipe file into sounds with their layers, and the words of a layer into
 * numbers, notes and curves. Values stay words until a renderer asks for them by name, and each
 * asking is remembered. checkAllRead() therefore has to come after the rendering, when a name
 * still unasked for must be a mistake. Errors in a line are thrown with its file and line number.
 */
#include "sound/Recipe.h"

#include <cmath>
#include <sstream>
#include <stdexcept>

namespace synthesis {

namespace {
/// "A4" is 440.
std::optional<float> frequencyOf(const std::string& note) {
    // The position of a letter is its distance from C in semitones, and the blanks stand for the
    // black keys: E is 4, F is 5, A is 9.
    static const std::string Names = "C D EF G A B";
    const size_t step = note.empty() ? std::string::npos : Names.find(note[0]);
    if (step == std::string::npos || note[0] == ' ') return std::nullopt;
    const bool sharp = note.size() == 3 && note[1] == '#';
    const bool flat = note.size() == 3 && note[1] == 'b';
    if (note.size() != (sharp || flat ? 3 : 2) || !std::isdigit(static_cast<unsigned char>(note.back()))) {
        return std::nullopt;
    }
    // A4 gives 48 + 9 = 57 and so 440 Hz; C#5 gives 60 + 0 + 1 = 61, four semitones higher, about
    // 554 Hz.
    const int key = 12 * (note.back() - '0') + static_cast<int>(step) + sharp - flat;
    return 440 * std::pow(2.0f, static_cast<float>(key - 57) / 12);
}

std::optional<float> numberOf(const std::string& word) {
    try {
        size_t read = 0;
        const float value = std::stof(word, &read);
        // A number must fill the whole word; otherwise the word is tried as a note.
        if (read == word.size() && std::isfinite(value)) return value;
    } catch (const std::exception&) {
    }
    return frequencyOf(word);
}
}  // namespace

float Curve::at(float part) const {
    // For "200>800>400" a part of 0.25 gives place 0.5, halfway from 200 to 800 in equal ratios:
    // 400. There must be at least one point, which numbers() ensures.
    const float place = std::clamp(part, 0.0f, 1.0f) * static_cast<float>(_points.size() - 1);
    const auto index = static_cast<size_t>(place);
    if (index + 1 >= _points.size()) return _points.back();
    const float from = _points[index], to = _points[index + 1], share = place - static_cast<float>(index);
    if (from > 0 && to > 0) return from * std::pow(to / from, share);
    // A ratio has no meaning at zero or below, so these go in a straight line.
    return from + (to - from) * share;
}

RecipeLine::RecipeLine(std::string place, const std::string& text) : _place(std::move(place)) {
    std::istringstream words(text);
    words >> kind;
    for (std::string name, value; words >> name;) {
        if (!(words >> value)) fail("\"" + name + "\" has no value");
        if (!_values.emplace(name, value).second) fail("\"" + name + "\" stands here twice");
    }
}

void RecipeLine::fail(const std::string& what) const {
    throw std::runtime_error(_place + ": " + what);
}

std::string RecipeLine::text(const std::string& name, const std::string& otherwise) const {
    // Marked even if the line lacks the name. All other getters pass through here, so they mark it
    // too.
    _read[name] = true;
    const auto found = _values.find(name);
    return found == _values.end() ? otherwise : found->second;
}

std::vector<float> RecipeLine::numbers(const std::string& name, char separator) const {
    std::vector<float> all;
    std::istringstream words(text(name));
    for (std::string word; std::getline(words, word, separator);) {
        const auto value = numberOf(word);
        if (!value) fail("\"" + word + "\" is neither a number nor a note");
        all.push_back(*value);
    }
    if (all.empty()) fail("\"" + name + "\" is empty");
    return all;
}

float RecipeLine::number(const std::string& name, float otherwise) const {
    if (text(name).empty()) return otherwise;
    const auto all = numbers(name, '>');
    // A curve such as "200>400" is refused here, not cut to its first point.
    if (all.size() != 1) fail("\"" + name + "\" is one number");
    return all[0];
}

Curve RecipeLine::curve(const std::string& name, float otherwise) const {
    return text(name).empty() ? Curve(otherwise) : Curve(numbers(name, '>'));
}

std::vector<float> RecipeLine::list(const std::string& name) const {
    return text(name).empty() ? std::vector<float>() : numbers(name, ',');
}

void RecipeLine::checkAllRead() const {
    for (const auto& [name, value] : _values) {
        if (!_read.contains(name)) fail("\"" + kind + "\" has no \"" + name + "\"");
    }
}

std::vector<Recipe> readRecipes(const std::string& file, const std::string& text) {
    std::vector<Recipe> all;
    std::istringstream lines(text);
    int number = 0;
    for (std::string line; std::getline(lines, line);) {
        ++number;
        // Only a # after a blank starts a remark, so the note C#5 survives.
        line.erase(std::min(line.find(" #"), line.size()));
        if (line.find_first_not_of(" \t\r") == std::string::npos || line[0] == '#') continue;
        const std::string place = file + ":" + std::to_string(number);
        // Only a space counts as indentation, not a tab.
        if (line[0] != ' ') {
            line.erase(line.find_last_not_of(" \t\r") + 1);
            all.push_back({line, line, {}});
        } else if (all.empty()) {
            throw std::runtime_error(place + ": a layer before the first sound");
        } else {
            all.back().lines.emplace_back(place, line);
            all.back().text += '\n' + line;
        }
    }
    return all;
}
}  // namespace synthesis
