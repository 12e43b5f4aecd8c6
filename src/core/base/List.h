#pragma once
#include <algorithm>
#include <cstdint>
#include <deque>
#include <initializer_list>
#include <iterator>
#include <vector>

#include "core/base/Shared.h"

/// A list that several places can hold: copying the handle shares the list.
/// `List<int> a;` is none, `List<int> b = New;` is empty. Every access is checked, and a list that
/// changes its length while it is walked throws at the next element. An element may move when the list
/// grows: keep its index, not a reference.
template <class T>
class List {
    // vector<bool> has no elements to refer to.
    using Rows = std::conditional_t<std::is_same_v<T, bool>, std::deque<bool>, std::vector<T>>;
    struct Body {
        Rows rows;
        uint32_t version = 0;
    };

public:
    using Value = T;

    List() = default;
    List(std::nullptr_t) {}
    List(NewTag) : _body(make<Body>()) {}
    List(std::initializer_list<T> values) : _body(make<Body>()) { _body->rows = values; }
    template <std::input_iterator Iterator>
    List(Iterator first, Iterator last) : _body(make<Body>()) {
        _body->rows.assign(first, last);
    }

    explicit operator bool() const { return bool(_body); }
    /// A list of its own with the same elements.
    List copy() const { return List(rows().begin(), rows().end()); }

    int count() const { return static_cast<int>(rows().size()); }
    bool isEmpty() const { return rows().empty(); }

    T& operator[](int64_t index) const {
        Rows& all = rows();
        if (index < 0 || index >= static_cast<int64_t>(all.size())) failIndex(index, all.size());
        return all[index];
    }
    T& first() const { return (*this)[0]; }
    T& last() const { return (*this)[int64_t(count()) - 1]; }

    void add(T value) const { changed().push_back(std::move(value)); }
    void addAll(const List& other) const {
        const Rows& more = other.rows();
        Rows& all = changed();
        for (size_t i = 0, count = more.size(); i < count; ++i) all.push_back(T(more[i]));  // also its own
    }
    void insert(int64_t index, T value) const {
        if (index < 0 || index > count()) failIndex(index, count());
        Rows& all = changed();
        all.insert(all.begin() + index, std::move(value));
    }
    void removeAt(int64_t index) const {
        // What ends with the element may use this list, so it ends last.
        [[maybe_unused]] const T gone = std::move((*this)[index]);
        Rows& all = changed();
        all.erase(all.begin() + index);
    }
    /// Takes out the first element equal to the value.
    bool remove(const T& value) const {
        const int index = indexOf(value);
        if (index >= 0) removeAt(index);
        return index >= 0;
    }
    /// Asks about every element before it takes any out.
    template <class Test>
    int removeIf(Test test) const {
        std::vector<size_t> gone;
        size_t index = 0;
        for (T& value : *this) {
            if (test(value)) gone.push_back(index);
            ++index;
        }
        if (gone.empty()) return 0;

        Rows ended;  // as with removeAt
        Rows& all = changed();
        size_t kept = gone.front();
        for (index = kept; index < all.size(); ++index) {
            if (ended.size() < gone.size() && gone[ended.size()] == index) {
                ended.push_back(std::move(all[index]));
            } else {
                all[kept++] = std::move(all[index]);
            }
        }
        all.erase(all.begin() + kept, all.end());
        return static_cast<int>(ended.size());
    }
    void clear() const {
        if constexpr (std::is_trivially_destructible_v<T>) {
            changed().clear();
        } else {
            std::exchange(changed(), {});  // as with removeAt
        }
    }
    void resize(int count, const T& value = T()) const {
        if (count < 0) failIndex(count, this->count());
        changed().resize(count, value);
    }
    void reserve(int count) const {
        if constexpr (!std::is_same_v<T, bool>) rows().reserve(count);
    }

    int indexOf(const T& value) const {
        const Rows& all = rows();
        const auto found = std::find(all.begin(), all.end(), value);
        return found == all.end() ? -1 : static_cast<int>(found - all.begin());
    }
    bool contains(const T& value) const { return indexOf(value) >= 0; }
    template <class Test>
    T* find(Test test) const {
        for (T& value : *this) {
            if (test(value)) return &value;
        }
        return nullptr;
    }
    /// Keeps the order of equal elements.
    template <class Less>
    void sort(Less less) const {
        Rows sorted = rows();  // a comparison that throws leaves the list as it was
        std::stable_sort(sorted.begin(), sorted.end(), less);
        changed() = std::move(sorted);
    }
    void sort() const { sort(std::less<T>()); }
    void reverse() const {
        Rows& all = changed();
        std::reverse(all.begin(), all.end());
    }

    struct End {};
    class Iterator {
    public:
        explicit Iterator(Shared<Body> body) : _body(std::move(body)), _version(_body->version) {}
        T& operator*() const { return _body->rows[_index]; }
        Iterator& operator++() {
            if (_body->version != _version) fail("a list changed while it was walked");
            ++_index;
            return *this;
        }
        bool operator==(End) const { return _index >= _body->rows.size(); }

    private:
        Shared<Body> _body;
        size_t _index = 0;
        uint32_t _version;
    };
    Iterator begin() const {
        rows();
        return Iterator(_body);
    }
    End end() const { return {}; }

    /// The same list, not an equal one.
    friend bool operator==(const List& a, const List& b) { return a._body == b._body; }
    friend bool operator==(const List& a, std::nullptr_t) { return !a; }
    bool sameElements(const List& other) const { return rows() == other.rows(); }

private:
    Rows& rows() const {
        if (!_body) failNone(typeid(List*).name());
        return _body->rows;
    }
    Rows& changed() const {
        Rows& all = rows();
        ++_body->version;
        return all;
    }

    Shared<Body> _body;
};
