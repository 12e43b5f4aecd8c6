/*
 * Compares a dictionary with std::map and checks what is special to it: values that stay at their
 * address, a walk that follows insertion, and values whose destructors use the dictionary again.
 * Copies of a handle share one content, and a const handle still lets that content change. A
 * dictionary must be made with New or a list of entries before use; a default one throws.
 */
#include "core/base/Dictionary.h"

#include <gtest/gtest.h>

#include <functional>
#include <map>

#include "core/base/RandomSource.h"

namespace {
struct Row;
// Row is never completed here, so this compiles only while the class asks nothing of the value
// type until a member needs it.
struct Holder {
    Dictionary<int, Shared<Row>> rows;
};
enum class Kind { A, B };
struct Ending {
    std::function<void()> end;
    ~Ending() {
        if (end) end();
    }
};
}  // namespace

TEST(Dictionary, KeysAreNumbersEnumsTextsAndPairs) {
    EXPECT_THROW(Holder().rows.count(), Failure);
    const Dictionary<std::string, int> texts = {{"a", 1}, {"b", 2}};
    EXPECT_EQ(texts.at(std::string_view("b")), 2);
    EXPECT_EQ(texts.get("c", 7), 7);
    EXPECT_THROW(texts.at("c"), Failure);
    EXPECT_THROW(texts.add("a", 3), Failure);
    EXPECT_EQ(texts.set("a", 3), 3);
    EXPECT_EQ(texts.obtain("a"), 3);
    EXPECT_EQ(texts.count(), 2);

    const Dictionary<std::pair<int, Kind>, int> pairs = {{{1, Kind::A}, 1}, {{1, Kind::B}, 2}};
    EXPECT_EQ(pairs.at(std::pair(1, Kind::B)), 2);
    const Dictionary<int64_t, int> longs = {{-1, 1}};
    EXPECT_TRUE(longs.contains(-1));
}

TEST(Dictionary, DoesWhatAMapDoesAndKeepsItsValuesInPlace) {
    const Dictionary<int, int> dictionary = New;
    std::map<int, int> map;
    std::map<int, int*> places;
    RandomSource random(3);
    // Two steps in three set a key and one removes, since whole leaves out its upper end. With 700
    // keys, entries are often overwritten, removed and added again while the table grows.
    for (int i = 0; i < 20'000; ++i) {
        const int key = random.whole(0, 700);
        if (random.whole(0, 3)) {
            places[key] = &dictionary.set(key, i);
            map[key] = i;
        } else {
            ASSERT_EQ(dictionary.remove(key), map.erase(key) > 0);
        }
    }
    EXPECT_EQ(dictionary.count(), int(map.size()));
    for (const auto& [key, value] : map) {
        ASSERT_EQ(dictionary.at(key), value);
        // The address returned by the last set must still hold, however much was added or removed
        // since.
        ASSERT_EQ(dictionary.find(key), places[key]);
    }
    int walked = 0;
    for (const auto& [key, value] : dictionary) walked += map.at(key) == value;
    EXPECT_EQ(walked, dictionary.count());
}

TEST(Dictionary, IsWalkedInTheOrderOfInsertion) {
    const Dictionary<int, int> dictionary = New;
    for (int i = 20; i > 0; --i) dictionary.add(i, i);
    EXPECT_EQ(dictionary.keys().first(), 20);
    EXPECT_EQ(dictionary.values().last(), 1);
    // The keys run 20, 19, 18, 17, 16, 15, so 15 sits at index 5. The next key added takes the
    // freed place, which is why 99 appears there and not at the end.
    dictionary.remove(15);
    dictionary.add(99, 0);
    EXPECT_EQ(dictionary.keys()[5], 99);
    EXPECT_TRUE(dictionary.copy().keys().sameElements(dictionary.keys()));
    // The change itself succeeds; the walk throws when it moves on to the next entry.
    EXPECT_THROW(for (auto& [key, value] : dictionary) dictionary.remove(key), Failure);
    EXPECT_THROW(for ([[maybe_unused]] auto& entry : dictionary) dictionary.clear(), Failure);
    EXPECT_TRUE(dictionary.isEmpty());
}

TEST(Dictionary, MayBeUsedByWhatEndsWithItsValues) {
    const Dictionary<int, Shared<Ending>> dictionary = New;
    // Each value adds a key when it ends: the value of 1 adds 11. The place must be free before
    // the destructor runs, so 11 lands between 0 and 2.
    for (int i = 0; i < 3; ++i) dictionary.add(i, New)->end = [&, i] { dictionary.add(10 + i, nullptr); };
    dictionary.remove(1);
    EXPECT_TRUE(dictionary.keys().sameElements({0, 11, 2}));
    dictionary.clear();
    // clear ends the values of 0 and 2, which add 10 and 12. Both must survive the clearing, while
    // the empty handle under 11 adds nothing.
    EXPECT_EQ(dictionary.count(), 2);
}
