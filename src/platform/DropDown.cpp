/*
 * Shows one chosen text and opens a list of rows to pick another. A click fills the rows from the
 * choices; a clicked row hands its index to the DropDown above it, where setValue() updates the
 * label and then tells onChange.
 */
#include "platform/DropDown.h"

#include "platform/Label.h"
#include "platform/SceneObject.h"

COMPONENT(DropDown);
COMPONENT(DropDownChoice);

void DropDownChoice::describe(ComponentType& type) {
    type.REFERENCES(_label);
}
void DropDownChoice::show(std::string text, int index) {
    _label->text = std::move(text);
    _index = index;
}
void DropDownChoice::onPointerClick(const Pointer&) {
    DropDown& all = *object().getInParents<DropDown>();
    // Closed first, so that whoever hears onChange finds the list shut.
    all.close();
    all.setValue(_index);
}

void DropDown::describe(ComponentType& type) {
    type.REFERENCES(_label, _list, _choice);
    type.FIELDS(interactable, _choices, _value);
    type.EVENTS(onChange);
}

void DropDown::onCreated() {
    close();
    show();
}
void DropDown::onHidden() {
    close();
}
void DropDown::close() {
    _list->setActive(false);
}

void DropDown::setChoices(List<std::string> choices) {
    _choices = std::move(choices);
    const int before = _value;
    setValue(_value);
    // setValue() does nothing for an unchanged value, yet the text behind it may be new.
    if (_value == before) show();
}

void DropDown::setValue(int value) {
    // Of three choices, 5 becomes 2; without choices the upper end is -1 and max() makes it 0.
    value = std::max(0, std::min(value, _choices.count() - 1));
    if (value == _value) return;
    _value = value;
    show();
    onChange.happen(*this, value);
}

void DropDown::show() {
    _label->text = _choices.isEmpty() ? "" : _choices[_value];
}

void DropDown::onPointerClick(const Pointer&) {
    if (!interactable) return;
    if (_list->isActive()) return close();
    _list->setActive(true);
    fillList(_rows, _choice, _choices.count(),
             [this](DropDownChoice& row, int index) { row.show(_choices[index], index); });
}
