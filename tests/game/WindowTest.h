#pragma once
#include "TablesTest.h"
#include "platform/Canvas.h"
#include "platform/Template.h"
#include "ui/UIManager.h"

/// A test of windows, with the game's tables, texts and window manager:
///
///     QuestWindow& window = open<QuestWindow>(windowType::GuideQuestWindow);
///     touch(*window.ClaimButton);
class WindowTest : public TablesTest {
protected:
    WindowTest() {
        Template::read("windows.xml", R"(<Canvas with="UIManager"><WindowLayers/></Canvas>)")->copy();
    }

    static UIManager& windows() { return **UIManager::Instance; }

    template <class Window>
    Window& open(windowType type, const Shared<IBaseWindowParameter>& parameter = nullptr) {
        windows().OpenWindow(type, parameter);
        const Ref<SceneObject> object = windows().GetWindowObject(type);
        if (!object) fail("the window " + nameOf(type) + " did not open");
        advance(0.2);  // its panel slides in
        return *Ref<Window>(object->get<Window>());
    }
};
