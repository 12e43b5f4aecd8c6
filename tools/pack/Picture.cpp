/*
 * Draws SVG text into pixels with librsvg and cairo. Both drawing functions go through prepare,
 * which parses the text, recolours it, reads size, pivot and rims from the outermost element and
 * inserts the shared look. They then change the parsed document step by step and call render after
 * each change, so one drawing can give many pictures. portraitsOf stops earlier and returns new
 * SVG text. Errors in a drawing end in fail, with a message for whoever wrote it.
 */
#include "pack/Picture.h"

#include <librsvg/rsvg.h>

#include <cmath>
#include <pugixml.hpp>
#include <sstream>

#include "core/base/Failure.h"
#include "core/base/Text.h"

namespace {
using Surface = std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)>;

pugi::xml_document parseSvg(const std::string& text) {
    pugi::xml_document document;
    // Text that is just white space is kept, because it can be a visible gap between words in SVG.
    const auto result = document.load_string(text.c_str(), pugi::parse_default | pugi::parse_ws_pcdata);
    if (!result) {
        const auto line = 1 + std::count(text.begin(), text.begin() + result.offset, '\n');
        fail("line " + std::to_string(line) + ": " + result.description());
    }
    if (!document.child("svg")) fail("the outermost element is not <svg>");
    return document;
}

// Reads numbers separated by spaces, and several spaces in a row do no harm. A missing attribute
// gives an empty list, so callers check the size to find both missing and incomplete values.
std::vector<float> numbers(const pugi::xml_attribute& attribute) {
    std::vector<float> all;
    for (const std::string& word : split(attribute.value(), " ")) {
        if (!word.empty()) all.push_back(readFloat(word));
    }
    return all;
}

// Cairo keeps a pixel as one number, ARGB.
void takePixels(cairo_surface_t* surface, Picture& picture) {
    // Cairo may still hold back drawing, so it has to finish before the memory is read directly.
    cairo_surface_flush(surface);
    const unsigned char* rows = cairo_image_surface_get_data(surface);
    // A row in memory can be longer than its pixels, so each row is found by its stride and not by
    // the width.
    const int stride = cairo_image_surface_get_stride(surface);
    picture.rgba.resize(size_t(picture.width) * picture.height * 4);
    uint8_t* to = picture.rgba.data();
    for (int y = 0; y < picture.height; ++y) {
        const auto* from = reinterpret_cast<const uint32_t*>(rows + size_t(y) * stride);
        for (int x = 0; x < picture.width; ++x, to += 4) {
            const uint32_t argb = from[x];
            // Each assignment keeps the lowest 8 bits: 0x80402010 becomes 40, 20, 10, 80 in
            // hexadecimal. The colours stay multiplied by alpha, as cairo stores them.
            to[0] = argb >> 16;
            to[1] = argb >> 8;
            to[2] = argb;
            to[3] = argb >> 24;
        }
    }
}

void render(const pugi::xml_document& document, Picture& picture) {
    // librsvg reads text, not this tree, so the document is written out anew for each picture.
    // That is how changes made between two calls show up.
    std::ostringstream text;
    document.save(text, "", pugi::format_raw);
    const std::string svg = text.str();
    GError* error = nullptr;
    const std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error),
        &g_object_unref);
    const Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, picture.width, picture.height),
                          &cairo_surface_destroy);
    const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> context(cairo_create(surface.get()),
                                                                     &cairo_destroy);
    // The drawing is fitted into this rectangle, so the size of the picture decides the
    // resolution.
    const RsvgRectangle whole = {0, 0, double(picture.width), double(picture.height)};
    // Without a handle the text could not be read, and drawing is not tried. Both steps report
    // through the same error, which is freed before fail leaves the function.
    if (!handle || !rsvg_handle_render_document(handle.get(), context.get(), &whole, &error)) {
        const std::string what = error ? error->message : "it cannot be drawn";
        g_clear_error(&error);
        fail(what);
    }
    takePixels(surface.get(), picture);
}

