/*
 * Exercises the GameRoot singleton: loading the tables from a packed bundle, reading json files by
 * their kind, and turning text into the character record, the skill slots and the bingo board. The
 * tests share one global instance through the fixture's reference, so a test that needs certain
 * contents assigns them first. Files that a test writes go under dataFolder(), while the intact
 * tables are taken from appFolder().
 */
#include "core/GameRoot.h"

#include "../TablesTest.h"
#include "battle/CreatureStatDataContainer.h"
#include "boot/BackendConnect.h"
#include "core/Json_Extension_Method.h"
#include "platform/Bundle.h"
#include "platform/BundleFormat.h"
#include "player/CharData.h"
#include "quests/EventBingoWindow.h"

namespace {
class GameRootTest : public TablesTest {
protected:
    GameRoot& root = *GameRoot::instance;

    static std::string read(const std::string& name, jsonReadType type, const std::string& folder = "") {
        return Json_Extension_Method::ReadJsonFile(name, type, folder);
    }
};
}  // namespace

TEST_F(GameRootTest, ADamagedTableIsNamed) {
    // The intact bundle supplies the texts of the other tables. With ConstantTable alone swapped
    // for a damaged text, a failure has one possible source.
    const auto built = Bundle::open(Files::appFolder() + "/Datas/table");
    // If Datas is a link to the shipped folder, as ResourcesManagerTest makes one, the write below
    // would go through it into the shipped table bundle. remove() takes away the link itself, not
    // its target.
    std::filesystem::remove(dataFolder() + "/Datas");
    // Four kinds of damage: no text, broken brackets, a well-formed row with an empty Value, and a
    // list cut off after a good first row.
    for (const char* damaged :
         {"", "[{]", R"([{"Key":"a","Value":""}])", "[{\"Key\":\"a\",\"Value\":\"1\"},{"}) {
        std::vector<PackedAsset> tables;
        for (const TableBase* table : TableBase::all()) {
            const bool isIt = std::string_view(table->name) == "ConstantTable";
            tables.push_back({table->name, isIt ? damaged : *built->read(table->name)});
        }
        Files::write(dataFolder() + "/Datas/table", packBundle(tables));
        std::string logged;
        setLogReader([&](LogLevel, std::string_view line) { logged += line; });
        try {
            root.ReadyFirstTable();
            // FAIL() returns from the test at once, so the first damage that goes unnoticed ends
            // the loop.
            FAIL() << damaged;
        } catch (const Failure& failure) {
            EXPECT_NE(std::string_view(failure.what()).find("\"ConstantTable\""), std::string::npos)
                << failure.what();
            // The log must hold the whole message of the exception, not just the name of the
            // table.
            EXPECT_NE(logged.find(failure.what()), std::string::npos);
        }
    }
}

TEST_F(GameRootTest, BothNamesOfTheCreatureStatsHoldOneDictionary) {
    EXPECT_EQ(root.CreatureStatDataContainer, root.CreatureStatDataContainerRaw->D_CreatureStatData);
}

TEST_F(GameRootTest, ReadsEachKindOfFileFromItsPlace) {
    const std::string shipped = read("LanguageTable", jsonReadType::BasicTableJson);
    EXPECT_TRUE(shipped.starts_with("[{"));
    EXPECT_EQ(read("LanguageTable", jsonReadType::PatchTableJson), shipped);
    EXPECT_EQ(read("NoTable", jsonReadType::PatchTableJson), "");
    EXPECT_EQ(read("LanguageTable", jsonReadType::LQADataJson), "");

    // The backendID names the folder under userdata that is read when no folder is given. The
    // three files differ in content, so the text shows which one was found.
    BackendConnect::instance->backendID = "AB12";
    Files::write(dataFolder() + "/userdata/AB12/Save.json", "mine");
    Files::write(dataFolder() + "/userdata/DefaultUser/Save.json", "everybody's");
    Files::write(dataFolder() + "/Save.json", "none of theirs");
    EXPECT_EQ(read("Save", jsonReadType::ClientDataJson), "mine");
    EXPECT_EQ(read("Save", jsonReadType::ClientDataJson, "DefaultUser"), "everybody's");
    // A folder name made of dots or holding a separator gives empty text. For ".." this is no
    // missing file: the path would lead to the Save.json written straight into dataFolder().
    for (const char* folder : {"..", ".", "AB12/..", "a\\b"}) {
        EXPECT_EQ(read("Save", jsonReadType::ClientDataJson, folder), "") << folder;
    }
}

TEST_F(GameRootTest, TheCharacterRecordChangesButNeverGrows) {
    // "007" reads as 7. Both a text that is no number and an absent key give -1, so -1 doesn't
    // tell which it was.
    root.userCharacterDataDic = {{CharData::Level, "007"}, {CharData::EquipWing, "Wing_1x"}};
    EXPECT_EQ(root.GetCharDataIntValue(CharData::Level), 7);
    EXPECT_EQ(root.GetCharDataIntValue(CharData::EquipWing), -1);
    EXPECT_EQ(root.GetCharDataIntValue(CharData::Exp), -1);
    // Exp has no entry, so this call is ignored and the value still reads as empty; Level has one
    // and takes the new text.
    root.SetCharDataValue(CharData::Exp, "5");
    root.SetCharDataValue(CharData::Level, "8");
    EXPECT_EQ(root.GetCharDataValue(CharData::Exp), "");
    EXPECT_EQ(root.GetCharDataValue(CharData::Level), "8");
}

TEST_F(GameRootTest, APresetWithoutSlotsTakesThoseOfTheFirst) {
    root.userPresetSkillSlotList = {{1, New}, {3, New}};
    for (const auto& [preset, used] : {std::pair(3, 3), std::pair(2, 1)}) {
        root.SetUserSkillSlotList(preset, 0, true);
        EXPECT_EQ(root.userSkillSlotList, root.userPresetSkillSlotList.at(used)) << preset;
    }
}

TEST_F(GameRootTest, ReadsTheBingoBoard) {
    // The rows run in order on static window state: the empty text changes nothing, so the second
    // row expects what the first left. Semicolons part the opened cells, the completed ones and
    // the step. An unreadable cell is dropped, and a missing or unreadable step becomes 1.
    const struct {
        const char* text;
        List<int> opened, complete;
        int step;
    } cases[] = {{"3|7|12;1;4", {3, 7, 12}, {1}, 4},
                 {"", {3, 7, 12}, {1}, 4},
                 {"3|x|12", {3, 12}, {}, 1},
                 {"5;;x", {5}, {}, 1}};
    for (const auto& [text, opened, complete, step] : cases) {
        root.SetEventBingo(text);
        EXPECT_TRUE(EventBingoWindow::OpenedBingoList->sameElements(opened)) << text;
        EXPECT_TRUE(EventBingoWindow::CompleteBingoList->sameElements(complete ? complete : List<int>(New)))
            << text;
        EXPECT_EQ(EventBingoWindow::BingoBoardStep, step) << text;
    }
}
