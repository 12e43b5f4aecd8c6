/*
 * Shows a single effect for one moment of a skill, with its camera shake and sounds. UseBullet and
 * BelongTo change the path, direction and followed creature, so they have to come before Show.
 * Show then finds a point from the row's position name, shifts it, places the pooled effect there
 * and sets it moving. Along the way life gathers what ReleaseEffect is given to end the effect.
 */
#include "presentation/OperationEffect.h"

#include "battle/BattleCreature.h"
#include "battle/TransformController.h"
#include "core/CreateVector3.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "growth/equipment/BulletData.h"
#include "growth/equipment/BulletDataContainer.h"
#include "platform/AudioClip.h"
#include "platform/CameraRig.h"
#include "platform/Sound.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CameraController.h"
#include "presentation/CreaturePivotData.h"
#include "presentation/EffectSystem.h"
#include "presentation/EffectTransformController.h"
#include "skill/operations/OperationInfo.h"

namespace {
// Nobody marks a name that has no meaning at a moment.
enum class Whose { Nobody, Fired, Subject };
/// The creature whose pivot is meant, and the one that stands in for a missing pivot.
struct Anchor {
    Whose pivot = Whose::Nobody;
    Whose otherwise = Whose::Nobody;
};
constexpr Anchor None;
constexpr Anchor Fired{Whose::Fired, Whose::Fired};
// The firing creature's pivot, but the subject itself where that pivot is missing.
constexpr Anchor FiredOrSubject{Whose::Fired, Whose::Subject};
constexpr Anchor Subject{Whose::Subject, Whose::Subject};

/// What the names in rows mean at each moment but that of projectiles.
const struct Place {
    const char* name;
    Ref<SceneObject> CreaturePivotData::*pivot;  // none: the creature itself
    // Indexed by the moment, so the order must match the values of Moment.
    std::array<Anchor, 4> anchors;
    const char* missing;  // worth a line in the log
} places[] = {
    {"Myself", nullptr, {Fired, Fired, Fired, Fired}, nullptr},
    {"Target", nullptr, {Subject, Subject, Subject, Subject}, nullptr},
    {"Weapon", &CreaturePivotData::Weapon, {FiredOrSubject, Fired, FiredOrSubject, Subject}, nullptr},
    {"Weapon2", &CreaturePivotData::Weapon2, {FiredOrSubject, Fired, FiredOrSubject, None}, nullptr},
    {"WeaponToPosition", &CreaturePivotData::Weapon, {None, None, FiredOrSubject, None}, nullptr},
    {"Hit", &CreaturePivotData::Hit, {FiredOrSubject, Subject, FiredOrSubject, Subject}, "Hit Object Null"},
    {"Charge",
     &CreaturePivotData::ChargePivot,
     {Fired, Subject, FiredOrSubject, Subject},
     "ChargePivot Object Null"},
};

// The height comes from the creature's logical position, not from its scene object.
float groundOf(const BattleCreature& creature) {
    return Vec3(creature.TransformController->Position).y;
}
}  // namespace

// The parameter row is moved away, so the later initialisers read this->row, which must be
// initialised before them. The firing creature must exist, because its direction is read here; the
// subject may be none.
OperationEffect::OperationEffect(Moment moment, Shared<EffectData> row,
                                 const Ref<BattleCreature>& firedCreature, const Ref<BattleCreature>& subject)
    : moment(moment),
      row(std::move(row)),
      firedCreature(firedCreature),
      subject(subject),
      path(this->row->EffectPath),
      direction(firedCreature->TransformController->Direction),
      follows(this->row->UpdatePosition || this->row->UpdateSpeed),
      followed(subject) {
    life.firedCreature = firedCreature;
    life.durationTime = this->row->DurationTime;
    life.DestroyOnBattleEnd = this->row->DestroyOnBattleEnd;
}

void OperationEffect::UseBullet(std::string BulletData::*bulletPath) {
    // For other creatures, or with no bullet equipped, the row's own path stays.
    if (!firedCreature->IsPlayer(false)) return;
    if (const auto bullet = GameRoot::instance->BulletManager->GetEquipedBulletData()) {
        path = (*bullet).*bulletPath;
    }
}
void OperationEffect::BelongTo(const Shared<OperationInfo>& operation) {
    // A forced direction near zero counts as none, and the firing creature's direction stays.
    if (!operation->ForcedDirection.approximatelyZero()) direction = operation->ForcedDirection;
    follows = follows || row->UpdateDirection;
    // This changes whom the effect follows; its place is still found from the subject.
    followed = operation->TargetCreature();
    life.operationInfo = operation;
}

Ref<SceneObject> OperationEffect::Show() {
    // Shake and sounds come before the effect is looked up, so a row without an effect path still
    // has both.
    Shake();
    PlaySounds();
    const Ref<EffectPool> pool = EffectPool::Instance;
    const Ref<EffectParticleManager> effect = path.empty() ? nullptr : pool->GetEffect(path);
    if (!effect) {
        // No ReleaseEffect will run with life in this case, so the sounds have to be given back
        // here.
        ReturnSounds();
        return nullptr;
    }
    // The order matters: the offsets shift the point found here, and Follow comes after Place
    // because a flight takes its start from where the object stands.
    FindPlace();
    AddOffsets();
    Place(*effect);
    Follow(*effect);
    GameManager::EffectSystem->startRoutine(pool->ReleaseEffect(path, effect, life));
    return effect->isShown() ? &effect->object() : nullptr;  // its life may be over already
}

