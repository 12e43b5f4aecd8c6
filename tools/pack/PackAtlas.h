#pragma once
#include <string>
#include <vector>

#include "pack/Picture.h"
#include "platform/BundleFormat.h"

/// Puts pictures side by side on as few pages as they need: the index of the atlas, then its pages.
std::vector<PackedAsset> packAtlas(const std::string& name, const std::vector<Picture>& pictures);
