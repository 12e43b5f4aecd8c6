/*
 * Turns the input events of a frame into edits of a text and keeps label, placeholder and caret in
 * step with it. One shared reference names the field being edited: startEdit sets it, endEdit
 * clears it, and the input hook sends events to whichever field it holds. Typing and keys edit a
 * copy of the text as whole characters, then hand it to change, which stores it, shows it and
 * tells listeners if it differs. The caret's place counts characters, not bytes of the stored
 * string.
 */
#include "platform/InputField.h"

#include "core/base/Static.h"
#include "core/base/Text.h"
#include "platform/Canvas.h"
#include "platform/Element.h"
#include "platform/Input.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(InputField);

namespace {
constexpr float Blink = 0.5f;

std::u32string charactersOf(std::string_view text) {
    std::u32string characters;
    while (!text.empty()) characters += takeCharacter(text);
    return characters;
}
std::string textOf(std::u32string_view characters) {
    std::string text;
    for (const char32_t each : characters) addCharacter(text, each);
    return text;
}
}  // namespace

/// The one field that the player writes in.
struct Typing {
    static inline Static<Ref<InputField>> field;

    static void handleEvents() {
        for (const InputEvent& event : Input::events()) {
            // Looked at anew for each event, since an event's listeners can end the edit or move
            // it to another field; the remaining events then go there or nowhere.
            const Ref<InputField>& editing = *field;
            if (!editing) return;
            if (event.kind == InputEvent::Text) editing->type(event.text);
            if (event.kind == InputEvent::KeyDown) editing->press(event.key);
            if (event.kind == InputEvent::Composition) {
                editing->_composed = event.text;
                editing->show();
            }
            if (event.kind == InputEvent::PointerDown) {
                const auto touched = Canvas::touched(event.position);
                if (touched.empty() || !touched[0]->object().isInside(editing->object())) editing->endEdit();
            }
        }
    }
};
namespace {
// Before the touches: whoever is pressed next finds the text complete.
const PhaseHook hook(Phase::Input, 5, &Typing::handleEvents);
}  // namespace

void InputField::describe(ComponentType& type) {
    type.REFERENCES(_label);
    type.OPTIONAL(_placeholder, _caret);
    type.FIELDS(interactable, multiLine, limit, _text);
    type.EVENTS(onEditStart, onTextChanged, onEditEnd);
}

void InputField::onCreated() {
    _label->markup = false;
    // Taken before the label is ever shifted, because keepInSight measures its shifts from here.
    _home = _label->object().position().x;
    show();
}

// The limit isn't applied here, only to what is typed. The caret goes to the end, and the label is
// up to date before listeners hear of it.
void InputField::setText(std::string text) {
    if (text == _text) return;
    _text = std::move(text);
    _place = int(charactersOf(_text).size());
    show();
    onTextChanged.happen(*this, _text);
}
void InputField::setPlaceholder(std::string text) {
    if (_placeholder) _placeholder->text = std::move(text);
}

bool InputField::isEditing() const {
    return (*Typing::field).get() == this;
}
void InputField::startEdit() {
    if (!interactable || isEditing()) return;
    // A copy, because endEdit clears the shared reference. The other field must end first, or its
    // setTyping(false) would undo the one below.
    if (const Ref<InputField> other = *Typing::field) other->endEdit();
    Typing::field = this;
    Input::setTyping(true);
    _place = int(charactersOf(_text).size());
    show();
    onEditStart.happen(*this);
}
void InputField::endEdit() {
    if (!isEditing()) return;
    // Cleared before onEditEnd, so that a listener can start another edit and a second endEdit
    // does nothing.
    Typing::field = nullptr;
    Input::setTyping(false);
    _composed.clear();
    // With minus infinity nothing lies beyond the edge, so the label returns to its home.
    if (!multiLine && _caret) keepInSight(-INFINITY);
    show();
    onEditEnd.happen(*this, _text);
}

void InputField::type(std::string_view letters) {
    _composed.clear();
    std::u32string characters = charactersOf(_text);
    for (const char32_t each : charactersOf(letters)) {
        // Drops control characters, line breaks among them; a new line comes only from press.
        if (each < ' ') continue;
        characters.insert(characters.begin() + _place, each);
        // Measured on the whole text after the insertion, since one character can take two units:
        // with a limit of 5 and 4 units used, an emoji of two units is taken out again and the
        // rest is dropped.
        if (limit > 0 && utf16Length(textOf(characters)) > limit) {
            characters.erase(characters.begin() + _place);
            break;
        }
        ++_place;
    }
    change(std::move(characters));
}

void InputField::press(Key key) {
    if (!_composed.empty()) return;  // the device's keyboard still needs the keys
    std::u32string characters = charactersOf(_text);
    const int length = int(characters.size());
    if (key == Key::Left) _place = std::max(0, _place - 1);
    if (key == Key::Right) _place = std::min(length, _place + 1);
    if (key == Key::Home) _place = 0;
    if (key == Key::End) _place = length;
    // The caret steps back first: in "abc" with the caret at 2, it moves to 1 and "b" goes.
    if (key == Key::Backspace && _place > 0) characters.erase(characters.begin() + --_place);
    if (key == Key::Delete && _place < length) characters.erase(characters.begin() + _place);
    if (key == Key::Return && multiLine && (limit <= 0 || utf16Length(_text) < limit)) {
        characters.insert(characters.begin() + _place++, '\n');
    }
    // Also runs when only the caret moved; show then splits the label's text at the new place and
    // restarts the blinking.
    change(std::move(characters));
    if (key == Key::Escape || (key == Key::Return && !multiLine)) endEdit();
}

void InputField::change(std::u32string characters) {
    std::string text = textOf(characters);
    const bool changed = text != _text;
    _text = std::move(text);
    show();
    if (changed) onTextChanged.happen(*this, _text);
}

void InputField::show() {
    const std::u32string characters = charactersOf(_text);
    _place = std::min(_place, int(characters.size()));
    // Letters still being composed appear at the caret but stay out of _text, so listeners don't
    // get them.
    _label->text = textOf(characters.substr(0, _place)) + _composed + textOf(characters.substr(_place));
    if (_placeholder) _placeholder->object().setActive(_label->text.empty());
    _shownSince = 0;
}

void InputField::onAnimate() {
    if (!_caret) return;
    _shownSince += isEditing() ? Time::frameReal() : 0;
    // Visible in the first half of each second: at 0.3 and 1.2, but not at 0.7.
    _caret->object().setActive(isEditing() && std::fmod(_shownSince, 2 * Blink) < Blink);
    if (!isEditing()) return;
    const Rect place = _label->caret(_place + int(charactersOf(_composed).size()));
    if (!multiLine) keepInSight(place.x);
    _caret->setSize({_caret->size().x, place.height});
    // Computed after keepInSight, which may have moved the label that this point hangs on.
    const Vec3 world = _label->object().world().apply({place.x, place.y + place.height / 2, 0});
    _caret->object().setWorldPosition(world);
}

/// A text that is longer than the field moves aside.
void InputField::keepInSight(float caret) {
    Element& text = *_label->object().get<Element>();
    const Rect rect = text.rect();
    // How far the caret's right edge passes the label's: with a rectangle from -100 to 100, a
    // caret at 130 and 2 wide gives 32, so the label stands 32 left of its home. Callers have
    // checked _caret.
    const float beyond = caret + _caret->size().x - (rect.x + rect.width);
    const Vec3 place = text.object().position();
    text.object().setPosition({_home - std::max(0.0f, beyond), place.y, place.z});
}