/// Pairs of materials or colours: "leaf:rose #5a2a1c:#1c2a5a".
using Dyes = std::vector<std::pair<std::string, std::string>>;
// Changes the node and all below it in place. Without dyes the values stay as they are.
void dye(pugi::xml_node node, const Dyes& dyes) {
    for (pugi::xml_attribute attribute : node.attributes()) {
        std::string value = attribute.value();
        if (std::string_view(attribute.name()) == "class") {
            std::vector<std::string> classes = split(value, " ");
            for (std::string& each : classes) {
                // Names are compared as whole words and each is replaced at most once, so
                // "leaf:rose rose:leaf" swaps the two.
                const auto found = std::find_if(dyes.begin(), dyes.end(),
                                                [&](const auto& pair) { return pair.first == each; });
                if (found != dyes.end()) each = found->second;
            }
            value = join(classes, " ");
        } else if (value.find('#') != value.npos) {
            // Colours may stand inside a longer value, so they are replaced as text. The pairs
            // apply one after the other, so a later pair also sees what an earlier one put in.
            for (const auto& [from, to] : dyes) {
                if (from.starts_with('#')) value = replaceAll(value, from, to);
            }
        }
        attribute = value.c_str();
    }
    for (const pugi::xml_node& child : node) dye(child, dyes);
}
/// The drawing's own skin, and those that its outermost element adds.
std::vector<std::pair<std::string, Dyes>> skinsOf(const std::string& name, const std::string& svg) {
    std::vector<std::pair<std::string, Dyes>> skins = {{name, {}}};
    const pugi::xml_document document = parseSvg(svg);
    for (const pugi::xml_attribute& attribute : document.child("svg").attributes()) {
        const std::string key = attribute.name();
        if (!key.starts_with("skin-")) continue;
        skins.emplace_back(key.substr(5), Dyes());
        for (const std::string& each : split(attribute.value(), " ")) {
            const auto pair = split(each, ":");
            if (pair.size() == 2)
                skins.back().second.emplace_back(pair[0], pair[1]);
            else if (!each.empty())
                fail(key + "=\"from:to from:to\"");
        }
    }
    return skins;
}

/// A drawing with the look inside it, and what its outermost element says of the picture.
struct Drawing {
    pugi::xml_document document;
    Picture picture;
    pugi::xml_node root() const { return document.child("svg"); }
};

Drawing prepare(const std::string& name, const std::string& svg, const std::string& look, float scale,
                const Dyes& dyes = {}) {
    Drawing drawing{parseSvg(svg), {}};
    pugi::xml_node root = drawing.root();
    // Before the look is inserted, so the dyes reach the drawing's own elements and not the shared
    // ones.
    dye(root, dyes);
    Picture& picture = drawing.picture;
    picture.name = name;
    const auto box = numbers(root.attribute("viewBox"));
    if (box.size() != 4) fail("<svg> needs a viewBox");
    // A width sets the size at scale 1, and the height follows from the viewBox. With viewBox "0 0
    // 100 40", width 50 and scale 2, the scale becomes 2 * 50 / 100 = 1 and the picture 100 by 40.
    // The lines below use this changed scale.
    if (const auto width = root.attribute("width")) scale *= readFloat(width.value()) / box[2];
    picture.width = static_cast<int>(std::lround(box[2] * scale));
    picture.height = static_cast<int>(std::lround(box[3] * scale));
    if (picture.width < 1 || picture.height < 1) fail("the viewBox is empty");
    if (const auto pivot = root.attribute("pivot")) {
        const auto xy = numbers(pivot);
        if (xy.size() != 2) fail("pivot=\"x y\"");
        picture.pivotX = xy[0];
        picture.pivotY = xy[1];
    }
    // Grows with the picture, so that its size in units is the same at each scale.
    if (const auto unit = root.attribute("unit")) picture.pixelsPerUnit = readFloat(unit.value()) * scale;
    if (const auto rims = root.attribute("rims")) {
        auto widths = numbers(rims);
        // A single number stands for all four sides.
        if (widths.size() == 1) widths.resize(4, widths[0]);
        if (widths.size() != 4) fail("rims=\"all\" or \"left top right bottom\"");
        for (const float width : widths) picture.rims.add(static_cast<int>(std::lround(width * scale)));
    }

    // The size is already part of the scale. The viewBox alone now says what is fitted into the
    // picture.
    root.remove_attribute("width");
    root.remove_attribute("height");
    if (!look.empty()) {
        const pugi::xml_document shared = parseSvg(look);
        // The first one of a name wins in SVG: a drawing's own gradient would silently be another.
        for (const pugi::xpath_node& each : shared.select_nodes("//@id")) {
            const std::string id = each.attribute().value();
            if (root.select_node(("//*[@id='" + id + "']").c_str()))
                fail("look.svg has an id \"" + id + "\" too");
        }
        // Fixed before the loop: each element goes in front of the same child, so the look keeps
        // its order and stands before the whole drawing.
        const pugi::xml_node before = root.first_child();
        for (const pugi::xml_node& each : shared.child("svg")) root.insert_copy_before(each, before);
    }
    return drawing;
}
}  // namespace

