/*
 * Passes the scene's drawing on to the Model of the same object, which onCreated() looks up once
 * for all later draw() calls.
 */
#include "platform/ModelRenderer.h"

#include "platform/Model.h"
#include "platform/SceneObject.h"
#include "platform/SpriteRenderer.h"

COMPONENT(ModelRenderer);

void ModelRenderer::describe(ComponentType& type) {
    Drawable::describe(type);
}

void ModelRenderer::onCreated() {
    _model = object().get<Model>();
}

void ModelRenderer::setLook(std::string_view name, float value) {
    ::lookNamed(look, name) = value;
}
float ModelRenderer::lookNamed(std::string_view name) const {
    // The lookup returns something to write to, so this const method gives it a copy.
    Look copy = look;
    return ::lookNamed(copy, name);
}

void ModelRenderer::draw(DrawList& list) {
    _model->draw(list, object().world(), color, look);
}
