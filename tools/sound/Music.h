#pragma once
#include <filesystem>

#include "sound/Signal.h"

namespace synthesis {

/// A score in ABC notation, played by an orchestra of samples. What still sounds after its last bar is laid
/// over its beginning, so that it can go round without a seam.
Stereo renderScore(const std::filesystem::path& score);
}  // namespace synthesis
