#include "platform/RowTemplate.h"

void RowTemplateBase::set(const Shared<std::unique_ptr<SceneObject>>& row, SceneObject& parent) {
    _row = row;
    _parent = &parent;
}
void RowTemplateBase::moveIntoCopy() {
    if (SceneObject* copy = _parent ? _parent->currentCopy() : nullptr) _parent = copy;
}
const SceneObject& RowTemplateBase::original() const {
    return **_row;
}
SceneObject& RowTemplateBase::copyObject(SceneObject* parent) const {
    return SceneObject::copy(original(), parent ? parent : _parent.get());
}
