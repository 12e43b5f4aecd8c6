/*
 * Checks the steps that turn source tables and drawings into what the game loads. Table rows are
 * joined into JSON arrays, SVG text is drawn into pictures, and pictures are packed onto atlas
 * pages. portraitsOf returns SVG text, so its result goes through drawSvg before pixels are
 * compared. The atlas test reads the pages back through Atlas, so packer and reader must agree.
 */
#include <gtest/gtest.h>

#include "core/base/Failure.h"
#include "pack/PackAtlas.h"
#include "pack/Picture.h"
#include "pack/Tables.h"
#include "platform/Atlas.h"
#include "platform/Sprite.h"

TEST(PackTables, JoinsTheFilesOfATableInOrder) {
    // The name before the slash picks the table, and its files follow one another as given. Blank
    // lines are skipped, 0.50 keeps its last zero, and an empty file still yields a table.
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
    // th, vn, cn and tw are missing from the row and take the English text.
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

TEST(DrawSvg, ReadsWhatTheOutermostElementSays) {
    const std::string look =
        R"(<svg xmlns="http://www.w3.org/2000/svg"><style>.red { fill: #ff0000 }</style></svg>)";
    // Each entry of colors gives one picture, here frame-a and frame-b, with its colour in place
    // of currentColor. The class red is found in the separate style text.
    const auto pictures =
        drawSvg("frame", R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 4" pivot="0.5 0"
        rims="1 2 3 4" colors="a:#00ff00 b:#0000ff"><path class="red" d="M0 0H4V4H0Z"/>
        <path fill="currentColor" fill-opacity=".5" d="M4 0H8V4H4Z"/></svg>)",
                look);
    ASSERT_EQ(pictures.size(), 2u);
    const Picture& blue = pictures[1];
    EXPECT_EQ(blue.name, "frame-b");
    EXPECT_EQ(std::make_pair(blue.width, blue.height), std::make_pair(8, 4));
    EXPECT_EQ(std::vector<uint8_t>(blue.pixel(0, 0), blue.pixel(0, 0) + 4),
              (std::vector<uint8_t>{255, 0, 0, 255}));
    EXPECT_NEAR(blue.pixel(5, 3)[2], 128, 1) << "premultiplied";
    EXPECT_EQ(blue.pivotY, 0);
    EXPECT_EQ(blue.rims[3], 4);
    EXPECT_THROW(drawSvg("", "<svg>", ""), Failure);
    EXPECT_THROW(drawSvg("", "<svg/>", ""), Failure);
}

TEST(PortraitsOf, ShowWhatIsSeenOfTheFaceInEverySkin) {
    const std::string svg =
        R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" portrait="50 50 20"
        skin-A2="#ff0000:#00ff00"><g id="hat"><path fill="#0000ff" d="M40 40H60V45H40Z"/></g>
        <g id="head"><path fill="#ff0000" d="M0 0H100V100H0Z"/></g>
        <g id="asleep"><path fill="#ffffff" d="M0 0H100V100H0Z"/></g></svg>)";
    // The part list decides what is drawn and in which order: hat follows head and so lies on top,
    // and asleep is left out because no part names it.
    const auto portraits = portraitsOf("A1", svg, "bone root - 0 0\npart head root\npart hat   root\n");
    ASSERT_EQ(portraits.size(), 2u);
    EXPECT_EQ(portraits[1].first, "A2");
    const Picture picture = drawSvg("", portraits[1].second, "")[0];
    ASSERT_EQ(std::make_pair(picture.width, picture.height), std::make_pair(160, 160));
    const auto color = [&](int x, int y) {
        return std::vector<uint8_t>(picture.pixel(x, y), picture.pixel(x, y) + 4);
    };
    // The 160 pixels span 40 units around (50, 50), four to a unit. So y 120 is 30 + 30 = 60, on
    // the head, and y 50 is 42.5, within the hat.
    EXPECT_EQ(color(80, 120), (std::vector<uint8_t>{0, 255, 0, 255}));
    EXPECT_EQ(color(80, 50), (std::vector<uint8_t>{0, 0, 255, 255})) << "in the order of the model";
    EXPECT_EQ(color(3, 3)[3], 0) << "round";
    EXPECT_TRUE(portraitsOf("A1", R"(<svg xmlns="http://www.w3.org/2000/svg"/>)", "").empty());
}

TEST(PackAtlas, KeepsEveryPixelInItsPlace) {
    std::vector<Picture> pictures;
    for (int i = 0; i < 40; ++i) {
        Picture picture;
        picture.name = "p" + std::to_string(i);
        picture.width = 10 + i * 7 % 50;
        picture.height = 12 + i * 5 % 40;
        picture.rgba.resize(picture.width * picture.height * 4);
        // A filled part off the middle, in a colour of its own.
        for (int y = 3; y < picture.height - 5; ++y) {
            for (int x = 2; x < picture.width - 1; ++x) {
                uint8_t* pixel = &picture.rgba[(y * picture.width + x) * 4];
                // Picture number, column and row make each filled pixel unique, so a shift or a
                // flip shows.
                pixel[0] = i, pixel[1] = x, pixel[2] = y, pixel[3] = 255;
            }
        }
        pictures.push_back(picture);
    }
    const auto assets = packAtlas("a", pictures);
    // The first asset describes the atlas; page n is asset n + 1.
    const Atlas atlas(assets[0].bytes, [&](int page) { return assets[page + 1].bytes; });
    for (const Picture& picture : pictures) {
        const Sprite& sprite = *atlas.sprite(picture.name);
        const Texture& page = *sprite.texture;
        const std::vector<uint8_t> pixels = page.unpack();
        EXPECT_EQ(sprite.size, (Vec2{float(picture.width), float(picture.height)}));
        EXPECT_EQ(sprite.offset, (Vec2{1, 4})) << "one transparent row stays at each edge";
        for (int y = 0; y < sprite.area.height; ++y) {
            // offset.y counts from the bottom, rows from the top. Picture 0 is 12 high with rows 3
            // to 6 filled; rows 2 to 7 are kept, so the first is 12 - (4 + 6) + 0 = 2.
            const int row = picture.height - int(sprite.offset.y + sprite.area.height) + y;
            const uint8_t* packed = &pixels[((sprite.area.y + y) * page.width + sprite.area.x) * 4];
            ASSERT_TRUE(std::equal(packed, packed + int(sprite.area.width) * 4,
                                   picture.pixel(int(sprite.offset.x), row)));
        }
    }
    // Names are case-sensitive: p1 is there, P1 is not.
    EXPECT_FALSE(atlas.sprite("P1"));
}
