#pragma once
#include "core/base/Dictionary.h"

// Rows by a key of theirs, in the order of the table. They differ in what a repeated key means:
//
//     firstByKey(GameRoot::instance->GetTableData<RaidData>("RaidTable"), &RaidData::Index)

namespace detail {
template <class T, class Key>
using KeyOf = std::remove_cvref_t<std::invoke_result_t<Key, const T&>>;
}  // namespace detail

/// The first row of a key stays.
template <class T, class Key>
Dictionary<detail::KeyOf<T, Key>, Shared<T>> firstByKey(const List<Shared<T>>& rows, Key key) {
    Dictionary<detail::KeyOf<T, Key>, Shared<T>> all = New;
    for (const Shared<T>& row : rows) all.obtain(std::invoke(key, *row), row);
    return all;
}

/// The last row of a key stays, in the place of the first.
template <class T, class Key>
Dictionary<detail::KeyOf<T, Key>, Shared<T>> lastByKey(const List<Shared<T>>& rows, Key key) {
    Dictionary<detail::KeyOf<T, Key>, Shared<T>> all = New;
    for (const Shared<T>& row : rows) all.set(std::invoke(key, *row), row);
    return all;
}

/// A repeated key is an error of the table and throws.
template <class T, class Key>
Dictionary<detail::KeyOf<T, Key>, Shared<T>> uniqueByKey(const List<Shared<T>>& rows, Key key) {
    Dictionary<detail::KeyOf<T, Key>, Shared<T>> all = New;
    for (const Shared<T>& row : rows) all.add(std::invoke(key, *row), row);
    return all;
}
