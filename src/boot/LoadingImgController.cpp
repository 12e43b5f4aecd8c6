/*
 * Fades the loading screen: black ground, text and the picture of the wanted type all take the
 * same alpha. The type's number is the index into EachImg, and lastOpenType remembers the picture
 * shown, so that objects are switched only when the type changes.
 */
#include "boot/LoadingImgController.h"

#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/ModelView.h"
#include "platform/Plain.h"
#include "platform/SceneObject.h"

COMPONENT(LoadingEachImageContoller);
COMPONENT(LoadingImgController);

void LoadingEachImageContoller::describe(ComponentType& type) {
    type.REFERENCES(LoadingImg);
    type.OPTIONAL(AnimatedPicture);
}
void LoadingEachImageContoller::UpdateImage(float alphatime) {
    const Color white{1, 1, 1, alphatime};
    LoadingImg->color = white;
    if (AnimatedPicture) AnimatedPicture->color = white;
}

void LoadingImgController::describe(ComponentType& type) {
    type.REFERENCES(LoadingBack, LoadingText, EachImg);
}

void LoadingImgController::InitLoadingImg(ELoadingType type) {
    // None is -1 and matches no index, so it hides all pictures.
    for (int i = 0; i < EachImg.count(); ++i) EachImg[i]->object().setActive(i == numberOf(type));
}

// Needs a real type, since None would index EachImg with -1.
void LoadingImgController::UpdateImage(ELoadingType type, float alphatime) {
    LoadingBack->color = {0, 0, 0, alphatime};
    // Only the alpha changes; the label keeps its own colour.
    LoadingText->color.a = alphatime;
    CheckActive(type);
    EachImg[numberOf(type)]->UpdateImage(alphatime);
}

void LoadingImgController::CheckActive(ELoadingType type) {
    if (type == lastOpenType) return;
    if (lastOpenType != ELoadingType::None) EachImg[numberOf(lastOpenType)]->object().setActive(false);
    EachImg[numberOf(type)]->object().setActive(true);
    lastOpenType = type;
}
