#pragma once
#include <bit>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/base/List.h"
#include "core/base/Shared.h"

namespace detail {
inline uint32_t mixHash(uint64_t bits) {
    return static_cast<uint32_t>((bits * 0x9E3779B97F4A7C15ull) >> 32);
}
template <class K>
uint32_t hashKey(const K& key) {
    if constexpr (std::is_enum_v<K> || std::is_integral_v<K>) {
        return mixHash(static_cast<uint64_t>(key));
    } else if constexpr (std::is_convertible_v<const K&, std::string_view>) {
        return mixHash(std::hash<std::string_view>()(key));
    } else {
        return mixHash(uint64_t(hashKey(key.first)) << 32 | hashKey(key.second));
    }
}
template <class K>
std::string keyText(const K& key) {
    if constexpr (std::is_enum_v<K>) {
        return std::to_string(static_cast<int64_t>(key));
    } else if constexpr (std::is_integral_v<K>) {
        return std::to_string(key);
    } else if constexpr (std::is_convertible_v<const K&, std::string_view>) {
        return "\"" + std::string(key) + "\"";
    } else {
        return "(" + keyText(key.first) + ", " + keyText(key.second) + ")";
    }
}
}  // namespace detail

/// A dictionary that several places can hold: copying the handle shares it.
/// It is walked in the order of insertion; a key added after removals takes the place freed last.
/// Values never move. Keys are numbers, enums, texts, or pairs of them.
template <class K, class V>
class Dictionary {
public:
    struct Entry {
        const K key;
        V value;
    };

private:
    static constexpr int32_t None = -1;
    static constexpr int FirstChunk = 8;

    struct Place {
        // next: the following place of the same bucket, or of the free list.
        int32_t next;
        uint32_t hash;
        bool used;
        union {
            Entry entry;
        };
        Place() : used(false) {}
        ~Place() {
            if (used) entry.~Entry();
        }
    };
    struct Body {
        std::vector<std::unique_ptr<Place[]>> chunks;  // each as large as all before it, so values stay put
        std::vector<int32_t> buckets;
        int32_t used = 0;  // places ever used, free ones included
        int32_t free = None;
        int32_t count = 0;
        uint32_t version = 0;

        Place& at(int32_t index) const {
            const uint32_t n = static_cast<uint32_t>(index) / FirstChunk + 1;
            const int chunk = std::bit_width(n) - 1;
            const int32_t first = ((1 << chunk) - 1) * FirstChunk;
            return chunks[chunk][index - first];
        }
        template <class Q>
        Place* find(const Q& key) const {
            return find(key, detail::hashKey(key));
        }
        template <class Q>
        Place* find(const Q& key, uint32_t hash) const {
            if (buckets.empty()) return nullptr;
            for (int32_t i = buckets[hash & (buckets.size() - 1)]; i != None;) {
                Place& place = at(i);
                if (place.hash == hash && place.entry.key == key) return &place;
                i = place.next;
            }
            return nullptr;
        }
        V& add(K key, V value, uint32_t hash) {
            if (static_cast<size_t>(count) >= buckets.size()) grow();
            int32_t index = free;
            if (index != None) {
                free = at(index).next;
            } else {
                index = used++;
                const int32_t room = ((1 << chunks.size()) - 1) * FirstChunk;
                if (index >= room) chunks.push_back(std::make_unique<Place[]>(FirstChunk << chunks.size()));
            }
            Place& place = at(index);
            new (&place.entry) Entry{std::move(key), std::move(value)};
            place.used = true;
            place.hash = hash;
            int32_t& bucket = buckets[hash & (buckets.size() - 1)];
            place.next = std::exchange(bucket, index);
            ++count;
            ++version;
            return place.entry.value;
        }
        void grow() {
            buckets.assign(buckets.empty() ? FirstChunk : buckets.size() * 2, None);
            for (int32_t i = 0; i < used; ++i) {
                Place& place = at(i);
                if (!place.used) continue;
                int32_t& bucket = buckets[place.hash & (buckets.size() - 1)];
                place.next = std::exchange(bucket, i);
            }
        }
        template <class Q>
        bool remove(const Q& key) {
            if (buckets.empty()) return false;
            const uint32_t hash = detail::hashKey(key);
            for (int32_t* link = &buckets[hash & (buckets.size() - 1)]; *link != None;) {
                const int32_t index = *link;
                Place& place = at(index);
                if (place.hash != hash || !(place.entry.key == key)) {
                    link = &place.next;
                    continue;
                }
                // What ends with the value may use this dictionary, so it ends last.
                [[maybe_unused]] const V gone = std::move(place.entry.value);
                place.entry.~Entry();
                place.used = false;
                *link = place.next;
                place.next = std::exchange(free, index);
                --count;
                ++version;
                return true;
            }
            return false;
        }
    };

public:
    using Key = K;
    using Value = V;

