/*
 * Turns game tables into the catalogue documents of the hosted backend and writes them as JSON.
 * MakeServerTable runs the whole path: it reads the item and shop tables, converts the rows to
 * entries, registers their ids and writes three variants. Two statics carry state between calls:
 * Checker holds the item ids of the last MakeChecker call, and ItemGroupCheckerDic collects item
 * groups. Conversions of mails and drop tables look items up in Checker, so MakeChecker has to run
 * before them. Lists are handles to shared elements, so adding to one is seen through its other
 * holders too.
 */
#include "catalogue/ServerTableConverter.h"

#include <set>

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "core/base/Text.h"
#include "platform/Files.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/ItemGroupTable.h"

void BackendConsumable::describe(Shape& shape) {
    shape.FIELDS(UsageCount, UsagePeriod, UsagePeriodGroup);
}
void BackendContainer::describe(Shape& shape) {
    shape.FIELDS(KeyItemId, ItemContents, ResultTableContents, VirtualCurrencyContents);
}
void ServerItemTable::describe(Shape& shape) {
    shape.FIELDS(ItemId, ItemClass, CatalogVersion, DisplayName, Description, VirtualCurrencyPrices,
                 Consumable, Container, CanBecomeCharacter, IsStackable, IsTradable, IsLimitedEdition,
                 InitialLimitedEditionCount);
}
void DropTableNodes::describe(Shape& shape) {
    shape.FIELDS(ResultItemType, ResultItem, Weight);
}
void BackendDropTable::describe(Shape& shape) {
    shape.FIELDS(TableId, Nodes);
}
void BackendTableConverter::describe(Shape& shape) {
    shape.FIELDS(CatalogVersion, Catalog, DropTables);
}
void ShopProductDataForConvert::describe(Shape& shape) {
    shape.FIELDS(GooglePurchaseID, ApplePurchaseID, PriceCurrencyType, Price);
}
void PackageMailDataForConvert::describe(Shape& shape) {
    // The table has numbered columns where the type has an array, so the names are built in the
    // loop. The numbers start at 1: slots[0] is bound to "ItemType1, ItemCode1, ItemCount1" and
    // slots[4] to the names with 5.
    shape.FIELDS(PackageMailIndex, PackageMailCode, MailName, MailDesc);
    for (size_t i = 0; i < slots.size(); ++i) {
        const std::string n = toText(int32_t(i + 1));
        const std::string names = "ItemType" + n + ", ItemCode" + n + ", ItemCount" + n;
        shape.fields(names.c_str(), slots[i].ItemType, slots[i].ItemCode, slots[i].ItemCount);
    }
}

namespace {
// Written as the catalogue version of every document, whatever its file name is.
constexpr const char* Version = "ItemTable";
constexpr int StarterWeapon = 10111;
constexpr int MostItemsOfMail = 15'000;
constexpr size_t DropSlots = 10;

// Ids of the entries last given to MakeChecker, which empties and refills it.
std::set<std::string> Checker;
// Groups by key, in the order in which they were first met. They stay from one call of
// MakeServerItemDropTable to the next.
std::vector<std::pair<std::string, List<DropTableNodes>>> ItemGroupCheckerDic;

template <class T>
List<Shared<T>> ConvertedTable(const std::string& name) {
    return Json_Extension_Method::getJsonArray<T>(
        Json_Extension_Method::ReadJsonFile(name, jsonReadType::ConvertDataJson, ""));
}

void Write(const std::string& name, const ServerTableConverter::Entries& entries,
           std::optional<List<BackendDropTable>> drops) {
    // Without drops the document has no drop tables at all, which is kept apart from an empty list
    // of them.
    const BackendTableConverter document{Version, entries, std::move(drops)};
    Files::write(Files::appFolder() + "/Editor/ServerTable/" + name + ".json", toJson(document));
}

List<DropTableNodes> NodesOf(const ItemGroupTable& group) {
    List<DropTableNodes> nodes = New;
    // The entries are slots that need not be in use, so gaps are passed over instead of ending the
    // loop. Currency is left out too, as a node can lead to an item or a table only. Rates are
    // taken as they are: if rates 50, 30 and 20 lose the 30 to a currency, the weights 50 and 20
    // remain.
    for (size_t i = 0; i < DropSlots; ++i) {
        const ItemGroupTable::Entry& entry = group.entries[i];
        if (!entry.ItemCode || entry.ItemCode->empty() || entry.ItemType == "Currency") continue;
        nodes.add({entry.ItemType == "ItemGroup" ? "TableId" : "ItemId", *entry.ItemCode, entry.Rate});
    }
    return nodes;
}

bool IsKnownGroup(const std::string& key) {
    return std::any_of(ItemGroupCheckerDic.begin(), ItemGroupCheckerDic.end(),
                       [&](const auto& group) { return group.first == key; });
}

/// Only items, none of which the player chooses.
bool HoldsOnlyItems(const List<DropTableNodes>& nodes) {
    // The first node that leads to another table decides, and later nodes are then not looked at
    // or logged. A group without nodes passes.
    for (const DropTableNodes& node : nodes) {
        if (node.ResultItemType == "TableId") {
            if (!IsKnownGroup(node.ResultItem)) {
                DebugLog::LogError("그룹아이템을 주는데 그룹 테이블에 그룹이 없읍 : " + node.ResultItem);
            }
            return false;
        }
        // The catalogue is asked first: the special code below rules a group out only if no entry
        // has that id. Any other unknown item is logged, but the group still passes.
        if (Checker.contains(node.ResultItem)) continue;
        if (node.ResultItem == "SelectSkillPickUp") return false;
        DebugLog::LogError("그룹에는 있는데 아이템이 없음 : " + node.ResultItem);
    }
    return true;
}
}  // namespace

