/*
 * Reads and writes JSON through record types that describe their own fields, and keeps JSON of
 * unknown form as JsonValue. The describe method of a record lists its members once, and the same
 * Shape then serves reading, writing in declared order, and lookups of keys and references.
 * Reading is lenient about missing members and about numbers given as texts, but strict about
 * syntax. Failures carry the line and column where reading stopped.
 */
#include "core/base/Json.h"

#include <gtest/gtest.h>

namespace {
NAMED_ENUM(Grade, None, Rare = 3, Epic);

struct Option {
    int Power = 0;
    void describe(Shape& shape) { shape.FIELDS(Power); }
};
struct Item {
    int Index = 0;
    std::string Code = "none";
    Grade Rank = Grade::None;
    bool Shown = true;
    float Rate = 1;
    int64_t Price = 0;
    std::optional<int> Limit;
    List<int> Levels;
    List<Shared<Option>> Options;
    Option Base;
    Shared<Item> Next;
    // Members are registered under their own names, so renaming a member changes the JSON it reads
    // and writes. The order of FIELDS is the order of the output.
    void describe(Shape& shape) {
        shape.FIELDS(Index, Code, Rank, Shown, Rate, Price, Limit, Levels, Options, Base, Next);
        shape.key(Index);
        shape.refers(Code, "ItemTable", "ItemCode");
    }
};
}  // namespace

TEST(Json, ReadsRecordsByTheNamesOfTheirMembers) {
    // Member names must match in case, so "code" is unknown and does not replace "Code". Unknown
    // values are skipped as a whole, including a bracket inside a text. The escapes d83d and de00
    // are a surrogate pair that must join into one character.
    const auto items = fromJson<List<Shared<Item>>>(R"([ {
        "Code": "a\"\u00e9\ud83d\ude00\n", "Index": 7, "Unknown": {"a": [1, {}, "]"]}, "code": "no", "Rank": 3,
        "Shown": false, "Rate": 0.1, "Price": 9223372036854775807, "Limit": 0, "Levels": [1, null, 3],
        "Options": [{"Power": 5}, {}], "Base": {"Power": -1}, "Next": {"Index": 8}}, {"Code": null}, null])");
    ASSERT_EQ(items.count(), 3);
    const Item& item = *items[0];
    EXPECT_EQ(item.Code, "a\"é😀\n");
    EXPECT_EQ(item.Index, 7);
    EXPECT_EQ(item.Rank, Grade::Rare);
    EXPECT_FALSE(item.Shown);
    EXPECT_EQ(item.Rate, 0.1f);
    EXPECT_EQ(item.Price, INT64_MAX);
    // A Limit of 0 is present and differs from the absent Limit of the next record.
    EXPECT_EQ(item.Limit, 0);
    // null inside a list of numbers keeps its position and reads as 0.
    EXPECT_TRUE(item.Levels.sameElements({1, 0, 3}));
    EXPECT_EQ(item.Options[0]->Power, 5);
    EXPECT_EQ(item.Base.Power, -1);
    EXPECT_EQ(item.Next->Index, 8);

    // What is missing or null keeps the record's first value; a list is empty, not none.
    const Item& plain = *items[1];
    EXPECT_EQ(plain.Code, "none");
    EXPECT_TRUE(plain.Shown);
    EXPECT_FALSE(plain.Limit);
    EXPECT_EQ(plain.Levels.count(), 0);
    EXPECT_FALSE(plain.Next);
    EXPECT_FALSE(items[2]);
}

TEST(Json, ReadsNumbersFromTextsAndTextsFromNumbers) {
    // Blanks around a number in a text are allowed, and an empty text reads as 0. A number read
    // into a text keeps its spelling, so 1.50 does not become 1.5, while 2E1 is accepted for a
    // whole number because it equals 20.
    const auto item = fromJson<Item>(
        R"({"Index": "12", "Rate": " 1.5 ", "Code": 1.50, "Shown": 0, "Price": "", "Limit": 2E1})");
    EXPECT_EQ(item.Index, 12);
    EXPECT_EQ(item.Rate, 1.5f);
    EXPECT_EQ(item.Code, "1.50");
    EXPECT_FALSE(item.Shown);
    EXPECT_EQ(item.Price, 0);
    EXPECT_EQ(item.Limit, 20);
    // An enum can be read by number or by name, but the name must match in case.
    EXPECT_EQ(fromJson<Item>(R"({"Rank": "Epic"})").Rank, Grade::Epic);
    EXPECT_THROW(fromJson<Item>(R"({"Rank": "epic"})"), Failure);
}

