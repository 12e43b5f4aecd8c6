#include "platform/RecycledList.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"

COMPONENT(RecycledList);

void RecycledList::describe(ComponentType& type) {
    ScrollArea::describe(type);
    type.REFERENCES(_cell);
    type.FIELDS(_spacing);
    type.EVENTS(onCellsChanged);
}

void RecycledList::setProvider(std::function<int()> count, std::function<void(SceneObject&, int)> showItem) {
    _countItems = std::move(count);
    _showItem = std::move(showItem);
    refresh();
}

void RecycledList::refresh() {
    _count = _countItems ? _countItems() : 0;
    const float height = _cell.original().get<Element>()->size().y;
    const float whole = float(_count) * (height + _spacing) - _spacing;
    content().grow({content().size().x, std::max(0.0f, whole)});
    setOffset(offset());
    fill(true);
}

void RecycledList::showFrom(int item) {
    const float height = _cell.original().get<Element>()->size().y;
    toStart();
    setOffset({0, float(item) * (height + _spacing)});
    fill(false);
}

void RecycledList::fill(bool anew) {
    const Vec2 size = _cell.original().get<Element>()->size();
    const float step = size.y + _spacing, top = offset().y;
    const float view = object().get<Element>()->size().y;
    // A cell that shows less than a pixel is none.
    const int first = std::clamp(int((top + 1) / step), 0, _count);
    const int end = std::clamp(int(std::ceil((top + view - 1) / step)), first, _count);
    if (!anew && first == _first && end - first == _cells.count()) return;

    const List<Ref<SceneObject>> before = _cells;
    const int firstBefore = _first;
    const auto staysAt = [&](int item) {
        return !anew && item >= firstBefore && item < firstBefore + before.count();
    };
    for (int i = 0; i < before.count(); ++i) {
        const int item = firstBefore + i;
        if (staysAt(item) && item >= first && item < end) continue;
        _idle.push_back(before[i]);
    }
    _cells = New;
    _first = first;
    std::vector<int> arrived;
    for (int item = first; item < end; ++item) {
        if (staysAt(item)) {
            _cells.add(before[item - firstBefore]);
            continue;
        }
        Ref<SceneObject> cell;
        if (_idle.empty()) {
            cell = &_cell.copy(&content().object());
        } else {
            cell = _idle.front();
            _idle.erase(_idle.begin());
        }
        const Rect around = content().rect();
        const Element& element = *cell->get<Element>();
        cell->setPosition({cell->position().x,
                           around.y + around.height - float(item) * step - (1 - element.pivot().y) * size.y,
                           0});
        cell->setActive(true);
        _cells.add(cell);
        arrived.push_back(item);
    }
    for (const Ref<SceneObject>& cell : _idle) cell->setActive(false);
    for (const int item : arrived) _showItem(*_cells[item - first], item);
    onCellsChanged.happen(*this);
}
