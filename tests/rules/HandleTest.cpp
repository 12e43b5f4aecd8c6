/*
 * Follows objects, handles and globals through their lifetimes, and enum values to their names and
 * back. A Ref does not keep its target alive and reads as none once that is gone, whereas a Shared
 * keeps it until the last handle lets go. Statics can all be put back to their declared values at
 * once.
 */
#include <gtest/gtest.h>

#include "core/base/Enum.h"
#include "core/base/List.h"
#include "core/base/Ref.h"
#include "core/base/Shared.h"
#include "core/base/Static.h"

namespace {
struct Figure {
    virtual ~Figure() = default;
    virtual int area() const = 0;
};
struct Square : Tracked, Figure {
    int side = 2;
    int area() const override { return side * side; }
};

Static<int> counter = 5;
Static<bool> flag = true;
Static<std::string> name = "first";
Static<List<int>> levels = List<int>{1, 2};
Static<Shared<int>> number;

// Epic follows Rare as 4 and Best shares that value, Mask is 16 | 3 = 19, and Lower follows -2 as
// -1. That makes seven names for six values.
NAMED_ENUM(Grade, None, Rare = 3, Epic, Best = Epic, Mask = 1 << 4 | Rare, Low = -2, Lower)
}  // namespace

TEST(Ref, ReadsAsNoneOnceTheThingIsGone) {
    Ref<Figure> shape;
    EXPECT_THROW(shape->area(), Failure);
    {
        Square square;
        shape = &square;
        const Ref<Square> same = &square;
        EXPECT_EQ(shape->area(), 4);
        // A copy is a thing of its own: it does not inherit the handles to the original, and
        // assigning to it or renewing it leaves those handles valid.
        Square copy = square;
        EXPECT_TRUE(Ref<Square>(&copy) != same);
        copy = square;
        EXPECT_TRUE(shape && same);
        copy.renew();
        EXPECT_TRUE(same);
    }
    EXPECT_FALSE(shape);
    EXPECT_TRUE(shape == nullptr);
    // A handle that compared addresses alone would come back to life here.
    Square next;  // takes the same place
    EXPECT_FALSE(shape);
    const Ref<Square> before = &next;
    // renew ends the handles taken so far although the object lives on; handles taken afterwards
    // work.
    next.renew();
    EXPECT_FALSE(before);
    EXPECT_TRUE(Ref<Square>(&next));
}

TEST(Shared, EndsWithItsLastHandle) {
    struct Ended : Square {
        int* ended;
        explicit Ended(int* ended) : ended(ended) {}
        ~Ended() override { ++*ended; }
    };
    int ended = 0;
    Shared<Square> square = make<Ended>(&ended);
    const Shared<const Square> second = square;
    EXPECT_EQ(square.holders(), 2u);
    // Assigns the handle a copy of itself, which must not let the count reach zero on the way.
    square = square.get() ? square : nullptr;
    square = nullptr;
    EXPECT_EQ(ended, 0);
    EXPECT_EQ(second->area(), 4);
    // The cast is needed only to empty a const handle; being the last one, it ends the object at
    // once.
    const_cast<Shared<const Square>&>(second) = nullptr;
    EXPECT_EQ(ended, 1);
    EXPECT_THROW(second->area(), Failure);
}

TEST(Static, GoesBackToItsFirstValue) {
    counter += 2;
    flag = !flag;
    name = "other";
    levels->add(3);
    number = make<int>(1);
    EXPECT_EQ(counter, 7);
    EXPECT_FALSE(flag);
    // The list was changed in place through its handle, so restoring the handle alone would leave
    // the 3 in it. The reset must bring back the content as well.
    detail::resetStatics();
    EXPECT_EQ(counter, 5);
    EXPECT_TRUE(flag);
    EXPECT_EQ(*name, "first");
    EXPECT_TRUE(levels->sameElements({1, 2}));
    EXPECT_FALSE(number);
}

TEST(Enum, NamesFollowTheDeclaration) {
    EXPECT_EQ(nameOf(Grade::Rare), "Rare");
    // Where two names share a value, the one declared first is written, yet either name can be
    // read.
    EXPECT_EQ(nameOf(Grade::Best), "Epic");
    EXPECT_EQ(nameOf(Grade(77)), "77");
    EXPECT_EQ(enumNamed<Grade>("Best"), Grade::Epic);
    EXPECT_EQ(enumNamed<Grade>("Mask"), Grade::Mask);
    EXPECT_EQ(enumNamed<Grade>("Lower"), Grade::Lower);
    EXPECT_FALSE(enumNamed<Grade>("rare"));
    EXPECT_EQ(enumMembersOf<Grade>().size(), 7u);
}
