#pragma once

/// The formulas of skill values.
class SkillExpressionDataContainer {
public:
    void InitManager();
};
