#pragma once
#include "platform/Event.h"
#include "platform/PointerTarget.h"

enum class Key : int32_t;

class Label;
class SceneObject;

/// A text that the player writes, in "label". "placeholder" is shown while there is none, "caret" where the
/// next letter will stand.
class InputField : public PointerTarget {
public:
    void describe(ComponentType& type);

    bool interactable = true;
    /// Return writes a new line instead of ending the edit.
    bool multiLine = false;
    /// The most UTF-16 units that the player can write; 0: any.
    int limit = 0;

    // Code that sets the text causes onTextChanged only.
    Event onEditStart;
    Event onTextChanged = Event::telling<std::string>();
    Event onEditEnd = Event::telling<std::string>();

    const std::string& text() const { return _text; }
    void setText(std::string text);
    void setPlaceholder(std::string text);

    void startEdit();
    void endEdit();
    bool isEditing() const;

protected:
    void onCreated() override;
    void onAnimate() override;
    void onHidden() override { endEdit(); }
    void onPointerClick(const Pointer&) override { startEdit(); }

private:
    friend struct Typing;
    void type(std::string_view letters);
    void press(Key key);
    void change(std::u32string characters);
    void show();
    void keepInSight(float caret);

    Ref<Label> _label, _placeholder;
    Ref<Element> _caret;
    std::string _text;
    std::string _composed;  // by the device's keyboard, and not yet written
    int _place = 0;         // of the caret, in characters
    float _shownSince = 0;
    float _home = 0;  // of the label
};
