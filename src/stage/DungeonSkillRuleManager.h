#pragma once

/// Which skills a dungeon allows.
class DungeonSkillRuleManager {
public:
    void InitManager();
};
