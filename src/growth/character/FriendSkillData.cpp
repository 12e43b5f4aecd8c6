/*
 * Defines ApplyFriendSkill, which leaves the skill's fields as they are.
 */
#include "growth/character/FriendSkillData.h"

#include "platform/NotBuilt.h"

void FriendSkillData::ApplyFriendSkill() {
    NOT_BUILT("FriendSkillData::ApplyFriendSkill");
}
