#pragma once
#include "core/Vector3.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class BattleCreature;
struct OperationInfo;
struct ReservedOperationInfo;
class WarningObject;

/// Shows where reserved operations will strike.
class WarningLineController : public Component {
public:
    static inline Static<Ref<WarningLineController>> Instance;

    // The reservation that was marked last.
    Shared<ReservedOperationInfo> reservedOperationInfo;
    Shared<::OperationInfo> OperationInfo;
    Ref<BattleCreature> Owner;
    Ref<BattleCreature> TargetCreature;          // its area lies around this one
    List<Ref<WarningObject>> WarningList = New;  // whoever cancels a skill cancels its marks here
    List<Ref<WarningObject>> DeleteWarningList = New;
    Vec3 WarningDirection;  // of the last line, in degrees

    void InstanceWarningObj(const Shared<ReservedOperationInfo>& _reservedOperationInfo);
    Ref<SceneObject> MakeRectWarning(Utility::Vector3 Position, int angle);
    Ref<SceneObject> MakeCircleWarning(Vec3 offsetPosition);

protected:
    void onCreated() override { Instance = this; }
    void onFixedStep() override;

private:
    Utility::Vector3 Center() const;
    WarningObject& TakeMark(bool isCircle);
    float LineTurn(int angle) const;
    Routine Remove(Ref<WarningObject> warning);
};
