/*
 * Declares a question window that others reach through one shared Instance and fill with text keys
 * and callbacks in a single call.
 */
#pragma once
#include <functional>

#include "core/base/Static.h"
#include "ui/BaseWindow.h"

NAMED_ENUM(SelectWindowType, OneButton, TwoButton, TwoButtonWithIcon)

/// Asks the player. Whoever opens it fills it then.
class SelectPanelWindow : public BaseWindow {
public:
    static inline Static<Ref<SelectPanelWindow>> Instance;
    bool isDungeonExit = false;  // it asks whether to leave the dungeon

    // The back key in UIManager leaves this type open, so the question waits for one of its own
    // buttons.
    SelectPanelWindow() : BaseWindow(windowType::SelectWindow) {}

    // The last four arguments may be left out; an omitted noButtonAction is an empty function,
    // which throws if called untested.
    void SetSelectWindow(SelectWindowType type, std::function<void()> yesButtonAction, bool hasExitButton,
                         const std::string& DescKey, const std::string& windowNameKey,
                         const std::string& twoButtonYesKey, const std::string& twoButtonNoKey,
                         std::function<void()> noButtonAction = nullptr, bool hasEffect = false,
                         bool IsText = false, bool isExitDungoenWindow = false);
};
