/*
 * Looks a picture up by name in a list filled from the template and puts it on an image.
 */
#include "ui/SpriteSelecter.h"

#include "core/base/Text.h"
#include "platform/Bundle.h"
#include "platform/Image.h"
#include "platform/SceneObject.h"

COMPONENT(SpriteSelecter);

void SpriteSelecter::selecter::describe(Shape& shape) {
    shape.FIELDS(Name, Sprite);
}
void SpriteSelecter::describe(ComponentType& type) {
    type.OPTIONAL(MyImage);
    type.FIELDS(SpriteList);
}

void SpriteSelecter::GetSprite(const std::string& requireName, Ref<Image> TargetImage) {
    // The caller's image comes first, then MyImage, then an image on the same object; with none of
    // them the call does nothing.
    if (!TargetImage) TargetImage = MyImage;
    if (!TargetImage) TargetImage = object().get<Image>();
    if (!TargetImage) return;
    const selecter* found =
        SpriteList.find([&](const selecter& each) { return equalsIgnoringCase(each.Name, requireName); });
    // An entry that is found but has no picture gets the same fallback as an unknown name.
    TargetImage->sprite =
        found && found->Sprite ? found->Sprite : resource<Sprite>("Resource_Drovo/UI2/Alpha");
}
