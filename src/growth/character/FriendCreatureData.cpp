/*
 * Ties FriendCreatureData to its table and describes its columns, key and references.
 */
#include "growth/character/FriendCreatureData.h"

#include "core/base/Record.h"

static const Table<FriendCreatureData> table("FriendCreatureTable");

// The equipped costumes and AwakeGrade stay out: they come from the player's data.
void FriendCreatureData::describe(Shape& shape) {
    shape.FIELDS(Index, FriendType, CodeName, CostumeIndex, CreatureIndex);
    shape.key(Index);
    shape.refers(CostumeIndex, "CostumeTable");
    shape.refers(CreatureIndex, "CreatureTable");
}
