/*
 * Collects layouts whose children or size changed and places their children once per frame, just
 * before drawing. onChildrenChanged puts a layout on a shared waiting list, and layOutChanged
 * works through it while sizes that change may add further layouts at its end. For each one,
 * layOut gathers the children and placeAll lets Column or Grid position them through put, a second
 * time if the element takes on the needed size.
 */
#include "platform/Layout.h"

#include "core/base/Static.h"
#include "platform/Element.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(Column);
COMPONENT(Grid);

namespace {
struct State {
    std::vector<Ref<Layout>> waiting;
    bool isWorking = false;
};
Static<State> state;
const PhaseHook hook(Phase::Draw, -10, &Layout::layOutChanged);
}  // namespace

void Layout::describe(ComponentType& type) {
    type.FIELDS(paddingLeft, paddingRight, paddingTop, paddingBottom, spacing, fit);
    type.copied(_enabled);
}

void Layout::setEnabled(bool enabled) {
    _enabled = enabled;
    // Does nothing if the layout was just switched off, since onChildrenChanged checks _enabled.
    onChildrenChanged();
}

void Layout::onChildrenChanged() {
    // _isWaiting keeps a layout from standing in the list twice; _isPlacing ignores the changes
    // that it causes itself by moving and sizing its children.
    if (!_enabled || _isWaiting || _isPlacing) return;
    _isWaiting = true;
    state->waiting.push_back(this);
}

void Layout::layOutChanged() {
    if (state->isWorking || state->waiting.empty()) return;
    state->isWorking = true;
    // Inner ones come to their size first and then tell their parents, who join the list. A layout that
    // depends on itself must not go on for ever.
    for (size_t i = 0; i < state->waiting.size() && i < 10000; ++i) {
        // A copy, because laying out can append to the list and move its contents in memory.
        const Ref<Layout> layout = state->waiting[i];
        if (!layout) continue;
        // Cleared before the work, so that a later change of a child can put the layout on the
        // list again.
        layout->_isWaiting = false;
        layout->layOut();
    }
    // Those left over when the loop stopped at its bound still have their flag set and could never
    // join the list again.
    for (const Ref<Layout>& layout : state->waiting) {
        if (layout) layout->_isWaiting = false;
    }
    state->waiting.clear();
    state->isWorking = false;
}

void Layout::layOut() {
    Element& element = *object().get<Element>();
    std::vector<Element*> children;
    for (const auto& child : object().children()) {
        Element* each = child->isActive() ? child->get<Element>() : nullptr;
        if (each && !each->free) children.push_back(each);
    }
    _isPlacing = true;
    placeAll(element, children);
    _isPlacing = false;
}

void Layout::placeAll(Element& element, const std::vector<Element*>& children) {
    const Vec2 needed = place(children, element.size());
    if (!fit) return;
    Vec2 size = element.size();
    const Element::Anchors& anchors = element.anchors();
    // Equal anchors mean that the element isn't stretched along this axis, so only then may its
    // size follow the children.
    if (anchors.min.x == anchors.max.x) size.x = needed.x;
    if (anchors.min.y == anchors.max.y) size.y = needed.y;
    if (size == element.size()) return;
    element.grow(size);
    // The first placing used the old size; corners and alignment depend on the new one.
    place(children, size);
}

void Layout::put(Element& child, Vec2 corner) const {
    const Rect around = object().get<Element>()->rect();
    const Vec2 size = child.size(), pivot = child.pivot();
    // Corners count downwards but positions upwards: in a rectangle from 0 to 200, a child 40 high
    // with its pivot in the middle and a corner 20 down stands at 200 - 20 - 20 = 160.
    child.object().setPosition({around.x + corner.x + pivot.x * size.x,
                                around.y + around.height - corner.y - (1 - pivot.y) * size.y,
                                child.object().position().z});
}

void Column::describe(ComponentType& type) {
    Layout::describe(type);
    type.FIELDS(across, align);
}

Vec2 Column::place(const std::vector<Element*>& children, Vec2 size) {
    Vec2 at{paddingLeft, paddingTop};
    Vec2 needed;
    for (Element* child : children) {
        // What the child leaves free; align shares it out, only at right angles to the direction
        // in which the children follow each other.
        const Vec2 room = size - Vec2{paddingLeft + paddingRight, paddingTop + paddingBottom} - child->size();
        if (across) {
            put(*child, {at.x, paddingTop + room.y * align});
            at.x += child->size().x + spacing.x;
        } else {
            put(*child, {paddingLeft + room.x * align, at.y});
            at.y += child->size().y + spacing.y;
        }
        needed = {std::max(needed.x, child->size().x), std::max(needed.y, child->size().y)};
    }
    // Takes back the spacing after the last child: heights 30 and 40 with spacing 5 and paddings
    // of 10 need 95.
    if (!children.empty()) at = at - (across ? Vec2{spacing.x, 0} : Vec2{0, spacing.y});
    return {across ? at.x + paddingRight : paddingLeft + needed.x + paddingRight,
            across ? paddingTop + needed.y + paddingBottom : at.y + paddingBottom};
}

void Grid::describe(ComponentType& type) {
    Layout::describe(type);
    type.FIELDS(cellSize, columns);
}

Vec2 Grid::place(const std::vector<Element*>& children, Vec2 size) {
    const Vec2 step = cellSize + spacing;
    const float room = size.x - paddingLeft - paddingRight + spacing.x;
    // The room includes one more spacing, as the last column has none after it: width 320 with
    // cells of 100 and spacing 10 gives 330 / 110 = 3. The small addition keeps an exact fit from
    // being rounded down to one column less.
    const int across = columns > 0 ? columns : std::max(1, int(room / std::max(step.x, 1.0f) + 0.001f));
    for (size_t i = 0; i < children.size(); ++i) {
        children[i]->setSize(cellSize);
        put(*children[i],
            {paddingLeft + step.x * float(int(i) % across), paddingTop + step.y * float(int(i) / across)});
    }
    // Rounded up: 7 children in 3 columns take 3 rows.
    const int rows = (int(children.size()) + across - 1) / across;
    // Where the width decides over the columns, it stays.
    return {columns > 0 ? paddingLeft + paddingRight + std::max(0.0f, step.x * float(columns) - spacing.x)
                        : size.x,
            paddingTop + paddingBottom + std::max(0.0f, step.y * float(rows) - spacing.y)};
}
