/*
 * Turns the place attributes of a template tag into anchors, which are fractions of the parent,
 * and offsets counted from them. Both axes take the same steps: an Axis supplies the attribute
 * names, and readSpan picks the anchors from the edges that are given and returns a Span.
 * placeElement first spreads stretch over four edges, then reads each axis and hands both spans to
 * the element together. Contradictory attributes end in tag.fail, which the code relies on not to
 * return.
 */
#include "platform/ElementPlace.h"

#include "core/base/Text.h"
#include "platform/Element.h"
#include "platform/SceneObject.h"
#include "platform/TemplateTag.h"
#include "platform/Visual.h"

namespace {
struct Axis {
    std::string_view low, high, length, offset;
};
constexpr Axis Horizontal{"left", "right", "width", "x"};
constexpr Axis Vertical{"bottom", "top", "height", "y"};

float number(const TemplateTag& tag, const std::string& text) {
    const auto value = parseFloat(text);
    if (!value) tag.fail("\"" + text + "\" is no number");
    return *value;
}
std::optional<float> read(const TemplateTag& tag, std::string_view name) {
    const std::string* text = tag.find(name);
    return text ? std::optional(number(tag, *text)) : std::nullopt;
}

/// Fractions of the parent, and the distances from there.
struct Span {
    float anchorMin = 0.5f, anchorMax = 0.5f, min = 0, max = 0;
};
Span readSpan(const TemplateTag& tag, const Axis& axis, std::optional<float> low, std::optional<float> high,
              float natural) {
    // An edge written by itself replaces the one from stretch: with stretch="20" and left="5" the
    // low edge is 5 and the high one still 20.
    if (const auto written = read(tag, axis.low)) low = written;
    if (const auto written = read(tag, axis.high)) high = written;
    const auto length = read(tag, axis.length);
    const auto offset = read(tag, axis.offset);
    if (offset && (low || high)) tag.fail(std::string(axis.offset) + " counts from the middle only");
    if (low && high) {
        if (length) tag.fail("both edges and the " + std::string(axis.length) + " are given");
        // High distances count inwards, hence the minus: left 20 and right 40 give the offsets 20
        // and -40.
        return {0, 1, *low, -*high};
    }
    const float size = length.value_or(natural);
    if (low) return {0, 0, *low, *low + size};
    if (high) return {1, 1, -*high - size, -*high};
    // x 5 with width 100 gives -45 to 55 around the parent's middle.
    return {0.5f, 0.5f, offset.value_or(0) - size / 2, offset.value_or(0) + size / 2};
}
}  // namespace

bool isPlaceAttribute(std::string_view name) {
    static constexpr std::string_view names[] = {"left",   "right", "top", "bottom", "width",
                                                 "height", "x",     "y",   "pivot",  "stretch"};
    return std::find(std::begin(names), std::end(names), name) != std::end(names);
}

void placeElement(const TemplateTag& tag, Element& element) {
    std::optional<float> left, top, right, bottom;
    if (const std::string* stretch = tag.find("stretch")) {
        std::vector<float> edges;
        for (const std::string& edge : split(*stretch, " ")) edges.push_back(number(tag, edge));
        if (edges.size() == 1) edges = {edges[0], edges[0], edges[0], edges[0]};
        // Horizontal first, then vertical: "20 40" becomes left 20, top 40, right 20, bottom 40.
        if (edges.size() == 2) edges = {edges[0], edges[1], edges[0], edges[1]};
        if (edges.size() != 4) tag.fail("stretch takes one, two or four distances");
        left = edges[0], top = edges[1], right = edges[2], bottom = edges[3];
    }
    const Visual* visual = element.object().get<Visual>();
    const Vec2 shown = visual ? visual->naturalSize() : Vec2();
    // Without a written length the visual's natural size counts if it is above 0, otherwise the
    // size the element already has; each axis decides for itself.
    const Span x = readSpan(tag, Horizontal, left, right, shown.x > 0 ? shown.x : element.size().x);
    const Span y = readSpan(tag, Vertical, bottom, top, shown.y > 0 ? shown.y : element.size().y);
    if (const std::string* pivot = tag.find("pivot")) {
        const std::vector<std::string> parts = split(*pivot, " ");
        if (parts.size() != 2) tag.fail("pivot takes two fractions");
        element.setPivot({number(tag, parts[0]), number(tag, parts[1])});
    }
    element.setAnchors({{x.anchorMin, y.anchorMin}, {x.anchorMax, y.anchorMax}});
    element.setOffsets({x.min, y.min}, {x.max, y.max});
}
