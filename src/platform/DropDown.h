#pragma once
#include "platform/Event.h"
#include "platform/PointerTarget.h"
#include "platform/RowTemplate.h"

class Label;

/// One of a DropDown's choices, with its text in "label".
class DropDownChoice : public PointerTarget {
public:
    void describe(ComponentType& type);
    void show(std::string text, int index);

protected:
    void onPointerClick(const Pointer&) override;

private:
    Ref<Label> _label;
    int _index = 0;
};

/// One choice out of a list that opens below it: "label" shows the present one, "list" holds the row
/// template "choice".
class DropDown : public PointerTarget {
public:
    void describe(ComponentType& type);

    bool interactable = true;
    /// Whenever the value really changes, also by code.
    Event onChange = Event::telling<int32_t>();

    /// Which choice; held among those that there are.
    int value() const { return _value; }
    void setValue(int value);
    const List<std::string>& choices() const { return _choices; }
    void setChoices(List<std::string> choices);
    void close();

protected:
    void onCreated() override;
    void onHidden() override;
    void onPointerClick(const Pointer&) override;

private:
    void show();

    Ref<Label> _label;
    Ref<SceneObject> _list;
    RowTemplate<DropDownChoice> _choice;
    List<Ref<DropDownChoice>> _rows = New;
    List<std::string> _choices = New;
    int _value = 0;
};
