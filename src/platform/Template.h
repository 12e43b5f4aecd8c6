#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "core/base/Shared.h"
#include "platform/SceneObject.h"

/// A tree of objects to be copied: a window, an effect, a scene. It is read once from a file that people
/// write; ARCHITECTURE.md shows how.
class Template {
public:
    explicit Template(std::unique_ptr<SceneObject> original) : _original(std::move(original)) {}
    /// What is wrong in the text throws with file and line.
    static Shared<Template> read(const std::string& file, std::string_view text);

    const SceneObject& original() const { return *_original; }
    SceneObject& copy(SceneObject* parent = nullptr) const { return SceneObject::copy(*_original, parent); }

private:
    std::unique_ptr<SceneObject> _original;
};

/// None only when there is no such file: `loadTemplate("Prefab/Window/QuestWindow")`.
Shared<Template> loadTemplate(const std::string& path);

/// The text of a template file, or none. Tests give their own.
Shared<std::string> templateText(const std::string& path);
void setTemplateText(const std::string& path, std::string text);
