/*
 * Reads whole texts and works out where each of them lies. While usePatchFile is set, ReadJsonFile
 * takes basic tables from the resources and patch tables from the bundle that GameRoot opened; the
 * rest go through PathOf to a plain file. A std::exception on the way ends as the empty text, so
 * callers must check for that.
 */
#include "core/Json_Extension_Method.h"

#include "boot/BackendConnect.h"
#include "platform/Bundle.h"
#include "platform/Files.h"

namespace {
std::string PathOf(const std::string& fileName, jsonReadType type, const std::string& targetFolderName) {
    const std::string file = fileName + ".json";
    switch (type) {
        case jsonReadType::BasicTableJson:
        case jsonReadType::PatchTableJson:
            return Files::appFolder() + "/Table/TableData/" + file;
        case jsonReadType::ServerDataJson:
            return Files::dataFolder() + "/Datas/" + file;
        case jsonReadType::ClientDataJson:
            // For a refused folder name value() throws, and ReadJsonFile turns that into the empty
            // text.
            return Json_Extension_Method::ClientDataPath(fileName, targetFolderName).value();
        case jsonReadType::ConvertDataJson:
            return Files::appFolder() + "/Table/TableData/Server/" + file;
        default:
            fail("nothing is read from there");
    }
}
}  // namespace

std::string Json_Extension_Method::ReadJsonFile(const std::string& fileName, jsonReadType type,
                                                const std::string& targetFolderName) try {
    if (GameRoot::usePatchFile && type == jsonReadType::BasicTableJson) {
        return *resource<std::string>("TableData/" + fileName);
    }
    if (GameRoot::usePatchFile && type == jsonReadType::PatchTableJson) {
        return *GameRoot::instance->tableBundle->load<std::string>(fileName);
    }
    return Files::read(PathOf(fileName, type, targetFolderName));
} catch (const std::exception&) {
    return "";
}

std::optional<std::string> Json_Extension_Method::ClientDataPath(const std::string& fileName,
                                                                 const std::string& targetFolderName) {
    // The given folder and the player's id both pass the check below, which refuses slashes and
    // the two dot names, so the folder stays one name and no path.
    const std::string& folder =
        targetFolderName.empty() ? BackendConnect::instance->backendID : targetFolderName;
    // The player's id comes from outside.
    if (folder == "." || folder == ".." || folder.find_first_of("/\\") != folder.npos) return std::nullopt;
    return Files::dataFolder() + "/userdata/" + folder + "/" + fileName + ".json";
}
