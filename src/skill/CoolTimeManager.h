#pragma once
#include "core/base/Dictionary.h"

class BattleCreature;
enum class SkillAttributeType : int32_t;
struct SkillData;

struct CoolTimeTimer {
    int ElapsedTimeMs = 0;
    int DurationTimeMs = 0;
    bool IgnoreCoolTimeSpeed = false;  // runs as the battle does, whatever the creature's stat

    bool IsEnded() const { return ElapsedTimeMs >= DurationTimeMs; }
};

/// How much of a cooldown is over. Both are 0 for a skill that has none.
struct CoolTimeDatas {
    float coolTime = 0;
    float curCoolTime = 0;
};

/// How long until a creature's skills can be used again.
class CoolTimeManager {
public:
    explicit CoolTimeManager(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;

    void UpdateCoolTime(int deltaTimeMs);
    bool IsInCooltime(int skillIndex) const;
    /// Null when there is none.
    CoolTimeTimer* GetCooltimeTimer(int skillIndex) const { return CoolTimeDictionary.find(skillIndex); }
    CoolTimeDatas RemainCoolTime(int skillIndex) const;

    void StartCoolTime(const SkillData& skillData, int coolTimeMs, bool returnIfZero);
    /// Lengthens what runs.
    void AddCoolTime(const SkillData& skillData, int coolTimeMs);
    /// Adds to what remains, or takes from it. isRatio: in thousandths of the skill's cooldown.
    void ChangeCoolTime(int skillIndex, int value, bool isRatio);
    /// ChangeCoolTime for the skills in the player's slots; None stands for every element.
    void ChangeActiveSlotCoolTime(int value, bool isRatio, SkillAttributeType forcedAttr);
    /// What remains from now on.
    void SetCoolTime(int skillIndex, int value, bool isRatio);
    bool RemoveCooltimeTimer(int skillIndex) { return CoolTimeDictionary.remove(skillIndex); }
    void ResetCooltimeTimer() { CoolTimeDictionary.clear(); }

    /// As the creature's stat for the element scales it.
    int GetAttrCoolTime(SkillAttributeType attr, int coolTime) const;

private:
    Dictionary<int, CoolTimeTimer> CoolTimeDictionary = New;
    List<int> cooltimeEndedList = New;
};