std::vector<Picture> drawSvg(const std::string& name, const std::string& svg, const std::string& look,
                             float scale) {
    Drawing drawing = prepare(name, svg, look, scale);
    const pugi::xml_document& document = drawing.document;
    const Picture& picture = drawing.picture;
    pugi::xml_node root = drawing.root();
    std::vector<Picture> pictures;
    if (const auto letters = root.attribute("letters")) {
        // Collected before the loop, because after the first letter the texts are no longer "*"
        // and would not be found again.
        const auto texts = document.select_nodes("//text()[.='*']");
        // Goes through single chars, so each letter must be one byte long.
        for (const char letter : std::string(letters.value())) {
            Picture one = picture;
            // Named by position, not by letter: for "ABC" the picture of B is "1". The letters'
            // order is thus part of the result.
            one.name = std::to_string(pictures.size());
            for (const pugi::xpath_node& text : texts) text.node().set_value(std::string(1, letter).c_str());
            render(document, one);
            pictures.push_back(std::move(one));
        }
        return pictures;
    }
    const auto colors = root.attribute("colors");
    // Without colours the list holds one empty word, so the drawing is rendered once as it is.
    for (const std::string& each : colors ? split(colors.value(), " ") : std::vector<std::string>{""}) {
        Picture one = picture;
        // The list would otherwise be shared by the pictures of all colours.
        one.rims = picture.rims.copy();
        if (colors) {
            const auto words = split(each, ":");
            if (words.size() != 2) fail("colors=\"name:#rrggbb name:#rrggbb\"");
            one.name += "-" + words[0];
            // Replaces the colour of the round before. Elements that use currentColor inherit it:
            // "red:#ff0000" on a drawing "icon" gives "icon-red".
            root.remove_attribute("color");
            root.append_attribute("color") = words[1].c_str();
        }
        render(document, one);
        pictures.push_back(std::move(one));
    }
    return pictures;
}

std::vector<Picture> drawModelSkin(const std::string& name, const std::string& svg, const std::string& look) {
    std::vector<Picture> pictures;
    for (const auto& [skin, dyes] : skinsOf(name, svg)) {
        // Parsed anew for each skin, since dyeing changes the document and the next skin must
        // start from the original colours.
        Drawing drawing = prepare(skin, svg, look, 1, dyes);
        std::vector<pugi::xml_node> parts;
        for (pugi::xml_node each : drawing.root().children("g")) {
            // A group without an id is no part of its own. It is not hidden and so appears in the
            // picture of each part.
            if (!each.attribute("id")) continue;
            each.append_attribute("display") = "none";
            parts.push_back(each);
        }
        // One part is shown at a time and hidden again afterwards. Each picture covers the whole
        // viewBox, so the parts of a skin have equal sizes and fit when laid over each other.
        // Names look like "night/arm".
        for (pugi::xml_node& part : parts) {
            part.remove_attribute("display");
            Picture one = drawing.picture;
            one.name += std::string("/") + part.attribute("id").value();
            render(drawing.document, one);
            pictures.push_back(std::move(one));
            part.append_attribute("display") = "none";
        }
    }
    return pictures;
}

