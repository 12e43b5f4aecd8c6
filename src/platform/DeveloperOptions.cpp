/*
 * Turns the command line into settings and lists of timed actions, then carries those out around
 * the frames of a run. The constructor sorts the timed options into touches, calls and
 * screenshots. beforeFrame() and afterFrame() take out of these lists what has come due by
 * Time::nowReal(), so that each entry is used once: touches and keys first, then calls, and
 * pictures after the frame. frameSeconds() decides how long a frame counts, while isOver() and
 * exitCode() matter for runs that --seconds bounds.
 */
#include "platform/DeveloperOptions.h"

#include "core/base/Failure.h"
#include "core/base/Text.h"
#include "platform/GlDevice.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

namespace {
// Frames of an unseen or hurried run do not depend on the machine.
constexpr double EvenFrame = 0.02;

Vec2 readPoint(const std::string& text) {
    const auto parts = split(text, ",");
    if (parts.size() != 2) fail("a point is written x,y, not " + text);
    return {readFloat(parts[0]), readFloat(parts[1])};
}

/// On the first component that offers the operation.
void call(const std::string& wanted) {
    const std::string_view text = wanted;
    const size_t dot = text.find('.'), bracket = text.find('(');
    if (dot == text.npos) fail("a call is written Class.Operation, not " + wanted);
    // The name ends before the bracket if there is one: in "A.Go(3)" the dot is at 1 and the
    // bracket at 4, which leaves 4 - 1 - 1 = 2 characters, "Go".
    const std::string_view name = text.substr(dot + 1, bracket == text.npos ? text.npos : bracket - dot - 1);
    for (Component* component : Runtime::get().top().allInChildren<Component>()) {
        const ComponentType& type = component->type();
        const ComponentType::Operation* operation = type.operation(name);
        // Components of other classes may offer an operation of the same name, so the class has to
        // match as well.
        if (type.name != text.substr(0, dot) || !operation) continue;
        Constant constant;
        // An operation that takes nothing gets the default constant, whatever stands in the
        // brackets.
        if (operation->takes)
            constant = operation->read(text.substr(bracket + 1, text.rfind(')') - bracket - 1));
        return operation->call(*component, constant);
    }
    fail("nothing here offers " + wanted);
}
}  // namespace

const char* DeveloperOptions::helpText() {
    return "Options for developers:\n"
           "  --no-display             draw in memory only, as fast as it goes\n"
           "  --window 540x960         its size\n"
           "  --scene NAME             start with this scene\n"
           "  --stage 2-5              start with this stage of the campaign\n"
           "  --seconds 10             end after so much time; fails when a callback failed\n"
           "  --speed 3                faster than real time; 0: as fast as it goes\n"
           "  --screenshot 3.5:a.png   the picture of that moment; any number of them\n"
           "  --touch 2:270,800        a touch, in pixels from the top left of the window\n"
           "  --touch 2:270,800-270,300  a swipe\n"
           "  --key 4:Escape           a key\n"
           "  --call 5:TitleLogin.StartIntro  an operation that templates can bind, with \"(constant)\" if "
           "it takes one\n";
}

