#pragma once
#include <optional>
#include <string_view>

#include "platform/Draw.h"

struct Sprite;

/// Draws one picture at its object's place.
class SpriteRenderer : public Drawable {
public:
    void describe(ComponentType& type);

    /// None: nothing is drawn.
    Shared<Sprite> sprite;
    /// The drawn size in units, whatever the picture measures; 0, 0: the picture's own.
    Vec2 size;
    Look look;
    /// Of a picture that fills like a liquid only this part is seen, from below.
    std::optional<float> progress;

    /// Looks by name: "_hit", "_iced", "_defense", "_onfire", "_Progress"; effective at once.
    void setLook(std::string_view name, float value);
    float lookNamed(std::string_view name) const;

    void draw(DrawList& list) override;
};

/// The value of a look by its name; other names throw.
float& lookNamed(Look& look, std::string_view name);
