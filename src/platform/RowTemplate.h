#pragma once
#include <memory>

#include "core/base/Shared.h"
#include "platform/SceneObject.h"

/// A part of a template that code copies when it needs one: the row of a list. It is no part of the live
/// window. In the file it stands where its copies will: `<QuestRow name="Component" row="true">`.
class RowTemplateBase {
public:
    explicit operator bool() const { return bool(_row); }
    const SceneObject& original() const;
    /// Where the row stands in the file; copies go there unless they are told otherwise.
    SceneObject& parent() const { return *_parent; }

    void set(const Shared<std::unique_ptr<SceneObject>>& row, SceneObject& parent);
    void moveIntoCopy();

protected:
    SceneObject& copyObject(SceneObject* parent) const;

private:
    Shared<std::unique_ptr<SceneObject>> _row;
    Ref<SceneObject> _parent;
};

template <class T = SceneObject>
class RowTemplate : public RowTemplateBase {
public:
    T& copy(SceneObject* parent = nullptr) const {
        if constexpr (std::is_same_v<T, SceneObject>) {
            return copyObject(parent);
        } else {
            return *Ref<T>(copyObject(parent).template get<T>());
        }
    }
};

/// Fills a list whose rows are copies of a template: reuses those that there are, in their order, makes what
/// is missing and hides what is left over. `fill(row, index)`.
template <class T, class Fill>
void fillList(const List<Ref<T>>& rows, const RowTemplate<T>& row, int count, Fill fill,
              SceneObject* parent = nullptr) {
    const auto objectOf = [](T& one) -> SceneObject& {
        if constexpr (std::is_same_v<T, SceneObject>) {
            return one;
        } else {
            return one.object();
        }
    };
    for (int i = 0; i < count; ++i) {
        if (i == rows.count()) rows.add(&row.copy(parent));
        const Ref<T> one = rows[i];
        objectOf(*one).setActive(true);
        fill(*one, i);
    }
    for (int i = count; i < rows.count(); ++i) objectOf(*rows[i]).setActive(false);
}
