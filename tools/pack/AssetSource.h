#pragma once
#include <string>
#include <vector>

/// A file that somebody wrote, and what the game calls it: `assets/pictures/Ui/Kit/panel.svg` is
/// "Ui/Kit/panel".
struct AssetSource {
    std::string path;
    std::string resource;
    std::string bytes;

    std::string folder() const;  // of the resource
    std::string name() const;
    std::string extension() const;
};
