/*
 * Turns the game's own tables of items, shop products, mails and drop groups into the entries a
 * server catalogue takes. Each test parses a few rows of JSON, converts them and compares the
 * result, often as JSON text, so that names, order and empty fields count too. The drop test must
 * first tell the converter which items exist.
 */
#include "TablesTest.h"
#include "catalogue/ServerTableConverter.h"
#include "core/Json_Extension_Method.h"
#include "player/ItemData.h"
#include "player/ItemGroupTable.h"

class CatalogueTest : public TablesTest {};

TEST_F(CatalogueTest, HasEveryItemAndTheShellOfMails) {
    const auto items = Json_Extension_Method::getJsonArray<ItemData>(
        R"([{"Index":10111,"ItemCode":"Weapon_1_1_1","ItemType":"WeaponCollection"},
            {"Index":10112,"ItemCode":"Weapon_1_1_2","ItemType":"WeaponCollection"},
            {"Index":7,"ItemCode":"Stone","ItemType":"SkillStone"}])");
    const auto entries = ServerTableConverter::MakeServerItemTable(items);
    // Three items and the shell, which comes last.
    ASSERT_EQ(entries.count(), 4);
    // Two weapons of the same type that differ in index and code: only the first can become a
    // character.
    EXPECT_TRUE(entries[0].CanBecomeCharacter);
    EXPECT_FALSE(entries[1].CanBecomeCharacter);
    // The texts are named after Index, here 7, while ItemId comes from ItemCode. Prices and
    // container must appear as null and not be left out.
    EXPECT_EQ(toJson(entries[2]),
              R"({"ItemId":"Stone","ItemClass":"SkillStone","CatalogVersion":"ItemTable",)"
              R"("DisplayName":"ITEM_NAME_7","Description":"ITEM_DESC_7","VirtualCurrencyPrices":null,)"
              R"("Consumable":{"UsageCount":1,"UsagePeriod":"","UsagePeriodGroup":""},"Container":null,)"
              R"("CanBecomeCharacter":false,"IsStackable":false,"IsTradable":false,)"
              R"("IsLimitedEdition":false,"InitialLimitedEditionCount":0})");
    EXPECT_EQ(entries[3].ItemId, "MAIL_SHELL");
    EXPECT_FALSE(entries[3].IsStackable);
}

TEST_F(CatalogueTest, SellsAProductInBothStores) {
    const auto products = Json_Extension_Method::getJsonArray<ShopProductDataForConvert>(
        R"([{"GooglePurchaseID":"g1","ApplePurchaseID":"a1","Price":990},{"GooglePurchaseID":"g2"}])");
    const auto entries = ServerTableConverter::MakeServerItemTable(products, {});
    // The two products name three store ids, g1, a1 and g2, and three entries are expected: the id
    // that the second one lacks must add none.
    ASSERT_EQ(entries.count(), 3);
    EXPECT_EQ(entries[1].ItemId, "a1");
    // The Apple entry carries the price of the product it shares with g1.
    EXPECT_EQ(toJson(entries[1].VirtualCurrencyPrices), R"({"RM":990})");
}

TEST_F(CatalogueTest, MailsHoldItemsGroupsAndCurrencies) {
    // Slots 2 and 4 are left out on purpose: a gap must not end the reading.
    const auto mails = Json_Extension_Method::getJsonArray<PackageMailDataForConvert>(
        R"([{"PackageMailCode":"M","ItemType1":"Item","ItemCode1":"A","ItemCount1":2,
             "ItemType3":"ItemGroup","ItemCode3":"G","ItemCount3":1,
             "ItemType5":"Currency","ItemCode5":"Gold","ItemCount5":50}])");
    // Each kind goes its own way: an item is repeated by its count, so two of A become A, A; a
    // group goes among the result tables; a currency is renamed through the map, Gold to GD, and
    // keeps its amount of 50.
    const auto contents = ServerTableConverter::SetUpContainer(*mails[0], {{"Gold", "GD"}});
    EXPECT_EQ(toJson(contents), R"({"KeyItemId":"","ItemContents":["A","A"],"ResultTableContents":["G"],)"
                                R"("VirtualCurrencyContents":{"GD":50}})");
}

TEST_F(CatalogueTest, DropsOfItemsAloneLeaveOutNestedGroups) {
    // Makes A the only known item. It has to come before the drop tables are made.
    ServerTableConverter::MakeChecker({ServerItemTable{.ItemId = "A"}});
    const auto groups = Json_Extension_Method::getJsonArray<ItemGroupTable>(
        R"([{"ItemGroupKey":"Plain","ItemType1":"Item","ItemCode1":"A","Rate1":3,
             "ItemType2":"Currency","ItemCode2":"Gold","Rate2":1},
            {"ItemGroupKey":"Nested","ItemType1":"ItemGroup","ItemCode1":"Plain","Rate1":1},
            {"ItemGroupKey":"Chosen","ItemType1":"Item","ItemCode1":"SelectSkillPickUp","Rate1":1}])");
    // Without the restriction all three groups stay.
    EXPECT_EQ(ServerTableConverter::MakeServerItemDropTable(groups, false).count(), 3);
    // With it, Plain loses its currency row, and Nested and Chosen vanish, having no plain item to
    // give. The weight stays 3, not scaled to the rows that are left.
    const auto plain = ServerTableConverter::MakeServerItemDropTable(groups, true);
    EXPECT_EQ(toJson(plain),
              R"([{"TableId":"Plain","Nodes":[{"ResultItemType":"ItemId","ResultItem":"A","Weight":3}]}])");
}
