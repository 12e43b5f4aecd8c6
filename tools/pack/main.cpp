// Turns the sources in assets/ into the bundles that the game opens.
//
//     pack PROJECT STAMP      packs what changed into PROJECT/build/assets; STAMP.d names all that was read
#include <fcntl.h>
#include <sys/file.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <set>

#include "core/base/Json.h"
#include "core/base/Md5.h"
#include "core/base/Text.h"
#include "pack/AssetSource.h"
#include "pack/PackAtlas.h"
#include "pack/Picture.h"
#include "pack/Tables.h"
#include "platform/Files.h"

namespace {
namespace fs = std::filesystem;

// The title needs these before any patch was loaded, so they are built in as well.
const std::vector<std::string> builtInTables = {"LanguageTable", "Localization_Basic"};

// What a patch can replace; all else is built in.
const std::vector<std::string> patchedKinds = {"Sprites", "Creature", "Effect", "Sounds", "DamageFont"};

// Each name becomes a folder in forEachLanguage, so one drawing of damage numbers ends up in seven
// bundles.
const std::vector<std::string> languages = {
    "Korean", "English", "Thai", "Vietnamese", "ChineseSimplified", "ChineseTraditional", "Japanese"};

// What goes into one bundle. The sources keep the order in which they were planned, and both the
// key and the packing follow it.
struct Plan {
    std::vector<AssetSource> sources;
    std::function<std::vector<PackedAsset>(const std::vector<AssetSource>&)> pack;
};

// Plans all bundles first, then compares a key of each one's sources with the manifest and packs
// those that differ. run() gathers the paths that dependencies() lists, so it has to come first.
class Packer {
public:
    explicit Packer(fs::path project)
        : _project(std::move(project)), _output(_project / "build" / "assets") {}

