/*
 * Keeps a model's pictures by slot and name, and works out where each lies. A part computes its
 * corners once, when it is made, so a change of place or picture means a new part. Lookups walk
 * the entries one by one, and put() goes through find(), so a slot and name pair occurs at most
 * once.
 */
#include "platform/ModelSkin.h"

ModelPart::ModelPart(Shared<const Sprite> sprite, Vec2 pivot, Vec2 right, Vec2 up)
    : _sprite(std::move(sprite)), _pivot(pivot), _right(right), _up(up) {
    if (!_sprite || _sprite->size.x <= 0 || _sprite->size.y <= 0) return;
    const Sprite& s = *_sprite;
    // Cuts the whole picture down to the area the atlas kept, in fractions of its size. Width 100,
    // pivot 0.5, offset 10 and area 80 give x from -0.4 to 0.4.
    const Vec2 low{s.offset.x / s.size.x - s.pivot.x, s.offset.y / s.size.y - s.pivot.y};
    const Vec2 high{low.x + s.area.width / s.size.x, low.y + s.area.height / s.size.y};
    const auto corner = [&](float x, float y) { return _pivot + _right * x + _up * y; };
    _corners = {corner(low.x, low.y), corner(high.x, low.y), corner(high.x, high.y), corner(low.x, high.y)};
}

void ModelSkin::addAll(const ModelSkin& other) {
    // Putting a skin into itself would change the entries while they are walked.
    if (&other == this) return;
    for (const Entry& entry : other._entries) put(entry.slot, entry.name, entry.part);
}

const ModelPart* ModelSkin::find(int slot, std::string_view name) const {
    for (const Entry& entry : _entries) {
        if (entry.slot == slot && entry.name == name) return &entry.part;
    }
    return nullptr;
}

ModelPart ModelSkin::part(int slot, std::string_view name) const {
    const ModelPart* found = find(slot, name);
    return found ? *found : ModelPart();
}

void ModelSkin::put(int slot, std::string_view name, ModelPart part) {
    if (const ModelPart* found = find(slot, name)) {
        *const_cast<ModelPart*>(found) = std::move(part);
    } else {
        _entries.push_back({slot, std::string(name), std::move(part)});
    }
}

float ModelSkin::size() const {
    float longest = 0;
    for (const Entry& entry : _entries) {
        if (entry.part.sprite()) longest = std::max(longest, entry.part.size());
    }
    return longest;
}
