#pragma once
#include "core/base/List.h"
#include "platform/Component.h"

class Label;
class Slider;

/// The counter of kills on the screen, with or without a goal.
class KillCountController : public Component {
public:
    static constexpr bool InElement = true;
    void describe(ComponentType& type);

    bool onKillCount = false;  // it counts

    /// killCountInfo: the goal comes first. OnlyUseCount: it isn't shown.
    void StartGlobalKillCount(const List<int>& killCountInfo, bool OnlyUseCount);
    void EndGlobalKillCount();
    void AddGlobalKillCount(int addCount);
    /// The number stays as it is.
    void StopUpdate() { stopUpdate = true; }
    void UpdateGlobalKillCount();
    int GetNowGlobalKillCount() const { return gKillCount; }
    bool IsOnGlobalKillCount() const { return onKillCount; }
    void StartKillCount();

protected:
    void onFixedStep() override;

private:
    Ref<Label> KillCounter;
    Ref<Slider> slider;
    List<int> KillCountInfo = {0};
    int gKillCount = 0;
    List<int> gKillCountInfo = {0};
    bool onlyUseCount = false;
    bool stopUpdate = false;
};
