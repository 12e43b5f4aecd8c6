#pragma once
#include "core/base/Shared.h"
#include "platform/Component.h"

class Font;

/// For whoever builds a window: gives all labels below it the game's plain font.
class FontController : public Component {
public:
    void describe(ComponentType& type);

    void SetFont();

private:
    Shared<Font> gothic;
};
