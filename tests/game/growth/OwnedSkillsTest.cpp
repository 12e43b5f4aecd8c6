/*
 * Follows the player's skills from the server's records into the skill list, and from the presets
 * into the slots and the hero in battle. A login fills level, grade, count and stone of the
 * SkillListData entries; SkillUIManager keeps a list of SlotData for each preset. Changes to the
 * slots reach the hero's passive skills and cool times, so SkillSlotsTest also starts a new player
 * and loads the battle, without which hero() has nothing to point to. The state lives in GameRoot
 * and is shared by the calls of a test.
 */
#include "../TablesTest.h"
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/Player.h"
#include "battle/StatData.h"
#include "boot/NewPlayer.h"
#include "core/base/Json.h"
#include "growth/skills/SkillInfoWindow.h"
#include "growth/skills/SkillListDataContainer.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "growth/skills/SlotData.h"
#include "platform/SceneLoad.h"
#include "player/CharData.h"
#include "player/LoginRecords.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillController.h"

namespace {
class OwnedSkillsTest : public TablesTest {
protected:
    // The player owns no skill stones at first, which the integrity check in the first test relies
    // on.
    OwnedSkillsTest() { root().userSkillStoneItemDataDic = New; }
    static GameRoot& root() { return *GameRoot::instance; }
    static SkillListData& skill(int index) { return *root().SkillListDataContainer.at(index); }
    static void login(const std::string& items) {
        SkillListDataContainer().SkillListDictionaryWithServerData(
            fromJson<List<Shared<DBItemInstance>>>(items));
    }
};
}  // namespace

TEST_F(OwnedSkillsTest, AreReadFromTheServersItems) {
    // Data is split at semicolons into equipped, level, awake grade, stone and preference, so
    // "0;7;2" is an unequipped skill of level 7 and grade 2. Missing, empty or unreadable parts
    // take defaults: level 1, stone "None", preference Normal. The record with InstanceId "0"
    // leaves no trace: the count is 3, not 9.
    login(R"([{"ItemId":"Skill_Book_1010","Data":"","Count":"9","InstanceId":"0"},
              {"ItemId":"Skill_Book_1010","Data":"0;7;2","Count":"3","InstanceId":"a"},
              {"ItemId":"Skill_Book_3010","Data":"1;;;;x","Count":"1","InstanceId":"b"},
              {"ItemId":"Skill_Book_4020","Data":"1;5;0;stone;3","Count":"1","InstanceId":"c"}])");
    EXPECT_EQ(skill(1010).SkillLevel, 7);
    EXPECT_EQ(skill(1010).AwakeGrade, 2);
    EXPECT_EQ(skill(1010).SkillCount, 3);
    EXPECT_FALSE(skill(1010).Equiped);
    EXPECT_EQ(skill(1010).EquipSkillStoneID, "None");
    EXPECT_EQ(skill(3010).SkillLevel, 1);
    EXPECT_EQ(skill(3010)._AutoPrefer, SkillListData::AutoPrefer::Normal);
    EXPECT_EQ(skill(4020)._AutoPrefer, SkillListData::AutoPrefer::More);
    EXPECT_FALSE(skill(2010).HasSkill);

    EXPECT_EQ(skill(4020).EquipSkillStoneID, "stone");
    SkillListDataContainer().CheckIntegritySkillList();
    EXPECT_EQ(skill(4020).EquipSkillStoneID, "None") << "the player owns no such stone";

    // Taking 4 of 3 is refused and changes nothing. Taking exactly 3 works, and the skill stays
    // owned at a count of zero.
    EXPECT_FALSE(SkillListDataContainer::AddSkill(1010, -4));
    EXPECT_EQ(skill(1010).SkillCount, 3);
    EXPECT_TRUE(SkillListDataContainer::AddSkill(1010, -3));
    EXPECT_TRUE(skill(1010).HasSkill);
}

TEST_F(OwnedSkillsTest, APresetIsWhatTheServerKept) {
    SkillUIDataContainer& slots = *root().SkillUIManager;
    // The place between the bars is the slot: 1010 goes to slot 1 and 3010 to slot 3, while the
    // empty second place makes no entry. Of two records for the same preset the first one counts.
    slots.SetUpSkillSlotDBData(fromJson<List<Shared<DBSkillSlot>>>(
        R"([{"Slot":2,"SkillList":"1010||3010"},{"Slot":2,"SkillList":"4020"}])"));
    EXPECT_EQ(toJson(slots.GetSkillIndexList(2)), "[1010,3010]");
    EXPECT_EQ(slots.GetPresetSkillSlotList(2)[1]->SlotIndex, 3);
    // Asking for an unknown preset creates it as an empty list, so the check for its key has to
    // come after this call.
    EXPECT_TRUE(slots.GetPresetSkillSlotList(5).isEmpty());
    EXPECT_TRUE(slots.PresetSkillSlotDic.contains(5));
}

