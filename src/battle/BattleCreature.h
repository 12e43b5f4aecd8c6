#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

struct BattleCreatureCreateInfo;
struct BattleCreatureData;
struct CampaignDungeonData;
class Clips;
enum class CostumePart : int32_t;
struct CreatureData;
class CreaturePivotData;
class Enemy;
class EnemyHpBarComponent;
class Label;
enum class MaterialEffectType : int32_t;
class Model;
class ModelRenderer;
class MonsterModel;
class OperationController;
class PlayedAnimation;
class PlayerModel;
class SkillController;
struct SkillData;
class SkillProjectileContainer;
class Slider;
class SpriteRenderer;
class StatController;
class StateController;
class Template;
class TransformController;

/// One fighter: the hero, a companion, a monster or a boss.
///
/// It owns its controllers; they hold it by reference and are kept by nobody else. Whoever keeps a creature
/// keeps a Ref. Monsters come back from their pool as others: InitUid() makes every Ref from before none.
class BattleCreature : public Component {
public:
    BattleCreature();

    /// The hero has 0.
    int Uid = 0;
    int TeamType = 0;  // 1: the player's side, 2: monsters
    Shared<::CreatureData> CreatureData;
    Shared<BattleCreatureCreateInfo> CreateInfo;
    Shared<::OperationController> OperationController;
    Shared<::StatController> StatController;
    Shared<::BattleCreatureData> BattleCreatureData;
    Shared<::TransformController> TransformController;
    Shared<::StateController> StateController;
    Shared<::SkillProjectileContainer> SkillProjectileContainer;
    Shared<::SkillController> SkillController;
    Dictionary<int, int> SkillLevelDictionary = New;   // learned levels
    Dictionary<int, int> SkillChangeDictionary = New;  // the skill that takes another's place
    Ref<Enemy> enemy;                                  // a monster's body; the player's side has none
    Ref<BattleCreature> summonerCreature;
    /// Set by whoever makes it during a battle step: it takes part from the next one on.
    bool IsDelayedAddCreature = false;
    int ForcedSight = 0;

    // ---- Its life
    void InitUid();
    /// The hero and companions. Monsters call StartInit alone.
    void StartPlayer();
    void StartInit();
    void Init();
    void InitStat() { ResetHpMp(); }
    void ResetHpMp();
    void SetSummoner(const Ref<BattleCreature>& summoner) { summonerCreature = summoner; }
    void UpdateCreature(int deltaTimeMs);
    void UpdateTransform(int deltaTimeMs);
    void Die();
    void OnDied(const Ref<BattleCreature>& attacker, int skillIndex, int64_t operationUid);
    static void GiveHealPerKill(const Ref<BattleCreature>& attacker);
    static void GiveMpPerKill(const Ref<BattleCreature>& attacker);
    void ClearDataOnDestroy();
    void StopMyPassiveSkill();
    void CancelMyOperation(const Ref<BattleCreature>& targetCreature, bool passiveOnly, int skillIndex);

    // ---- What it is
    int CreatureIndex() const;
    bool IsPlayer(bool includeFriend) const;
    bool IsFriend() const;
    /// Driven by the game.
    bool IsAi() const;
    bool IsAlive() const;
    bool CanTargetedByEnemy() const;
    /// A developer's switch keeps it from attacking.
    bool isDummy() const;

    // ---- Skills
    List<int> GetSkillIndexList(bool includeExtra, bool includeBaseAttack) const;
    int GetUserSkillLevel(int skillIndex);
    int GetUserSkillLevel(const SkillData& skillData);
    void AddSkillLevel(int skillIndex, int skillLevel);
    void SetSkillLevelData(int skillIndex, int skillLevel) {
        SkillLevelDictionary.set(skillIndex, skillLevel);
    }
    void SetSkillLevelData(const std::string& skillIndex, const std::string& skillLevel);
    void InitSkillLevelData();
    void InitSkillSlotData();
    void UpdateSkillLevelBonus();
    /// All that the player owns and that makes the hero stronger.
    void InitEquipOptionData();

    // ---- A monster that sees the player
    bool IsPlayerInSight(Vec3 OwnerPos, Vec3 PlayerPos, int currentSight);
    void SetChaseState();

    // ---- The model
    Ref<SceneObject> ModelPrefab;
    Ref<Model> CreatureSkeletonAnimation;
    Ref<::CreaturePivotData> CreaturePivotData;
    Ref<::MonsterModel> MonsterModel;
    Ref<PlayerModel> _PlayerModel;
    Ref<ModelRenderer> ModelMeshRenderer;
    Ref<SpriteRenderer> marker;
    Vec3 ModelOffset;
    int LastCreatureIndex = 0;  // whose monster model is loaded
    bool IsFlip = false;
    /// Other than the creature's own model, when given.
    void ApplyModel(const std::string& forcedCodeName, const std::string& forcedModelCode);
    static Shared<Template> LoadMonsterPrefab(const std::string& Code, bool skeletal);
    void AddMiniMapMarker();
    void UpdateFlipX();
    /// Who stands further down stands in front.
    static int OrderAt(float ground) { return static_cast<int>(-ground * 100); }
    void UpdatePlayerModel(CostumePart Part);
    void UpdateFriendModel(CostumePart Part, int costumeIndex);
    void ChangeWeapon();
    void ChangeWing();
    static void EquipCostume(int costumeIndex, bool firstEquip, bool EquipAtReward);
    static void ReleaseCostume(CostumePart part);

    // ---- Its motions
    std::string CurrentAniName;
    float CurrentAniSpeed = 0;
    float animationTimeScale = 1;
    float MultiedMoveSpeed = 0;
    float MultiedSpeed = 0;
    Shared<PlayedAnimation> AnimationTrack;
    void UpdateAnimator();
    void ChangeSkeletonAnimation(const std::string& motionName, float forcedDuration, bool IsLoop,
                                 bool IsInfinite);
    void ChangeSpeedAnimation(float speed);
    /// It can attack, at any speed, and run.
    static bool CheckAnimations(const Clips& animator);
    void StartDownMotion(float duration, bool isInfinite);
    void StartWakeUp();

    // ---- How hits show
    std::string DeadEffect;
    Ref<SceneObject> hpBar;  // its own, or the boss's on the screen
    Ref<Slider> hpBarSlider;
    Ref<Label> NameText;
    float DmgTextPosition = 0.5f;  // how high the next number stands
    bool WaitDmgTextReset = false;
    // How many effects make the whole creature look so.
    Dictionary<MaterialEffectType, int> MaterialEffectStack = New;
    int MaterialStack = 0;
    int FrozenStack = 0;
    void OnDamage(bool isBigDamage);
    Routine HpBarControl();
    Routine DamageTextControl();

private:
    static inline Static<int> newUid = 1;

    void InitMonster(const CampaignDungeonData& dungeon);
    void InitHpBar();
    void InitBossHpBar(const CampaignDungeonData& dungeon);
    void MonsterDied();
    void ApplyPlayerModel();
    void ApplyMonsterModel(const std::string& forcedCodeName, const std::string& forcedModelCode);
    void SetUpPivots();
    void ShowDamage(bool isBigDamage);
    int ElementSkillLevel(const std::string& attribute);
    int StoneLevel(int skillIndex);

    static constexpr float hpbarUpdate = 3;
    float hpbarElapsed = 0;
    int hpbarCount = 0;
    RoutineHandle _damageTextReset;
    Ref<EnemyHpBarComponent> _enemyHpBar;  // its own, also while it shows the boss's
};
