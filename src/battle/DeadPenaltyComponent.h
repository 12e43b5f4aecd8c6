#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class Image;
class InfoBoxController;
class Label;

/// The mark of the penalty for deaths in the campaign, with the time that is left of it.
class DeadPenaltyComponent : public Component {
public:
    static inline Static<Ref<DeadPenaltyComponent>> Instance;
    void describe(ComponentType& type);

    Ref<Image> DurationTimeCircle;
    Ref<Label> CountText;
    Ref<InfoBoxController> DescPanel;
    Ref<Label> DescText;  // its text takes the share that is lost

    void SetDeadPenalty();
    void OpenDescPanel();

protected:
    void onCreated() override;
    void onFixedStep() override;

private:
    float elapsedTime = 0;
    float durationTime = 300;
    int updateCount = 0;  // the first steps are only counted
};
