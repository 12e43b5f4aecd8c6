#pragma once
#include "core/base/Dictionary.h"
#include "platform/Geometry.h"

class Shape;

/// A place for a camp, in units.
struct CampPositionData {
    int index = 0;
    Vec3 Position;
};

/// A list of places for camps.
struct FixedCampPositionData {
    int Index = 0;
    List<std::string> Position = New;  // "[12.5:-3]"
    void describe(Shape& shape);

    /// None without any; a text that names no place leaves an empty one.
    List<Shared<::CampPositionData>> CampPositionData;

    void ParseCampPosition();
    static Shared<::CampPositionData> CreateCampPositionData(int index, const std::string& text);
    const List<Shared<::CampPositionData>>& ParseCampPositionByDefault(const List<Vec3>& positions);
    static Shared<::CampPositionData> CreateCampPositionDataByDefault(int index, float x, float y, float z);
};

/// Where camps stand.
class FixedCampPositionDataContainer {
public:
    Dictionary<int, Shared<FixedCampPositionData>> AddData();
};
