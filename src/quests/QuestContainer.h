#pragma once

/// The quests.
class QuestContainer {
public:
    void InitQuestManager();
};
