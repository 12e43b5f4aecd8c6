/*
 * Takes folder and name from the resource, but the extension, with its dot, from the written file.
 */
#include "pack/AssetSource.h"

#include <filesystem>

std::string AssetSource::folder() const {
    return std::filesystem::path(resource).parent_path();
}
std::string AssetSource::name() const {
    return std::filesystem::path(resource).filename();
}
std::string AssetSource::extension() const {
    return std::filesystem::path(path).extension();
}
