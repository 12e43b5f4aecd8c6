/*
 * Shows a model inside a window element, scaled by `unit` and moved with its object. The model
 * lives on a child object that model() creates when first needed.
 */
#include "platform/ModelView.h"

#include "platform/Element.h"
#include "platform/Model.h"
#include "platform/SceneObject.h"

COMPONENT(ModelView);

void ModelView::describe(ComponentType& type) {
    Visual::describe(type);
    type.FIELDS(source, unit);
}

Model& ModelView::model() {
    if (!_model) {
        _model = &SceneObject::create("model", &object()).add<Model>();
        // The file is handed over only on creation, so the source must be set before.
        _model->setFile(source);
    }
    return *_model;
}

void ModelView::draw(DrawList& list) {
    if (!source) return;
    const Rect rect = element().rect();
    const Transform stand = Transform::of({rect.x + rect.width / 2, rect.y, 0}, {}, Vec3{unit, unit, unit});
    model().draw(list, object().world() * stand, color, {});
}
