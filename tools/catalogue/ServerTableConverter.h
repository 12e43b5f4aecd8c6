/*
 * Declares the shapes of both sides of the conversion and the converter between them. The
 * ForConvert types are rows of the game's tables, while the Backend types, ServerItemTable and
 * DropTableNodes make up the written document, with BackendTableConverter as its outermost level.
 * Each type lists its members in describe, which ties them to their JSON names, so a renamed
 * member changes the format. The converter is all static and shares its known ids and groups
 * between calls, which makes the order of calls matter.
 */
#pragma once
#include <array>
#include <map>
#include <optional>
#include <string>

#include "core/base/Json.h"

struct ItemData;
struct ItemGroupTable;

// How an entry is used up. The converter sets a count of 1 and leaves both periods empty.
struct BackendConsumable {
    int UsageCount = 0;
    std::string UsagePeriod;
    std::string UsagePeriodGroup;
    void describe(Shape& shape);
};

struct BackendContainer {
    std::string KeyItemId;
    // Item ids, one element for each piece: two pieces of an item are two equal elements.
    List<std::string> ItemContents = New;
    // Ids of drop tables, repeated in the same way.
    List<std::string> ResultTableContents = New;
    JsonValue VirtualCurrencyContents = JsonValue::object();  // the server's currency code, its amount
    void describe(Shape& shape);
};

/// One entry of the catalogue.
struct ServerItemTable {
    std::string ItemId;
    std::string ItemClass;
    // Must stay equal to the version that the converter writes for the whole document.
    std::string CatalogVersion = "ItemTable";
    std::string DisplayName;
    std::string Description;
    // Filled for purchases. Entries made from items or mails leave it at its default.
    JsonValue VirtualCurrencyPrices;
    std::optional<BackendConsumable> Consumable;
    std::optional<BackendContainer> Container;
    bool CanBecomeCharacter = false;
    bool IsStackable = false;
    bool IsTradable = false;
    bool IsLimitedEdition = false;
    int InitialLimitedEditionCount = 0;
    void describe(Shape& shape);
};

// One possible result of a drop table. ResultItemType is "ItemId" or "TableId" and says whether
// ResultItem names an entry of the catalogue or another drop table.
struct DropTableNodes {
    std::string ResultItemType;
    std::string ResultItem;
    int Weight = 0;
    void describe(Shape& shape);
};

struct BackendDropTable {
    std::string TableId;
    List<DropTableNodes> Nodes;
    void describe(Shape& shape);
};

/// One document.
struct BackendTableConverter {
    std::string CatalogVersion;
    List<ServerItemTable> Catalog;
    // Absent and empty are different states, and the converter uses both.
    std::optional<List<BackendDropTable>> DropTables;
    void describe(Shape& shape);
};

// A row of the shop table. Either id may be empty, which means no entry for that shop.
struct ShopProductDataForConvert {
    std::string GooglePurchaseID;
    std::string ApplePurchaseID;
    std::string PriceCurrencyType;
    int Price = 0;
    void describe(Shape& shape);
};

struct PackageMailDataForConvert {
    // One thing in the mail. ItemType decides how ItemCode is read: as a currency, an item or a
    // group. An empty ItemCode marks a free slot.
    struct Slot {
        std::string ItemType;
        std::string ItemCode;
        int ItemCount = 0;
    };
    int PackageMailIndex = 0;
    std::string PackageMailCode;
    std::string MailName;
    std::string MailDesc;
    std::array<Slot, 5> slots;
    void describe(Shape& shape);
};

/// Makes the hosted backend's catalogue from the game's own tables. For developers: the game never calls it.
class ServerTableConverter {
public:
    using Entries = List<ServerItemTable>;
    using CurrencyKeys = std::map<std::string, std::string>;  // the server's code of each currency

    // Replaces the set of known items as it runs, and throws nothing away that was registered as a
    // group.
    static void MakeServerTable();

    static Entries MakeServerItemTable(const List<Shared<ItemData>>& items);
    static Entries MakeServerItemTable(const List<Shared<ShopProductDataForConvert>>& products,
                                       const CurrencyKeys& currencies);
    // Call MakeChecker with the items first, or each item in a mail is reported as missing. The
    // map must have every currency that the mails use.
    static Entries MakeServerItemTable(const List<Shared<PackageMailDataForConvert>>& mails,
                                       const CurrencyKeys& currencies);
    static BackendContainer SetUpContainer(const PackageMailDataForConvert& mail,
                                           const CurrencyKeys& currencies);
    /// With isOnly, without the groups that lead to other groups.
    static List<BackendDropTable> MakeServerItemDropTable(const List<Shared<ItemGroupTable>>& groups,
                                                          bool isOnly);
    /// From now on these are the items that there are.
    static void MakeChecker(const Entries& entries);
    // Appends to the list behind base and returns that same list.
    static Entries AddServerItemTable(Entries base, const Entries& more);
};
