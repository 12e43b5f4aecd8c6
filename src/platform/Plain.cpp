/*
 * Fills the element's rectangle with one colour. Each corner is carried into the world on its own,
 * so the quad follows the object's rotation and scale.
 */
#include "platform/Plain.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"

COMPONENT(Plain);

void Plain::draw(DrawList& list) {
    const Rect rect = element().rect();
    const Transform& place = object().world();
    const auto corner = [&](float x, float y) { return place.apply({x, y, 0}).xy(); };
    const float right = rect.x + rect.width, top = rect.y + rect.height;
    list.quad(nullptr,
              {{corner(rect.x, rect.y), corner(right, rect.y), corner(right, top), corner(rect.x, top)}}, {},
              color);
}
