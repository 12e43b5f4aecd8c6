/*
 * Shows the logo picture that belongs to the chosen text language, looked up in a dictionary made
 * from SpriteList on first use.
 */
#include "boot/TitleLogoLocalChanger.h"

#include "platform/Image.h"
#include "platform/Language.h"
#include "platform/SceneObject.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(TitleLogoLocalChanger);

void LogoLocalListData::describe(Shape& shape) {
    shape.FIELDS(Country, Image);
}

void TitleLogoLocalChanger::describe(ComponentType& type) {
    type.OPTIONAL(MyImage);
    type.FIELDS(SpriteList);
}

void TitleLogoLocalChanger::UpdateLogo() {
    if (!MyImage) return;
    if (!LogoDic) {
        LogoDic = New;
        for (const LogoLocalListData& each : SpriteList) {
            // Entries without a picture are passed over, and the first of a language wins.
            if (each.Image && !LogoDic.contains(each.Country)) LogoDic.add(each.Country, each.Image);
        }
    }
    const Shared<Sprite>* logo = LogoDic.find(LocalizationTextManager::instance->SelectCountry);
    // Without a logo for the language the image is hidden.
    MyImage->object().setActive(logo);
    if (logo) MyImage->sprite = *logo;
}
