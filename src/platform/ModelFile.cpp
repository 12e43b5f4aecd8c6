/*
 * Turns the text of a model and the pictures of its atlas into a ModelFile. ModelReader takes one
 * line at a time and converts pixels and degrees at once, so "unit" and "ground" have to stand
 * above the lines that they should affect, and a bone above whatever names it. Motion lines belong
 * to the latest "animation" line. finish() does what needs the whole text: it sorts changes and
 * events, measures the bones and hands the pictures to skins and slots. Any mistake ends the
 * reading with an exception.
 */
#include "platform/ModelFile.h"

#include <set>

#include "core/base/Text.h"
#include "platform/Atlas.h"
#include "platform/ReadResource.h"

namespace {
template <class Entry>
int indexOf(const std::vector<Entry>& all, std::string_view name) {
    for (size_t i = 0; i < all.size(); ++i) {
        if (all[i].name == name) return static_cast<int>(i);
    }
    return -1;
}

/// Reads the file line by line; each begins with the word that says what it is.
class ModelReader {
public:
    ModelReader(ModelFile& file, const std::vector<Shared<Sprite>>& pictures)
        : _file(file), _pictures(pictures) {
        // Takes index 0, so that slot() can answer 0 for an unknown name; loops over real slots
        // begin at 1.
        _file.slots.push_back({"", 0, false});
        // Stays at index 0, where Model::show() looks for parts that another skin lacks and where
        // readPlace() puts its own.
        _file.skins.push_back(make<ModelSkin>("default"));
    }

    void read(std::string_view line) {
        _words.clear();
        // Tabs count as spaces and empty words are dropped, so lines may be indented freely. A
        // word that begins with # ends the line; a # inside a word is part of it.
        for (std::string& word : split(replaceAll(std::string(line), "\t", " "), " ")) {
            if (word.starts_with('#')) break;
            if (!word.empty()) _words.push_back(std::move(word));
        }
        if (_words.empty()) return;
        _next = 1;
        const std::string& kind = _words[0];
        if (kind == "unit") {
            _unit = number();
            if (_unit <= 0) fail("a unit needs pixels");
        } else if (kind == "ground") {
            _ground = vector();
        } else if (kind == "bone") {
            readBone();
        } else if (kind == "part") {
            const std::string slot = word();
            // Without a second word the slot sits on the bone that has its own name.
            _file.slots.push_back({slot, isDone() ? bone(slot) : bone(word()), false});
        } else if (kind == "place") {
            readPlace();
        } else if (kind == "pivot") {
            const std::string pivot = word();
            const int on = bone(word());
            _file.pivots.push_back({pivot, on, point()});
        } else if (kind == "component") {
            _file.components.push_back(word());
        } else if (kind == "animation") {
            // From here on, an unknown first word is taken for a motion; before the first
            // animation it is an error.
            readAnimation();
        } else if (_file.animations.empty()) {
            fail("unknown: " + kind);
        } else {
            readMotion(kind);
        }
        if (!isDone()) fail("too many words: " + _words[_next]);
    }

    void finish() {
        for (ModelAnimation& animation : _file.animations) {
            // Model::poseSlots() takes the last change that is due, so the times within a slot
            // must ascend. Being stable, the sort leaves changes of the same moment in the order
            // of the text.
            std::stable_sort(animation.changes.begin(), animation.changes.end(),
                             [](const auto& a, const auto& b) {
                                 return std::tie(a.slot, a.time) < std::tie(b.slot, b.time);
                             });
            std::stable_sort(animation.events.begin(), animation.events.end(),
                             [](const auto& a, const auto& b) { return a.time < b.time; });
        }
        findReaches();
        for (size_t slot = 1; slot < _file.slots.size(); ++slot) {
            // A slot made by "place" already has a part in the default skin and needs no drawing.
            const bool isPlace = _file.skins[0]->find(static_cast<int>(slot), _file.slots[slot].name);
            if (!isPlace) findPictures(static_cast<int>(slot));
        }
    }

private:
    bool isDone() const { return _next >= _words.size(); }
    // The reference points into _words and holds until the next line is read.
    const std::string& word() {
        if (isDone()) fail("more is needed after " + _words.back());
        return _words[_next++];
    }
    float number() { return readFloat(word()); }
    Vec2 vector() {
        const float x = number();
        return {x, number()};
    }
    // Drawings count y downwards, the scene upwards. With unit 100 and ground 50 200, the drawn
    // point 150 100 becomes (1, 1).
    Vec2 toScene(Vec2 drawn) const { return {(drawn.x - _ground.x) / _unit, (_ground.y - drawn.y) / _unit}; }
    Vec2 point() { return toScene(vector()); }
    int bone(const std::string& name) const {
        const int found = indexOf(_file.bones, name);
        if (found < 0) fail("no bone " + name);
        return found;
    }

