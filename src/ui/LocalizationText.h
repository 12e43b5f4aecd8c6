#pragma once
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

protected:
    void onCreated() override;

private:
    Ref<Label> _displayText;
    bool _alreadyApply = false;
};
