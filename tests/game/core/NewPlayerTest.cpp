/*
 * Starts the game as a new player and checks the starting values in the character record, the
 * currencies and the content keys.
 */
#include "boot/NewPlayer.h"

#include "../GameTest.h"
#include "boot/BackendConnect.h"
#include "core/GameRoot.h"
#include "player/CharData.h"
#include "player/ContentsKeyManager.h"
#include "player/CurrencyCalculater.h"
#include "player/UserBaseItemInventory.h"

class NewPlayerTest : public GameTest {};

TEST_F(NewPlayerTest, BringsAllThatTheGameNeeds) {
    startAsNewPlayer();
    GameRoot& root = *GameRoot::instance;
    EXPECT_EQ(root.GetCharDataIntValue(CharData::Level), 1);
    EXPECT_EQ(root.GetCharDataValue(CharData::EquipWeapon), "10111");
    EXPECT_EQ(BackendConnect::instance->userCurrencyDic.at(ECurrncyType::Gold), 1000);
    EXPECT_EQ(BackendConnect::instance->userCurrencyDic.at(ECurrncyType::Gem_Pay), 0);
    // The expected counts come from the key data itself, so another NewUserCount needs no change
    // here. The user must have an entry for each key.
    for (const auto& [index, key] : root.ContenstsKeyDataDic) {
        EXPECT_EQ(root.userContentsKeyDic.at(index)->Count, key->NewUserCount) << index;
    }
}
