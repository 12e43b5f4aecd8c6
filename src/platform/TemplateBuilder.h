#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "core/base/Shared.h"
#include "platform/ComponentType.h"
#include "platform/TemplateTag.h"

class Element;
class SceneObject;

/// Makes the objects of a template from its tags.
///
/// A tag is an object with a component of that class, `with="Other More"` adds further ones. Attributes are
/// members that the classes describe; `Class.member` names one of several. Names are looked up when all
/// objects stand, because they may refer to what comes later in the file.
class TemplateBuilder {
public:
    std::unique_ptr<SceneObject> build(const TemplateTag& root);

private:
    /// An object and the tag that it came from.
    struct Made {
        const TemplateTag* tag;
        SceneObject* object;
        Made* parent;
        std::vector<Made*> children = {};
        bool isRow = false;
        Shared<std::unique_ptr<SceneObject>> row = {};  // once something refers to it
        bool isTaken = false;                           // by the nearest component that asks for its name
    };
    struct Member {
        Component* component = nullptr;
        const ComponentType::Field* field = nullptr;
        const ComponentType::Reference* reference = nullptr;
        const ComponentType::EventMember* event = nullptr;
        void* in(size_t offset) const;
    };

    Made& makeObject(const TemplateTag& tag, Made* parent, SceneObject& object);
    void readAttributes(Made& made);
    Member member(const Made& made, std::string_view name) const;

    void resolveNames(Made& made);
    void refer(const Member& member, const std::vector<Made*>& all);
    void bindEvent(Made& made, const Member& member, std::string_view text);
    static void collect(const Made& made, std::string_view name, bool taken, std::vector<Made*>& all);
    static std::vector<Made*> named(Made& from, std::string_view path);
    void takeOutRows();

    std::vector<std::unique_ptr<Made>> _made;
};
