/*
 * Tests files on disk and the bundles of named assets packed into them, from plain writing up to
 * the built tables and pictures. Most tests write a file, damage it in a chosen place and check
 * what can still be read. Opening a bundle checks its frame and index, while each asset is checked
 * when it is read, so one bad asset leaves the others usable. The fixture's own folder is emptied
 * before and after each test.
 */
#include "platform/Bundle.h"

#include <filesystem>

#include "GameTest.h"
#include "core/base/Md5.h"
#include "platform/Atlas.h"
#include "platform/BundleFormat.h"
#include "platform/Files.h"
#include "platform/Sprite.h"

namespace {
class BundleTest : public GameTest {
protected:
    // Also removed beforehand, as a run that broke off may have left files. It isn't created here:
    // Files::write has to do that.
    BundleTest() : folder(testing::TempDir() + "BundleTest") { std::filesystem::remove_all(folder); }
    ~BundleTest() override { std::filesystem::remove_all(folder); }

    const std::string folder;
};
using FilesTest = BundleTest;
}  // namespace

TEST_F(FilesTest, ReplacesWholeFilesAndMakesTheirFolders) {
    const std::string path = folder + "/a/b.txt";
    EXPECT_THROW(Files::read(path), Failure);
    EXPECT_THROW(Files::size(path), Failure);
    Files::write(path, "long old text");
    // Four bytes with a zero at the end over a text of 13: neither the old tail may remain nor the
    // zero be lost.
    Files::write(path, std::string_view("new\0", 4));
    EXPECT_EQ(Files::read(path), std::string("new\0", 4));
    EXPECT_EQ(Files::size(path), 4);
    EXPECT_FALSE(Files::exists(path + ".tmp"));
    Files::remove(path);
    // Removing a file that is already gone must not throw.
    Files::remove(path);
    EXPECT_FALSE(Files::exists(path));
    // The earlier write made a folder of this name, so replacing it fails, and the temporary file
    // must not be left behind.
    EXPECT_THROW(Files::write(folder + "/a", "a folder has this name"), Failure);
    EXPECT_FALSE(Files::exists(folder + "/a.tmp"));
}

TEST_F(FilesTest, Md5) {
    EXPECT_EQ(md5(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(md5("message digest"), "f96b697d7cb7938d525a2f31aaf161d0");
    // These 80 bytes exceed the 64-byte block of MD5, so the sum has to carry over from one block
    // to the next.
    EXPECT_EQ(md5("12345678901234567890123456789012345678901234567890123456789012345678901234567890"),
              "57edf4a22be3c955ac49da2e2107b67a");
}

TEST_F(BundleTest, GivesAssetsByNameInAnyCase) {
    const std::string path = folder + "/table";
    Files::write(path, packBundle({{"ItemTable", "[]"}, {"Empty", ""}}));
    const auto bundle = Bundle::open(path);
    ASSERT_TRUE(bundle);
    EXPECT_EQ(*bundle->load<std::string>("itemtable"), "[]");
    // An empty asset is found and empty, unlike a missing one, which gives nothing.
    EXPECT_EQ(bundle->read("Empty"), "");
    // The start of a name is no match.
    EXPECT_FALSE(bundle->load<std::string>("Item"));
    EXPECT_TRUE(Bundle::open(path)) << "a second time";
}

TEST_F(BundleTest, ADamagedFileGivesNone) {
    const std::string path = folder + "/table";
    EXPECT_FALSE(Bundle::open(path));
    const std::string whole = packBundle({{"A", "first"}, {"B", "second"}});
    std::string otherIndex = whole;
    // Flips one bit just behind the header, in the index, without changing the length.
    otherIndex[sizeof(BundleHeader) + 3] ^= 1;
    for (const std::string& damaged :
         {std::string(), whole.substr(0, 9), whole.substr(0, whole.size() - 1), "[]" + whole, otherIndex}) {
        Files::write(path, damaged);
        EXPECT_FALSE(Bundle::open(path));
    }
    std::string otherData = whole;
    // The last byte belongs to B, so the bundle opens, A reads well and only B is refused.
    otherData.back() ^= 1;
    Files::write(path, otherData);
    EXPECT_EQ(Bundle::open(path)->read("A"), "first");
    EXPECT_FALSE(Bundle::open(path)->read("B"));
}

// In the data folder's Datas a damaged file is also deleted, so that a later check finds it
// missing. What is open already goes on giving its good assets.
TEST_F(BundleTest, ADamagedDownloadGoesSoThatItComesAnew) {
    const std::string path = dataFolder() + "/Datas/table";
    std::string damaged = packBundle({{"A", "first"}, {"B", "second"}});
    damaged.back() ^= 1;
    Files::write(path, damaged);
    const auto bundle = Bundle::open(path);
    EXPECT_FALSE(bundle->read("B"));
    EXPECT_EQ(bundle->read("A"), "first");
    EXPECT_FALSE(Files::exists(path));
    // Here the damage shows at opening, and the file goes at once.
    Files::write(path, "no bundle");
    EXPECT_FALSE(Bundle::open(path));
    EXPECT_FALSE(Files::exists(path));
}

TEST_F(BundleTest, TheBuiltTablesAreBareArrays) {
    const auto tables = Bundle::open(Files::appFolder() + "/Datas/table");
    ASSERT_TRUE(tables);
    for (const char* name : {"ItemTable", "SkillTable1", "Localization_Skill1", "ReserveOperationData"}) {
        // A missing table becomes "none", whose first letter fails the comparison and names the
        // table.
        EXPECT_EQ(tables->read(name).value_or("none").front(), '[') << name;
    }
    EXPECT_TRUE(resource<std::string>("TableData/LanguageTable"));
    // ItemTable is in the bundle only; resource doesn't look there.
    EXPECT_FALSE(resource<std::string>("TableData/ItemTable"));
    EXPECT_FALSE(resource<std::string>("Nowhere/LanguageTable"));
}

TEST_F(BundleTest, PicturesLieWhereTheirPathsSay) {
    const auto items = Bundle::open(Files::appFolder() + "/Datas/Sprites/Icon/item");
    ASSERT_TRUE(items);
    const auto key = items->load<Atlas>("itemAtlas")->sprite("Lab_Key");
    ASSERT_TRUE(key);
    // The parentheses keep the macro from splitting its arguments at the comma within the braces.
    EXPECT_EQ(key->size, (Vec2{160, 160}));
    const auto meadow = Bundle::open(Files::appFolder() + "/Datas/Sprites/FieldMap/meadow");
    ASSERT_TRUE(meadow);
    EXPECT_TRUE(meadow->load<Sprite>("meadow"));

    const auto button = resource<Sprite>("ui/kit/Button-Gold");
    ASSERT_TRUE(button);
    EXPECT_EQ(button->bottom, 48);
    EXPECT_EQ(button->texture, resource<Sprite>("Ui/Kit/panel")->texture) << "one atlas, one texture";
    EXPECT_TRUE(resource<Sprite>("Resource_Drovo/UI2/Alpha"));
    EXPECT_FALSE(resource<Sprite>("Ui/Kit/nothing"));
}
