#pragma once
#include <string>

#include "quests/GuideConditionType.h"

/// A step of the game's guide.
struct GameGuideData {
    std::string ArrowContentsName;  // where its arrow points; empty: nowhere
    bool HasSpeech = false;
    bool HasDeem = false;  // the screen around it darkens while it speaks
    GuideConditionType EConditionType = GuideConditionType::None;
};
