/*
 * Moves the player's keys and values between memory and JSON files on the device. Loading turns a
 * list of entries into a dictionary; saving writes the whole dictionary back as such a list, so
 * each save replaces the file. Failures while parsing or writing end in the log and do not reach
 * the caller.
 */
#include "player/ClientUserDataContainer.h"

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "platform/Files.h"

void ClientData::describe(Shape& shape) {
    shape.FIELDS(Index, Key, Value);
}

void ClientPresetData::describe(Shape& shape) {
    shape.FIELDS(Skill, Ring, StarForce, Jewel, ChapterIndex);
}
void ClientPresetData::Init(int chapterIndex, int skill, int ring, int starForce, int jewel) {
    ChapterIndex = chapterIndex;
    UpdateData(skill, ring, starForce, jewel);
}
// Leaves ChapterIndex alone, so a record can take new presets and still belong to the chapter
// given to Init.
void ClientPresetData::UpdateData(int skill, int ring, int starForce, int jewel) {
    Skill = skill;
    Ring = ring;
    StarForce = starForce;
    Jewel = jewel;
}

Dictionary<std::string, std::string> ClientUserDataContainer::SetUpUserClientSaveData() {
    Dictionary<std::string, std::string> all = New;
    const std::string text = LoadUserData("PlayerSaveData");
    if (text.empty()) return all;
    try {
        for (const Shared<ClientData>& entry : Json_Extension_Method::getJsonArray<ClientData>(text)) {
            // If a key occurs twice, the later entry wins. Index is not used.
            all.set(entry->Key, entry->Value);
        }
    } catch (const std::exception& failure) {
        // A damaged save must not keep the player out.
        DebugLog::LogError("PlayerSaveData: " + std::string(failure.what()));
        // Entries read before the failure are dropped as well, so the result is either the whole
        // save or nothing.
        all.clear();
    }
    return all;
}

std::string ClientUserDataContainer::LoadUserData(const std::string& fileName, const std::string& folder) {
    return Json_Extension_Method::ReadJsonFile(fileName, jsonReadType::ClientDataJson, folder);
}

void ClientUserDataContainer::SaveUserData(const std::string& fileName, std::string json,
                                           bool cutFrontJsonString, const std::string& folder) {
    static constexpr std::string_view Head = "{\"array\":";
    // An earlier file of that name stays as it was.
    if (json == "{}") return;
    try {
        if (cutFrontJsonString && json.starts_with(Head)) {
            // Cuts the nine characters of the head and the closing brace: {"array":[1]} has 13
            // characters, and the 3 that remain are [1].
            json = json.substr(Head.size(), json.size() - Head.size() - 1);
        }
        const auto path = Json_Extension_Method::ClientDataPath(fileName, folder);
        if (!path) fail("no folder for " + fileName);
        Files::write(*path, json);
    } catch (const std::exception& failure) {
        // This line is the same for every failure; the next one carries the actual cause.
        DebugLog::LogError("파일용량부족");
        DebugLog::LogError(failure);
    }
}

void ClientUserDataContainer::SaveUserClientSaveData() {
    List<Shared<ClientData>> entries = New;
    for (const auto& [key, value] : GameRoot::instance->userClientSaveData) {
        entries.add(make<ClientData>(ClientData{0, key, value}));
    }
    SaveUserData("PlayerSaveData", Json_Extension_Method::newArrayToJson(entries), true);
}
