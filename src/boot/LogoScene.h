#pragma once
#include "platform/Component.h"

class Source;

/// The first scene: shows who made the game, and leads to the title.
class LogoScene : public Component {
public:
    void describe(ComponentType& type);

    Ref<Source> Audio;

protected:
    void onStarted() override;

private:
    Routine LeadToTitle();
};
