#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"
#include "core/base/Static.h"

class BattleCreature;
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
    bool PlayAction_Costume_Equip(int costumeIndex);
    bool PlayAction_Costume_Release(const std::string& target, CostumePart part);
    bool PlayAction_ApplyData_Exp();
    bool PlayAction_Booster_Active(int itemIndex, bool clientFirst);
    bool PlayAction_Booster_InActive(int itemIndex);
    bool PlayAction_Skill_Equip(int skillIndex, int EquipSlot, int preset, BattleType battleType);
    bool PlayAction_Skill_Equip(const List<int>& skillIndex, const List<int>& EquipSlot, int preset,
                                BattleType battleType);
};
