/*
 * Each line of a source file is one JSON row. The rows of neighbouring files with the same folder
 * are appended to one growing array, which is closed when the folder changes or the files end.
 */
#include "pack/Tables.h"

#include "core/base/Json.h"
#include "core/base/Text.h"

namespace {
// Texts are written in Korean and English; the other languages repeat the English until they are translated.
void fillLanguages(JsonValue& row) {
    const std::string english = row.at("en").asText();
    row.at("Korean").asText();
    for (const char* language : {"th", "vn", "cn", "tw", "ja"}) {
        if (!row.find(language)) row.set(language, english);
    }
}

void addRows(std::string& table, const AssetSource& file, bool isText) {
    int line = 0;
    for (const std::string& text : split(file.bytes, "\n")) {
        // Blank lines count too, so that a failure names the line as an editor shows it.
        ++line;
        if (trim(text).empty()) continue;
        try {
            JsonValue row = parseJson(text);
            if (row.kind() != JsonValue::Kind::Object) fail("a row is an object, {...}");
            if (isText) fillLanguages(row);
            // The table starts as "[", so a size above 1 means that a row is already there.
            table += table.size() > 1 ? "," : "";
            table += toJson(row);
        } catch (const Failure& failure) {
            fail(file.path + ":" + toText(line) + ": " + failure.what());
        }
    }
}
}  // namespace

std::vector<PackedAsset> packTables(const std::vector<AssetSource>& files) {
    std::vector<PackedAsset> tables;
    for (const AssetSource& file : files) {
        const std::string name = file.folder();
        // Only the last table is compared, so the files of a folder must come one after another.
        if (tables.empty() || tables.back().name != name) {
            if (!tables.empty()) tables.back().bytes += "]";
            tables.push_back({name, "["});
        }
        addRows(tables.back().bytes, file, name.starts_with("Localization_"));
    }
    if (!tables.empty()) tables.back().bytes += "]";
    return tables;
}
