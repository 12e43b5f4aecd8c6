#include "platform/Visual.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"

void Visual::describe(ComponentType& type) {
    Drawable::describe(type);
    type.FIELDS(color);
}

Element& Visual::element() const {
    if (!_element) {
        _element = object().get<Element>();
        if (!_element) fail("there is no Element beside a visual of " + object().name);
    }
    return *_element;
}
