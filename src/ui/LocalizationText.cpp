/*
 * Shows the text of a key on the label beside the component, and offers static helpers that fill
 * any label once. The component goes through LocalizationTextManager::SetUpText, which remembers
 * the label and renews it when the language changes. The static helpers take their strings from
 * the same manager but write to the label directly, leaving its font alone and recording nothing.
 * Both ways meet in SetUpParameterOnLocalKey, which fills the component's own key and marks the
 * component so that onCreated doesn't write over the result.
 */
#include "ui/LocalizationText.h"

#include "core/DebugLog.h"
#include "core/base/Text.h"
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
    // Looked up on first use and kept; while no label is found, the next call looks again.
    if (!_displayText) _displayText = object().get<Label>();
    return _displayText;
}

void LocalizationText::onCreated() {
    // Parameters may have been filled in before this runs. Writing the plain key then would bring
    // back the unfilled "{0}".
    if (!_alreadyApply) LocalizationTextManager::instance->SetUpText(GetTextComponent(), LocalText);
}

// ---- Texts that pass

namespace {
LocalizationTextManager& texts() {
    return *LocalizationTextManager::instance;
}
// Gives the text behind a key, or the key itself where the caller has passed a finished text.
std::string textOf(const std::string& localKey, bool noUseLocalTable) {
    return noUseLocalTable ? localKey : texts().GetStringWithLocalKey(localKey);
}
}  // namespace

std::string LocalizationText::GetStringWithLocalKey(const std::string& localKey) {
    return texts().GetStringWithLocalKey(localKey);
}
std::string LocalizationText::GetStringWithLocalKey(const std::string& localKey,
                                                    const std::string& parameter) {
    return texts().GetStringWithLocalKey(localKey, parameter);
}
std::string LocalizationText::GetStringWithLocalKey(const std::string& localKey,
                                                    const List<std::string>& parameters) {
    return texts().GetStringWithLocalKey(localKey, parameters);
}

void LocalizationText::SetUpText(const Ref<Label>& label, const std::string& localKey, bool noUseLocalTable) {
    if (!label) return DebugLog::Log("Text NULL");
    SetLabelText(label, textOf(localKey, noUseLocalTable));
}
void LocalizationText::SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                              const std::string& parameter, bool noUseLocalTable) {
    SetLabelText(label,
                 LocalizationTextManager::FillTextParameter(textOf(localKey, noUseLocalTable), parameter));
}
void LocalizationText::SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                              const List<std::string>& parameters, bool noUseLocalTable) {
    const std::string text = textOf(localKey, noUseLocalTable);
    // With an unset or empty list the text goes to the label as it is, its placeholders included.
    const bool fills = parameters && !parameters.isEmpty();
    SetLabelText(label, fills ? LocalizationTextManager::FillTextParameter(text, parameters) : text);
}
void LocalizationText::SetUpParameterOnLocalKey(const Ref<Label>& label, const std::string& parameter) {
    SetUpParameterOnLocalKey(label, List<std::string>{parameter});
}
void LocalizationText::SetUpParameterOnLocalKey(const Ref<Label>& label,
                                                const List<std::string>& parameters) {
    LocalizationText* component = label->object().get<LocalizationText>();
    if (!component) return DebugLog::Log("Localization Component Null");
    // Marked before the text is written, so that an onCreated still to come leaves the filled text
    // alone.
    component->ChangeAlreadyApply(true);
    SetLabelText(label, GetStringWithLocalKey(component->LocalText, parameters));
}
void LocalizationText::SetLabelText(const Ref<Label>& label, const std::string& text) {
    // The texts write a line break as a backslash and an "n"; the label needs the real character.
    label->text = replaceAll(text, "\\n", "\n");
}
