#pragma once
#include "core/Vector3.h"
#include "presentation/EffectData.h"
#include "presentation/EffectPool.h"

struct BulletData;

/// One row of the effect tables on its way to the screen: a shake, sounds, and an effect at its place. The
/// moments of skills differ in what they change of it before it is shown.
struct OperationEffect {
    /// Says which places the names in the row mean.
    enum Moment { FireSkill, Reservation, Approach, Operation, Projectile };

    /// A place that was recorded when the skill was fired.
    struct Ground {
        std::string name;
        Utility::Vector3 position;
    };

    OperationEffect(Moment moment, Shared<EffectData> row, const Ref<BattleCreature>& firedCreature,
                    const Ref<BattleCreature>& subject);
    /// The hero's basic attacks look like the equipped bullet.
    void UseBullet(std::string BulletData::*bulletPath);
    /// It moves with the operation's target, and looks where the operation is forced to.
    void BelongTo(const Shared<OperationInfo>& operation);
    /// None when the row has only sounds.
    Ref<SceneObject> Show();

    Moment moment;
    Shared<EffectData> row;
    Ref<BattleCreature> firedCreature;
    Ref<BattleCreature> subject;  // whom "Target" means
    std::string path;
    std::vector<Ground> grounds;
    List<int> areaOffset;  // in thousandths
    Utility::Vector3 direction;
    bool follows;
    Ref<BattleCreature> followed;
    int approachMs = 0;
    EffectLife life;

private:
    void Shake() const;
    void PlaySounds();
    void ReturnSounds() const;
    void FindPlace();
    void StandOn(const Ref<SceneObject>& target, const Ref<BattleCreature>& owner);
    void AddOffsets();
    Vec3 ApproachDirection() const;
    void Place(EffectParticleManager& effect) const;
    void Follow(EffectParticleManager& effect) const;

    Vec3 _offset;
    Vec3 _point;
    float _ground = 0;
    Ref<SceneObject> _target;      // where the point was taken from
    Ref<BattleCreature> _besides;  // who stands there
};
