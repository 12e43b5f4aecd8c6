// Shows drawings as the game will draw them, side by side on one sheet.
//
//     preview TO.png [--scale 2] [--paper #3d3670] FILE.svg | FOLDER ...
#include <algorithm>
#include <filesystem>
#include <iostream>

#include "core/base/Text.h"
#include "pack/Picture.h"
#include "platform/Files.h"

namespace {
namespace fs = std::filesystem;
// A row ends before the picture that would pass this width. A single wider picture still gets its
// place, and the sheet grows with it.
constexpr int SheetWidth = 1600;
constexpr int Gap = 16;

/// The nearest look.svg above a drawing's folder.
std::string lookOf(fs::path path) {
    // Climbs from the path itself up to the root, which has no relative part. Looking into
    // "pictures" as well lets a drawing in assets/models find assets/pictures/look.svg.
    for (path = fs::absolute(path); path.has_relative_path(); path = path.parent_path()) {
        for (const fs::path& each : {path / "look.svg", path / "pictures" / "look.svg"}) {
            if (Files::exists(each)) return Files::read(each);
        }
    }
    return "";
}

// Goes down through folders in the order of names. Inside a folder only .svg files count; a file
// given by name is taken whatever its extension.
void addDrawings(const fs::path& path, std::vector<fs::path>& files) {
    if (!fs::is_directory(path)) return files.push_back(path);
    std::vector<fs::path> inside;
    for (const auto& entry : fs::directory_iterator(path)) {
        if (entry.is_directory() || entry.path().extension() == ".svg") inside.push_back(entry.path());
    }
    std::sort(inside.begin(), inside.end());
    for (const fs::path& each : inside) addDrawings(each, files);
}

/// The file's own, and the portraits that a model's drawing brings along.
std::vector<std::string> drawingsOf(const fs::path& file) {
    std::vector<std::string> drawings = {Files::read(file)};
    // Tree/A2.svg belongs to Tree.model beside its folder. Without such a file the drawing stands
    // alone.
    const std::string model = fs::absolute(file).parent_path().string() + ".model";
    if (!Files::exists(model)) return drawings;
    for (auto& [skin, svg] : portraitsOf(file.stem(), drawings[0], Files::read(model))) {
        drawings.push_back(std::move(svg));
    }
    return drawings;
}

void drawOver(Picture& sheet, const Picture& picture, int left, int top) {
    // What passes the right or lower edge is cut off. Left and top must not be negative.
    for (int y = 0; y < picture.height && top + y < sheet.height; ++y) {
        for (int x = 0; x < picture.width && left + x < sheet.width; ++x) {
            const uint8_t* from = picture.pixel(x, y);
            uint8_t* to = &sheet.rgba[(size_t(top + y) * sheet.width + left + x) * 4];
            // Colours are premultiplied, so the upper one is added whole: 64 with alpha 128 over
            // 200 gives 64 + 200 * 127 / 255 = 163. No colour exceeds its alpha, so the sum fits a
            // byte.
            for (int i = 0; i < 4; ++i) to[i] = from[i] + to[i] * (255 - from[3]) / 255;
        }
    }
}
}  // namespace

int main(int argc, char** argv) try {
    std::vector<std::string> words(argv + 1, argv + argc);
    float scale = 1;
    uint32_t paper = 0x3d3670;
    std::vector<fs::path> files;
    for (size_t i = 1; i < words.size(); ++i) {
        if (words[i] == "--scale") {
            scale = readFloat(words.at(++i));
        } else if (words[i] == "--paper") {
            // The first character is dropped unread, so the colour needs its "#".
            paper = static_cast<uint32_t>(std::stoul(words.at(++i).substr(1), nullptr, 16));
        } else {
            addDrawings(words[i], files);
        }
    }
    if (files.empty()) fail("preview TO.png [--scale 2] [--paper #3d3670] FILE.svg | FOLDER ...");

    struct Placed {
        Picture picture;
        int x, y;
    };
    // The size of the sheet is known only once everything has its place, so drawing waits until
    // then.
    std::vector<Placed> all;
    int x = Gap, y = Gap, height = 0, width = 0;
    for (const fs::path& file : files) {
        if (file.filename() == "look.svg") continue;
        try {
            for (const std::string& drawing : drawingsOf(file)) {
                for (Picture& picture : drawSvg(file.stem(), drawing, lookOf(file), scale)) {
                    // At x 1200 a picture 400 wide would need 1616, so it starts a new row. The
                    // first in a row stays there however wide it is.
                    if (x > Gap && x + picture.width + Gap > SheetWidth)
                        x = Gap, y += height + Gap, height = 0;
                    height = std::max(height, picture.height);
                    width = std::max(width, x + picture.width + Gap);
                    const int next = x + picture.width + Gap;
                    all.push_back({std::move(picture), x, y});
                    x = next;
                }
            }
        } catch (const Failure& failure) {
            fail(file.string() + ": " + failure.what());
        }
    }
    Picture sheet;
    sheet.width = width;
    sheet.height = y + height + Gap;
    for (int i = 0; i < sheet.width * sheet.height; ++i) {
        // Each part is cut to its lowest byte: 0x3d3670 gives 3d, 36, 70, and then full alpha.
        for (const uint32_t part : {paper >> 16, paper >> 8, paper, 0xffu}) sheet.rgba.push_back(part);
    }
    for (const Placed& each : all) drawOver(sheet, each.picture, each.x, each.y);
    writePng(sheet, words[0]);
    return 0;
} catch (const std::exception& failure) {
    std::cerr << failure.what() << std::endl;
    return 1;
}
