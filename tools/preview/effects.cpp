// Shows effects as the game draws them, around the hero on the first field: a row of moments for each.
//
//     preview_effects TO.png [--seconds 1] [--frames 8] [--height 1] [--ahead 1] FILE.xml ...
//
// The height is that of the place where it appears, above the hero's feet. Ahead is for effects that look
// somewhere: 1 for the right, -1 for the left.
#include <algorithm>
#include <iostream>

#include "core/base/Text.h"
#include "pack/Picture.h"
#include "platform/Bundle.h"
#include "platform/Camera.h"
#include "platform/Files.h"
#include "platform/GameWindow.h"
#include "platform/GlDevice.h"
#include "platform/Model.h"
#include "platform/Runtime.h"
#include "platform/SpriteRenderer.h"
#include "platform/Template.h"
#include "presentation/EffectParticleManager.h"

namespace {
// Pixels along each side of the window and of one cell on the sheet.
constexpr int Side = 320;

// Opens what was packed before, so the field and the hero need a finished build. The effects
// themselves are read straight from their files.
Shared<Bundle> bundle(const std::string& path) {
    const Shared<Bundle> found = Bundle::open(Files::appFolder() + "/Datas/" + path);
    if (!found) fail("no bundle " + path);
    return found;
}

void makeScene() {
    auto& camera = SceneObject::create("camera").add<Camera>();
    camera.size = 3.6f;
    camera.object().setPosition({0, 1.4f, 0});
    auto& field = SceneObject::create("field").add<SpriteRenderer>();
    field.sprite = bundle("Sprites/FieldMap/meadow")->load<Sprite>("meadow");
    field.order = -100;
    const Shared<Template> hero = bundle("Creature/Hero/larvendore")->load<Template>("larvendore");
    hero->copy().getInChildren<Model>()->play(0, "Idle", true);
}

// Copies the upper left Side by Side pixels of the shot, which must be at least that large. The
// two pictures differ in width, so each row is found anew: column 2 of row 1 starts at x 640, y
// 320.
void copyInto(Picture& sheet, const GlDevice::Picture& shot, int column, int row) {
    for (int y = 0; y < Side; ++y) {
        std::copy_n(&shot.rgba[size_t(y) * shot.width * 4], Side * 4,
                    &sheet.rgba[(size_t(row * Side + y) * sheet.width + column * Side) * 4]);
    }
}

void preview(const std::string& to, const std::vector<std::string>& files, float seconds, int frames,
             float height, float ahead) {
    GameWindow window({{float(Side), float(Side)}, false});
    makeScene();
    Picture sheet;
    sheet.width = Side * frames;
    sheet.height = Side * static_cast<int>(files.size());
    sheet.rgba.resize(size_t(sheet.width) * sheet.height * 4);
    for (size_t row = 0; row < files.size(); ++row) {
        SceneObject& effect = Template::read(files[row], Files::read(files[row]))->copy();
        effect.setPosition({0, height, 0});
        effect.setRotation(Rotation::look({ahead, 0, 0}));
        if (auto* manager = effect.get<EffectParticleManager>()) manager->StandBy(nullptr, 0);
        double now = 0;
        for (int frame = 0; frame < frames; ++frame) {
            // Each shot falls in the middle of its share of the time: 8 frames in 1 second are
            // taken at about 0.06, 0.19 and so on to 0.94. The clock runs on between shots in
            // steps of the same length, however many frames are asked for.
            for (; now < seconds * (frame + 0.5) / frames; now += Time::Step)
                Runtime::get().frame(Time::Step);
            copyInto(sheet, GlDevice::get()->readWindow(), frame, static_cast<int>(row));
        }
        // Gone before the next file, so that it isn't seen in the next row. The hero and the field
        // stay for all rows.
        SceneObject::destroy(&effect);
    }
    writePng(sheet, to);
}
}  // namespace

int main(int count, char** texts) try {
    std::vector<std::string> files;
    float seconds = 1, height = 0, ahead = 0;
    int frames = 8;
    for (int i = 2; i < count; ++i) {
        const std::string word = texts[i];
        // An option counts only when a word follows it; as the last word it is taken for a file.
        if (word == "--seconds" && i + 1 < count) {
            seconds = readFloat(texts[++i]);
        } else if (word == "--frames" && i + 1 < count) {
            frames = readInt(texts[++i]);
        } else if (word == "--height" && i + 1 < count) {
            height = readFloat(texts[++i]);
        } else if (word == "--ahead" && i + 1 < count) {
            ahead = readFloat(texts[++i]);
        } else {
            files.push_back(word);
        }
    }
    // Files are gathered from the third word on, so when there is one, texts[1] exists too.
    if (files.empty())
        fail("preview_effects TO.png [--seconds 1] [--frames 8] [--height 1] [--ahead 1] FILE.xml ...");
    preview(texts[1], files, seconds, frames, height, ahead);
    return 0;
} catch (const std::exception& failure) {
    std::cerr << failure.what() << std::endl;
    return 1;
}
