#pragma once
#include "core/base/Enum.h"
#include "core/base/List.h"
#include "platform/Component.h"

class BattleCreature;
struct OperationInfo;
class Particles;
struct ReservedOperationInfo;

/// Marks the ground where a reserved operation will strike.
class WarningObject : public Component {
public:
    NAMED_ENUM_IN(LineType, None, Line, Circle)
    void describe(ComponentType& type);

    List<Ref<Particles>> WarningParticles;  // they last a second
    Shared<ReservedOperationInfo> reservedOperationInfo;
    Shared<::OperationInfo> OperationInfo;
    Ref<BattleCreature> Owner;
    float currentTime = 0;  // seconds that it has been shown
    LineType lineType = LineType::None;
    bool isEnemyWarning = false;
    bool IsCanceled = false;

    /// Stretches its particles over the delay.
    void SetWarningSpeed();
    /// False when its time is over.
    bool WarningUpdate(float seconds);
    void ReturnWarningEffect();

private:
    float DelaySeconds() const;
};
