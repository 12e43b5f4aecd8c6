#pragma once
#include <algorithm>
#include <cstdint>
#include <deque>
#include <initializer_list>
#include <vector>

#include "core/base/Shared.h"

/// A list that several places can hold: copying the handle shares the list.
/// `List<int> a;` is none, `List<int> b = New;` is empty. Every access is checked, and a list that
/// changes its length while it is walked throws at the next element.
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
    template <class Iterator>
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
        const Rows more = other.rows();
        Rows& all = changed();
        all.insert(all.end(), more.begin(), more.end());
    }
    void insert(int64_t index, T value) const {
        if (index < 0 || index > count()) failIndex(index, count());
        Rows& all = changed();
        all.insert(all.begin() + index, std::move(value));
    }
    void removeAt(int64_t index) const {
        (*this)[index];
        Rows& all = changed();
        all.erase(all.begin() + index);
    }
    /// Takes out the first element equal to the value.
    bool remove(const T& value) const {
        const int index = indexOf(value);
        if (index >= 0) removeAt(index);
        return index >= 0;
    }
    template <class Test>
    int removeIf(Test test) const {
        const int before = count();
        Rows& all = changed();
        all.erase(std::remove_if(all.begin(), all.end(), test), all.end());
        return before - count();
    }
    void clear() const { changed().clear(); }
    void resize(int count, const T& value = T()) const { changed().resize(count, value); }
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
        Rows& all = rows();
        const auto found = std::find_if(all.begin(), all.end(), test);
        return found == all.end() ? nullptr : &*found;
    }
    /// Keeps the order of equal elements.
    template <class Less>
    void sort(Less less) const {
        Rows& all = changed();
        std::stable_sort(all.begin(), all.end(), less);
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