namespace {
/// With the hero in the scene of the battle.
class SkillSlotsTest : public OwnedSkillsTest {
protected:
    // The order matters: the new player's data comes first, then preset 1 is cut down to skill
    // 1010, and the battle is loaded last so that it starts with that preset. The step of time
    // lets the scene get going.
    SkillSlotsTest() {
        startAsNewPlayer();
        slots().GetPresetSkillSlotList(1).clear();
        slots().GetPresetSkillSlotList(1).add(make<SlotData>(SlotData{1, 1010}));
        loadScene("RezurUzo");
        advance(0.1);
    }
    static SkillUIDataContainer& slots() { return *root().SkillUIManager; }
    static SkillController& hero() { return *Player::battleCreature->SkillController; }
    static std::string placed() {
        std::string text;
        for (const auto& slot : slots().GetPresetSkillSlotList(1)) {
            text += toText(slot->SlotIndex) + ":" + toText(slot->SkillIndex) + " ";
        }
        return text;
    }
};
}  // namespace

TEST_F(SkillSlotsTest, ASkillMovesAndBringsOthersAlong) {
    EXPECT_TRUE(slots().RegistOneSkill(1, 2, 3010, false));
    // Placing 3010 brings the passive skill 5040 along and starts the cool time of 3010, so a
    // change of slots can't be used to skip the wait.
    EXPECT_TRUE(hero().PassiveSkillContainer->GetPassiveSkill(5040));
    EXPECT_EQ(hero().CoolTimeManager->RemainCoolTime(3010).coolTime, 10'000);

    // A skill sits in one slot per preset: placing it in slot 3 frees slot 2 instead of doubling
    // it.
    EXPECT_TRUE(slots().RegistOneSkill(1, 3, 3010, false));
    EXPECT_EQ(placed(), "1:1010 3:3010 ");
    EXPECT_FALSE(slots().RegistOneSkill(1, 2, 5010, false)) << "no slot takes a passive skill";

    // Empty clears the slot, and the passive skill that came with 3010 leaves too.
    EXPECT_TRUE(slots().RegistOneSkill(1, 3, SkillUIDataContainer::Empty, false));
    EXPECT_EQ(placed(), "1:1010 ");
    EXPECT_FALSE(hero().PassiveSkillContainer->GetPassiveSkill(5040));
}

TEST_F(SkillSlotsTest, ThePlayersPreferenceIsLookedUpAnewWhenSlotsChange) {
    using enum SkillListData::AutoPrefer;
    // This first call matters: an answer kept from it would lack 4030 after the slots change.
    EXPECT_EQ(toJson(SkillInfoWindow::GetAutoPrefer(Normal)), "[1010]");
    slots().RegistSkill(1, 2, 4030, true);
    EXPECT_EQ(toJson(SkillInfoWindow::GetAutoPrefer(Normal)), "[1010,4030]");
    // The record keeps six places divided by bars, with empty texts for unused slots.
    EXPECT_EQ(root().GetCharDataValue(CharData::SkillSlot), "1010|4030||||");
}

TEST_F(SkillSlotsTest, PreparedChangesComeTogether) {
    // A copy of the slots as they are before any change; the questions below combine it with the
    // prepared changes.
    const auto origin = SkillUIDataContainer::SlotListToDictionary(slots().GetPresetSkillSlotList(1));
    slots().ReadyRegistSkillMany(1, 1, SkillUIDataContainer::Empty);
    slots().ReadyRegistSkillMany(1, 2, 4010);
    // Slot 1 still holds 1010 in the copy, but the prepared change empties it, so it counts as
    // free. In the same way 4010 counts as equipped before it is placed.
    EXPECT_EQ(slots().GetEmptySkillSlot(origin), 1);
    EXPECT_TRUE(slots().CheckAlreadyEquipSkill(4010, origin));
    EXPECT_EQ(placed(), "1:1010 ");
    slots().ApplyReadyRegiestSkillMany();
    EXPECT_EQ(placed(), "2:4010 ");
    EXPECT_FALSE(slots().HasReadyChangeSkillData());

    EXPECT_EQ(slots().GetMaxSlotCount(), 3);
    // The number of slots follows the static player level: three for the new player, five at level
    // 25.
    Player::Level = 25;
    EXPECT_EQ(slots().GetMaxSlotCount(), 5);
}
