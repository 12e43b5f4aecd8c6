/*
 * Finds the Element of its own object on first use and keeps it; without one it fails.
 */
#include "platform/Visual.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"

Element& Visual::element() const {
    if (!_element) {
        _element = object().get<Element>();
        if (!_element) fail("there is no Element beside a visual of " + object().name);
    }
    return *_element;
}
