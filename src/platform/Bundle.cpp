/*
 * Reads named assets from a bundle: a header, then a JSON index, then the data. open checks the
 * header and the index and notes where each asset lies; read fetches one and compares its check
 * sum. The load functions build on read and give null for what is missing or damaged. Names are
 * kept in lower case, so lookups ignore case.
 */
#include "platform/Bundle.h"

#include <cstring>
#include <filesystem>

#include "core/base/Json.h"
#include "core/base/Text.h"
#include "platform/Atlas.h"
#include "platform/AtlasFormat.h"
#include "platform/BundleFormat.h"
#include "platform/Files.h"
#include "platform/Log.h"
#include "platform/Sprite.h"

namespace {
std::string readBytes(std::ifstream& file, int64_t size) {
    std::string bytes(size, '\0');
    file.read(bytes.data(), size);
    // A short read sets the fail state of the file.
    if (!file) fail("it ends too early");
    return bytes;
}

/// What was downloaded goes, so that the next start brings it anew.
void reportDamage(const std::string& path, const std::string& what) {
    logError(what);
    std::error_code stays;
    // The slash keeps a folder whose name only begins like the data folder from matching. With the
    // error code, a failed removal doesn't throw.
    if (path.starts_with(Files::dataFolder() + "/")) std::filesystem::remove(path, stays);
}
}  // namespace

Shared<Bundle> Bundle::open(const std::string& path) {
    auto bundle = make<Bundle>();
    bundle->_path = path;
    bundle->_file.open(path, std::ios::binary);
    // A file that can't be opened gives null without a report.
    if (!bundle->_file) return nullptr;
    try {
        const int64_t length = Files::size(path);
        BundleHeader header;
        const std::string start = readBytes(bundle->_file, sizeof header);
        if (start.compare(0, sizeof header.mark, header.mark, sizeof header.mark) != 0)
            fail("it is no bundle");
        std::memcpy(&header, start.data(), sizeof header);
        const int64_t data = int64_t(sizeof header) + header.indexSize;
        if (data > length) fail("it ends too early");
        const std::string index = readBytes(bundle->_file, header.indexSize);
        // Checked before parsing, so damaged JSON is not read.
        if (checkSum(index) != header.indexCheck) fail("its index is damaged");
        for (const BundleEntry& entry : fromJson<List<BundleEntry>>(index)) {
            // Offsets count from the start of the data, whose size is length - data. With an index
            // of 100 bytes, an Offset of 20 lies at the header's size plus 120 in the file.
            if (entry.Offset + entry.Size > length - data) fail("it ends too early");
            bundle->_places[toLower(entry.Name)] = {data + entry.Offset, entry.Size, entry.Check};
        }
    } catch (const Failure& failure) {
        reportDamage(path, "cannot open the bundle " + path + ": " + failure.what());
        return nullptr;
    }
    return bundle;
}

std::optional<std::string> Bundle::read(std::string_view name) {
    const auto found = _places.find(toLower(name));
    if (found == _places.end()) return std::nullopt;
    const Place& place = found->second;
    // An earlier failed read leaves its state on the stream, and the seek would then fail too.
    _file.clear();
    _file.seekg(place.offset);
    std::string bytes(place.size, '\0');
    _file.read(bytes.data(), place.size);
    if (!_file || checkSum(bytes) != place.check) {
        reportDamage(_path, "damaged: " + found->first + " in the bundle " + _path);
        return std::nullopt;
    }
    return bytes;
}

template <>
Shared<std::string> Bundle::load(std::string_view name) {
    auto bytes = read(name);
    return bytes ? make<std::string>(std::move(*bytes)) : nullptr;
}

template <>
Shared<Atlas> Bundle::load(std::string_view name) {
    const std::string key = toLower(name);
    if (const auto kept = _atlases.find(key); kept != _atlases.end()) return kept->second;
    const auto index = read(key);
    if (!index) return nullptr;
    try {
        // Pages are assets named after the atlas, such as key/0. Only an atlas that was built is
        // kept; after a failure the next call tries again.
        return _atlases[key] = make<Atlas>(*index, [&](int page) { return read(atlasPageName(key, page)); });
    } catch (const Failure& failure) {
        logError("damaged: " + key + " in the bundle " + _path + ": " + failure.what());
        return nullptr;
    }
}

template <>
Shared<Sprite> Bundle::load(std::string_view name) {
    // No index leads from a sprite to its atlas, so atlases are loaded one by one until one has
    // the name. They stay in _atlases, which makes later searches cheaper. If two atlases have the
    // same name, the first one met wins.
    for (const auto& [asset, place] : _places) {
        const Shared<Atlas> atlas = asset.ends_with("atlas") ? load<Atlas>(asset) : nullptr;
        if (!atlas) continue;
        for (const auto& [key, sprite] : atlas->sprites()) {
            if (equalsIgnoringCase(key, name)) return sprite;
        }
    }
    return nullptr;
}

Shared<Bundle> detail::builtInBundle(std::string_view folder) {
    // What came with the program can't change while it runs.
    static std::map<std::string, Shared<Bundle>> open;
    const std::string path = toLower(folder);
    const auto found = open.find(path);
    if (found != open.end()) return found->second;
    // A null from open is kept as well, so a folder without a bundle is not tried again.
    return open[path] = Bundle::open(Files::appFolder() + "/Resources/" + path);
}
