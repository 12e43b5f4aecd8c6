#pragma once
#include "platform/Component.h"
#include "ui/IBaseWindow.h"
#include "ui/windowType.h"

class Element;

/// The side on which a window's inner panel waits.
NAMED_ENUM(innerWindowType, None, Left, Right)

/// What all windows share: they register themselves, slide their panel in and out, and go back to the
/// manager when they are closed. A window fills itself in OpenWindow, after calling this one.
///
///     class QuestWindow : public BaseWindow {
///     public:
///         QuestWindow() : BaseWindow(windowType::QuestWindow) {}
class BaseWindow : public Component, public IBaseWindow {
public:
    static constexpr bool InElement = true;

    explicit BaseWindow(windowType type) : type(type) {}
    void describe(ComponentType& type);

    const windowType type;

    void OpenWindow(const Shared<IBaseWindowParameter>& Parameter) override;
    void CloseWindow() override;
    /// The close button.
    void CloseWindowGUI();

protected:
    void onCreated() override;

private:
    void DisableWindow();

    Ref<Element> _innerPanel;
    innerWindowType _side = innerWindowType::None;
};