DeveloperOptions::DeveloperOptions(int count, char** texts) {
    // The first text is the program's own name and is left out; min() keeps the range valid when
    // the count is 0.
    const std::vector<std::string> all(texts + std::min(count, 1), texts + count);
    size_t next = 0;
    // Takes the text after the option and steps past it, so that the loop below does not read it
    // as an option. When none is left, all[next - 1] is still the option itself, which the message
    // names.
    const auto value = [&] {
        if (next == all.size()) fail(all[next - 1] + " needs a value");
        return all[next++];
    };
    // Cuts at the first colon, so the rest may hold more of them: "3.5:a.png" becomes 3.5 and
    // "a.png".
    const auto moment = [&](const std::string& text) {
        const size_t colon = text.find(':');
        if (colon == std::string::npos) fail(text + " should begin with a moment in seconds, as in 3.5:");
        return Moment{readFloat(text.substr(0, colon)), text.substr(colon + 1)};
    };
    while (next < all.size()) {
        const std::string& option = all[next++];
        if (option == "--help") {
            help = true;
        } else if (option == "--no-display") {
            window.isVisible = false;
        } else if (option == "--window") {
            const auto size = split(value(), "x");
            if (size.size() != 2) fail("a window's size is written 540x960");
            window.size = {readFloat(size[0]), readFloat(size[1])};
        } else if (option == "--scene") {
            scene = value();
        } else if (option == "--stage") {
            stage = value();
        } else if (option == "--seconds") {
            _seconds = readFloat(value());
        } else if (option == "--speed") {
            _speed = readFloat(value());
        } else if (option == "--screenshot") {
            _screenshots.push_back(moment(value()));
        } else if (option == "--call") {
            _calls.push_back(moment(value()));
        } else if (option == "--touch") {
            const auto [at, points] = moment(value());
            readTouch(at, points);
        } else if (option == "--key") {
            const auto [at, name] = moment(value());
            // A single character is taken as its own key code; other names are looked up in the
            // enum, so only they can be unknown.
            const auto key = name.size() == 1 ? Key(name[0]) : enumNamed<Key>(name);
            if (!key) fail("no key is named " + name);
            _touches.push_back({at, {InputEvent::KeyDown, 0, {}, *key, {}}});
            // Each key is let go again 0.1 seconds later: 4:Escape goes down at 4 and up at 4.1.
            _touches.push_back({at + 0.1, {InputEvent::KeyUp, 0, {}, *key, {}}});
        } else {
            fail(option + " is no option; --help lists them");
        }
    }
}

// A touch is a swipe whose two ends are the same point, made in one step instead of 15. The swipe
// 2:270,800-270,300 goes down at 2, moves about 33 pixels every 0.02 seconds until 2.3 and lifts
// at 2.36; a plain touch at 2 lifts at 2.08.
void DeveloperOptions::readTouch(double at, const std::string& text) {
    const auto points = split(text, "-");
    const Vec2 from = readPoint(points[0]), to = readPoint(points.back());
    const int steps = points.size() > 1 ? 15 : 1;
    const auto add = [&](double at, InputEvent::Kind kind, Vec2 point) {
        // Options count y from the top, events from the bottom: 800 in a window 960 high becomes
        // 160. The height is the one known when the option is read, so --window counts for the
        // touches that follow it.
        _touches.push_back({at, {kind, 0, {point.x, window.size.y - point.y}, Key::None, {}}});
    };
    add(at, InputEvent::PointerDown, from);
    for (int i = 1; i <= steps; ++i) {
        add(at + 0.02 * i, InputEvent::PointerMove, from + (to - from) * (float(i) / float(steps)));
    }
    add(at + 0.02 * steps + 0.06, InputEvent::PointerUp, to);
}

// Entries that fall due together run in the order of the command line, not of their moments.
void DeveloperOptions::makeDue(std::vector<Moment>& all, void (*make)(const std::string&)) {
    std::erase_if(all, [&](const Moment& each) {
        if (each.at > Time::nowReal()) return false;
        guarded("an option", [&] { make(each.text); });
        return true;
    });
}

void DeveloperOptions::beforeFrame() {
    // The list is gone through from front to back, so down, moves and up arrive in the order in
    // which they were added, even when one long frame makes several of them due.
    std::erase_if(_touches, [](const Touch& touch) {
        if (touch.at > Time::nowReal()) return false;
        Input::feed(touch.event);
        return true;
    });
    makeDue(_calls, call);
}

// Without --speed, a visible window runs in real time and an unseen one as fast as it goes. At
// speed 3 a frame that waitForFrame() measures as 0.016 counts as 0.048; at 0 there is no waiting
// at all and each frame counts as EvenFrame.
double DeveloperOptions::frameSeconds(GameWindow& window) const {
    const double speed = _speed.value_or(this->window.isVisible ? 1 : 0);
    return speed > 0 ? window.waitForFrame() * speed : EvenFrame;
}

void DeveloperOptions::afterFrame() {
    makeDue(_screenshots, [](const std::string& file) { GlDevice::get()->saveWindow(file); });
}

bool DeveloperOptions::isOver() const {
    return _seconds > 0 && Time::nowReal() >= _seconds;
}

int DeveloperOptions::exitCode() const {
    if (_seconds <= 0 || failureCount() == 0) return 0;
    logError(std::to_string(failureCount()) + " callbacks failed");
    return 1;
}
