/*
 * Turns sprites and free quads into vertices, indices and batches. Both forms of sprite() work out
 * rectangles in local points, placed() carries them into the world, quad() turns pixels into
 * texture points, and shape() drops or cuts what the view and the clips exclude before add()
 * stores the rest. Everything is stored in the order of the calls, so a batch grows only while
 * texture and clip stay the same.
 */
#include <algorithm>

#include "platform/Draw.h"
#include "platform/Sprite.h"

namespace {
// The first value lands in the lowest byte, and adding 0.5 rounds to the nearest step: pack(1, 0,
// 0, 0.5) is 0x800000FF.
uint32_t pack(float a, float b, float c, float d) {
    const auto byte = [](float value) { return uint32_t(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
    return byte(a) | byte(b) << 8 | byte(c) << 16 | byte(d) << 24;
}

bool isEmpty(const Rect& rect) {
    return rect.width <= 0 || rect.height <= 0;
}
// Rectangles that do not meet give a side of 0, never a negative one: 0 to 10 and 20 to 30 would
// give -10 and are held at 0, which isEmpty() recognizes.
Rect common(const Rect& a, const Rect& b) {
    const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
    return {x, y, std::max(0.0f, std::min(a.x + a.width, b.x + b.width) - x),
            std::max(0.0f, std::min(a.y + a.height, b.y + b.height) - y)};
}

std::array<Vec2, 4> cornersOf(const Rect& rect) {
    return {{{rect.x, rect.y},
             {rect.x + rect.width, rect.y},
             {rect.x + rect.width, rect.y + rect.height},
             {rect.x, rect.y + rect.height}}};
}
std::array<Vec2, 4> placed(const Transform& place, const Rect& rect) {
    const Vec2 origin = place.origin.xy(), right = place.axisX.xy(), up = place.axisY.xy();
    std::array<Vec2, 4> corners = cornersOf(rect);
    for (Vec2& corner : corners) corner = origin + right * corner.x + up * corner.y;
    return corners;
}

/// Where the pixels of a picture go along one side: the rims keep their width, the middle is stretched.
struct Side {
    // The borders of three strips, in pixels of the picture and in local units; strip i lies
    // between entries i and i + 1.
    float from[4], to[4];
    Side(float low, float high, float whole, float start, float length, float pixelSize)
        : from{0, low, whole - high, whole} {
        const float rims = (low + high) * pixelSize;
        // Rims that do not fit shrink together and leave nothing for the middle: 10 and 30 over a
        // length of 20 are halved to 5 and 15, so both inner borders meet at 5.
        const float scale = rims > length ? pixelSize * length / rims : pixelSize;
        to[0] = start;
        to[1] = start + low * scale;
        to[2] = start + length - high * scale;
        to[3] = start + length;
    }
};
}  // namespace

void DrawList::sprite(const Sprite& sprite, const Transform& place, Color color, const Look& look) {
    const float unit = 1 / sprite.pixelsPerUnit;
    // The pivot is a fraction of the whole size, while the area may hold only a part of it that
    // begins at the offset. With size 100, pivot 0.5, offset 10 and 100 pixels per unit, the left
    // edge lies at (10 - 50) / 100 = -0.4.
    const Rect kept{(sprite.offset.x - sprite.pivot.x * sprite.size.x) * unit,
                    (sprite.offset.y - sprite.pivot.y * sprite.size.y) * unit, sprite.area.width * unit,
                    sprite.area.height * unit};
    quad(sprite.texture, placed(place, kept), sprite.area, color, look);
}

void DrawList::sprite(const Sprite& sprite, const Transform& place, const Rect& over, Color color,
                      const Look& look, float pixelSize) {
    if (!sprite.hasRims()) {
        // The offset is scaled as well, so that a part smaller than the whole size leaves the same
        // share of the rectangle free.
        const Vec2 scale{over.width / sprite.size.x, over.height / sprite.size.y};
        const Rect kept{over.x + sprite.offset.x * scale.x, over.y + sprite.offset.y * scale.y,
                        sprite.area.width * scale.x, sprite.area.height * scale.y};
        quad(sprite.texture, placed(place, kept), sprite.area, color, look);
        return;
    }
    const Side x(sprite.left, sprite.right, sprite.size.x, over.x, over.width, pixelSize);
    const Side y(sprite.bottom, sprite.top, sprite.size.y, over.y, over.height, pixelSize);
    const Rect kept{sprite.offset.x, sprite.offset.y, sprite.area.width, sprite.area.height};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            const Rect cell{x.from[column], y.from[row], x.from[column + 1] - x.from[column],
                            y.from[row + 1] - y.from[row]};
            // The cells divide the whole size, but only the kept part has pixels in the texture.
            // Skipping empty cells also keeps the divisions below from meeting a cell without
            // width or height.
            const Rect from = common(cell, kept);
            if (isEmpty(from)) continue;
            const Vec2 scale{(x.to[column + 1] - x.to[column]) / cell.width,
                             (y.to[row + 1] - y.to[row]) / cell.height};
            const Rect to{x.to[column] + (from.x - cell.x) * scale.x, y.to[row] + (from.y - cell.y) * scale.y,
                          from.width * scale.x, from.height * scale.y};
            // Cells count from the bottom, texture rows from the top. With a kept part 100 high
            // that begins at 0, the cell from 0 to 20 starts 100 - 0 - 20 = 80 rows below the top
            // of the area.
            const Rect area{sprite.area.x + from.x - kept.x,
                            sprite.area.y + kept.y + kept.height - from.y - from.height, from.width,
                            from.height};
            quad(sprite.texture, placed(place, to), area, color, look);
        }
    }
}

