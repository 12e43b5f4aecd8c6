/*
 * Answers the requests for game actions, all in one form: a method hands its own qualified name to
 * NOT_BUILT and then returns false. No method reads its arguments, keeps state or calls another,
 * so they need no order among themselves. The parameters stand here without names; the header has
 * them, and the order there is what a caller must follow.
 */
#include "net/ActionManager.h"

#include "platform/NotBuilt.h"

bool ActionManager::PlayAction_AliveSession() {
    NOT_BUILT("ActionManager::PlayAction_AliveSession");
    // A bool method needs a value wherever control goes on past the macro; here, and in the
    // methods below, it is false.
    return false;
}
bool ActionManager::PlayAction_Check_Reset() {
    NOT_BUILT("ActionManager::PlayAction_Check_Reset");
    return false;
}
bool ActionManager::PlayAction_GetServerTime() {
    NOT_BUILT("ActionManager::PlayAction_GetServerTime");
    return false;
}
bool ActionManager::PlayAction_PlayTime() {
    NOT_BUILT("ActionManager::PlayAction_PlayTime");
    return false;
}
bool ActionManager::PlayAction_ApplyData_Exp() {
    NOT_BUILT("ActionManager::PlayAction_ApplyData_Exp");
    return false;
}
bool ActionManager::PlayAction_Booster_Active(int, bool) {
    NOT_BUILT("ActionManager::PlayAction_Booster_Active");
    return false;
}
bool ActionManager::PlayAction_Booster_InActive(int) {
    NOT_BUILT("ActionManager::PlayAction_Booster_InActive");
    return false;
}
bool ActionManager::PlayAction_PlayerDead() {
    NOT_BUILT("ActionManager::PlayAction_PlayerDead");
    return false;
}
bool ActionManager::PlayAction_ClearDeadPenalty() {
    NOT_BUILT("ActionManager::PlayAction_ClearDeadPenalty");
    return false;
}
// Both arguments are strings, so the compiler can't notice when they are swapped: first
// afterLevel, then currentExp.
bool ActionManager::PlayAction_LevelUp(const std::string&, const std::string&) {
    NOT_BUILT("ActionManager::PlayAction_LevelUp");
    return false;
}
bool ActionManager::PlayAction_MonsterKill(int, int, MonsterType, int, const Ref<BattleCreature>&) {
    NOT_BUILT("ActionManager::PlayAction_MonsterKill");
    return false;
}
bool ActionManager::PlayAction_Costume_Equip(int) {
    NOT_BUILT("ActionManager::PlayAction_Costume_Equip");
    return false;
}
bool ActionManager::PlayAction_Costume_Release(const std::string&, CostumePart) {
    NOT_BUILT("ActionManager::PlayAction_Costume_Release");
    return false;
}
bool ActionManager::PlayAction_Skill_Equip(int, int, int, BattleType) {
    NOT_BUILT("ActionManager::PlayAction_Skill_Equip");
    return false;
}
// Gives NOT_BUILT the same name as the overload above, so the name alone doesn't tell which of the
// two was called.
bool ActionManager::PlayAction_Skill_Equip(const List<int>&, const List<int>&, int, BattleType) {
    NOT_BUILT("ActionManager::PlayAction_Skill_Equip");
    return false;
}
bool ActionManager::PlayAction_MoveChapter(int, int) {
    NOT_BUILT("ActionManager::PlayAction_MoveChapter");
    return false;
}
// Five ints in a row, told apart only by their order: chapter, dungeon, skillPreset,
// starForcePreset, ringIndex.
bool ActionManager::PlayAction_StartBattle(int, int, int, int, int) {
    NOT_BUILT("ActionManager::PlayAction_StartBattle");
    return false;
}
bool ActionManager::PlayAction_EndBattle_ChapterBoss(int, int, bool) {
    NOT_BUILT("ActionManager::PlayAction_EndBattle_ChapterBoss");
    return false;
}
bool ActionManager::PlayAction_EndBattle_WorldBoss(int, int, const std::string&, float) {
    NOT_BUILT("ActionManager::PlayAction_EndBattle_WorldBoss");
    return false;
}
bool ActionManager::PlayAction_EndBattle_EventBoss(int, int, const std::string&) {
    NOT_BUILT("ActionManager::PlayAction_EndBattle_EventBoss");
    return false;
}
bool ActionManager::PlayAction_EndBattle_StoryDungeon(int, int, bool) {
    NOT_BUILT("ActionManager::PlayAction_EndBattle_StoryDungeon");
    return false;
}
bool ActionManager::PlayAction_EndBattle_ExitDefault(int, int) {
    NOT_BUILT("ActionManager::PlayAction_EndBattle_ExitDefault");
    return false;
}
// The two int64_t at the end are need and then remain; the ints after isClear are
// friendCreatureIndex and awake.
bool ActionManager::PlayAction_EndBattle_GetFriend(int, int, bool, int, int, const std::string&, int64_t,
                                                   int64_t) {
    NOT_BUILT("ActionManager::PlayAction_EndBattle_GetFriend");
    return false;
}
bool ActionManager::PlayAction_EndWave_Raid(int, int, bool, int, const List<int>&, int64_t, int) {
    NOT_BUILT("ActionManager::PlayAction_EndWave_Raid");
    return false;
}
