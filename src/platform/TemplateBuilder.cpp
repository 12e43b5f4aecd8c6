/*
 * Builds a tree of objects from the tags of a template. A first pass makes all objects with their
 * components, names and places; the next reads plain fields; the last connects references and
 * events by name. The order matters, because a name may lead to any object around or below, and so
 * all must exist before one is looked up. Each pass works on the shared list _made, and row
 * templates leave the tree only when the names are resolved.
 */
#include "platform/TemplateBuilder.h"

#include "core/base/Json.h"
#include "core/base/Text.h"
#include "platform/Element.h"
#include "platform/ElementPlace.h"
#include "platform/Event.h"
#include "platform/Layout.h"
#include "platform/RowTemplate.h"
#include "platform/SceneObject.h"

namespace {
// What every object understands, whatever its components.
const std::vector<std::string_view> ObjectAttributes = {"name",   "tag",      "with",     "row",
                                                        "active", "position", "rotation", "scale"};

template <class T>
T readValue(const TemplateTag& tag, const std::string& text) {
    try {
        return fromJson<T>(toJson(text));
    } catch (const Failure& failure) {
        // The reader's failure does not know where the text stands, so it is raised again through
        // the tag.
        tag.fail(failure.what());
    }
}

void placeObject(const TemplateTag& tag, SceneObject& object) {
    if (const auto* name = tag.find("name")) object.name = *name;
    if (const auto* name = tag.find("tag")) object.tag = *name;
    if (const auto* active = tag.find("active")) object.setActive(readValue<bool>(tag, *active));
    if (const auto* position = tag.find("position")) object.setPosition(readValue<Vec3>(tag, *position));
    if (const auto* degrees = tag.find("rotation")) {
        // A single number turns around z: "90" becomes 0, 0, 90. Three numbers give all axes.
        object.setRotation(degrees->find(' ') == std::string::npos
                               ? Vec3{0, 0, readValue<float>(tag, *degrees)}
                               : readValue<Vec3>(tag, *degrees));
    }
    if (const auto* scale = tag.find("scale")) {
        scale->find(' ') == std::string::npos ? object.setScale(readValue<float>(tag, *scale))
                                              : object.setScale(readValue<Vec3>(tag, *scale));
    }
}

std::vector<std::string> words(std::string_view text) {
    std::vector<std::string> all = split(text, " ");
    // Several blanks in a row leave empty words, which would otherwise be looked up as names.
    std::erase(all, "");
    return all;
}
}  // namespace

std::unique_ptr<SceneObject> TemplateBuilder::build(const TemplateTag& root) {
    auto object = SceneObject::createTemplate(root.name);
    makeObject(root, nullptr, *object);
    for (const auto& made : _made) readAttributes(*made);
    // Inner components first: they take the names that outer ones may ask for too.
    for (auto made = _made.rbegin(); made != _made.rend(); ++made) resolveNames(**made);
    // Must follow resolveNames(), which still needs each row's parent and creates the holders that
    // are filled here.
    takeOutRows();
    Layout::layOutChanged();
    return object;
}

TemplateBuilder::Made& TemplateBuilder::makeObject(const TemplateTag& tag, Made* parent,
                                                   SceneObject& object) {
    // Parents are listed before their children, so walking the list backwards meets inner objects
    // first. Each entry is allocated on its own, so this reference stays valid while the recursion
    // below makes the list grow.
    Made& made = *_made.emplace_back(new Made{&tag, &object, parent});
    std::vector<const ComponentType*> types;
    // An "Object" tag brings no component of its own; it gets what "with" lists.
    if (tag.name != "Object") types.push_back(ComponentType::named(tag.name));
    if (const auto* with = tag.find("with")) {
        for (const std::string& name : words(*with)) {
            types.push_back(ComponentType::named(name));
            if (!types.back()) tag.fail("no component class is called " + name);
        }
    }
    const ComponentType* element = &ComponentType::of<Element>();
    const bool inElement =
        std::any_of(types.begin(), types.end(), [](auto* type) { return type->inElement; });
    // A child of an element becomes an element too, even a plain "Object". It is added ahead of
    // the listed components, and not at all if the list already has it.
    if ((inElement || (parent && parent->object->get<Element>())) &&
        std::find(types.begin(), types.end(), element) == types.end()) {
        object.add(*element);
    }
    for (const ComponentType* type : types) object.add(*type);
    placeObject(tag, object);
    if (const auto* row = tag.find("row")) {
        made.isRow = readValue<bool>(tag, *row);
        if (!parent) tag.fail("a row needs a parent for its copies");
    }
    for (const TemplateTag& child : tag.children) {
        // The child's entry knows its parent at once, since the row check and the element rule
        // above ask for it.
        made.children.push_back(&makeObject(child, &made, object.addTemplateChild(child.name)));
    }
    return made;
}

// ---- members

void* TemplateBuilder::Member::in(size_t offset) const {
    // Offsets count from the address that whole() gives, which need not be that of the Component
    // part.
    return static_cast<char*>(component->type().whole(*component)) + offset;
}

