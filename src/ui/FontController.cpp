/*
 * Finds one font and gives it, in normal style, to the labels that the search below its object
 * returns.
 */
#include "ui/FontController.h"

#include "platform/Label.h"
#include "platform/SceneObject.h"

COMPONENT(FontController);

void FontController::describe(ComponentType& type) {
    type.OPERATIONS(SetFont);
}

void FontController::SetFont() {
    gothic = Font::find("Font/NanumGothic");
    for (Label* label : object().allInChildren<Label>()) {
        label->font = gothic;
        label->fontStyle = FontStyle::Normal;
    }
}
