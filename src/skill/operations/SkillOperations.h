#pragma once
#include "skill/PassiveSkillContainer.h"
#include "skill/operations/BaseOperationRuntime.h"

// The first value is a skill.

class UseSkill : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};

/// Its holder has a passive skill meanwhile.
class UsePassiveSkill : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    Shared<PassiveSkillInfo> _passiveSkillInfoHolder;
};

/// Switches a passive skill on or off. The second value: true for on.
class EnablePassiveSkill : public BaseOperationRuntime, public IPassiveToggler {
public:
    int GetSkillIndex() override { return _skillIndexHolder; }
    bool GetEnabled() override { return _enabledHolder; }

protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    int _skillIndexHolder = 0;
    bool _enabledHolder = false;
};

/// The second value: levels.
class AddSkillLevel : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    int _skillIndex = 0;
    int _skillLevel = 0;
};

/// The skill that the second value names fires in its place.
class ChangeSkillByState : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    int fromSkillIndex = 0;  // 0: it changes nothing
};