void ServerTableConverter::MakeServerTable() {
    const auto items = ConvertedTable<ItemData>("ItemTable");
    const auto products = ConvertedTable<ShopProductDataForConvert>("ShopProductTable");
    CurrencyKeys currencies;
    for (const auto& currency : GameRoot::instance->GetTableData<CurrencyData>("CurrencyTypeData")) {
        currencies.emplace(currency->CurrencyType, currency->CurrencyKey);
    }

    // Items come first because their ids must be in Checker before anything refers to them.
    const Entries all = MakeServerItemTable(items);
    // A real copy is needed here: the purchases are added to the same list that "all" refers to,
    // and a plain assignment would let them into ItemTableRI as well.
    const Entries withoutPurchases = all.copy();
    MakeChecker(all);
    // The result can be dropped, since the entries are added to the list behind "all".
    AddServerItemTable(all, MakeServerItemTable(products, currencies));
    // Registered again so that Checker knows the purchases too, and an id used by both an item and
    // a purchase is reported.
    MakeChecker(all);
    Write("ItemTable", all, std::nullopt);
    Write("ItemTableOnly", all, std::nullopt);
    // An empty list of drop tables, where the two documents above have none.
    Write("ItemTableRI", withoutPurchases, New);
}

ServerTableConverter::Entries ServerTableConverter::MakeServerItemTable(const List<Shared<ItemData>>& items) {
    Entries entries = New;
    for (const Shared<ItemData>& item : items) {
        const std::string& type = item->ItemType;
        // Names and descriptions are text keys made from the index, not from the code: index 10111
        // gives "ITEM_NAME_10111" and "ITEM_DESC_10111".
        const std::string index = toText(item->Index);
        ServerItemTable entry{.ItemId = item->ItemCode,
                              .ItemClass = type,
                              .DisplayName = "ITEM_NAME_" + index,
                              .Description = "ITEM_DESC_" + index};
        // Both the type and the index must match, so at most the starter weapon gets this mark.
        entry.CanBecomeCharacter = type == "WeaponCollection" && item->Index == StarterWeapon;
        // These two types can be used once. The others keep no Consumable.
        if (type == "SkillStone" || type == "Costume") entry.Consumable = BackendConsumable{1, "", ""};
        entry.IsStackable = type != "SkillStone";
        entries.add(entry);
    }
    // Added after the table's own items, even if the table is empty, so each result of this
    // overload ends with this entry.
    entries.add({.ItemId = "MAIL_SHELL",
                 .ItemClass = "MailShell",
                 .DisplayName = "ITEM_NAME_NULL",
                 .Description = "ITEM_DESC_NULL",
                 .Consumable = BackendConsumable{1, "", ""}});
    return entries;
}