TEST(Json, WritesWhatItReadsInDeclaredOrderWithoutBlanks) {
    Item item;
    // Quotes, backslashes and control characters are escaped; the slash and é go out unchanged as
    // UTF-8.
    item.Code = "a\"\\\n\x01/é";
    item.Rate = 0.1f;
    item.Levels = {1, 2};
    const std::string text = toJson(List<Item>{item});
    EXPECT_EQ(
        text,
        R"([{"Index":0,"Code":"a\"\\\n\u0001/é","Rank":0,"Shown":true,"Rate":0.1,"Price":0,"Limit":null,)"
        R"("Levels":[1,2],"Options":[],"Base":{"Power":0},"Next":null}])");
    // Reading the text and writing it again must give the same bytes, which also covers enums as
    // numbers and null for an empty handle.
    EXPECT_EQ(toJson(fromJson<List<Item>>(text)), text);
    EXPECT_EQ(toJson(List<Item>(New)), "[]");
}

TEST(Json, FailsWithThePlaceOfTheFault) {
    // Returns the message, or "read" if nothing was thrown, so one helper serves both exact
    // comparisons and the loop over malformed texts.
    const auto failure = [](std::string_view text) -> std::string {
        try {
            fromJson<List<Item>>(text);
        } catch (const Failure& failure) {
            return failure.what();
        }
        return "read";
    };
    EXPECT_EQ(failure(""), "JSON, line 1, column 1: a list was expected");
    // The comma is missed at the brace, which follows one blank on the second line: column 2.
    EXPECT_EQ(failure("[{\"Index\": 1}\n {}]"), "JSON, line 2, column 2: ',' or ']' was expected");
    // 3000000000 does not fit an int. The position is that of the number's first digit, and only
    // this part of the message is compared.
    EXPECT_EQ(failure("[{\"Index\": 3000000000}]").substr(0, 24), "JSON, line 1, column 12:");
    for (const char* text : {"null",
                             "{}",
                             "[",
                             "[{]",
                             "[{}",
                             "[{},]",
                             "[{}] x",
                             "[{\"Index\"}]",
                             "[{\"Index\":}]",
                             "[{\"Index\":01}]",
                             "[{\"Index\":1.}]",
                             "[{\"Index\":-}]",
                             "[{\"Index\":\"x\"}]",
                             "[{\"Index\":[]}]",
                             "[{\"Code\":\"\\x\"}]",
                             "[{\"Code\":\"\\u12\"}]",
                             "[{\"Code\":\"a}]",
                             "[{\"Code\":\"a\nb\"}]",
                             "[{\"Other\":nul}]",
                             "[{\"Index\":1,}]"}) {
        EXPECT_NE(failure(text), "read") << text;
    }
    // Nesting must be refused at some depth, because one call per bracket could exhaust the stack.
    // The second case takes the path that skips unknown members, which needs the same limit.
    const std::string deep(1'000'000, '[');
    EXPECT_THROW(parseJson(deep), Failure);
    EXPECT_THROW(fromJson<Item>("{\"Other\":" + deep), Failure);
}

TEST(Json, KeepsValuesOfUnknownShapeAsTheyAre) {
    // The zero in -2.50 and a number beyond int64_t must both come back as written, so numbers
    // cannot be stored as double or int64_t. Members also keep their order.
    const std::string text =
        R"({"b":[1,-2.50,12345678901234567890],"a":{"x":null,"y":[]},"t":true,"f":false,"e":{}})";
    JsonValue value = parseJson(text);
    EXPECT_EQ(toJson(value), text);
    EXPECT_EQ(value.at("b").items()[1].asDouble(), -2.5);
    EXPECT_TRUE(value.at("a").at("x").isNull());
    EXPECT_FALSE(value.find("c"));
    EXPECT_THROW(value.at("c"), Failure);
    EXPECT_THROW(value.at("t").asText(), Failure);
    // The number can be kept and written, but asking for it as an int fails instead of cutting it.
    EXPECT_THROW(value.at("b").items()[2].asInt(), Failure);
    value.set("b", int64_t(5));
    value.set("n", "x");
    EXPECT_EQ(value.at("b").asInt(), 5);
    // A new name is appended after the existing members.
    EXPECT_EQ(value.members().back().second.asText(), "x");
}

TEST(Shape, KnowsKeysReferencesAndNestedRecords) {
    const Shape& shape = Shape::of<Item>();
    // key and references hold positions in fields, not names, so they must be resolved through it.
    EXPECT_EQ(shape.fields()[shape.key()[0]].name, "Index");
    EXPECT_EQ(shape.fields()[shape.references()[0].field].name, "Code");
    // The kind looks through the list and the handle to the record inside. Comparing addresses
    // also shows that each record type has one Shape; a list of plain numbers has none.
    EXPECT_EQ(shape.find("Options")->kind->shape(), &Shape::of<Option>());
    EXPECT_EQ(shape.find("Levels")->kind->shape(), nullptr);
}
