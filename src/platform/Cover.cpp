/*
 * Scales an object by the larger of the parent-to-own ratios of width and height: 100x100 in
 * 200x300 gets 3.
 */
#include "platform/Cover.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"

COMPONENT(Cover);

void Cover::fit() {
    const SceneObject* parent = object().parent();
    const Element* around = parent ? parent->get<Element>() : nullptr;
    if (!around) return;
    const Vec2 own = object().get<Element>()->size(), whole = around->size();
    object().setScale(std::max(whole.x / own.x, whole.y / own.y));
}
