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
        if (!windows().WindowList.contains(type)) fail("WindowTable has no row for " + nameOf(type));
        windows().OpenWindow(type, parameter);
        if (!windows().IsWindowOpened(type)) fail(nameOf(type) + " did not open; the lines above tell why");
        const Ref<SceneObject> object = windows().GetWindowObject(type);
        advance(0.2);  // its panel slides in
        return *Ref<Window>(object->get<Window>());
    }
};
