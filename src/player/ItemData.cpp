/*
 * Binds ItemData to the rows of ItemTable and turns a row's kind from text into an enum when it is
 * first asked for.
 */
#include "player/ItemData.h"

#include "core/base/Record.h"
#include "player/ItemType.h"

static const Table<ItemData> table("ItemTable");

void ItemData::describe(Shape& shape) {
    shape.FIELDS(Index, Grade, ItemCode, ItemType, SkillStoneIndex, ReplaceIcon, Exp);
    shape.key(Index);
    shape.refers(SkillStoneIndex, "SkillStoneTable");
}

::ItemType ItemData::GetItemType() {
    // None also stands for "not looked up yet", so a text that names no kind is looked up again on
    // the next call.
    if (E_ItemType == ::ItemType::None)
        E_ItemType = enumNamed<::ItemType>(ItemType).value_or(::ItemType::None);
    return E_ItemType;
}
