#pragma once
#include <string>

#include "core/base/Dictionary.h"

class Shape;
struct SlotData;

// The records in which the server hands over the player's stored state. JSON names are the fields' names.

/// One stack or instance of the inventory.
struct DBItemInstance {
    std::string ItemId;  // the item's code
    std::string Data;    // for its owner, parts joined by ";"
    std::string Count;
    std::string InstanceId;
    void describe(Shape& shape);

    /// 0 for what is no number.
    int64_t GetCountToLong() const;
};

struct DBClearDungeonData {
    int Dungeon = 0;
    int Data = 0;  // the best value reached there
    void describe(Shape& shape);
};

/// The clears of one chapter.
struct DBFirstClearDungeon {
    int chapterIndex = 0;
    List<int> dungeonList;
    List<Shared<DBClearDungeonData>> dungeonDataList;
    void describe(Shape& shape);
};

/// One skill preset.
struct DBSkillSlot {
    int Slot = 0;
    std::string SkillList;  // "101|102": by position
    void describe(Shape& shape);

    /// Made once.
    List<Shared<SlotData>> GetSkillSlotDataList();

private:
    List<Shared<SlotData>> _slots;
};

/// One skill or stat of a companion.
struct DBFriendCreaureData {
    int Index = 0;
    std::string Data;
    void describe(Shape& shape);
};

struct DBMap {
    std::string key;
    std::string value;
    void describe(Shape& shape);
};

/// The logins that are linked to the account.
struct DBAccountData {
    bool Guest = false;
    bool Google = false;
    bool iOS = false;
    bool Facebook = false;
    void describe(Shape& shape);
};

/// One option line of a skill stone.
struct SkillStoneOption {
    int OptionGrade = 0;
    int SkillIndex = 0;
    void describe(Shape& shape);
};

// What the server rolled for new stones and jewels.

struct ServerSkillStoneOption {
    std::string InstanceID;
    int ItemIndex = 0;
    int SkillStoneIndex = 0;
    int StoneBaseOption = 0;
    List<Shared<SkillStoneOption>> SkillStoneOptionList;
    bool HasSpecialOption = false;
    void describe(Shape& shape);
};

struct ServerSkillJewelOption {
    std::string InstanceID;
    int Index = 0;
    List<Shared<DBMap>> SkillOptionList;
    void describe(Shape& shape);

    /// Made once; what is no number is left out.
    Dictionary<int, int> GetSkillMap();

private:
    Dictionary<int, int> _skillMap;
};

struct ServerOptionData {
    List<Shared<ServerSkillStoneOption>> SkillStoneList;
    List<Shared<ServerSkillJewelOption>> SkillJewelList;
    void describe(Shape& shape);
};

/// A skill as it was saved; e is the instance of its stone.
struct ServerSkillLevelSaveData {
    std::string i;
    std::string l;
    std::string a;
    std::string e;
    void describe(Shape& shape);
};
