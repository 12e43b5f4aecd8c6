#pragma once
#include "core/base/List.h"
#include "platform/Component.h"

class Label;

/// Binds the label beside it to a key: `<Label key="SELECT_TWO_YES"/>`.
class LocalizationText : public Component {
public:
    void describe(ComponentType& type);

    std::string LocalText;

    Ref<Label> GetTextComponent();
    /// Set by whoever filled the label with parameters: it is not written over then.
    void ChangeAlreadyApply(bool alreadyApply) { _alreadyApply = alreadyApply; }

    // For texts that pass: the label keeps its font, and nobody renews it in another language.
    static std::string GetStringWithLocalKey(const std::string& localKey);
    static std::string GetStringWithLocalKey(const std::string& localKey, const std::string& parameter);
    static std::string GetStringWithLocalKey(const std::string& localKey,
                                             const List<std::string>& parameters);
    static void SetUpText(const Ref<Label>& label, const std::string& localKey, bool noUseLocalTable = false);
    static void SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                       const std::string& parameter, bool noUseLocalTable = false);
    static void SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                       const List<std::string>& parameters, bool noUseLocalTable = false);
    static void SetUpParameterOnLocalKey(const Ref<Label>& label, const std::string& parameter);
    static void SetUpParameterOnLocalKey(const Ref<Label>& label, const List<std::string>& parameters);
    static void SetLabelText(const Ref<Label>& label, const std::string& text);

protected:
    void onCreated() override;

private:
    Ref<Label> _displayText;
    bool _alreadyApply = false;
};

/// Puts a text on a label as it stands.
struct SetText {
    static void SetLabelText(const Ref<Label>& label, const std::string& text) {
        LocalizationText::SetLabelText(label, text);
    }
};
