#pragma once
#include <string_view>

#include "platform/Draw.h"

class Model;

/// Draws the model on the same object in the scene.
class ModelRenderer : public Drawable {
public:
    void describe(ComponentType& type);

    Look look;
    /// Looks by name, as on a SpriteRenderer.
    void setLook(std::string_view name, float value);
    float lookNamed(std::string_view name) const;

    void draw(DrawList& list) override;

protected:
    void onCreated() override;

private:
    Ref<Model> _model;
};
