/*
 * Registers the question window as a component and defines the one call that fills it, which
 * reports its name through NOT_BUILT.
 */
#include "ui/SelectPanelWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SelectPanelWindow);

void SelectPanelWindow::SetSelectWindow(SelectWindowType, std::function<void()>, bool, const std::string&,
                                        const std::string&, const std::string&, const std::string&,
                                        std::function<void()>, bool, bool, bool) {
    NOT_BUILT("SelectPanelWindow::SetSelectWindow");
}
