#pragma once
#include "core/base/Dictionary.h"

class Shape;

/// What this device keeps between runs, as JSON files: settings in the folder "DefaultUser", the player's own
/// in a folder for each account (an empty folder name).
class ClientUserDataContainer {
public:
    /// The player's keys and values. A file that cannot be read counts as none.
    Dictionary<std::string, std::string> SetUpUserClientSaveData();

    /// The whole file, or the empty text.
    static std::string LoadUserData(const std::string& fileName, const std::string& folder = "");
    /// Without the head of a wrapped list when that is asked for. An empty object is not worth a file.
    static void SaveUserData(const std::string& fileName, std::string json, bool cutFrontJsonString,
                             const std::string& folder = "");
    /// Called right after every change of GameRoot::userClientSaveData.
    static void SaveUserClientSaveData();
};

struct ClientData {
    int Index = 0;
    std::string Key;
    std::string Value;
    void describe(Shape& shape);
};

/// The presets that a player last took into the battles of one chapter.
struct ClientPresetData {
    int Skill = 0;
    int Ring = 0;
    int StarForce = 0;
    int Jewel = 0;
    int ChapterIndex = -1;
    void describe(Shape& shape);

    void Init(int chapterIndex, int skill, int ring, int starForce, int jewel);
    void UpdateData(int skill, int ring, int starForce, int jewel);
};
