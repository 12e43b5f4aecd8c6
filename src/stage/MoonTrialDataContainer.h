#pragma once
#include "core/base/Dictionary.h"

class Shape;

/// The trial that leads on from a moon grade.
struct MoonTrialData {
    std::string MoonGrade;
    int ChapterIndex = 0;
    int DungeonIndex = 0;
    std::string NextMoonGrade;
    // Pairs of what it pays and how much.
    List<std::string> RewardType = New;
    List<std::string> RewardValue = New;
    void describe(Shape& shape);
};

/// The trials between moon grades.
class MoonTrialDataContainer {
public:
    Dictionary<std::string, Shared<MoonTrialData>> AddData();
};
