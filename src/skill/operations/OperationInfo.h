#pragma once
#include "core/base/List.h"
#include "core/base/Ref.h"

class BattleCreature;

enum class OperationFlag : int32_t { None = 0, OverrideAllState = 10, IsSticky = 14 };

/// How an operation was fired.
struct FiredOperationInfo {
    Ref<BattleCreature> FiredCreature;
    bool IsBaseAttack = false;
};

/// One live operation.
struct OperationInfo {
    int64_t OperationUid = 0;
    List<OperationFlag> Flags;
    Shared<FiredOperationInfo> FiredInfo;

    Ref<BattleCreature> FiredCreature() const { return FiredInfo ? FiredInfo->FiredCreature : nullptr; }
    bool IsBaseAttack() const { return FiredInfo && FiredInfo->IsBaseAttack; }
    bool HasOperationFlag(OperationFlag flag) const { return Flags && Flags.contains(flag); }
};
