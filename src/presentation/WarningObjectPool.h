/*
 * Declares a pool with one template and one queue for each combination of side and shape.
 */
#pragma once
#include "core/base/Static.h"
#include "presentation/IdleQueue.h"
#include "presentation/WarningObject.h"

/// The marks of both sides, which look different.
class WarningObjectPool : public Component {
public:
    static inline Static<Ref<WarningObjectPool>> Instance;
    void describe(ComponentType& type);

    RowTemplate<WarningObject> WarningCircleObjectPlayer, WarningRectObjectPlayer, WarningCircleObjectEnemy,
        WarningRectObjectEnemy;
    // Each queue belongs to the template with the matching name; a mark put into another queue
    // would later appear with the wrong look.
    IdleQueue<WarningObject> CirclePlayerQueue, RectPlayerQueue, CircleEnemyQueue, RectEnemyQueue;

    Ref<WarningObject> SpawnComponent(WarningObject::LineType Type);
    Ref<WarningObject> SpawnComponentEnemyWarning(WarningObject::LineType Type);
    void Return(const Ref<WarningObject>& component, WarningObject::LineType Type);
    void ReturnEnemyWarning(const Ref<WarningObject>& component, WarningObject::LineType Type);

protected:
    // Set on creation, because marks reach the pool through Instance.
    void onCreated() override { Instance = this; }
};
