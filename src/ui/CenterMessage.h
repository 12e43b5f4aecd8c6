#pragma once
#include <string>

#include "core/base/Enum.h"

/// A short message on top of everything.
class CenterMessage {
public:
    /// Each place shows one at a time.
    NAMED_ENUM_IN(MessagePositionType, Top, Center, Middle, Chapter, Wave)

    /// The text is shown as it is, for so many seconds.
    static void Open(const std::string& text, float duration, bool spawnEffect = false,
                     MessagePositionType position = MessagePositionType::Center);
};
