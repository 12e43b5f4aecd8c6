/*
 * Declares the access to guild tables and to the player's own guild record. The table loaders hand
 * their rows back keyed by number, while requests about the guild's state and the ends of battles
 * report through callbacks.
 */
#pragma once
#include <functional>

#include "core/base/Dictionary.h"

// Forward declarations are enough here, because these types appear only inside Shared and in
// signatures. Code that reads their fields needs the full definitions.
struct RewardResult;
struct GuildCaveData;
struct GuildCaveRewardData;
struct GuildLevelData;
struct GuildMarkData;
// The enum can be named without its values because its underlying type is fixed; the definition
// must use int32_t too.
enum class GuildResultCode : int32_t;

/// A member of a guild.
struct GuildMemberData {
    int contribution = 0;  // of this week
};

/// The player's guild and the guild tables.
class GuildDataContainer {
public:
    Dictionary<int, Shared<GuildLevelData>> AddData();
    Dictionary<int, Shared<GuildMarkData>> AddData2();
    Dictionary<int, Shared<GuildCaveData>> AddData3();
    Dictionary<int, Shared<GuildCaveRewardData>> AddData4();
    void AddData5();
    void AddData6();
    void AddData7();
    void SetMyGuildId(const Dictionary<std::string, std::string>& userData);
    void Update_GuildState(std::function<void(GuildResultCode)> callback);
    void GetGuildDBData(std::function<void(GuildResultCode)> callback, bool forcedUpdate);
    void Get_GuildBattle_Status(std::function<void(GuildResultCode, bool)> callback, bool forcedUpdate);
    bool TodayAttendance = false;
    // Created together with the container, so it can be read before guild data has arrived.
    Shared<GuildMemberData> UserGuildData = New;  // the player's own
    bool HasGuild() const;
    bool CheckGuildBattleNoEnterAll();
    void EndBattleGuildBattle(int chapter, int dungeon, const std::string& score,
                              std::function<void(int)> callBack);
    void EndBattleGuildCave(
        int chapter, int dungeon, bool isClear,
        std::function<void(const List<Shared<RewardResult>>&, const List<Shared<RewardResult>>&)> callBack);
};
