#pragma once
#include <functional>

#include "core/base/List.h"
#include "platform/Event.h"
#include "platform/RowTemplate.h"
#include "platform/ScrollArea.h"

/// A long list with cells only for what is visible; they are copies of the row template "cell" and serve
/// again and again. Cells keep their width and lie one below the other.
class RecycledList : public ScrollArea {
public:
    void describe(ComponentType& type);

    /// How many items there are is asked anew at each refresh.
    void setProvider(std::function<int()> count, std::function<void(SceneObject& cell, int item)> showItem);
    /// Other cells, or other items in them.
    Event onCellsChanged;

    // Both fill the cells before they return.
    void refresh();
    /// Begins with this item, as far as the list's ends allow.
    void showFrom(int item);

    /// In the order in which they are seen.
    const List<Ref<SceneObject>>& cells() const { return _cells; }
    /// The items scrolled out above the first cell.
    int countAbove() const { return _first; }

protected:
    void onMoved() override { fill(false); }

private:
    void fill(bool anew);

    RowTemplate<SceneObject> _cell;
    float _spacing = 0;
    std::function<int()> _countItems;
    std::function<void(SceneObject&, int)> _showItem;
    List<Ref<SceneObject>> _cells = New;
    std::vector<Ref<SceneObject>> _idle;
    int _count = 0;
    int _first = 0;
};