    void readBone() {
        ModelFile::Bone made{};
        made.name = word();
        if (indexOf(_file.bones, made.name) >= 0) fail("a second bone " + made.name);
        const std::string& parent = word();
        // The parent must already be known, so it has the lower index. ModelPose::place() relies
        // on that to pose all bones in one pass.
        made.parent = parent == "-" ? -1 : bone(parent);
        made.joint = point();
        if (!isDone()) {
            if (word() != "swing") fail("unknown: " + _words[_next - 1]);
            made.swing = number();
        }
        _file.bones.push_back(std::move(made));
    }

    /// A slot for pictures that come from elsewhere: slot, bone, where their pivot lies, size, turn.
    void readPlace() {
        const std::string slot = word();
        _file.slots.push_back({slot, bone(word()), false});
        const Vec2 pivot = point();
        const Vec2 size = vector();
        const float turn = isDone() ? 0 : number() * Degree;
        // A positive turn goes clockwise: at 90 degrees the picture's right side points down, (0,
        // -1), and its top to the right, (1, 0).
        const Vec2 right{std::cos(turn), -std::sin(turn)}, up{std::sin(turn), std::cos(turn)};
        // The part has no sprite, so Model::draw() skips it as it stands; it only holds position,
        // size and turn.
        _file.skins[0]->put(static_cast<int>(_file.slots.size()) - 1, slot,
                            ModelPart(nullptr, pivot, right * (size.x / _unit), up * (size.y / _unit)));
    }

    void readAnimation() {
        ModelAnimation made;
        made.name = word();
        if (_file.animation(made.name)) fail("a second animation " + made.name);
        made.duration = number();
        if (made.duration <= 0) fail("an animation needs time");
        // Reset for each animation, or the curves of one without "cycle" would take over the
        // length of the one before.
        _cycle = 0;
        if (!isDone()) {
            if (word() != "cycle") fail("unknown: " + _words[_next - 1]);
            _cycle = made.duration;
        }
        _file.animations.push_back(std::move(made));
    }

    void readMotion(const std::string& kind) {
        ModelAnimation& animation = _file.animations.back();
        if (kind == "event") {
            const std::string name = word();
            while (!isDone()) animation.events.push_back({number(), name});
            return;
        }
        const std::vector<std::string> who = split(word(), ",");
        if (kind == "show") {
            const size_t first = _next;
            for (const std::string& name : who) {
                const int slot = _file.slot(name);
                if (!slot) fail("no slot " + name);
                _file.slots[slot].changes = true;
                // Goes back to the first key for each slot, so that "show left,right 0.2:closed"
                // gives both slots the same changes.
                for (_next = first; !isDone();) {
                    const auto [time, part] = key();
                    animation.changes.push_back({time, slot, part == "-" ? "" : part});
                }
            }
            return;
        }
        std::vector<MotionCurve::Key> keys;
        while (!isDone()) {
            auto [time, value] = key();
            // The mark has to come off before the rest is read as a number.
            const bool hits = value.ends_with('!');
            if (hits) value.pop_back();
            // Times must strictly ascend here, as these keys are not sorted later; those of "show"
            // are.
            if (!keys.empty() && time <= keys.back().time) fail("keys in the order of time, please");
            keys.push_back({time, readFloat(value), hits});
        }
        // Converts the keys from the file's measure to the pose's and gives every named bone the
        // same curve. The channel's number is its index in the pose's values: X of bone 2 is 2 * 5
        // + 1 = 11.
        const auto add = [&](BoneValue value, const auto& meaning) {
            std::vector<MotionCurve::Key> meant = keys;
            for (MotionCurve::Key& each : meant) each.value = meaning(each.value);
            const MotionCurve curve(meant, _cycle);
            for (const std::string& name : who) {
                animation.channels.push_back({bone(name) * BoneValues + static_cast<int>(value), curve});
            }
        };
        const auto plain = [](float x) { return x; };
        if (kind == "turn") {
            // The file turns clockwise in degrees, the pose the other way in radians.
            add(BoneValue::Turn, [](float x) { return -x * Degree; });
        } else if (kind == "x") {
            add(BoneValue::X, [&](float x) { return x / _unit; });
        } else if (kind == "y") {
            add(BoneValue::Y, [&](float y) { return -y / _unit; });
        } else if (kind == "size") {
            add(BoneValue::Wide, plain);
            add(BoneValue::Tall, plain);
        } else if (kind == "stretch") {
            // What grows taller grows thinner: it keeps its weight.
            add(BoneValue::Tall, plain);
            // Stretched to 1.25, a bone is 0.8 wide. The lower bound avoids a division by zero and
            // limits the width to 20.
            add(BoneValue::Wide, [](float x) { return 1 / std::max(x, 0.05f); });
        } else {
            fail("unknown: " + kind);
        }
    }

    std::pair<float, std::string> key() {
        const std::string& text = word();
        const size_t colon = text.find(':');
        if (colon == std::string::npos) fail("a key is written time:value, not " + text);
        return {readFloat(text.substr(0, colon)), text.substr(colon + 1)};
    }