// A plain name goes to the first component that has such a field, reference or event. "Label.text"
// asks only a component of exactly that class. An empty result means that nothing fits.
TemplateBuilder::Member TemplateBuilder::member(const Made& made, std::string_view name) const {
    const size_t dot = name.find('.');
    const std::string_view owner = dot == name.npos ? "" : name.substr(0, dot);
    if (dot != name.npos) name.remove_prefix(dot + 1);
    const ComponentType* wanted = owner.empty() ? nullptr : ComponentType::named(owner);
    for (const auto& component : made.object->components()) {
        const ComponentType& type = component->type();
        // An unknown class leaves wanted null, which equals no component's type, so the caller
        // reports the name as missing.
        if (!owner.empty() && &type != wanted) continue;
        Member found{component.get(), type.field(name), type.reference(name), type.event(name)};
        if (found.field || found.reference || found.event) return found;
    }
    return {};
}

void TemplateBuilder::readAttributes(Made& made) {
    const TemplateTag& tag = *made.tag;
    const bool isElement = made.object->get<Element>();
    for (const auto& [name, text] : tag.attributes) {
        if (std::find(ObjectAttributes.begin(), ObjectAttributes.end(), name) != ObjectAttributes.end())
            continue;
        // These are left to placeElement() at the end; on an object without an Element they must
        // be members like any other.
        if (isElement && isPlaceAttribute(name)) continue;
        const Member found = member(made, name);
        if (!found.component) tag.fail("<" + tag.name + "> has no " + name);
        // References and events are known names too, but their targets may not be ready yet;
        // resolveNames() handles them.
        if (!found.field) continue;
        // Text that starts with a bracket is already JSON and is read as it stands. For a string
        // field it stays plain text, so "[new]" shows its brackets.
        const bool isJson = found.field->kind != &detail::kindOf<std::string>() &&
                            (text.starts_with('[') || text.starts_with('{'));
        const std::string json = isJson ? text : toJson(text);
        try {
            JsonReader reader(json);
            found.field->kind->read(reader, found.in(found.field->offset));
            reader.finish();
        } catch (const Failure& failure) {
            tag.fail(name + "=\"" + text + "\": " + failure.what());
        }
    }
    // Now that it is known what it shows.
    if (Element* element = made.object->get<Element>()) placeElement(tag, *element);
}

// ---- names

void TemplateBuilder::resolveNames(Made& made) {
    const TemplateTag& tag = *made.tag;
    std::vector<const ComponentType::Reference*> written;
    for (const auto& [name, text] : tag.attributes) {
        const Member found = member(made, name);
        if (found.event) {
            for (const std::string& operation : split(text, ";")) bindEvent(made, found, trim(operation));
        } else if (found.reference) {
            // Remembered so that the search by the reference's own name below does not fill it a
            // second time.
            written.push_back(found.reference);
            std::vector<Made*> all;
            for (const std::string& path : words(text)) {
                const auto some = named(made, path);
                if (some.empty()) tag.fail("no element is called " + path);
                all.insert(all.end(), some.begin(), some.end());
            }
            refer(found, all);
        }
    }
    std::vector<Made*> taken;
    for (const auto& component : made.object->components()) {
        for (const auto& reference : component->type().references()) {
            // Compared by address, so that a reference of the same name in another component is
            // still searched for.
            if (std::find(written.begin(), written.end(), &reference) != written.end()) continue;
            std::vector<Made*> all;
            collect(made, reference.name, false, all);
            if (all.empty()) {
                if (reference.isOptional) continue;
                tag.fail(component->type().name + " needs an element called " + reference.name);
            }
            refer({component.get(), nullptr, &reference, nullptr}, all);
            taken.insert(taken.end(), all.begin(), all.end());
        }
    }
    // Marked only after all components of this object have searched, so that two of them can share
    // an element. Objects further out then no longer find it by themselves, though a written path
    // still does.
    for (Made* each : taken) each->isTaken = true;
}

// Writes the found objects into the reference's place in the component. Failures are reported at
// the tag that was found, not at the one that refers to it.
void TemplateBuilder::refer(const Member& member, const std::vector<Made*>& all) {
    const auto& reference = *member.reference;
    const std::string what = member.component->type().name + "'s " + reference.name;
    // Only a List takes several elements.
    if (reference.kind != reference.List && all.size() > 1) {
        all[1]->tag->fail("a second element for " + what + "; the first is in line " +
                          std::to_string(all[0]->tag->line));
    }
    void* const place = member.in(reference.offset);
    for (Made* each : all) {
        // Checked both ways: a row fits only a Row reference, and a Row reference accepts nothing
        // else.
        if (each->isRow != (reference.kind == reference.Row)) {
            each->tag->fail(what + (each->isRow ? " refers to no row template" : " needs a row template"));
        }
        if (!reference.put(place, *each->object)) {
            each->tag->fail("<" + each->tag->name + "> is not what " + what + " refers to");
        }
        if (each->isRow) {
            // All references to one row share a holder. It is still empty when handed out, and
            // takeOutRows() fills it later.
            if (!each->row) each->row = New;
            static_cast<RowTemplateBase*>(place)->set(each->row, *each->parent->object);
        }
    }
}

