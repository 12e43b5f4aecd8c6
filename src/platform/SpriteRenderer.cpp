/*
 * Draws a sprite around its object's origin, with looks that can be set by name. The name
 * "_Progress" is handled apart from the rest, because it fills the optional progress and not a
 * field of Look.
 */
#include "platform/SpriteRenderer.h"

#include "platform/SceneObject.h"
#include "platform/Sprite.h"

COMPONENT(SpriteRenderer);

float& lookNamed(Look& look, std::string_view name) {
    if (name == "_hit") return look.hit;
    if (name == "_iced") return look.iced;
    if (name == "_defense") return look.defense;
    if (name == "_onfire") return look.onFire;
    fail("no look is named " + std::string(name));
}

void SpriteRenderer::describe(ComponentType& type) {
    Drawable::describe(type);
    type.FIELDS(sprite, size);
    type.copied(look, progress);
}

void SpriteRenderer::setLook(std::string_view name, float value) {
    if (name == "_Progress") {
        progress = value;
    } else {
        ::lookNamed(look, name) = value;
    }
}
// The free function needs a Look it may change, so this const method asks a copy.
float SpriteRenderer::lookNamed(std::string_view name) const {
    if (name == "_Progress") return progress.value_or(0);
    Look copy = look;
    return ::lookNamed(copy, name);
}

void SpriteRenderer::draw(DrawList& list) {
    if (!sprite) return;
    const Vec2 drawn = size == Vec2{} ? Vec2{sprite->width(), sprite->height()} : size;
    // The pivot lands on the origin: 0.5 with a width of 2 reaches from -1 to 1.
    const Rect over{-sprite->pivot.x * drawn.x, -sprite->pivot.y * drawn.y, drawn.x, drawn.y};
    const Transform& place = object().world();
    if (progress) {
        // A height of 2 with progress 0.25 shows the lowest 0.5.
        list.pushClip(place, {over.x, over.y, over.width, over.height * std::clamp(*progress, 0.0f, 1.0f)});
    }
    list.sprite(*sprite, place, over, color, look, 1 / sprite->pixelsPerUnit);
    if (progress) list.popClip();
}
