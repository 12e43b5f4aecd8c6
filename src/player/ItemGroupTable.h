/*
 * Lays out an item group row as a key, two display settings and a fixed array of twenty entries,
 * each with its own rate and count.
 */
#pragma once
#include <array>
#include <optional>
#include <string>

class Shape;

/// One row of the item group table.
struct ItemGroupTable {
    struct Entry {
        bool IsGroupItem = false;
        std::string ItemType;
        std::optional<std::string> ItemCode;
        int Rate = 0;
        int Count = 0;
    };
    std::string ItemGroupKey;
    std::optional<std::string> ReplaceIconName;
    bool RepresentThisForUI = false;
    std::array<Entry, 20> entries;
    void describe(Shape& shape);
};