/// All elements of the name below, in the order of the tree. Rows hide what is in them.
void TemplateBuilder::collect(const Made& made, std::string_view name, bool taken, std::vector<Made*>& all) {
    for (Made* child : made.children) {
        // Only a name written in the tag counts, whatever the object is called otherwise.
        if (child->tag->find("name") && child->object->name == name && (taken || !child->isTaken)) {
            all.push_back(child);
        }
        // The search goes on below a match as well, so an element inside another of the same name
        // is found too. A row can itself be found, but not what it contains.
        if (!child->isRow) collect(*child, name, taken, all);
    }
}

/// "title" or "panel/title": first below the object, then below each of those around it.
std::vector<TemplateBuilder::Made*> TemplateBuilder::named(Made& from, std::string_view path) {
    // Goes outward until some level has a match, so the nearest wins. It ends at a row: what is
    // inside one finds nothing outside, since the row leaves this tree.
    for (Made* around = &from; around; around = around->isRow ? nullptr : around->parent) {
        std::vector<Made*> found = {around};
        // An object around that bears the name itself is taken directly, without searching below
        // it.
        if (around->object->name != path || !around->tag->find("name")) {
            for (const std::string& name : split(path, "/")) {
                std::vector<Made*> next;
                // Each part narrows the last result: "panel/title" gathers the panels, then every
                // title below them. Taken elements count here, because the name was written on
                // purpose.
                for (const Made* each : found) collect(*each, name, true, next);
                found = std::move(next);
            }
        }
        if (!found.empty()) return found;
    }
    return {};
}

// ---- events

/// "Claim", "Select(3)", "QuestWindow.Select(3)" or "tabs:SwitchTab(1)" for the element "tabs".
void TemplateBuilder::bindEvent(Made& made, const Member& member, std::string_view text) {
    // The text is taken apart from the outside in: first the constant, then an element before a
    // colon or a class before a dot. The operation that remains is checked against the type found,
    // so a wrong name fails while building and not at the event.
    const TemplateTag& tag = *made.tag;
    std::string_view operation = text;
    std::optional<std::string_view> constant;
    if (const size_t bracket = text.find('('); bracket != text.npos) {
        if (!text.ends_with(')')) tag.fail("a bracket is open in " + std::string(text));
        // "Select(3)" gives the constant 3 and the operation Select. Cutting it off first keeps a
        // dot or colon in the constant, as in "Select(1.5)", from being read as a separator.
        constant = text.substr(bracket + 1, text.size() - bracket - 2);
        operation = text.substr(0, bracket);
    }
    Event& event = *static_cast<Event*>(member.in(member.event->offset));
    Event::Binding binding{};
    const ComponentType* type = nullptr;
    if (const size_t colon = operation.find(':'); colon != operation.npos) {
        const std::string name(operation.substr(0, colon));
        operation.remove_prefix(colon + 1);
        const auto targets = named(made, name);
        // An event has one receiver, so a name that fits several elements is refused like one that
        // fits none.
        if (targets.size() != 1) tag.fail("not one element is called " + name);
        for (const auto& component : targets[0]->object->components()) {
            // If several components of the element offer the operation, the last one is bound.
            if (component->type().operation(operation)) binding.target = component.get();
        }
        if (binding.target) type = &binding.target->type();
    } else {
        // Without a colon no target is stored. The search only supplies a type to check against,
        // and a named class is checked even if no object here has it.
        if (const size_t dot = operation.find('.'); dot != operation.npos) {
            const std::string name(operation.substr(0, dot));
            operation.remove_prefix(dot + 1);
            binding.type = type = ComponentType::named(name);
            if (!type) tag.fail("no component class is called " + name);
        }
        // A class that is named may also stand above the file, as the window manager does.
        if (const Component* nearest = made.object->offering(operation, type)) type = &nearest->type();
    }
    binding.operation = operation;
    const ComponentType::Operation* found = type ? type->operation(operation) : nullptr;
    if (!found) tag.fail("nothing here offers " + binding.operation);
    if (constant) {
        if (!found->takes) tag.fail(binding.operation + " takes no constant");
        try {
            // Read once while building, so a constant that can't be read is reported with its tag.
            binding.constant = found->read(*constant);
        } catch (const Failure& failure) {
            tag.fail(binding.operation + ": " + failure.what());
        }
    } else if (found->takes && found->takes != event.tells()) {
        // Without a constant the event itself must tell a value of exactly the type that the
        // operation takes.
        tag.fail(binding.operation + " needs a constant");
    }
    event.bind(std::move(binding));
}

/// Rows were built in their place, so that they are laid out and named like the rest.
void TemplateBuilder::takeOutRows() {
    // Backwards, so that a row within a row is taken out before the outer one.
    for (auto made = _made.rbegin(); made != _made.rend(); ++made) {
        if (!(*made)->isRow) continue;
        auto object = (*made)->object->takeOutOfTemplate();
        // A row that nothing refers to has no holder; it leaves the tree all the same and is
        // dropped.
        if ((*made)->row) *(*made)->row = std::move(object);
    }
}
