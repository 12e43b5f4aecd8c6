#pragma once
#include <string>

#include "core/base/Dictionary.h"

struct SkillData;

/// The skill table. It goes on in files of its own: "SkillTable", "SkillTable1", "SkillTable2" ...
class SkillDataContainer {
public:
    /// Reads the table once.
    Dictionary<int, Shared<SkillData>> AddData();

private:
    void ReadSkillTable();
    /// False when there is no such file.
    bool GetSkillData(const std::string& tablePath);

    Dictionary<int, Shared<SkillData>> _skillData = New;
};
