#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/base/List.h"

/// One drawing as pixels: premultiplied RGBA, top row first.
struct Picture {
    std::string name;
    int width = 0, height = 0;
    std::vector<uint8_t> rgba;

    float pivotX = 0.5f, pivotY = 0.5f;  // from the lower left corner
    float pixelsPerUnit = 100;
    List<int> rims = New;  // left, top, right, bottom

    const uint8_t* pixel(int x, int y) const { return &rgba[(size_t(y) * width + x) * 4]; }
};

/// Draws an SVG file at its own size times the scale. The look is an SVG too: its styles, gradients and
/// symbols can be used by every drawing. Besides what SVG knows, the outermost element can say
///
///     width="3000"                         its size in pixels, when that isn't the one of its viewBox
///     pivot="0.5 0"                        the point that is put in place, from the lower left corner
///     rims="24" or "left top right bottom" what keeps its width when the picture is stretched
///     unit="100"                           pixels in a unit of the scene
///     colors="common:#cdedff rare:#0f8cff" draws `currentColor` in each, as name-common and name-rare
///     letters="0123ABC"                    draws each in place of every "*", as the pictures "0", "1" and so
///     on
std::vector<Picture> drawSvg(const std::string& name, const std::string& svg, const std::string& look,
                             float scale = 1);

/// Draws a model's skin: each outermost <g id="..."> by itself, where it stands in the whole, as
/// "skin/id". The outermost element can add skins of other materials and colours:
///
///     skin-A2="leaf:rose wood:stone #5a2a1c:#1c2a5a"
std::vector<Picture> drawModelSkin(const std::string& name, const std::string& svg, const std::string& look);

/// The face of a model in each skin, by the skin's name, as a drawing of its own: what lies in the circle
/// that the outermost element names, of the parts that the .model file shows at first.
///
///     portrait="335 170 120"  x, y and radius
std::vector<std::pair<std::string, std::string>> portraitsOf(const std::string& name, const std::string& svg,
                                                             const std::string& model);

void writePng(const Picture& picture, const std::string& path);
