/*
 * Turns the texts of the position table into the points where camps stand. AddData parses each row
 * right after loading, so rows are handed out with their places filled in.
 * ParseCampPositionByDefault takes ready vectors instead and replaces the parsed list.
 */
#include "stage/FixedCampPositionDataContainer.h"

#include "core/CreateVector3.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<FixedCampPositionData> table("FixedCampPositionTable");

void FixedCampPositionData::describe(Shape& shape) {
    shape.FIELDS(Index, Position);
    shape.key(Index);
}

void FixedCampPositionData::ParseCampPosition() {
    // Cleared first, so that parsing again doesn't append to the old places.
    CampPositionData = nullptr;
    if (Position.isEmpty()) return;
    CampPositionData = New;
    for (const std::string& text : Position) {
        // The count before adding serves as the index, giving 0, 1, 2 and so on. A text that can't
        // be read still takes its slot, so later places keep their numbers.
        CampPositionData.add(CreateCampPositionData(CampPositionData.count(), text));
    }
}

Shared<CampPositionData> FixedCampPositionData::CreateCampPositionData(int index, const std::string& text) {
    const size_t open = text.find('[');
    // Without an opening bracket close becomes npos as well, so one check covers both.
    const size_t close = open == text.npos ? open : text.find(']', open);
    if (close == text.npos) return nullptr;
    List<float> numbers = New;
    // "[12.5:-3]" has its brackets at 0 and 8, so the 7 characters from 1 on are split into 12.5
    // and -3.
    for (const std::string& part : split(text.substr(open + 1, close - open - 1), ":")) {
        // A part that is no number counts as 0.
        numbers.add(parseFloat(part).value_or(0));
    }
    return make<::CampPositionData>(index, CreateVector3::MakeVector3FromVector2(numbers));
}

const List<Shared<CampPositionData>>& FixedCampPositionData::ParseCampPositionByDefault(
    const List<Vec3>& positions) {
    // Unlike ParseCampPosition, this leaves an empty list, not none, when there are no positions.
    CampPositionData = New;
    for (const Vec3 at : positions) {
        CampPositionData.add(CreateCampPositionDataByDefault(CampPositionData.count(), at.x, at.y, at.z));
    }
    return CampPositionData;
}
Shared<CampPositionData> FixedCampPositionData::CreateCampPositionDataByDefault(int index, float x, float y,
                                                                                float z) {
    return make<::CampPositionData>(index, Vec3{x, y, z});
}

Dictionary<int, Shared<FixedCampPositionData>> FixedCampPositionDataContainer::AddData() {
    const auto all =
        firstByKey(GameRoot::instance->GetTableData<FixedCampPositionData>("FixedCampPositionTable"),
                   &FixedCampPositionData::Index);
    for (const auto& [index, row] : all) row->ParseCampPosition();
    return all;
}
