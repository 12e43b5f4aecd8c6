/*
 * Turns the text of clips into a ClipList. The reader cuts it into words and takes them one after
 * another with _next; the word clip opens a new clip, and what follows adds motions and moments to
 * the last one. Line breaks count as blanks, so only the words tell where something new begins.
 * Wrong text goes to fail, and the code after such a call relies on it not returning.
 */
#include "platform/Clip.h"

#include "core/base/JsonText.h"
#include "core/base/Text.h"

namespace {
/// Reads word by word. What begins with a digit or a sign is a time or a key, all else begins something new.
class ClipReader {
public:
    explicit ClipReader(std::string_view text) {
        std::string plain(text);
        for (char& c : plain) {
            if (c == '\n' || c == '\t' || c == '\r') c = ' ';
        }
        _words = split(plain, " ");
        // Runs of blanks may leave empty words, which would pass for names.
        std::erase(_words, "");
    }

    std::vector<Clip> read() {
        while (!isDone()) {
            const std::string kind = word();
            if (kind == "clip") {
                readClip();
            } else if (_clips.empty()) {
                // Tested before the branches below, since they add to _clips.back().
                fail("\"" + kind + "\" stands before the first clip");
            } else if (kind == "show") {
                readShow();
            } else if (kind == "sound" || kind == "event") {
                const std::string name = word();
                while (isNumberNext()) {
                    addMoment(readFloat(word()), kind == "sound" ? Clip::Moment::Sound : Clip::Moment::Event,
                              name);
                }
            } else {
                readMotion(kind);
            }
        }
        for (Clip& clip : _clips) {
            // The text may name moments in any order of time; those of equal time stay as they
            // were written.
            std::stable_sort(clip.moments.begin(), clip.moments.end(),
                             [](const auto& a, const auto& b) { return a.time < b.time; });
        }
        return std::move(_clips);
    }

private:
    bool isDone() const { return _next >= _words.size(); }
    std::string word() {
        if (isDone()) fail("more is needed after \"" + _words.back() + "\"");
        return _words[_next++];
    }
    bool isNumberNext() const {
        // A list of objects therefore can't begin with a digit, a minus or a dot: it would be read
        // as a key.
        return !isDone() && std::string_view("0123456789-.").find(_words[_next][0]) != std::string_view::npos;
    }

    void readClip() {
        Clip clip;
        clip.name = word();
        clip.length = readFloat(word());
        if (clip.length <= 0) fail("the clip " + clip.name + " needs time");
        // ++_next steps over the word and, being above zero, also sets loops to true.
        if (!isDone() && _words[_next] == "loop") clip.loops = ++_next;
        _clips.push_back(std::move(clip));
    }

    /// Without a name the clip's own object is meant.
    std::vector<std::string> objects() {
        return isNumberNext() ? std::vector<std::string>{""} : split(word(), ",");
    }

    std::vector<MotionCurve::Key> keys() {
        std::vector<MotionCurve::Key> all;
        while (isNumberNext()) {
            const std::vector<std::string> parts = split(word(), ":");
            if (parts.size() != 2) fail("a key is written time:value, not \"" + _words[_next - 1] + "\"");
            // In 0.2:1.1! the mark sets hits, which then counts as 1 and cuts the mark off before
            // the number is read.
            const bool hits = parts[1].ends_with('!');
            const float time = readFloat(parts[0]);
            // Equal times fail too, so the times strictly rise.
            if (!all.empty() && time <= all.back().time) fail("keys stand in the order of time");
            all.push_back(
                {time, readFloat(std::string_view(parts[1]).substr(0, parts[1].size() - hits)), hits});
        }
        if (all.empty()) fail("keys are needed after \"" + _words[_next - 1] + "\"");
        return all;
    }

    void readShow() {
        const std::vector<std::string> who = objects();
        // Each key makes one moment for each name: two keys and two names give four.
        for (const MotionCurve::Key& key : keys()) {
            for (const std::string& name : who) {
                addMoment(key.time, key.value > 0 ? Clip::Moment::Show : Clip::Moment::Hide, name);
            }
        }
    }
    void addMoment(float time, Clip::Moment::Kind kind, const std::string& name) {
        Clip& clip = _clips.back();
        // Both ends count: in a clip of 0.4, the times 0 and 0.4 are allowed.
        if (time < 0 || time > clip.length) fail("the clip " + clip.name + " has no such time");
        clip.moments.push_back({time, kind, name});
    }

    /// What comes back to where it began moves on smoothly in a loop.
    MotionCurve curve() {
        const Clip& clip = _clips.back();
        const std::vector<MotionCurve::Key> all = keys();
        // In a looping clip of 1 s, 0:0 1:360 jumps and passes 0 to the curve. 0:0 0.5:1 passes 1,
        // as time is left to come back, and so does 0:0 1:0. A single key passes 0.
        const bool jumps = all.back().time >= clip.length && all.back().value != all.front().value;
        return MotionCurve(all, clip.loops && !jumps && all.size() > 1 ? clip.length : 0);
    }

    void readMotion(const std::string& kind) {
        using enum Clip::Value;
        if (kind == "spin") {
            const std::vector<std::string> who = objects();
            // One plain number, not time:value, so this kind is read apart; a curve with one key
            // at 0 holds the speed.
            const MotionCurve speed({{0, readFloat(word())}});
            for (const std::string& name : who) _clips.back().motions.push_back({Spin, name, speed});
            return;
        }
        // One word may drive several values: size gives Wide and Tall the same curve.
        static const std::map<std::string, std::vector<Clip::Value>> kinds = {
            {"x", {X}},       {"y", {Y}},       {"turn", {Turn}},  {"size", {Wide, Tall}},
            {"wide", {Wide}}, {"tall", {Tall}}, {"alpha", {Alpha}}};
        const auto found = kinds.find(kind);
        if (found == kinds.end()) fail("no clip knows \"" + kind + "\"");
        const std::vector<std::string> who = objects();
        const MotionCurve curve = this->curve();
        for (const Clip::Value value : found->second) {
            for (const std::string& name : who) _clips.back().motions.push_back({value, name, curve});
        }
    }

    std::vector<std::string> _words;
    size_t _next = 0;
    std::vector<Clip> _clips;
};
}  // namespace

const Clip* ClipList::find(std::string_view name) const {
    for (const Clip& clip : clips) {
        // Of clips with the same name, the first is found.
        if (clip.name == name) return &clip;
    }
    return nullptr;
}

Shared<ClipList> ClipList::read(std::string_view text) {
    return make<ClipList>(ClipReader(text).read());
}

void readValue(JsonReader& reader, Shared<ClipList>& value) {
    value = ClipList::read(reader.readText());
}
