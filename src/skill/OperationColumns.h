#pragma once
#include <string>

#include "core/base/List.h"

enum class OperationConditionType : int32_t;
enum class OperationFlag : int32_t;
enum class OperationTargetType : int32_t;
enum class OperationType : int32_t;
class Shape;

/// What the skill table says of one operation. Enums stand there as names, so that a wrong name costs one
/// skill and not the table.
struct OperationColumns {
    std::string TypeName, TargetTypeName, ConditionTypeName;
    List<std::string> FlagNames;
    OperationType Type{};
    OperationTargetType TargetType{};
    OperationConditionType ConditionType{};
    List<OperationFlag> Flags = New;

    std::string TargetSelectType;
    List<int> AreaOffsetMm = New;
    int RadiusMm = 0;
    int Width = 0;
    int Angle = 0;
    List<int> ForcedDirection = New;
    List<std::string> Values = New;
    List<int> ValueFactors = New;
    List<int> DelayMs = New;
    std::string State;
    int DurationMs = 0;
    int TickTimeMs = 0;
    int ReqSkillIndex = 0;
    List<std::string> ConditionValues = New;
    bool ReverseCheck = false;
    int HitChance = 0;
    int FireChance = 0;
    int MaxAccCount = 0;

    void describe(Shape& shape, const std::string& number);
};
