/*
 * Registers the fields that drawable components share with their type.
 */
#include "platform/Draw.h"

void Drawable::describe(ComponentType& type) {
    type.FIELDS(enabled, order, layer, color);
}