void OperationEffect::Shake() const {
    const Ref<CameraController> camera = CameraController::Instance;
    if (row->CameraShake && EffectSystem::CanCameraShake && camera) camera->Rig->shake(row->ShakePresetName);
}

void OperationEffect::PlaySounds() {
    const Ref<AudioComponentPool> pool = AudioComponentPool::Instance;
    if (!pool) return;
    for (int i = 0; i < row->SoundPath.count(); ++i) {
        // The list of loop flags may be shorter than that of sounds: with 3 sounds and 1 flag,
        // only the first can loop.
        const bool isLoop = i < row->IsLoopSound.count() && row->IsLoopSound[i];
        if (const auto sound = pool->SpawnComponent(row->SoundPath[i], isLoop))
            life.audioComponent.add(sound);
    }
}
void OperationEffect::ReturnSounds() const {
    for (const auto& sound : life.audioComponent) {
        const Source& source = *sound->AudioSource;
        // A loop has no end of its own, so it gets the row's duration; other sounds get the length
        // of their clip.
        AudioComponentPool::Instance->Return(sound, source.loop ? row->DurationTime : source.clip->length);
    }
}

// ---- Its place

void OperationEffect::FindPlace() {
    const std::string& name = row->EffectPositionType;
    // Fixed places on the ground come first, so their names win over those of creatures' pivots.
    for (const Ground& ground : grounds) {
        if (name != ground.name) continue;
        _point = Vec3(ground.position);
        _ground = _point.y;
        if (moment == Approach && subject) _target = &subject->object();
        return;
    }
    // Projectiles know only the ground names, and the anchors have no entry for them.
    if (moment == Projectile) return DebugLog::LogWarning("EffectPositionType Null");

    const auto creature = [&](Whose whose) { return whose == Whose::Fired ? firedCreature : subject; };
    for (const auto& [placeName, pivot, anchors, missing] : places) {
        const Anchor anchor = anchors[moment];
        // A name that means nobody at this moment is passed over and ends in the lookup below the
        // loop.
        if (name != placeName || anchor.pivot == Whose::Nobody) continue;
        const Ref<BattleCreature> owner = creature(anchor.pivot);
        if (pivot && owner && owner->CreaturePivotData) {
            if (const Ref<SceneObject> found = (*owner->CreaturePivotData).*pivot)
                return StandOn(found, owner);
        }
        if (missing) DebugLog::LogWarning(missing);
        const Ref<BattleCreature> other = creature(anchor.otherwise);
        return StandOn(other ? &other->object() : nullptr, other);
    }
    // Names outside the table are looked up among the subject's own pivots.
    if (subject && subject->CreaturePivotData) {
        StandOn(subject->CreaturePivotData->GetPivotObject(name), subject);
    }
}
void OperationEffect::StandOn(const Ref<SceneObject>& target, const Ref<BattleCreature>& owner) {
    // Without a target the place stays as it was. With one, the owner must exist too, since its
    // ground is read.
    if (!target) return;
    _target = target;
    _besides = owner;
    _point = target->worldPosition();
    _ground = groundOf(*owner);
}

void OperationEffect::AddOffsets() {
    if (areaOffset && !areaOffset.isEmpty()) {
        Utility::Vector3 shift = CreateVector3::MakeUtilityVector3FromVector2ByInt1000(areaOffset);
        // A third value moves the point along the firing creature's direction, in thousandths:
        // 2000 adds twice that direction.
        if (areaOffset.count() > 2) {
            shift += firedCreature->TransformController->Direction * areaOffset[2] / 1000;
        }
        _point = _point + Vec3(shift);
        // The ground rises with the area's shift, but not with the row's own offset below, which
        // lifts only the effect.
        _ground += Vec3(shift).y;
    }
    // Kept apart from the point, because Follow hands it on to be added again at each step.
    _offset = CreateVector3::MakeVector3(row->AddedPosition, {});
    _point = _point + _offset;
}

/// From the target back to where it comes from.
Vec3 OperationEffect::ApproachDirection() const {
    if (!subject) return {};
    const bool fromWeapon = row->EffectPositionType.starts_with("Weapon") && _target;
    const Vec3 from =
        fromWeapon ? _target->worldPosition() : Vec3(firedCreature->TransformController->Position);
    // With the start at x 0 and the hit point at x 5, this gives -5 along x.
    return from + _offset - CreaturePivotData::HitPosition(*subject);
}

void OperationEffect::Place(EffectParticleManager& effect) const {
    SceneObject& object = effect.object();
    object.setWorldPosition(_point);
    if (row->UpdateDirection) {
        object.setWorldRotation(Rotation::look(moment == Approach ? ApproachDirection() : Vec3(direction)));
    }
    // An effect from the pool may still have the scale of an earlier row, and below only a scale
    // other than 1 is set.
    if (moment != Approach) object.setScale(1);
    const Vec3 scale = CreateVector3::MakeVector3(row->Scale, {1, 1, 1});
    if (scale != Vec3{1, 1, 1}) object.setScale(scale);
    effect.StandBy(moment == Approach ? subject : _besides, _ground);
}

void OperationEffect::Follow(EffectParticleManager& effect) const {
    EffectTransformController& follower = *effect.EffectTransformController;
    // An approach always needs the follower, which does the flying; at other moments it is set up
    // only when something is to be followed.
    if (moment == Approach) {
        follower.ApplyEffectData(_target, _offset, *row, approachMs, followed, firedCreature);
    } else if (follows) {
        follower.ApplyEffectData(_target, _offset, *row, followed, firedCreature);
    }
}
