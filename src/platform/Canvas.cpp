/*
 * Fits a canvas to the view of its camera, draws the tree below it and finds the elements under a
 * touch. Drawing runs from parent to child and from first to last, so later ones lie on top; the
 * touch search runs the other way round and lists the topmost first. Both skip objects that are
 * not shown and heed cutsOff.
 */
#include "platform/Canvas.h"

#include "platform/Camera.h"
#include "platform/Element.h"
#include "platform/Log.h"
#include "platform/PointerTarget.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Screen.h"

COMPONENT(Canvas);

namespace {
Vec2 localPoint(const SceneObject& object, Vec2 world) {
    // A touch has no depth, so the object's own is used to stay in its plane.
    return object.world().inverse().apply({world.x, world.y, object.world().origin.z}).xy();
}

bool takesTouches(const Element& element) {
    if (element.takesTouches) return true;
    const auto& components = element.object().components();
    return std::any_of(components.begin(), components.end(), [](const auto& component) {
        const auto* target = dynamic_cast<const PointerTarget*>(component.get());
        return target && target->takesTouches();
    });
}

/// Later children lie above earlier ones, and all of them above their parent.
void touch(const SceneObject& object, Vec2 world, std::vector<Element*>& found) {
    if (!object.isShown()) return;
    Element* element = object.get<Element>();
    const bool inside = element && element->rect().contains(localPoint(object, world));
    // Outside a cutting element, its whole subtree is out of reach; without cutsOff, children that
    // stick out can still be touched.
    if (element && element->cutsOff && !inside) return;
    const auto& children = object.children();
    for (size_t i = children.size(); i-- > 0;) touch(*children[i], world, found);
    if (inside && takesTouches(*element)) found.push_back(element);
}
}  // namespace

void Canvas::describe(ComponentType& type) {
    Drawable::describe(type);
    type.FIELDS(overScreen);
}

void Canvas::onCreated() {
    coverScreen();
}
void Canvas::onAnimate() {
    // Repeated here, as the camera may have moved or changed its size.
    coverScreen();
}
void Canvas::coverScreen() {
    if (!overScreen) return;
    const View view = Camera::viewOf(layer);
    const Vec2 size = Screen::designSize();
    object().get<Element>()->setSize(size);
    // A halfHeight of 9.6 and a design height of 1920 give 19.2 / 1920 = 0.01.
    object().setScale(2 * view.halfHeight / size.y);  // a camera of windows may count in units of the scene
    object().setWorldPosition({view.center.x, view.center.y, object().worldPosition().z});
}

void Canvas::draw(DrawList& list) {
    for (const auto& child : object().children()) drawObject(*child, list);
}

void Canvas::drawObject(const SceneObject& object, DrawList& list) {
    if (!object.isShown()) return;
    for (const auto& component : object.components()) {
        if (!(component->type().hooks & ComponentType::Draw)) continue;
        auto& drawable = static_cast<Drawable&>(*component);
        if (drawable.enabled) guarded(component->type().name, [&] { drawable.draw(list); });
        // Its draw sees to the children, as a nested Canvas does; going on would draw them twice.
        // A disabled one returns here too, so its children stay undrawn.
        if (drawable.drawsSubtree()) return;
    }
    if (object.children().empty()) return;
    const Element* element = object.get<Element>();
    const bool cutsOff = element && element->cutsOff;
    if (cutsOff) list.pushClip(object.world(), element->rect());
    for (const auto& child : object.children()) drawObject(*child, list);
    if (cutsOff) list.popClip();
}

std::vector<Element*> Canvas::touched(Vec2 pixel) {
    std::vector<Canvas*> canvases = Runtime::get().top().allInChildren<Canvas>();
    // A canvas inside another is left out, since the search from the outer one comes to its
    // elements anyway and would list them twice.
    std::erase_if(canvases, [](const Canvas* canvas) {
        const SceneObject* parent = canvas->object().parent();
        return !canvas->isShown() || !canvas->enabled || (parent && parent->getInParents<Canvas>());
    });
    std::stable_sort(canvases.begin(), canvases.end(),
                     [](const Canvas* a, const Canvas* b) { return a->order < b->order; });
    std::vector<Element*> found;
    // Backwards: highest order first, and of equal orders the later one.
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas) {
        touch((*canvas)->object(), Camera::viewOf((*canvas)->layer).toWorld(pixel), found);
    }
    return found;
}
