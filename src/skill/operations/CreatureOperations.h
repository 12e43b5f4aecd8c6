#pragma once
#include "skill/operations/BaseOperationRuntime.h"

// ---- Looks

/// Values: code name, model code, true to take it back at the end.
class ApplyModel : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    void Apply(const std::string& codeName, const std::string& modelCode) const;

    std::string lastCodeName;
    std::string lastModelCode;
};
/// Of a monster. Values: skin, true to take it back at the end.
class ApplySkin : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    void Apply(const std::string& skin) const;

    std::string lastModelCode;
};

// ---- What happens once

class Die : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
/// Negative states end.
class Cleanse : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
/// Positive states end.
class Dispel : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
/// Values: state, how many (0: all).
class ClearState : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
/// The boss's gauge begins to fill.
class RecoverBreakGuageFull : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
