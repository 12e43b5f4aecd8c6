#pragma once
#include "core/base/Enum.h"
#include "core/base/List.h"
#include "platform/Component.h"

class Image;
class Label;
class ModelView;
class Plain;

/// Whose picture covers the screen.
NAMED_ENUM(ELoadingType, None = -1, Vor = 0, Voz = 1)

/// One picture of the loading screen, with its figure in motion.
class LoadingEachImageContoller : public Component {
public:
    static constexpr bool InElement = true;
    void describe(ComponentType& type);
    void UpdateImage(float alphatime);

private:
    Ref<Image> LoadingImg;
    Ref<ModelView> AnimatedPicture;
};

/// What covers the screen while a stage is being loaded.
class LoadingImgController : public Component {
public:
    static constexpr bool InElement = true;
    void describe(ComponentType& type);

    void InitLoadingImg(ELoadingType type);
    /// alphatime: from 0, through which everything is seen, to 1.
    void UpdateImage(ELoadingType type, float alphatime);
    void CheckActive(ELoadingType type);

private:
    Ref<Plain> LoadingBack;
    Ref<Label> LoadingText;
    List<Ref<LoadingEachImageContoller>> EachImg;  // by type
    ELoadingType lastOpenType = ELoadingType::None;
};