    /// False when something could not be packed; all the rest is.
    bool run() {
        Files::makeFolder(_output);
        // Two packers at once would share the .tmp names and the manifest; the second waits here
        // until the first has ended.
        const int lock = ::open((_output / "lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
        ::flock(lock, LOCK_EX);  // until the process ends

        _read.push_back(_project / "assets");
        // The manifest counts as read, so that a change to it calls the packer again. A run writes
        // it before the stamp, which stays the newer of the two.
        _read.push_back(_output / "manifest.json");
        // Made even when nothing is in it: read() notes only folders that exist, and this one has
        // to be among the dependencies before its first file appears.
        Files::makeFolder(_project / "build" / "made");

        std::string tools;
        // The packer's own sources are part of every key, so a change in how things are packed
        // renews all bundles.
        for (const AssetSource& source : read(_project / "tools" / "pack")) tools += source.bytes;
        _look = Files::read(_project / "assets" / "pictures" / "look.svg");
        planTables();
        for (const char* folder : {"assets/pictures", "assets/templates", "assets/models", "build/made"}) {
            planResources(_project / folder);
        }

        const std::map<std::string, std::string> before = readManifest();
        std::map<std::string, std::string> now;
        bool fine = true;
        int packed = 0;
        for (const auto& [path, plan] : _plans) {
            std::string all = tools;
            for (const AssetSource& source : plan.sources) {
                // The resource counts besides the bytes, since a renamed file changes what the
                // bundle holds. The look is added for drawings alone, so editing it leaves bundles
                // without drawings as they are.
                all += source.resource + source.extension() + '\n' + md5(source.bytes);
                if (source.extension() == ".svg") all += _look;
            }
            const std::string key = md5(all);
            const auto old = before.find(path);
            // An equal key isn't enough: the bundle itself may have been deleted since the last
            // run.
            if (old == before.end() || old->second != key || !fs::exists(_output / path)) {
                try {
                    writeBundle(_output / path, packBundle(plan.pack(plan.sources)));
                    ++packed;
                } catch (const Failure& failure) {
                    std::cerr << failure.what() << std::endl;
                    fine = false;
                    // Keeps the bundle out of the new manifest, so that the next run tries it
                    // again.
                    continue;
                }
            }
            now[path] = key;
        }
        // Bundles that no source leads to any more are deleted. One that failed is still planned,
        // so its older file stays.
        for (const auto& [path, key] : before) {
            if (!_plans.count(path)) Files::remove(_output / path);
        }
        // Comes after all bundles: a run cut short before this leaves the old keys, and what had
        // changed is packed again.
        if (now != before) writeManifest(now);
        if (packed > 0)
            std::cout << "Packed " << packed << " of " << _plans.size() << " bundles" << std::endl;
        return fine;
    }

    /// In the form of make, so that the build calls again when one of them changed.
    std::string dependencies(const std::string& target) const {
        std::string text = target + ":";
        for (const std::string& path : _read) text += " \\\n  " + replaceAll(path, " ", "\\ ");
        return text + "\n";
    }

private:
    /// All files below a folder, in the order of their names.
    std::vector<AssetSource> read(const fs::path& folder) {
        std::vector<AssetSource> sources;
        if (!fs::exists(folder)) return sources;
        // Folders are noted as well as files, because a new or deleted file shows in the time of
        // its folder.
        _read.push_back(folder);
        for (const auto& entry : fs::recursive_directory_iterator(folder)) {
            _read.push_back(entry.path());
            if (!entry.is_regular_file() || entry.path().extension() == ".md") continue;
            // The path below the folder without its extension: Sprites/Icon/a.svg becomes
            // Sprites/Icon/a.
            const fs::path resource = entry.path().lexically_relative(folder).replace_extension();
            sources.push_back({entry.path(), resource, Files::read(entry.path())});
        }
        // The iterator gives no fixed order. Without sorting, the same files could give other keys
        // and other bundles.
        std::sort(sources.begin(), sources.end(), [](auto& a, auto& b) { return a.path < b.path; });
        return sources;
    }

    void planTables() {
        for (AssetSource& source : read(_project / "assets" / "tables")) {
            const auto& names = builtInTables;
            // plan() takes its source by value, so a built-in table is copied and goes into both
            // bundles.
            if (std::find(names.begin(), names.end(), source.folder()) != names.end()) {
                plan("Resources/tabledata", source, &packTables);
            }
            plan("Datas/table", source, &packTables);
        }
    }

    // Pictures of one folder share a bundle. What the game loads one by one has a bundle for each file,
    // together with the pictures in the folder of that file's name. What is built in lies by folders.
    void planResources(const fs::path& folder) {
        for (AssetSource& source : withPortraits(forEachLanguage(read(folder)))) {
            const fs::path path = source.resource;
            const fs::path parent = path.parent_path();
            // Files right in the folder, such as look.svg, go into no bundle.
            if (parent.empty()) continue;
            const std::string kind = *path.begin();
            const bool isPicture = source.extension() == ".svg";
            fs::path bundle;
            if (std::find(patchedKinds.begin(), patchedKinds.end(), kind) == patchedKinds.end()) {
                // The whole path is made lower case here; in the branches below only the last name
                // is.
                bundle = "Resources" / fs::path(toLower(std::string(parent)));
            } else if (parent.filename() == "fieldmap") {
                // Each file has a bundle to itself here, pictures too: Sprites/fieldmap/meadow
                // goes to Datas/Sprites/FieldMap/meadow.
                bundle = "Datas" / parent.parent_path() / "FieldMap" / toLower(source.name());
            } else {
                // A picture counts by its folder and any other file by itself. So
                // Creature/Hero/Tree.model and the drawings in Creature/Hero/Tree/ meet in
                // Datas/Creature/Hero/tree.
                const fs::path last = isPicture ? parent : path;
                std::string name = toLower(std::string(last.filename()));
                // Numbered variants of a monster share one.
                if (last.parent_path() == "Creature/Monster") {
                    // Tree2 and Tree10 both become tree; digits go wherever they stand in the
                    // name.
                    std::erase_if(name, [](char c) { return c >= '0' && c <= '9'; });
                }
                bundle = "Datas" / last.parent_path() / name;
            }
            // Called later, from run(). For a shared file the first bundle does the packing and
            // the others get a copy of its result. Only the first source is looked at, so a shared
            // file must be alone in its bundle.
            plan(bundle, std::move(source), [this](const auto& sources) {
                const std::string& path = sources[0].path;
                if (!_shared.count(path)) return packResources(sources);
                if (!_packed.count(path)) _packed[path] = packResources(sources);
                return _packed[path];
            });
        }
    }

    /// The game asks for damage numbers by language. One drawing makes all letters, so it is a folder itself.
    std::vector<AssetSource> forEachLanguage(const std::vector<AssetSource>& sources) {
        std::vector<AssetSource> all;
        for (const AssetSource& source : sources) {
            if (source.folder() != "DamageFont") {
                all.push_back(source);
                continue;
            }
            _shared.insert(source.path);
            for (const std::string& language : languages) {
                all.push_back(source);
                // The file's own name moves up to be a folder, since planResources names the
                // bundle by the folder: DamageFont/Korean/NAME/letters gives
                // Datas/DamageFont/Korean/name, with NAME in lower case.
                all.back().resource = "DamageFont/" + language + "/" + source.name() + "/letters";
            }
        }
        return all;
    }

    /// Creatures bring theirs along: a model's drawing says what is its face.
    static std::vector<AssetSource> withPortraits(std::vector<AssetSource> sources) {
        // Gathered apart, as adding to the sources inside the loop would break its iterators.
        std::vector<AssetSource> portraits;
        for (const AssetSource& source : sources) {
            if (!source.resource.starts_with("Creature/") || source.extension() != ".svg") continue;
            const fs::path drawings = fs::path(source.path).parent_path();
            // Creature/Monster/Tree is Monster.Tree.
            const std::string code = replaceAll(source.folder().substr(9), "/", ".");
            try {
                // The model lies beside the folder of its drawings: Tree/A2.svg belongs to
                // Tree.model.
                const std::string model = Files::read(drawings.string() + ".model");
                for (const auto& [skin, svg] : portraitsOf(source.name(), source.bytes, model)) {
                    // The resource starts with Sprites, so planResources treats the face like any
                    // picture and puts all of them in Datas/Sprites/Icon/portrait. The path stays
                    // that of the model's drawing, for messages and for the extension.
                    portraits.push_back({source.path, "Sprites/Icon/Portrait/" + code + "_" + skin, svg});
                }
            } catch (const Failure& failure) {
                fail(source.path + ": " + failure.what());
            }
        }
        sources.insert(sources.end(), portraits.begin(), portraits.end());
        return sources;
    }

    std::vector<PackedAsset> packResources(const std::vector<AssetSource>& sources) const {
        std::vector<PackedAsset> assets;
        std::map<std::string, std::vector<Picture>> pictures;  // by folder
        // One model among the sources makes every drawing of the bundle a skin, which is drawn
        // part by part.
        const bool isModel = std::any_of(sources.begin(), sources.end(),
                                         [](const auto& source) { return source.extension() == ".model"; });
        for (const AssetSource& source : sources) {
            if (source.extension() != ".svg") {
                assets.push_back({source.name(), source.bytes});
                continue;
            }
            // Each folder gets an atlas of its own, so variants that share a bundle stay apart:
            // Tree1 and Tree2 give Tree1Atlas and Tree2Atlas.
            std::vector<Picture>& folder = pictures[fs::path(source.folder()).filename()];
            try {
                for (Picture& picture : isModel ? drawModelSkin(source.name(), source.bytes, _look)
                                                : drawSvg(source.name(), source.bytes, _look)) {
                    folder.push_back(std::move(picture));
                }
            } catch (const Failure& failure) {
                fail(source.path + ": " + failure.what());
            }
        }
        for (const auto& [folder, drawn] : pictures) {
            for (PackedAsset& asset : packAtlas(folder + "Atlas", drawn)) assets.push_back(std::move(asset));
        }
        return assets;
    }

    // The first source creates the plan and later ones join it. The last pack function given is
    // the one used, so all sources of a bundle must bring an equal one.
    void plan(const std::string& bundle, AssetSource source, decltype(Plan::pack) pack) {
        Plan& plan = _plans[bundle];
        plan.sources.push_back(std::move(source));
        plan.pack = std::move(pack);
    }

    // Not through Files::write: it waits for the disk, which takes longer than all the packing.
    static void writeBundle(const fs::path& path, const std::string& bytes) {
        fs::create_directories(path.parent_path());
        const fs::path fresh = path.string() + ".tmp";
        std::ofstream file(fresh, std::ios::binary);
        // Flushed before the test, as a full disk might otherwise show only when the stream
        // closes, after the rename.
        if (!(file << bytes).flush()) fail("cannot write " + fresh.string());
        // Puts the finished file in place in one step; a run cut short leaves a .tmp and not half
        // a bundle.
        fs::rename(fresh, path);
    }

    // Which sources each bundle was packed from.
    std::map<std::string, std::string> readManifest() {
        std::map<std::string, std::string> bundles;
        try {
            const JsonValue manifest = parseJson(Files::read(_output / "manifest.json"));
            for (const auto& [path, key] : manifest.members()) bundles[path] = key.asText();
        } catch (const Failure&) {
            // Without a readable manifest nothing tells which bundles are out of date, so all go.
            // Their absence makes run() pack everything anew.
            fs::remove_all(_output / "Datas");
            fs::remove_all(_output / "Resources");
        }
        return bundles;
    }
    void writeManifest(const std::map<std::string, std::string>& bundles) {
        JsonValue manifest = JsonValue::object();
        for (const auto& [path, key] : bundles) manifest.set(path, key);
        Files::write(_output / "manifest.json", toJson(manifest));
    }

    // _output is built from _project, so the order of these two matters.
    const fs::path _project, _output;
    std::string _look;
    std::vector<std::string> _read;
    // By the bundle's path below _output, the same path that the manifest uses.
    std::map<std::string, Plan> _plans;
    // Files that several bundles are made of, and what came of them.
    std::set<std::string> _shared;
    // By the path of the source file, filled when the first of its bundles is packed.
    std::map<std::string, std::vector<PackedAsset>> _packed;
};
}  // namespace

int main(int argc, char** argv) try {
    if (argc != 3) fail("pack PROJECT STAMP");
    const std::string stamp = argv[2];
    Packer packer(argv[1]);
    if (!packer.run()) return 1;
    // The stamp comes last and only after a run without failures. Otherwise it stays old or
    // missing, and the build calls again.
    Files::write(stamp + ".d", packer.dependencies(stamp));
    Files::write(stamp, "");
    return 0;
} catch (const std::exception& failure) {
    std::cerr << failure.what() << std::endl;
    return 1;
}
