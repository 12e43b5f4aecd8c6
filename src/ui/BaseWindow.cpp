/*
 * Enters each window in UIManager under its type and slides its inner panel, if it has one.
 * CloseWindowGUI only asks the manager to close; CloseWindow does the sliding, and DisableWindow
 * reports the end.
 */
#include "ui/BaseWindow.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"
#include "presentation/AudioComponentPool.h"
#include "ui/UIManager.h"

void BaseWindow::describe(ComponentType& type) {
    type.OPTIONAL(_innerPanel);
    type.FIELDS(_side);
    type.OPERATIONS(CloseWindowGUI);
}

void BaseWindow::onCreated() {
    UIManager::Instance->AddIBaseWindow(type, this);
    if (_innerPanel) UIManager::SetUpBaseWindowTransform(*_innerPanel, _side);
}

void BaseWindow::OpenWindow(const Shared<IBaseWindowParameter>&) {
    // Opened again while it was on its way out.
    cancelCall(&BaseWindow::DisableWindow);
    AudioComponentPool::PlayUISound("Sounds/OpenWindow");
    if (_innerPanel) UIManager::WindowTransform(*_innerPanel, _side, true);
}

void BaseWindow::CloseWindow() {
    if (!_innerPanel) return DisableWindow();
    UIManager::WindowTransform(*_innerPanel, _side, false);
    // The panel gets 0.1 seconds to slide out before the manager finishes the closing. Without a
    // panel that happens at once.
    callLater(&BaseWindow::DisableWindow, 0.1f);
}

void BaseWindow::DisableWindow() {
    UIManager::Instance->CloseWindowFinal(type);
}

void BaseWindow::CloseWindowGUI() {
    UIManager::Instance->CloseWindow(type);
}
