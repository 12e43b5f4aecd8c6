#pragma once
#include "core/base/Dictionary.h"
#include "platform/Component.h"

class Image;
enum class Language : int32_t;
struct Sprite;

/// The title's name as a picture for one language.
struct LogoLocalListData {
    Language Country{};
    Shared<Sprite> Image;
    void describe(Shape& shape);
};

/// Shows the title's name in the language of the texts.
class TitleLogoLocalChanger : public Component {
public:
    void describe(ComponentType& type);

    Ref<Image> MyImage;
    List<LogoLocalListData> SpriteList = New;
    Dictionary<Language, Shared<Sprite>> LogoDic;

    void UpdateLogo();
};