void DrawList::quad(const Shared<Texture>& texture, const std::array<Vec2, 4>& corners, const Rect& area,
                    Color color, const Look& look) {
    std::array<Vec2, 4> points{};
    if (texture) {
        const float u = 1.0f / float(texture->width), v = 1.0f / float(texture->height);
        const Vec2 topLeft{area.x * u, area.y * v};
        const Vec2 lowRight{(area.x + area.width) * u, (area.y + area.height) * v};
        // The corners begin at the lower left, which has the larger v because v grows downwards.
        points = {{{topLeft.x, lowRight.y}, lowRight, {lowRight.x, topLeft.y}, topLeft}};
    }
    shape(texture, corners, points, color, look);
}

void DrawList::shape(const Shared<Texture>& texture, const std::array<Vec2, 4>& corners,
                     std::array<Vec2, 4> points, Color color, const Look& look) {
    if (color.a <= 0) return;
    const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
    const auto [low, high] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
    // Quads that merely touch the edge count as outside, and so do those without width or height
    // on it.
    const auto outside = [&](const Rect& rect) {
        return right <= rect.x || left >= rect.x + rect.width || high <= rect.y ||
               low >= rect.y + rect.height;
    };
    if (!isEmpty(view) && outside(view)) return;

    const float alpha = std::min(color.a, 1.0f);
    // The colour is multiplied by alpha, but glow lowers only the alpha that is stored. At alpha
    // 0.5 and glow 1 the colour keeps its half while alpha becomes 0, so blending covers nothing
    // of what lies below.
    const uint32_t packedColor =
        pack(color.r * alpha, color.g * alpha, color.b * alpha, alpha * (1 - look.glow));
    const uint32_t packedLook = pack(look.hit, look.iced, look.defense, look.onFire);

    if (!_clips.empty()) {
        const Rect& clip = _clips.back();
        if (isEmpty(clip) || outside(clip)) return;
        const bool inside =
            left >= clip.x && right <= clip.x + clip.width && low >= clip.y && high <= clip.y + clip.height;
        const bool upright = corners[0].y == corners[1].y && corners[2].y == corners[3].y &&
                             corners[0].x == corners[3].x && corners[1].x == corners[2].x;
        // Clamping the corners of a slanted quad would bend it, so it stays whole and its batch
        // carries the clip.
        if (!inside && !upright) return add(texture, clip, corners, points, packedColor, packedLook);
        if (!inside) {
            std::array<Vec2, 4> cut = corners;
            for (size_t i = 0; i < 4; ++i) {
                cut[i] = {std::clamp(corners[i].x, clip.x, clip.x + clip.width),
                          std::clamp(corners[i].y, clip.y, clip.y + clip.height)};
            }
            // Copied before the loop, which overwrites points[0] and points[2]. Each texture point
            // moves by the same share as its corner: a quad from 0 to 100 that is cut at 60 ends
            // at 0.6 of its texture range.
            const Vec2 from = points[0], size = points[2] - points[0], side = corners[2] - corners[0];
            for (size_t i = 0; i < 4; ++i) {
                points[i] = from + size * Vec2{(cut[i].x - corners[0].x) / side.x,
                                               (cut[i].y - corners[0].y) / side.y};
            }
            // Once cut, the quad needs no clip of its own and can join a batch of unclipped
            // neighbours.
            return add(texture, {}, cut, points, packedColor, packedLook);
        }
    }
    add(texture, {}, corners, points, packedColor, packedLook);
}

void DrawList::add(const Shared<Texture>& texture, const Rect& clip, const std::array<Vec2, 4>& corners,
                   const std::array<Vec2, 4>& points, uint32_t color, uint32_t look) {
    // Only the last batch is compared; joining an earlier one would change what covers what.
    if (_batches.empty() || _batches.back().texture != texture || _batches.back().clip != clip) {
        _batches.push_back({texture, clip, uint32_t(_indices.size()), 0});
    }
    _batches.back().count += 6;
    const auto first = uint32_t(_vertices.size());
    for (size_t i = 0; i < 4; ++i) {
        _vertices.push_back({corners[i].x, corners[i].y, points[i].x, points[i].y, color, look});
    }
    // Two triangles share the diagonal from corner 0 to corner 2: the second quad of a list writes
    // 4, 5, 6 and 4, 6, 7.
    for (const uint32_t corner : {0, 1, 2, 0, 2, 3}) _indices.push_back(first + corner);
}

void DrawList::pushClip(const Rect& world) {
    // Each entry is already cut by the one below it, so shape() looks only at the top and
    // popClip() brings the former clip back.
    _clips.push_back(_clips.empty() ? world : common(_clips.back(), world));
}
void DrawList::pushClip(const Transform& place, const Rect& local) {
    const std::array<Vec2, 4> corners = placed(place, local);
    const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
    const auto [low, high] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
    pushClip({left, low, right - left, high - low});
}
void DrawList::popClip() {
    if (_clips.empty()) fail("no clip is left to end");
    _clips.pop_back();
}

// The view and pixelsPerUnit stay as they are.
void DrawList::clear() {
    _vertices.clear();
    _indices.clear();
    _batches.clear();
    _clips.clear();
}
