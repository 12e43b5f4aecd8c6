/*
 * Checks the game's tables against each other by reading their raw JSON next to the shapes that
 * describe them. The fixture parses tables and collects key columns on demand, and check walks a
 * row and its nested values to look up each reference. Further tests look for repeated keys and
 * unknown columns in the same rows. Rewards, item groups and items are checked through the built
 * data of GameRoot, because what their codes mean depends on a category.
 */
#include <map>
#include <set>

#include "TablesTest.h"
#include "core/Json_Extension_Method.h"
#include "core/ResourcesManager.h"
#include "platform/Sprite.h"
#include "player/BaseItemDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/ItemType.h"
#include "player/RewardManager.h"
#include "ui/LocalizationTextManager.h"

namespace {
/// The texts of a field, which may hold one value or a list. What refers to nothing is left out.
std::vector<std::string> valuesOf(const JsonValue& row, const std::string& column) {
    const JsonValue* value = row.find(column);
    if (!value) return {};
    std::vector<std::string> texts;
    const auto add = [&](const JsonValue& one) {
        // A number is turned into its JSON text, so 201 in one table matches "201" in another.
        // Empty text, 0 and null count as no reference and are dropped here, so callers need no
        // test for them.
        const std::string text = one.kind() == JsonValue::Kind::Text ? one.asText() : toJson(one);
        if (!text.empty() && text != "0" && text != "null") texts.push_back(text);
    };
    if (value->kind() == JsonValue::Kind::List) {
        for (const JsonValue& one : value->items()) add(one);
    } else {
        add(*value);
    }
    return texts;
}

class TableReferencesTest : public TablesTest {
protected:
    // Parses a table on first use and keeps it. The returned reference stays valid while further
    // tables are read, since a std::map doesn't move its entries; callers rely on this when they
    // loop over one table and look up others.
    const JsonValue& rowsOf(const std::string& table) {
        const auto [entry, isNew] = _tables.try_emplace(table);
        if (isNew) {
            entry->second =
                parseJson(Json_Extension_Method::ReadJsonFile(table, jsonReadType::PatchTableJson, ""));
        }
        return entry->second;
    }
    /// Empty for a table whose feature is not built yet.
    static std::string keyColumn(const std::string& table) {
        // Gives the first key field only, which is what a reference without a column is compared
        // with. A table with no description or no key gives an empty name, and isThere then
        // accepts the value.
        for (const TableBase* each : TableBase::all()) {
            const Shape& shape = each->shape();
            if (each->name == table && !shape.key().empty()) return shape.fields()[shape.key()[0]].name;
        }
        return "";
    }
    void addKeys(std::set<std::string>& keys, const std::string& table, const std::string& column) {
        for (const JsonValue& row : rowsOf(table).items()) {
            for (const std::string& key : valuesOf(row, column)) keys.insert(key);
        }
    }
    // Collects the values of one column once and answers later questions from the set. The column
    // is read under the same name in the numbered tables that continue this one.
    const std::set<std::string>& keysOf(const std::string& table, const std::string& column) {
        const auto [entry, isNew] = _keys.try_emplace({table, column});
        if (isNew) {
            addKeys(entry->second, table, column);
            // Some tables go on in others: "SkillTable", "SkillTable1".
            for (const TableBase* each : TableBase::all()) {
                const std::string name = each->name;
                // For "SkillTable1" the part after "SkillTable" is "1", which parses as a number.
                // A table that merely shares the beginning of the name is left out by this.
                if (name.starts_with(table) && parseInt(name.substr(table.size()))) {
                    addKeys(entry->second, name, column);
                }
            }
        }
        return entry->second;
    }
    bool isThere(const Shape::Reference& reference, const std::string& value) {
        // "Rewards" is not looked up as a table: a code is accepted if it belongs to some item
        // category.
        if (reference.table == "Rewards") {
            return BaseItemDataContainer::CodeToEItemCategory(value) != EItemCategory::None;
        }
        const std::string column = reference.column.empty() ? keyColumn(reference.table) : reference.column;
        return column.empty() || keysOf(reference.table, column).count(value);
    }
    // Tests the references of this shape first, then goes down into fields that have a shape of
    // their own. The name grows on the way, so a failure deep in a row reads like "ItemTable 201"
    // followed by the field names that lead to it.
    void check(const JsonValue& row, const Shape& shape, const std::string& name) {
        for (const Shape::Reference& reference : shape.references()) {
            const std::string& field = shape.fields()[reference.field].name;
            for (const std::string& value : valuesOf(row, field)) {
                EXPECT_TRUE(isThere(reference, value))
                    << name << ": " << field << " " << value << " is not in " << reference.table;
            }
        }
        for (const Shape::Field& field : shape.fields()) {
            // A field without a shape of its own holds plain values and is passed over. A nested
            // value may be missing, null, one object or a list of objects, and the list is walked
            // with the same shape for each entry.
            const Shape* nested = field.kind->shape();
            const JsonValue* value = nested ? row.find(field.name) : nullptr;
            if (!value || value->isNull()) continue;
            if (value->kind() == JsonValue::Kind::Object) check(*value, *nested, name + " " + field.name);
            if (value->kind() != JsonValue::Kind::List) continue;
            for (const JsonValue& one : value->items()) check(one, *nested, name + " " + field.name);
        }
    }

