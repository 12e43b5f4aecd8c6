#pragma once
#include <optional>

#include "core/GameRoot.h"
#include "core/base/Json.h"

/// Where a text is read from.
NAMED_ENUM(jsonReadType, BasicTableJson, PatchTableJson, ServerDataJson, ClientDataJson, ConvertDataJson,
           LQADataJson)

/// Reads tables, downloaded data and the saves of this device, and turns lists of records into text.
struct Json_Extension_Method {
    /// The whole text, or the empty one when it cannot be read. Without a folder a save is the player's own.
    static std::string ReadJsonFile(const std::string& fileName, jsonReadType type,
                                    const std::string& targetFolderName);
    /// Where a save lies, or none for a folder name that would lead out of the saves.
    static std::optional<std::string> ClientDataPath(const std::string& fileName,
                                                     const std::string& targetFolderName);

    /// Text that is no list of records throws, the empty text included.
    template <class T>
    static List<Shared<T>> getJsonArray(std::string_view json) {
        return fromJson<List<Shared<T>>>(json);
    }
    /// {"array":[...]}
    template <class T>
    static std::string arrayToJson(const List<Shared<T>>& array) {
        return "{\"array\":" + newArrayToJson(array) + "}";
    }
    /// [...]
    template <class T>
    static std::string newArrayToJson(const List<Shared<T>>& array) {
        return toJson(array);
    }
};

template <class T>
List<Shared<T>> GameRoot::GetTableData(const std::string& tableName) {
    return Json_Extension_Method::getJsonArray<T>(ReadTable(tableName));
}
