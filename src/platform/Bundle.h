#pragma once
#include <cstdint>
#include <fstream>
#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "core/base/Shared.h"

class Atlas;
struct Sprite;

/// A file of named assets that stays open. Their names ignore case.
class Bundle {
public:
    /// None when the file is missing or damaged. Every call opens the file anew.
    static Shared<Bundle> open(const std::string& path);

    /// An asset, or none. Each type of asset says beside its class how it is read:
    /// `template <> Shared<AudioClip> Bundle::load(std::string_view name);`
    template <class T>
    Shared<T> load(std::string_view name);

    /// The bytes of an asset, or none.
    std::optional<std::string> read(std::string_view name);

private:
    struct Place {
        int64_t offset, size, check;
    };

    std::ifstream _file;
    std::string _path;
    std::map<std::string, Place, std::less<>> _places;  // by lower-case name
    std::map<std::string, Shared<Atlas>> _atlases;      // what is drawn together must share its textures
};

template <>
Shared<std::string> Bundle::load(std::string_view name);
template <>
Shared<Atlas> Bundle::load(std::string_view name);
template <>
Shared<Sprite> Bundle::load(std::string_view name);

/// An asset that is built into the program, by its path, or none: `resource<Sprite>("Ui/Kit/panel")`.
/// Paths ignore case.
template <class T>
Shared<T> resource(std::string_view path);

namespace detail {
/// The bundle with all that lies in a folder of built-in assets, or none.
Shared<Bundle> builtInBundle(std::string_view folder);
}  // namespace detail

template <class T>
Shared<T> resource(std::string_view path) {
    const size_t slash = path.rfind('/');
    if (slash == path.npos) return nullptr;
    const Shared<Bundle> bundle = detail::builtInBundle(path.substr(0, slash));
    return bundle ? bundle->load<T>(path.substr(slash + 1)) : nullptr;
}
