/*
 * Checks the list of rewards that a window can show before anything is won. Each case writes one
 * reward row, asks RewardManager for the list and joins it into a single line of text, so one
 * comparison covers order, names and counts. The group rows are set up once at the start and
 * shared by the cases after them, while the reward row is written anew each time. Plain items are
 * expected ahead of what comes out of opened groups.
 */
#include "../TablesTest.h"
#include "player/RewardManager.h"

namespace {
/// What windows show of a reward before it is won.
class RewardPreviewTest : public TablesTest {
protected:
    // An entry that is an item by itself; unlike the entry below, its leading flag is false.
    static Shared<ItemGroupData> item(const char* code, int count) {
        return make<ItemGroupData>(ItemGroupData{false, EItemCategory::Item, code, 1, count, {}});
    }
    static Shared<ItemGroupData> group(const char* code, int count) {
        return make<ItemGroupData>(ItemGroupData{true, EItemCategory::ItemGroup, code, 1, count, {}});
    }
    // Puts the wanted reward first and one Apple second, so a group's content that appears behind
    // the Apple proves the reordering. Each result adds "name count, ", so an empty list would
    // give an empty text.
    static std::string shown(EItemCategory type, const char* code, int count, int times) {
        const int index = 9000;
        GameRoot::instance->RewardTableData.set(
            index, {make<RewardData>(RewardData{type, code, count, 1}),
                    make<RewardData>(RewardData{EItemCategory::Item, "Apple", 1, 1})});
        std::string all;
        for (const auto& result : RewardManager::ShowAllRewardResultList(index, times)) {
            all += result->RewardItem + " " + toText(result->Count) + ", ";
        }
        return all;
    }
};
}  // namespace

TEST_F(RewardPreviewTest, OpensGroupsBehindWhatIsPlain) {
    GameRoot& root = *GameRoot::instance;
    root.ItemGroupTableData.set("Purse", {item("Coin", 4)});
    root.ItemGroupTableData.set(
        "Chest", {group("Purse", 3), item("Sword", 2), group("Nowhere", 1), group("Weapon_Common", 1)});
    root.ItemGroupTableData.set("Ring", {group("Ring", 1)});
    EXPECT_EQ(shown(EItemCategory::Item, "Pear", 5, 2), "Pear 10, Apple 2, ");
    // Counts inside a group are multiplied by the times alone: Coin is 4 * 2 = 8 and Sword 2 * 2 =
    // 4. Neither the reward's 5 nor the 3 purses change them. Nowhere has no row and drops out.
    EXPECT_EQ(shown(EItemCategory::ItemGroup, "Chest", 5, 2), "Apple 2, Coin 8, Sword 4, Weapon_Common 2, ");
    // One that stands for all it holds comes as often as the reward says.
    EXPECT_EQ(shown(EItemCategory::ItemGroup, "Weapon_Common", 5, 2), "Apple 2, Weapon_Common 10, ");
    EXPECT_EQ(shown(EItemCategory::ItemGroup, "Ring", 1, 1), "Apple 1, Weapon_1_1_1 1, ")
        << "it holds itself";
    EXPECT_EQ(shown(EItemCategory::ItemGroup, "Nowhere", 1, 1), "Apple 1, ");
    // An index without a reward row gives an empty list instead of a failure.
    EXPECT_TRUE(RewardManager::ShowAllRewardResultList(-1, 1).isEmpty());
}
