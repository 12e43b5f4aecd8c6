/*
 * Declares the calls with which the game reports what the player does, one method for an action,
 * reached through a single shared instance. Each call gives a bool. Battles have one start and
 * several ends, which differ in what they carry: a clear flag, a score as text, or the counts of a
 * raid wave. Most ends begin with the same pair, chapterIndex and dungeonIndex.
 */
#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"
#include "core/base/Static.h"

class BattleCreature;
// An enum with a fixed underlying type can be passed by value without its list of values, so this
// header needs no game headers. The type here must agree with the one in the full definition, or a
// file that sees both won't compile.
enum class BattleType : int32_t;
enum class CostumePart : int32_t;
enum class MonsterType : int32_t;

/// Builds one request for each action of the game server.
class ActionManager {
public:
    static inline Singleton<ActionManager> instance;

    bool PlayAction_AliveSession();
    bool PlayAction_Check_Reset();
    bool PlayAction_GetServerTime();
    bool PlayAction_PlayTime();
    bool PlayAction_PlayerDead();
    bool PlayAction_ClearDeadPenalty();
    bool PlayAction_LevelUp(const std::string& afterLevel, const std::string& currentExp);
    bool PlayAction_MonsterKill(int chapterIndex, int dungeonIndex, MonsterType monsterType, int creatureInfo,
                                const Ref<BattleCreature>& deadCreature);
    bool PlayAction_MoveChapter(int chapter, int dungeon);
    bool PlayAction_StartBattle(int chapter, int dungeon, int skillPreset, int starForcePreset,
                                int ringIndex);
    // The ends of battles.
    bool PlayAction_EndBattle_ChapterBoss(int chapterIndex, int dungeonIndex, bool isClear);
    bool PlayAction_EndBattle_WorldBoss(int chapterIndex, int dungeonIndex, const std::string& score,
                                        float damageRatio);
    bool PlayAction_EndBattle_EventBoss(int chapterIndex, int dungeonIndex, const std::string& score);
    bool PlayAction_EndBattle_StoryDungeon(int chapterIndex, int dungeonIndex, bool isClear);
    bool PlayAction_EndBattle_ExitDefault(int chapterIndex, int dungeonIndex);
    bool PlayAction_EndBattle_GetFriend(int chapterIndex, int dungeonIndex, bool isClear,
                                        int friendCreatureIndex, int awake, const std::string& code,
                                        int64_t need, int64_t remain);
    bool PlayAction_EndWave_Raid(int chapterIndex, int dungeonIndex, bool isClear, int wave,
                                 const List<int>& logs, int64_t remainKeyCount, int multiply);
    bool PlayAction_Costume_Equip(int costumeIndex);
    bool PlayAction_Costume_Release(const std::string& target, CostumePart part);
    bool PlayAction_ApplyData_Exp();
    bool PlayAction_Booster_Active(int itemIndex, bool clientFirst);
    bool PlayAction_Booster_InActive(int itemIndex);
    // Equips one skill in one slot; the overload below takes lists of both instead.
    bool PlayAction_Skill_Equip(int skillIndex, int EquipSlot, int preset, BattleType battleType);
    bool PlayAction_Skill_Equip(const List<int>& skillIndex, const List<int>& EquipSlot, int preset,
                                BattleType battleType);
};