    /// "ItemTable 201"
    static std::string nameOfRow(const TableBase& table, const JsonValue& row) {
        std::string name = table.name;
        for (size_t key : table.shape().key()) {
            for (const std::string& value : valuesOf(row, table.shape().fields()[key].name))
                name += " " + value;
        }
        return name;
    }
    /// Whether one group can give another, at any depth.
    static bool leadsTo(const std::string& from, const std::string& to, std::set<std::string>& seen) {
        // Searches depth first through the entries that are groups themselves. The set holds the
        // groups already entered, which ends the search when groups form a ring that doesn't
        // include the wanted one: from A with A > B > C > B, the second B is not entered again.
        const auto* entries = GameRoot::instance->ItemGroupTableData.find(from);
        if (!entries) return false;
        for (const Shared<ItemGroupData>& entry : *entries) {
            if (entry->ItemType != EItemCategory::ItemGroup) continue;
            if (entry->ItemCode == to) return true;
            if (seen.insert(entry->ItemCode).second && leadsTo(entry->ItemCode, to, seen)) return true;
        }
        return false;
    }

    /// Every description of a table reads some of its columns.
    static bool isColumn(const std::string& table, const std::string& name) {
        const auto& all = TableBase::all();
        return std::any_of(all.begin(), all.end(), [&](const TableBase* each) {
            return each->name == table && each->shape().find(name);
        });
    }

private:
    std::map<std::string, JsonValue> _tables;
    // Filled by keysOf, with table and column together as the key. Like the parsed tables it lasts
    // for one test, since each test gets a new fixture.
    std::map<std::pair<std::string, std::string>, std::set<std::string>> _keys;
};
}  // namespace

TEST_F(TableReferencesTest, EveryRowFindsWhatItRefersTo) {
    for (const TableBase* table : TableBase::all()) {
        for (const JsonValue& row : rowsOf(table->name).items()) {
            check(row, table->shape(), nameOfRow(*table, row));
        }
    }
}

TEST_F(TableReferencesTest, NoKeyStandsTwice) {
    for (const TableBase* table : TableBase::all()) {
        if (table->shape().key().empty()) continue;
        // The set starts anew for each description. Two descriptions may read the same table, and
        // with a shared set the second would report its rows as repeated.
        std::set<std::string> names;
        for (const JsonValue& row : rowsOf(table->name).items()) {
            const std::string name = nameOfRow(*table, row);
            EXPECT_TRUE(names.insert(name).second) << name << " stands there twice";
        }
    }
}

TEST_F(TableReferencesTest, NoColumnIsMisspelt) {
    // A set names a wrong column once, however many rows contain it, and the comparison at the end
    // prints the whole collection in one failure.
    std::set<std::string> unknown;
    for (const TableBase* table : TableBase::all()) {
        for (const JsonValue& row : rowsOf(table->name).items()) {
            for (const auto& [column, value] : row.members()) {
                if (!isColumn(table->name, column)) unknown.insert(std::string(table->name) + ": " + column);
            }
        }
    }
    EXPECT_EQ(unknown, std::set<std::string>());
}

// What a code refers to depends on its category, so these two are walked on their own.
TEST_F(TableReferencesTest, EveryRewardCanBeGranted) {
    const auto check = [](const std::string& name, EItemCategory type, const std::string& code, int count,
                          int rate) {
        // The category written in the row has to agree with the one the code itself leads to.
        // Comparing names instead of enum values makes a failure readable.
        EXPECT_EQ(nameOf(BaseItemDataContainer::CodeToEItemCategory(code)), nameOf(type))
            << name << ": " << code;
        if (type == EItemCategory::Currency) {
            EXPECT_EQ(CurrencyCalculater::CurrencyStepFormCurrencyCode(code), 1)
                << name << ": " << code << " would be granted as single coins";
        }
        EXPECT_GT(count, 0) << name << ": " << code;
        EXPECT_GT(rate, 0) << name << ": " << code;
    };
    for (const auto& [index, slots] : GameRoot::instance->RewardTableData) {
        for (const auto& slot : slots) {
            check("reward " + toText(index), slot->RewardType, slot->ItemCode, slot->Count, slot->Rate);
        }
    }
    for (const auto& [key, entries] : GameRoot::instance->ItemGroupTableData) {
        for (const auto& entry : entries)
            check(key, entry->ItemType, entry->ItemCode, entry->Count, entry->Rate);
        // Each group needs an empty set, because leadsTo doesn't enter groups that are in it.
        // Starting from a group and looking for the same group finds a ring of any length.
        std::set<std::string> seen;
        EXPECT_FALSE(leadsTo(key, key, seen)) << key << " contains itself";
    }
}

TEST_F(TableReferencesTest, EveryItemHasAKindACodeAPictureAndItsTexts) {
    ResourcesManager& resources = *ResourcesManager::instance;
    for (const auto& [index, item] : GameRoot::instance->ItemDic) {
        EXPECT_NE(item->GetItemType(), ItemType::None) << index << ": " << item->ItemType;
        // The way back from code to index must end at the index the item is stored under, so two
        // items can't share a code unnoticed.
        EXPECT_EQ(BaseItemDataContainer::ItemCodeToIndex(item->ItemCode), index) << item->ItemCode;
        EXPECT_TRUE(resources.LoadItemSprite(item->GetIconCode())) << item->ItemCode;
        for (const char* key : {"ITEM_NAME_", "ITEM_DESC_"}) {
            const std::string text =
                LocalizationTextManager::instance->GetStringWithLocalKey(key + toText(index));
            // A text that begins with "@" is treated like an empty one, as missing.
            EXPECT_FALSE(text.empty() || text.starts_with("@")) << key << index;
        }
    }
    for (const std::string& group : GameRoot::instance->ItemGroupRepresentList) {
        const std::string icon = GameRoot::instance->ItemGroupReplaceIcon.get(group, group);
        EXPECT_TRUE(resources.LoadSprite("Sprites/Icon/ItemGroup/" + icon)) << group;
    }
}
