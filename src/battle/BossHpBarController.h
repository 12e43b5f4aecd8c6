#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/Geometry.h"
#include "platform/RowTemplate.h"

class BattleCreature;
struct BossHpBarData;
struct BossTacticData;
class Image;
class Label;
struct OperationInfo;
struct SkillData;
class Slider;
class SliderController;

/// A boss on the screen: its health in bars that lie on each other, what it has taken in battles for a score,
/// and the gauge of its resistance. When that is empty, the boss breaks for a while.
class BossHpBarController : public Component {
public:
    static inline Static<Ref<BossHpBarController>> Instance;
    void describe(ComponentType& type);

    Ref<BattleCreature> BossCreature;         // none: no boss is shown
    Shared<::BossTacticData> BossTacticData;  // none: no gauge
    BigNumber TotalDamage;
    bool HasScore = false;
    bool ViewHpPercent = false;
    /// By chapter and stage.
    Dictionary<std::pair<int, int>, Shared<BossHpBarData>> hpBarDictionary = New;

    void ApplyHpBar(const Ref<BattleCreature>& battleCreature, bool HasScore, bool ViewHpPercent, int xOffset,
                    const Shared<::BossTacticData>& bossTacticData);
    void ClearBossHpBar();

    // ---- The score. The damage counts dividedValue times when that is 2 or more.
    void AddTotalDamage(int64_t damage, int64_t dividedValue);
    void AddTotalDamage(const BigNumber& damage, int64_t dividedValue);

    // ---- The gauge
    int CcGaugeMaxValue = 0;
    int CcGaugeCurrentValue = 0;
    int BreakCount = 0;
    /// A state of crowd control has taken hold.
    void ApplyCCGauge(const Shared<OperationInfo>& operationInfo);
    void ApplyCcGaugeByDamage(const Ref<BattleCreature>& attacker);
    void StartRecover();
    bool IsRecovering(int64_t time) const { return RecoverStartTime != 0 && time - RecoverStartTime <= 1000; }

protected:
    void onCreated() override;
    void onFixedStep() override;
    void onHidden() override;

private:
    void ReadBarTable();
    void SetSliderData(const BossHpBarData& row);
    Ref<SliderController> AddBar(Color color);
    void UpdateHp();
    void UpdateAllSlider(bool reset);
    void UpdateDamage(int64_t overDamage);
    void AddScore(const BigNumber& damage, int64_t dividedValue);
    void UpdateScore();
    Routine ChangeTextScale();

    void SetUpGauge();
    void SetGaugeMax(int value);
    void UpdateGauge();
    void UpdateRecoverGauge();
    void StartRefill();
    void EndBreakEffect();
    void Regen(int64_t currentTime);
    void UpdateLastCCSlider(bool reset);
    void ChangeCurrentCcGauge(int decValue);
    void StartBreak();

    RowTemplate<SliderController> Slider;
    Ref<Label> BossNameText, HpText, TotalScoreText;
    Ref<Image> BossIcon;
    Ref<SceneObject> TotalScoreBoard, CCGauge;
    Ref<::Slider> CCBarCurrent, CCBarLerp;

    List<Ref<SliderController>> sliderList = New;   // all of this boss
    List<Ref<SliderController>> sliderQueue = New;  // those that wait to be shown again
    Ref<SliderController> MainSlider;               // drains
    Ref<SliderController> SubSlider;                // lies behind it
    int64_t SliderMaxValue = 0;
    int HpBarCount = 0;  // still to go, the front one included; 0: open
    bool HpBarEnd = false;
    int colorIndex = 0;
    int64_t oldHp = 0;
    float scaleTimer = 0.1f;

    Shared<SkillData> skillData;               // what it does when it breaks
    Ref<BattleCreature> EventAppliedCreature;  // the boss, while it is broken
    bool InBreakEffect = false;
    // In milliseconds of the battle's clock; 0: never.
    int64_t CcGaugeEventStartTime = 0;
    int64_t RecoverStartTime = 0;
    int64_t lastRegenTime = 0;
    int lastCcBarValue = 0;
    float currentTimeCC = 0;
    float LerpTimeCC = 1;
};
