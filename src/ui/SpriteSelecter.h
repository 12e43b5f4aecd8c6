#pragma once
#include "core/base/List.h"
#include "platform/Component.h"

class Image;
class Shape;
struct Sprite;

/// Puts one of the pictures that its template names on an image.
class SpriteSelecter : public Component {
public:
    struct selecter {
        std::string Name;
        Shared<::Sprite> Sprite;
        void describe(Shape& shape);
    };
    void describe(ComponentType& type);

    /// None: the image beside it.
    Ref<Image> MyImage;
    List<selecter> SpriteList = New;

    /// In any case of letters. An unknown name shows nothing, never the last picture.
    void GetSprite(const std::string& requireName, Ref<Image> TargetImage = nullptr);
};
