/*
 * Hands out marks and takes them back through four queues, one for each pair of side and shape.
 * The caller chooses the side by the method and the shape by the argument, and must name the same
 * pair when returning a mark.
 */
#include "presentation/WarningObjectPool.h"

#include "platform/SceneObject.h"

COMPONENT(WarningObjectPool);

using LineType = WarningObject::LineType;

void WarningObjectPool::describe(ComponentType& type) {
    type.REFERENCES(WarningCircleObjectPlayer, WarningRectObjectPlayer, WarningCircleObjectEnemy,
                    WarningRectObjectEnemy);
}

// Only Circle is asked for by name; any other type, None included, gets the rectangle, here and in
// the three methods below.
Ref<WarningObject> WarningObjectPool::SpawnComponent(LineType Type) {
    return Type == LineType::Circle ? CirclePlayerQueue.take(WarningCircleObjectPlayer, object())
                                    : RectPlayerQueue.take(WarningRectObjectPlayer, object());
}
Ref<WarningObject> WarningObjectPool::SpawnComponentEnemyWarning(LineType Type) {
    return Type == LineType::Circle ? CircleEnemyQueue.take(WarningCircleObjectEnemy, object())
                                    : RectEnemyQueue.take(WarningRectObjectEnemy, object());
}

void WarningObjectPool::Return(const Ref<WarningObject>& component, LineType Type) {
    (Type == LineType::Circle ? CirclePlayerQueue : RectPlayerQueue).giveBack(component, object());
}
void WarningObjectPool::ReturnEnemyWarning(const Ref<WarningObject>& component, LineType Type) {
    (Type == LineType::Circle ? CircleEnemyQueue : RectEnemyQueue).giveBack(component, object());
}
