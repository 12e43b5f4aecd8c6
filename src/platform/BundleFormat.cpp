/*
 * Builds a bundle in memory: first the joined assets, whose offsets the index needs, then the
 * index, whose length and check sum the header needs.
 */
#include "platform/BundleFormat.h"

#include <zlib.h>

#include "core/base/Json.h"

void BundleEntry::describe(Shape& shape) {
    shape.FIELDS(Name, Offset, Size, Check);
    shape.key(Name);
}

uint32_t checkSum(std::string_view bytes) {
    return static_cast<uint32_t>(crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()));
}

std::string packBundle(const std::vector<PackedAsset>& assets) {
    List<BundleEntry> entries = New;
    std::string data;
    for (const PackedAsset& asset : assets) {
        // Taken before the bytes are added: assets of 3 and 5 bytes get the offsets 0 and 3.
        entries.add({asset.name, int64_t(data.size()), int64_t(asset.bytes.size()), checkSum(asset.bytes)});
        data += asset.bytes;
    }
    const std::string index = toJson(entries);
    BundleHeader header;
    header.indexSize = static_cast<uint32_t>(index.size());
    header.indexCheck = checkSum(index);
    return std::string(reinterpret_cast<const char*>(&header), sizeof header) + index + data;
}
