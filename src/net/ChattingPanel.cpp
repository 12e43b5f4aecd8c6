/*
 * Answers whether the chat panel shows by asking its scene object, so no flag of its own can
 * disagree.
 */
#include "net/ChattingPanel.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(ChattingPanel);

bool ChattingPanel::GetPanelActiveSelf() const {
    return object().isActive();
}
void ChattingPanel::ClosePanel() {
    NOT_BUILT("ChattingPanel::ClosePanel");
}
bool ChattingPanel::SwitchPanel() {
    NOT_BUILT("ChattingPanel::SwitchPanel");
    return false;
}
