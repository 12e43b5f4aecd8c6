/*
 * Draws a sprite in its element's rectangle, whole or only up to the filled share. A full picture
 * goes to the list in one piece; straight fills draw it whole behind a clip, so it is cut and not
 * squeezed; the round fill builds triangles around the middle. A fill outside 0..1 counts as the
 * nearer end.
 */
#include "platform/Image.h"

#include <numbers>

#include "platform/Element.h"
#include "platform/SceneObject.h"

COMPONENT(Image);

namespace {
Rect fitted(const Rect& around, Vec2 size) {
    // The tighter side decides: 20 x 20 in 100 x 50 gives min(5, 2.5) = 2.5, so 50 x 50 with 25
    // free on the left and on the right.
    const float scale = std::min(around.width / size.x, around.height / size.y);
    const Vec2 fit = size * scale;
    return {around.x + (around.width - fit.x) / 2, around.y + (around.height - fit.y) / 2, fit.x, fit.y};
}

/// Where a ray from the middle leaves a rectangle of half this size.
Vec2 rim(float turns, Vec2 half) {
    const float angle = turns * 2 * std::numbers::pi_v<float>;
    // 0 turns point up and 0.25 to the right. With half {2, 1} and 0.125 turns, the upper side is
    // met first, at {1, 1}.
    const Vec2 ahead{std::sin(angle), std::cos(angle)};
    const float x = std::abs(ahead.x) > 1e-6f ? half.x / std::abs(ahead.x) : INFINITY;
    const float y = std::abs(ahead.y) > 1e-6f ? half.y / std::abs(ahead.y) : INFINITY;
    return ahead * std::min(x, y);
}
}  // namespace

void Image::describe(ComponentType& type) {
    Visual::describe(type);
    type.FIELDS(sprite, fill, fillWay, keepShape);
}

Vec2 Image::naturalSize() const {
    return sprite && !sprite->hasRims() ? sprite->size : Vec2();
}

void Image::draw(DrawList& list) {
    const float filled = std::clamp(fill, 0.0f, 1.0f);
    const Sprite* shown = instead ? instead.get() : sprite.get();
    if (!shown || !(filled > 0)) return;
    const Rect rect = element().rect();
    const Rect over = keepShape ? fitted(rect, shown->size) : rect;
    const Transform& place = object().world();
    if (filled == 1) return list.sprite(*shown, place, over, color * tint, look);
    if (fillWay == FillWay::Round) return drawRound(list, place, over, color * tint);

    Rect seen = over;
    if (fillWay == FillWay::Right || fillWay == FillWay::Left) {
        seen.width *= filled;
        // Left keeps the right edge in place: 200 wide and filled to 0.25, it shows 50 from x +
        // 150 on.
        if (fillWay == FillWay::Left) seen.x += over.width - seen.width;
    } else {
        seen.height *= filled;
        if (fillWay == FillWay::Down) seen.y += over.height - seen.height;
    }
    list.pushClip(place, seen);
    list.sprite(*shown, place, over, color * tint, look);
    list.popClip();
}

void Image::drawRound(DrawList& list, const Transform& place, const Rect& over, Color drawn) const {
    // Only the part of the picture that its atlas kept.
    const Vec2 scale{over.width / sprite->size.x, over.height / sprite->size.y};
    const Vec2 half = Vec2{sprite->area.width, sprite->area.height} * scale * 0.5f;
    const Vec2 middle = Vec2{over.x, over.y} + sprite->offset * scale + half;
    const Texture& texture = *sprite->texture;
    const auto corner = [&](Vec2 from) {
        const Vec2 at = middle + from;
        return place.apply({at.x, at.y, 0}).xy();
    };
    const auto point = [&](Vec2 from) {
        return Vec2{
            (sprite->area.x + (from.x / half.x + 1) / 2 * sprite->area.width) / float(texture.width),
            (sprite->area.y + (1 - from.y / half.y) / 2 * sprite->area.height) / float(texture.height)};
    };
    // Pieces that end at the corners, so that each is a triangle.
    const float slope = std::atan2(half.x, half.y) / (2 * std::numbers::pi_v<float>);
    // For a square the slope is 0.125 and the corners lie at 0.125, 0.375, 0.625 and 0.875. A fill
    // of 0.5 gives pieces up to 0.125, 0.375 and 0.5, then the loop stops.
    const float ends[] = {slope, 0.5f - slope, 0.5f + slope, 1 - slope, 1};
    float from = 0;
    const float filled = std::clamp(fill, 0.0f, 1.0f);
    for (const float end : ends) {
        const float to = std::min(end, filled);
        if (to <= from) break;
        const Vec2 a = rim(from, half), b = rim(to, half);
        // The shape has four corners; repeating the last one leaves a triangle.
        list.shape(sprite->texture, {{corner({}), corner(a), corner(b), corner(b)}},
                   {{point({}), point(a), point(b), point(b)}}, drawn, look);
        from = to;
    }
}
