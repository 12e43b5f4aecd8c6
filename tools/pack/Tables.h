#pragma once
#include <string>
#include <vector>

#include "pack/AssetSource.h"
#include "platform/BundleFormat.h"

/// Joins the files of each table, in the order of their names, to one JSON array without blanks.
std::vector<PackedAsset> packTables(const std::vector<AssetSource>& files);