ServerTableConverter::Entries ServerTableConverter::MakeServerItemTable(
    const List<Shared<ShopProductDataForConvert>>& products, const CurrencyKeys&) {
    Entries entries = New;
    for (const Shared<ShopProductDataForConvert>& product : products) {
        JsonValue price = JsonValue::object();
        price.set("RM", product->Price);
        // One product can become two entries with the same price, one for each shop id. An empty
        // id makes no entry, so a product without ids disappears from the catalogue.
        for (const std::string& id : {product->GooglePurchaseID, product->ApplePurchaseID}) {
            if (id.empty()) continue;
            entries.add({.ItemId = id, .ItemClass = "Purchase", .VirtualCurrencyPrices = price});
        }
    }
    return entries;
}

ServerTableConverter::Entries ServerTableConverter::MakeServerItemTable(
    const List<Shared<PackageMailDataForConvert>>& mails, const CurrencyKeys& currencies) {
    Entries entries = New;
    for (const Shared<PackageMailDataForConvert>& mail : mails) {
        // A mail becomes an item that is used up by one use and carries its slots as a container.
        // ItemClass stays empty.
        entries.add({.ItemId = mail->PackageMailCode,
                     .DisplayName = mail->MailName,
                     .Description = mail->MailDesc,
                     .Consumable = BackendConsumable{1, "", ""},
                     .Container = SetUpContainer(*mail, currencies)});
    }
    return entries;
}

BackendContainer ServerTableConverter::SetUpContainer(const PackageMailDataForConvert& mail,
                                                      const CurrencyKeys& currencies) {
    BackendContainer container;
    int64_t total = 0;
    // Slots with an empty code, or with a type not handled below, add nothing.
    for (const auto& [type, code, count] : mail.slots) {
        if (code.empty()) continue;
        if (type == "Currency") {
            // The table's currency code is translated to the server's. A code that is not in the
            // map makes at() throw, which ends the conversion.
            const std::string& key = currencies.at(code);
            if (container.VirtualCurrencyContents.find(key)) {
                DebugLog::LogWarning("같은 커런시를 나눠서 넣음");
            }
            container.VirtualCurrencyContents.set(key, count);
        } else if (type == "Item" || type == "ItemGroup") {
            if (type == "Item" && !Checker.contains(code)) DebugLog::LogWarning("없는 아이템 : " + code);
            // Both lists have the same type, so this refers to the container's own list and not to
            // a temporary one.
            const auto& contents = type == "Item" ? container.ItemContents : container.ResultTableContents;
            // An amount is expressed by repetition: an item with count 3 is listed three times.
            // Currency amounts are stored as numbers instead and do not count towards the total.
            for (int i = 0; i < count; ++i) contents.add(code);
            total += count;
        }
    }
    // Exactly 15000 still passes. Above it there is a warning, but the container is returned
    // whole.
    if (total > MostItemsOfMail) {
        DebugLog::LogWarning("메일에 들어가는 아이템의 총 제한 수량인 15000개를 넘김");
    }
    return container;
}

List<BackendDropTable> ServerTableConverter::MakeServerItemDropTable(
    const List<Shared<ItemGroupTable>>& groups, bool isOnly) {
    // All groups are registered before any is judged, because a group may lead to one further down
    // the table. For a key that occurs twice the first group stays.
    for (const Shared<ItemGroupTable>& group : groups) {
        if (!IsKnownGroup(group->ItemGroupKey)) {
            ItemGroupCheckerDic.emplace_back(group->ItemGroupKey, NodesOf(*group));
        }
    }
    List<BackendDropTable> drops = New;
    // Runs over all groups registered so far, including those of earlier calls. If A leads to B
    // and B holds items, isOnly leaves just B. Without isOnly the nodes are not checked and
    // nothing is logged.
    for (const auto& [key, nodes] : ItemGroupCheckerDic) {
        if (!isOnly || HoldsOnlyItems(nodes)) drops.add({key, nodes});
    }
    return drops;
}

void ServerTableConverter::MakeChecker(const Entries& entries) {
    Checker.clear();
    for (const ServerItemTable& entry : entries) {
        // A repeated id is reported but stays in the entries, so it reaches the written document
        // twice.
        if (!Checker.insert(entry.ItemId).second) DebugLog::LogWarning("중복키 존재 - " + entry.ItemId);
    }
}

ServerTableConverter::Entries ServerTableConverter::AddServerItemTable(Entries base, const Entries& more) {
    // The entries go into the caller's list, although base is passed by value. Callers that need
    // the old state must copy it first.
    for (const ServerItemTable& entry : more) base.add(entry);
    return base;
}
