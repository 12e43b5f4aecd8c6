#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Shared.h"
#include "platform/Sprite.h"

/// One picture on a model: where it lies while the model stands as it was drawn, in scene units.
class ModelPart {
public:
    ModelPart() = default;
    /// The sprite's pivot comes to lie at `pivot`; `right` and `up` are the whole picture's edges.
    ModelPart(Shared<const Sprite> sprite, Vec2 pivot, Vec2 right, Vec2 up);

    /// Another picture in the same place and size.
    ModelPart withSprite(Shared<const Sprite> sprite) const {
        return {std::move(sprite), _pivot, _right, _up};
    }

    const Shared<const Sprite>& sprite() const { return _sprite; }
    float size() const { return std::max(_right.length(), _up.length()); }
    /// Of what the atlas kept of the picture: lower left, lower right, upper right, upper left.
    const std::array<Vec2, 4>& corners() const { return _corners; }

private:
    Shared<const Sprite> _sprite;
    Vec2 _pivot, _right, _up;
    std::array<Vec2, 4> _corners{};
};

/// Which picture each slot of a model shows under each name. A skin that lacks one leaves it to the
/// model's default skin.
class ModelSkin {
public:
    explicit ModelSkin(std::string name) : name(std::move(name)) {}
    const std::string name;

    void addAll(const ModelSkin& other);
    /// An empty part when the skin has none of that name.
    ModelPart part(int slot, std::string_view name) const;
    void put(int slot, std::string_view name, ModelPart part);
    const ModelPart* find(int slot, std::string_view name) const;
    /// The longest side of its pictures, in units.
    float size() const;

private:
    struct Entry {
        int slot;
        std::string name;
        ModelPart part;
    };
    std::vector<Entry> _entries;
};
