// Shows a model's animations as strips of frames, drawn from its sources, so that nothing needs packing.
//
//     preview_models TO.png FILE.model [--skin A2] [--put Weapon=FILE.svg] [--scale 0.5] [--frames 10]
//     ANIMATION
//     ...
//
// Without animations it shows all. A running model moves, as it will in the game.
#include <filesystem>
#include <iostream>

#include "core/base/Text.h"
#include "pack/Picture.h"
#include "platform/Draw.h"
#include "platform/Files.h"
#include "platform/Model.h"
#include "platform/ModelRenderer.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"

namespace {
namespace fs = std::filesystem;

struct Options {
    fs::path model;
    std::vector<std::string> put;  // "slot=file"
    std::string skin;
    float scale = 0.5f;
    int frames = 10;
    std::vector<std::string> animations;
};

// Each picture becomes a texture of its own instead of a place in an atlas, so the area is the
// whole texture. draw() relies on that.
Shared<Sprite> toSprite(const Picture& picture) {
    Shared<Sprite> sprite = New;
    sprite->name = picture.name;
    sprite->texture = make<Texture>(picture.width, picture.height, picture.rgba);
    sprite->area = {0, 0, float(picture.width), float(picture.height)};
    sprite->size = {float(picture.width), float(picture.height)};
    sprite->pivot = {picture.pivotX, picture.pivotY};
    return sprite;
}

/// The look.svg beside the models' folder.
std::string lookOf(fs::path path) {
    for (path = fs::absolute(path); path.has_relative_path(); path = path.parent_path()) {
        const fs::path look = path / "pictures" / "look.svg";
        if (fs::exists(look)) return Files::read(look);
    }
    fail("no pictures/look.svg above the model");
}

Shared<ModelFile> readModel(const fs::path& path) {
    const std::string look = lookOf(path);
    std::vector<Shared<Sprite>> pictures;
    std::vector<fs::path> drawings;
    // The drawings lie in the folder named like the model without its extension: Tree.model has
    // them in Tree/.
    for (const auto& entry : fs::directory_iterator(fs::path(path).replace_extension())) {
        drawings.push_back(entry.path());
    }
    // The iterator gives no fixed order; sorted, the pictures reach the model in the same order
    // each time.
    std::sort(drawings.begin(), drawings.end());
    for (const fs::path& drawing : drawings) {
        for (const Picture& picture : drawModelSkin(drawing.stem(), Files::read(drawing), look)) {
            pictures.push_back(toSprite(picture));
        }
    }
    return make<ModelFile>(Files::read(path), path, pictures);
}

// Exchanges single parts of the model. The new skin starts as a copy of the current one, so a skin
// must be chosen before this is called.
void put(Model& model, const std::vector<std::string>& slotsAndFiles) {
    const Shared<ModelSkin> skin = Model::newSkin("dressed");
    skin->addAll(*model.skin());
    for (const std::string& each : slotsAndFiles) {
        const auto words = split(each, "=");
        // A file name with a "=" in it would give three words and fails here too.
        if (words.size() != 2) fail("--put SLOT=FILE.svg");
        const int slot = model.slot(words[0]);
        const Shared<Sprite> sprite = toSprite(drawSvg(words[0], Files::read(words[1]), lookOf(words[1]))[0]);
        // The word before "=" names both the slot and the part in it. The part is taken from the
        // model's first skin, whichever skin is worn, and gets the new sprite. Only the first
        // picture of the drawing is used.
        skin->put(slot, words[0], model.skins()[0]->part(slot, words[0]).withSprite(sprite));
    }
    model.setSkin(skin);
    model.resetSlots();
}

/// Draws the list's quads, pixel by pixel, as the device would.
void draw(const DrawList& list, Picture& sheet, Vec2 origin, float pixelsPerUnit) {
    for (const DrawList::Batch& batch : list.batches()) {
        const Texture& texture = *batch.texture;
        // Six indices make one quad. The first of them leads to its first corner, and the other
        // corners must follow that one in the list. Start, right and up are enough, as the quad is
        // taken for a parallelogram.
        for (uint32_t i = batch.first; i < batch.first + batch.count; i += 6) {
            const DrawList::Vertex* corner = &list.vertices()[list.indices()[i]];
            const auto place = [&](const DrawList::Vertex& vertex) {
                // The scene counts y upwards and the sheet downwards, hence the minus.
                return Vec2{origin.x + vertex.x * pixelsPerUnit, origin.y - vertex.y * pixelsPerUnit};
            };
            const Vec2 start = place(corner[0]), right = place(corner[1]) - start,
                       up = place(corner[3]) - start;
            // The area of the quad in pixels, with a sign that tells its direction. A quad without
            // area shows nothing and would lead to a division by zero below.
            const float size = right.x * up.y - right.y * up.x;
            if (std::abs(size) < 1e-3f) continue;
            // The box around the four corners, measured from the start, so that turned and
            // mirrored quads are covered as well. The loops cut it to the sheet.
            const auto [left, end] = std::minmax({0.0f, right.x, up.x, right.x + up.x});
            const auto [top, bottom] = std::minmax({0.0f, right.y, up.y, right.y + up.y});
            for (int y = std::max(0, int(start.y + top));
                 y < std::min(sheet.height, int(start.y + bottom) + 1); ++y) {
                for (int x = std::max(0, int(start.x + left));
                     x < std::min(sheet.width, int(start.x + end) + 1); ++x) {
                    // The mean of four points in the pixel, so that what is drawn smaller stays smooth.
                    float sum[4] = {};
                    for (int sample = 0; sample < 4; ++sample) {
                        // The lowest bit of the sample picks the column and the next one the row:
                        // the points lie at 0.25 and 0.75 of the pixel both ways.
                        const Vec2 p{x + 0.25f + 0.5f * (sample & 1) - start.x,
                                     y + 0.25f + 0.5f * (sample >> 1) - start.y};
                        // Solves p = s * right + t * up. With right (100, 0) and up (0, -50) the
                        // size is -5000, and p (25, -10) gives s = 0.25 and t = 0.2.
                        const float s = (p.x * up.y - p.y * up.x) / size,
                                    t = (right.x * p.y - right.y * p.x) / size;
                        // The whole texture is stretched over the quad. Its top row comes first
                        // while t grows upwards, so v is counted from 1 - t.
                        const int u = int(s * texture.width), v = int((1 - t) * texture.height);
                        // int() cuts towards zero and would turn a slightly negative s into column
                        // 0, so s and t are tested themselves. A point outside adds nothing, which
                        // makes the edges soft.
                        if (s < 0 || t < 0 || u >= texture.width || v < 0 || v >= texture.height) continue;
                        const uint8_t* pixel = &texture.pixels[(size_t(v) * texture.width + u) * 4];
                        for (int k = 0; k < 4; ++k) sum[k] += pixel[k] / 4.0f;
                    }
                    uint8_t* to = &sheet.rgba[(size_t(y) * sheet.width + x) * 4];
                    // The sum is premultiplied like the pictures, so it is added whole and the
                    // ground keeps what its alpha leaves.
                    for (int k = 0; k < 4; ++k)
                        to[k] = uint8_t(std::min(255.0f, sum[k] + to[k] * (1 - sum[3] / 255)));
                }
            }
        }
    }
}

Picture makeSheet(int width, int height) {
    Picture sheet;
    sheet.width = width;
    sheet.height = height;
    for (int i = 0; i < width * height; ++i) {
        for (const int part : {0x6a, 0x5f, 0x9e, 0xff}) sheet.rgba.push_back(uint8_t(part));
    }
    return sheet;
}

void preview(const std::string& to, Options options) {
    const Shared<ModelFile> file = readModel(options.model);
    const auto original = Model::createTemplate(file, options.model.stem());
    if (options.animations.empty()) {
        for (const ModelAnimation& each : file->animations) options.animations.push_back(each.name);
    }
    // Room for a leap and a fall around what was drawn.
    float drawn = 0;
    for (const auto& skin : file->skins) drawn = std::max(drawn, skin->size());
    // 150 pixels to a unit at scale 1, the same as for drawing below. A skin of size 2 at scale
    // 0.5 gives cells of 2 * 150 * 1.4 * 0.5 = 210 pixels.
    const int side = int(drawn * 150 * 1.4f * options.scale);
    Picture sheet = makeSheet(side * options.frames, side * int(options.animations.size()));
    for (size_t row = 0; row < options.animations.size(); ++row) {
        // A fresh copy for each row, so that no pose or dress is left over from the animation
        // before.
        SceneObject& object = SceneObject::copy(*original);
        Model& model = *object.get<Model>();
        if (!options.skin.empty() && !model.setSkin(options.skin)) fail("no skin " + options.skin);
        put(model, options.put);
        const std::string& name = options.animations[row];
        const float duration = model.duration(name);
        // A duration of 0 is taken as a name that the model doesn't have.
        if (duration == 0) fail("no animation " + name);
        const bool runs = name == "Run";
        const bool isWing = name.starts_with("Wing");
        // An animation of the wings is played by itself. Any other gets the model's "Wing" beside
        // it, if there is one, so that the wings don't stand still.
        model.play(isWing ? 9 : 0, name, runs);
        if (!isWing && model.duration("Wing") > 0) model.play(9, "Wing", true);
        // A round of running first, so that what swings has found its rhythm.
        float now = runs ? -2 * duration : 0;
        for (int frame = 0; frame < options.frames; ++frame) {
            // The end of a run is its start again and is left out; other animations show both
            // ends. Ten frames of 1 second lie at 0, 0.1 to 0.9 for a run, else at 0, 0.11 to 1.
            const float until = duration * frame / (runs ? options.frames : options.frames - 1);
            while (now < until + 1e-4f) {
                // Long gaps are divided into steps of at most 0.02. The lower bound lets at least
                // one small step run even for a frame at 0, so that the model is posed before it
                // is drawn, and keeps the loop from stalling on rounding.
                const float step = std::min(0.02f, std::max(until - now, 1e-4f));
                // Moves 4 units to the right in a second, in the same steps as the animation.
                if (runs) object.setPosition(object.position() + Vec3{4 * step, 0, 0});
                Runtime::get().frame(step);
                now += step;
            }
            DrawList list;
            object.get<ModelRenderer>()->draw(list);
            const float unit = 150 * options.scale;
            // Taking the object's position away keeps a runner in the middle of its cell. Its
            // origin lies at 0.9 of the height: with cells of 210 pixels, frame 2 of row 0 is
            // drawn around x 525, y 189.
            draw(list, sheet, {side * (frame + 0.5f) - object.position().x * unit, side * (row + 0.9f)},
                 unit);
        }
        // Otherwise it would go on being updated with each frame of the following rows.
        SceneObject::destroy(&object);
    }
    writePng(sheet, to);
}
}  // namespace

int main(int argc, char** argv) try {
    const std::vector<std::string> words(argv + 1, argv + argc);
    if (words.size() < 2)
        fail("preview_models TO.png FILE.model [--skin A2] [--put Weapon=FILE.svg] [ANIMATION ...]");
    Options options;
    options.model = words[1];
    for (size_t i = 2; i < words.size(); ++i) {
        if (words[i] == "--skin") {
            // at() throws when the option is the last word, and the handler below prints that.
            options.skin = words.at(++i);
        } else if (words[i] == "--put") {
            options.put.push_back(words.at(++i));
        } else if (words[i] == "--scale") {
            options.scale = readFloat(words.at(++i));
        } else if (words[i] == "--frames") {
            options.frames = readInt(words.at(++i));
        } else {
            // Any other word is an animation, so a mistyped option is reported by preview() as one
            // that doesn't exist.
            options.animations.push_back(words[i]);
        }
    }
    preview(words[0], options);
    return 0;
} catch (const std::exception& failure) {
    std::cerr << failure.what() << std::endl;
    return 1;
}