    /// A bone reaches to the first one that it carries; the last of a chain is as long as the one before.
    void findReaches() {
        for (size_t i = 0; i < _file.bones.size(); ++i) {
            ModelFile::Bone& bone = _file.bones[i];
            Vec2 reach = bone.parent < 0 ? Vec2{0, 1} : bone.joint - _file.bones[bone.parent].joint;
            for (const ModelFile::Bone& carried : _file.bones) {
                if (carried.parent != static_cast<int>(i)) continue;
                reach = carried.joint - bone.joint;
                break;
            }
            // Dividing by the squared length leaves a vector 1 / length long: a bone of 0.5 gets a
            // reach of 2, so that a sideways step times the reach is an angle. The lower bound
            // covers joints that coincide.
            const float length = std::max(reach.length(), 0.05f);
            bone.reach = reach * (1 / (length * length));
        }
    }

    /// Puts into each skin what its drawing has for the slot.
    void findPictures(int slot) {
        const std::string& own = _file.slots[slot].name;
        // All parts that the slot can ever show: its own and those that animations put into it.
        // Empty names hide the slot and need no drawing.
        std::set<std::string, std::less<>> wanted{own};
        for (const ModelAnimation& animation : _file.animations) {
            for (const auto& change : animation.changes) {
                if (change.slot == slot && !change.part.empty()) wanted.insert(change.part);
            }
        }
        std::set<std::string, std::less<>> missing = wanted;
        if (wanted.size() > 1) missing.erase(own);  // a slot may be empty at first
        for (const Shared<Sprite>& sprite : _pictures) {
            const std::string_view part = partOf(*sprite);
            if (!wanted.count(part)) continue;
            // The sprite's pivot is a share of its size counted from below, toScene() expects
            // pixels from above: at a height of 100, a pivot of 0.2 lies at 80.
            const Vec2 pivot{sprite->size.x * sprite->pivot.x, sprite->size.y * (1 - sprite->pivot.y)};
            const Vec2 right{sprite->size.x / _unit, 0}, up{0, sprite->size.y / _unit};
            skinOf(*sprite).put(slot, part, ModelPart(sprite, toScene(pivot), right, up));
            // One skin with the part is enough; it need not be in all of them.
            missing.erase(std::string(part));
        }
        if (!missing.empty()) fail("no drawing has the part " + *missing.begin());
    }
    static std::string_view partOf(const Sprite& sprite) {
        // "red/arm" gives "arm". The view points into the sprite's name.
        return std::string_view(sprite.name).substr(sprite.name.find('/') + 1);
    }
    ModelSkin& skinOf(const Sprite& sprite) {
        const std::string name = sprite.name.substr(0, sprite.name.find('/'));
        for (const auto& skin : _file.skins) {
            if (skin->name == name) return *skin;
        }
        // Appended behind the default skin, in the order in which pictures are met. The first one
        // added is what Model::setFile() puts on.
        _file.skins.push_back(make<ModelSkin>(name));
        return *_file.skins.back();
    }

    ModelFile& _file;
    const std::vector<Shared<Sprite>>& _pictures;
    std::vector<std::string> _words;
    size_t _next = 0;
    float _unit = 100;
    Vec2 _ground;
    float _cycle = 0;
};
}  // namespace

ModelFile::ModelFile(std::string_view text, const std::string& fileName,
                     const std::vector<Shared<Sprite>>& pictures) {
    ModelReader reader(*this, pictures);
    int line = 0;
    try {
        for (const std::string& each : split(text, "\n")) {
            ++line;
            reader.read(each);
        }
        reader.finish();
    } catch (const Failure& failure) {
        // What finish() finds wrong is reported with the number of the last line, since the count
        // stands there by then.
        fail(fileName + ":" + std::to_string(line) + ": " + failure.what());
    }
}

template <>
Shared<ModelFile> Bundle::load(std::string_view name) {
    const Shared<std::string> text = load<std::string>(name);
    const Shared<Atlas> atlas = load<Atlas>(std::string(name) + "Atlas");
    if (!text || !atlas) return nullptr;
    std::vector<Shared<Sprite>> pictures;
    // The atlas's order decides the order of the skins.
    for (const auto& [key, sprite] : atlas->sprites()) pictures.push_back(sprite);
    return make<ModelFile>(*text, std::string(name), pictures);
}

void readValue(JsonReader& reader, Shared<ModelFile>& value) {
    readResource(reader, value, "model");
}

const ModelAnimation* ModelFile::animation(std::string_view name) const {
    const int found = indexOf(animations, name);
    return found < 0 ? nullptr : &animations[found];
}
int ModelFile::slot(std::string_view name) const {
    // Turns the -1 of an unknown name into 0, the entry that is no slot.
    return std::max(0, indexOf(slots, name));
}