    Dictionary() = default;
    Dictionary(std::nullptr_t) {}
    Dictionary(NewTag) : _body(make<Body>()) {}
    Dictionary(std::initializer_list<std::pair<K, V>> pairs) : Dictionary(New) {
        for (const auto& [key, value] : pairs) add(key, value);
    }

    explicit operator bool() const { return bool(_body); }
    int count() const { return body().count; }
    bool isEmpty() const { return count() == 0; }

    template <class Q>
    bool contains(const Q& key) const {
        return body().find(key);
    }
    /// The value of a key, or null.
    template <class Q>
    V* find(const Q& key) const {
        Place* place = body().find(key);
        return place ? &place->entry.value : nullptr;
    }
    /// The value of a key that must be there.
    template <class Q>
    V& at(const Q& key) const {
        V* value = find(key);
        if (!value) fail("no entry " + detail::keyText(key) + " in " + std::to_string(count()));
        return *value;
    }
    /// The value of a key, or a default one when it is missing.
    template <class Q>
    V get(const Q& key, V otherwise = V()) const {
        const V* value = find(key);
        return value ? *value : otherwise;
    }

    /// Adds a new key; one that is there already throws.
    V& add(K key, V value) const {
        const uint32_t hash = detail::hashKey(key);
        if (body().find(key, hash)) fail("a second entry " + detail::keyText(key));
        return body().add(std::move(key), std::move(value), hash);
    }
    /// Adds the key or replaces its value.
    V& set(K key, V value) const {
        const uint32_t hash = detail::hashKey(key);
        if (Place* old = body().find(key, hash)) return old->entry.value = std::move(value);
        return body().add(std::move(key), std::move(value), hash);
    }
    /// The value of a key, added first when it is missing.
    V& obtain(K key, V first = V()) const {
        const uint32_t hash = detail::hashKey(key);
        if (Place* old = body().find(key, hash)) return old->entry.value;
        return body().add(std::move(key), std::move(first), hash);
    }
    template <class Q>
    bool remove(const Q& key) const {
        return body().remove(key);
    }
    void clear() const {
        Body& all = body();
        const uint32_t version = all.version + 1;
        Body old = std::exchange(all, Body{});
        all.version = version;
    }

    List<K> keys() const {
        List<K> all = New;
        for (const Entry& entry : *this) all.add(entry.key);
        return all;
    }
    List<V> values() const {
        List<V> all = New;
        for (const Entry& entry : *this) all.add(entry.value);
        return all;
    }
    /// A dictionary of its own with the same entries.
    Dictionary copy() const {
        Dictionary all = New;
        for (const Entry& entry : *this) all.add(entry.key, entry.value);
        return all;
    }

    struct End {};
    class Iterator {
    public:
        explicit Iterator(Shared<Body> body) : _body(std::move(body)), _version(_body->version) { settle(); }
        Entry& operator*() const { return _body->at(_index).entry; }
        Iterator& operator++() {
            if (_body->version != _version) fail("a dictionary changed while it was walked");
            ++_index;
            settle();
            return *this;
        }
        bool operator==(End) const { return _index >= _body->used; }

    private:
        void settle() {
            while (_index < _body->used && !_body->at(_index).used) ++_index;
        }
        Shared<Body> _body;
        int32_t _index = 0;
        uint32_t _version;
    };
    /// `for (auto& [key, value] : dictionary)`
    Iterator begin() const {
        body();
        return Iterator(_body);
    }
    End end() const { return {}; }

    /// The same dictionary, not an equal one.
    friend bool operator==(const Dictionary& a, const Dictionary& b) { return a._body == b._body; }
    friend bool operator==(const Dictionary& a, std::nullptr_t) { return !a; }

private:
    Body& body() const {
        if (!_body) failNone(typeid(Dictionary*).name());
        return *_body;
    }

    Shared<Body> _body;
};
