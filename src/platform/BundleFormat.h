#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Record.h"

/// How a bundle file is laid out: this header, the index as JSON, then the assets one after another.
struct BundleHeader {
    char mark[4] = {'L', 'F', 'B', '1'};
    uint32_t indexSize = 0;
    uint32_t indexCheck = 0;
};
struct BundleEntry {
    std::string Name;
    int64_t Offset = 0;  // from the end of the index
    int64_t Size = 0;
    int64_t Check = 0;
    void describe(Shape& shape);
};

uint32_t checkSum(std::string_view bytes);

struct PackedAsset {
    std::string name;
    std::string bytes;
};
std::string packBundle(const std::vector<PackedAsset>& assets);
