#include "ui/LocalizationText.h"

#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "platform/TemplateTag.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(LocalizationText);
static const ShortAttribute key("key", "LocalizationText", "LocalText");

void LocalizationText::describe(ComponentType& type) {
    type.FIELDS(LocalText);
}

Ref<Label> LocalizationText::GetTextComponent() {
    if (!_displayText) _displayText = object().get<Label>();
    return _displayText;
}

void LocalizationText::onCreated() {
    if (!_alreadyApply) LocalizationTextManager::instance->SetUpText(GetTextComponent(), LocalText);
}
