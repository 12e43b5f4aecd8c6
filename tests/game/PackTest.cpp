#include <gtest/gtest.h>

#include "core/base/Failure.h"
#include "pack/Tables.h"

TEST(PackTables, JoinsTheFilesOfATableInOrder) {
    const auto tables = packTables({
        {"", "ATable/010-base", "{\"Index\": 1, \"Rate\": 0.50}\n\n{ \"Index\" : 2 }\n"},
        {"", "ATable/200-shop", "{\"Index\": 3}"},
        {"", "BTable/010-base", ""},
        {"", "Localization_UI/010-base", R"({"Key": "A", "Korean": "가", "en": "a", "ja": "あ"})"},
    });
    ASSERT_EQ(tables.size(), 3u);
    EXPECT_EQ(tables[0].name, "ATable");
    EXPECT_EQ(tables[0].bytes, R"([{"Index":1,"Rate":0.50},{"Index":2},{"Index":3}])");
    EXPECT_EQ(tables[1].bytes, "[]");
    EXPECT_EQ(tables[2].bytes,
              R"([{"Key":"A","Korean":"가","en":"a","ja":"あ","th":"a","vn":"a","cn":"a","tw":"a"}])");
}

TEST(PackTables, NamesFileAndLineOfABadRow) {
    for (const char* row : {"{\"Index\": 2},", "[1]", "{\"Index\": }", "{\"Index\": 1"}) {
        const AssetSource file = {"tables/ATable/010-base.json", "ATable/010-base",
                                  std::string("{}\n") + row};
        try {
            packTables({file});
            ADD_FAILURE() << row;
        } catch (const Failure& failure) {
            EXPECT_EQ(std::string(failure.what()).find("tables/ATable/010-base.json:2: "), 0u)
                << failure.what();
        }
    }
    EXPECT_THROW(packTables({{"", "Localization_UI/010-base", R"({"Key": "A", "en": "a"})"}}), Failure);
}
