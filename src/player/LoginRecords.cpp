/*
 * Lists the fields of the login records for Shape and unpacks the values that arrive as text.
 * Counts are parsed on each call, while skill slots and jewel options are parsed on the first
 * request and then kept in the record. A text that is changed after that request no longer reaches
 * the parsed form.
 */
#include "player/LoginRecords.h"

#include "core/base/Record.h"
#include "core/base/Text.h"
#include "growth/skills/SlotData.h"

void DBItemInstance::describe(Shape& shape) {
    shape.FIELDS(ItemId, Data, Count, InstanceId);
}
int64_t DBItemInstance::GetCountToLong() const {
    return parseLong(Count).value_or(0);
}

void DBClearDungeonData::describe(Shape& shape) {
    shape.FIELDS(Dungeon, Data);
}
void DBFirstClearDungeon::describe(Shape& shape) {
    shape.FIELDS(chapterIndex, dungeonList, dungeonDataList);
}

void DBSkillSlot::describe(Shape& shape) {
    shape.FIELDS(Slot, SkillList);
}
List<Shared<SlotData>> DBSkillSlot::GetSkillSlotDataList() {
    if (_slots) return _slots;
    _slots = New;
    int slot = 0;
    for (const std::string& skill : split(SkillList, "|")) {
        // Counted before the parse, so a part that is no number still uses up its position:
        // "101|x|103" gives slot 1 with 101 and slot 3 with 103.
        ++slot;
        if (const auto index = parseInt(skill)) _slots.add(make<SlotData>(SlotData{slot, *index}));
    }
    return _slots;
}

void DBFriendCreaureData::describe(Shape& shape) {
    shape.FIELDS(Index, Data);
}
void DBMap::describe(Shape& shape) {
    shape.FIELDS(key, value);
}
void DBAccountData::describe(Shape& shape) {
    shape.FIELDS(Guest, Google, iOS, Facebook);
}

void SkillStoneOption::describe(Shape& shape) {
    shape.FIELDS(OptionGrade, SkillIndex);
}
void ServerSkillStoneOption::describe(Shape& shape) {
    shape.FIELDS(InstanceID, ItemIndex, SkillStoneIndex, StoneBaseOption, SkillStoneOptionList,
                 HasSpecialOption);
}
void ServerSkillJewelOption::describe(Shape& shape) {
    shape.FIELDS(InstanceID, Index, SkillOptionList);
}
Dictionary<int, int> ServerSkillJewelOption::GetSkillMap() {
    if (_skillMap) return _skillMap;
    _skillMap = New;
    for (const Shared<DBMap>& option : SkillOptionList) {
        const auto key = parseInt(option->key), value = parseInt(option->value);
        // Both halves must parse. A key "7" with the value "x" drops the whole pair, not just the
        // value.
        if (key && value) _skillMap.add(*key, *value);
    }
    return _skillMap;
}
void ServerOptionData::describe(Shape& shape) {
    shape.FIELDS(SkillStoneList, SkillJewelList);
}
void ServerSkillLevelSaveData::describe(Shape& shape) {
    // These short names are also the JSON keys, so renaming a field here would stop it from being
    // read.
    shape.FIELDS(i, l, a, e);
}