std::vector<std::pair<std::string, std::string>> portraitsOf(const std::string& name, const std::string& svg,
                                                             const std::string& model) {
    std::vector<std::pair<std::string, std::string>> portraits;
    for (const auto& [skin, dyes] : skinsOf(name, svg)) {
        const pugi::xml_document document = parseSvg(svg);
        pugi::xml_node root = document.child("svg");
        const auto circle = numbers(root.attribute("portrait"));
        // Drawings without a portrait are normal and give an empty list, while a wrong count of
        // numbers is an error.
        if (circle.empty()) return {};
        if (circle.size() != 3) fail("portrait=\"x y radius\"");
        dye(root, dyes);

        // Added last, so the other groups stand before it. The loop that removes the leftover
        // groups can therefore stop as soon as this one comes first.
        pugi::xml_node face = root.append_child("g");
        face.append_attribute("clip-path") = "url(#portrait)";
        // The model's "part" lines choose the groups, and their order decides which is drawn on
        // top: later ones cover earlier ones. Other lines are ignored.
        for (const std::string& line : split(model, "\n")) {
            const std::vector<std::string> words = split(line, " ");
            if (words[0] != "part" || words.size() < 2) continue;
            // Moves the group out of the root, which saves it from the removal below. A part that
            // the drawing does not have is passed over.
            face.append_move(root.find_child_by_attribute("g", "id", words[1].c_str()));
        }
        while (root.child("g") != face) root.remove_child("g");
        const auto [x, y, radius] = std::tie(circle[0], circle[1], circle[2]);
        pugi::xml_node clip = root.append_child("clipPath");
        clip.append_attribute("id") = "portrait";
        clip = clip.append_child("circle");
        clip.append_attribute("cx") = x;
        clip.append_attribute("cy") = y;
        clip.append_attribute("r") = radius;
        std::ostringstream box, text;
        // The square around the circle: "50 40 20" gives the viewBox "30 20 40 40".
        box << x - radius << ' ' << y - radius << ' ' << 2 * radius << ' ' << 2 * radius;
        root.attribute("viewBox") = box.str().c_str();
        // Makes portraits equally large whatever their radius: prepare reads a box of 40 units as
        // 160 pixels at scale 1, which is four pixels for each unit.
        root.append_attribute("width") = 160;
        document.save(text, "", pugi::format_raw);
        portraits.emplace_back(skin, text.str());
    }
    return portraits;
}

// The reverse of takePixels. The colours must already be multiplied by alpha, as takePixels leaves
// them, because cairo expects that and nothing is multiplied here.
void writePng(const Picture& picture, const std::string& path) {
    const Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, picture.width, picture.height),
                          &cairo_surface_destroy);
    unsigned char* rows = cairo_image_surface_get_data(surface.get());
    for (int y = 0; y < picture.height; ++y) {
        auto* to =
            reinterpret_cast<uint32_t*>(rows + size_t(y) * cairo_image_surface_get_stride(surface.get()));
        for (int x = 0; x < picture.width; ++x) {
            const uint8_t* from = picture.pixel(x, y);
            to[x] = uint32_t(from[3]) << 24 | uint32_t(from[0]) << 16 | uint32_t(from[1]) << 8 | from[2];
        }
    }
    // Tells cairo that the memory was changed without it, so that it does not use older contents.
    cairo_surface_mark_dirty(surface.get());
    const auto status = cairo_surface_write_to_png(surface.get(), path.c_str());
    if (status != CAIRO_STATUS_SUCCESS) fail("cannot write " + path + ": " + cairo_status_to_string(status));
}
