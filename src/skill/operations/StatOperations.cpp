#include "skill/operations/StatOperations.h"

#include "platform/NotBuilt.h"

void SetStatBase::OnBegin() {
    NOT_BUILT("SetStatBase::OnBegin");
}
void SetStatBase::OnEnd() {
    NOT_BUILT("SetStatBase::OnEnd");
}
