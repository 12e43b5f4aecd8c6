/*
 * Exercises a list whose handles share one content, with emphasis on moments when the list is
 * changed while in use: during a walk, inside a test or comparison, by an argument that lies in
 * the list itself, or by the destructor of an element. Misuse has to end in Failure and leave the
 * content whole. A default list is none and throws on use, while New makes an empty one.
 */
#include "core/base/List.h"

#include <gtest/gtest.h>

#include <functional>
#include <string>

namespace {
struct Row;  // only declared: lists of handles must live in headers that know no more
struct Holder {
    List<Shared<Row>> rows;
    List<Row> plain;
};

/// Something that uses a list while it ends.
struct Ending {
    std::function<void()> end;
    ~Ending() {
        if (end) end();
    }
};
}  // namespace

TEST(List, HandlesShareAndCopiesDoNot) {
    Holder holder;
    EXPECT_FALSE(holder.rows);
    EXPECT_THROW(holder.rows.count(), Failure);

    List<int> a = {1, 2};
    const List<int> b = a;
    List<int> c = a.copy();
    // const covers the handle only, so adding through b is allowed and shows in a, but not in the
    // separate copy c.
    b.add(3);
    EXPECT_EQ(a.count(), 3);
    EXPECT_EQ(c.count(), 2);
    EXPECT_TRUE(a == b && a != c && a != nullptr);
}

TEST(List, ChecksEveryAccess) {
    const List<std::string> list = {"a", "b"};
    EXPECT_THROW(list[2], Failure);
    EXPECT_THROW(list[-1], Failure);
    EXPECT_THROW(list.removeAt(2), Failure);
    EXPECT_THROW(list.insert(3, "x"), Failure);
    EXPECT_THROW(list.resize(-1), Failure);
    EXPECT_THROW(List<int>(New).last(), Failure);
}

TEST(List, TakesItsOwnElements) {
    const List<std::string> list = {"first text, long enough for the heap", "b"};
    // The argument refers into the list's own storage, which may move as the list grows, so the
    // value must be taken before the old storage is released.
    for (int i = 0; i < 20; ++i) list.add(list[0]);
    list.addAll(list);
    // 2 + 20 elements doubled are 44, so index 43 is the last one. Inserting at the front shifts
    // every element while the argument still refers to one of them.
    list.insert(0, list[43]);
    EXPECT_EQ(list.count(), 45);
    EXPECT_EQ(list[0], list[1]);
    // The argument is a reference to an element that shifts during the removal; exactly one match
    // goes, 45 to 44.
    EXPECT_TRUE(list.remove(list[2]));
    EXPECT_EQ(list.count(), 44);
}

TEST(List, ThrowsAtTheNextElementWhenItChangesWhileWalked) {
    const List<int> list = {1, 2, 3};
    EXPECT_THROW(for (int i : list) list.add(i), Failure);
    // The test itself changes the list, which is noticed just as in a walk.
    EXPECT_THROW(list.removeIf([&](int) { return list.remove(1); }), Failure);
    // The check happens on moving to the next element, so changing the list and leaving the loop
    // at once is allowed.
    for (int i : list) {
        if (i == 3) {
            list.clear();
            break;
        }
    }
    EXPECT_TRUE(list.isEmpty());
}

TEST(List, StaysWholeWhenATestOrComparisonThrows) {
    const List<std::string> list = {"c", "a", "b"};
    // A sort that worked in place could lose or double elements when the comparison throws
    // halfway.
    EXPECT_THROW(list.sort([](const std::string&, const std::string&) -> bool { fail("no order"); }),
                 Failure);
    // The test accepts "c" and "a" and then fails at "b". Nothing may be removed until every
    // element has been tested, so all three remain.
    EXPECT_THROW(list.removeIf([](const std::string& x) { return x == "b" ? fail("b"), true : true; }),
                 Failure);
    EXPECT_TRUE(list.sameElements({"c", "a", "b"}));
    EXPECT_EQ(list.removeIf([](const std::string& x) { return x != "a"; }), 2);
    EXPECT_TRUE(list.sameElements({"a"}));
}

TEST(List, MayBeUsedByWhatEndsWithItsElements) {
    const List<Shared<Ending>> list = New;
    const auto fill = [&] {
        for (int i = 0; i < 3; ++i) {
            list.add(New);
            // Each element adds an empty handle to the list as it ends, so every removal below
            // also appends.
            list.last()->end = [&] { list.add(nullptr); };
        }
    };
    fill();
    list.removeAt(0);
    // Three less one, plus the handle added by the removed element, makes 3.
    EXPECT_EQ(list.count(), 3);
    // The two live elements go and add two empty handles to the one already there: 3 again.
    EXPECT_EQ(list.removeIf([](const auto& each) { return bool(each); }), 2);
    EXPECT_EQ(list.count(), 3);
    fill();
    // Of the six entries three are live. What they add while ending must not be swept away by the
    // clearing under way.
    list.clear();
    EXPECT_EQ(list.count(), 3);
}

TEST(List, SortsStablyAndHoldsBools) {
    const List<std::pair<int, int>> list = {{2, 0}, {1, 1}, {2, 2}, {1, 3}};
    list.sort([](const auto& a, const auto& b) { return a.first < b.first; });
    // Pairs with equal first numbers keep their order: 1 before 3, and 0 before 2.
    EXPECT_TRUE(list.sameElements({{1, 1}, {1, 3}, {2, 0}, {2, 2}}));
    const List<bool> flags = {true, false};
    // Writing through the index must work for bool as well, which a packed std::vector<bool>
    // offers only through a proxy.
    flags[1] = true;
    EXPECT_TRUE(flags.sameElements({true, true}));
}
