/*
 * Dresses a model and plays its motions. What is to be worn is resolved to a code and the code to
 * a sprite, which PutOn stores in an Attachment. ApplyBaseAttachment then lays the stored
 * attachments over a copy of the present skin, which is how a new body keeps its weapon and wings.
 * SetUpSkeletonAnimation has to come first, since the rest works on the model that it finds.
 */
#include "battle/PlayerModel.h"

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "core/ResourcesManager.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/UserFriendCreatureData.h"
#include "growth/equipment/CostumeData.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "platform/Model.h"
#include "platform/ModelRenderer.h"
#include "platform/SceneObject.h"
#include "player/CharData.h"
#include "player/ItemData.h"

COMPONENT(PlayerModel);

namespace {
constexpr int FirstFriendWeapon = 11111;

// The code lookups below answer "None" for an unknown index, while a record may hold an empty
// text. Both mean that nothing is worn.
bool isNone(const std::string& code) {
    return code.empty() || code == "None";
}
Shared<Sprite> weaponSprite(const std::string& code) {
    return ResourcesManager::instance->LoadSprite("Sprites/Icon/weapon/" + code);
}
Shared<Sprite> wingSprite(const std::string& code, const char* side) {
    return ResourcesManager::instance->LoadSprite("Sprites/Model/wing/" + code + side);
}
// By what the player's record holds: the index of an item, or of a costume.
std::string itemCode(int index) {
    const auto item = GameRoot::instance->ItemDic.get(index);
    return item ? item->ItemCode : "None";
}
std::string costumeCode(int index) {
    const auto costume = GameRoot::instance->CostumeManager->CostumeDataDic.get(index);
    return costume ? costume->ModelCode : "None";
}
}  // namespace

const Dictionary<std::string, List<int>>& PlayerModel::SpriteData() {
    if (_spriteData) return _spriteData;
    // Makes the test above succeed from now on, so the table is read once for each model
    // component.
    _spriteData = New;
    for (const auto& row : GameRoot::instance->GetTableData<CostumeCustomData>("CostumeCustomTable")) {
        _spriteData.obtain(row->SpriteBundleName, row->SpriteOrder);
    }
    return _spriteData;
}

void PlayerModel::SetUpSkeletonAnimation(bool needRemain) {
    ModelSkeletonAnimation = object().getInChildren<Model>();
    MeshRenderer = object().getInChildren<ModelRenderer>();
    ModelSkeletonAnimation->keepWhenHidden = needRemain;
}

// ---- What it wears

void PlayerModel::UpdateSkeletonBody(int costume) {
    if (costume == 0) costume = GameRoot::instance->GetCharDataIntValue(CharData::BodyCostume);
    ModelSkeletonAnimation->setSkin(costumeCode(costume));
    ApplyBaseAttachment();
}

void PlayerModel::ApplyBaseAttachment() {
    // A fresh skin takes the parts, so the one that the model wears now is left as it was.
    const Shared<ModelSkin> skin = Model::newSkin("Custon_Skin");
    skin->addAll(*ModelSkeletonAnimation->skin());
    for (const Attachment* each : {&_weapon, &_wingL, &_wingR}) {
        // Slot 0 marks an attachment that was not put on yet, or wings that were taken off.
        if (each->slot != 0) skin->put(each->slot, each->name, each->part);
    }
    ModelSkeletonAnimation->setSkin(skin);
    ModelSkeletonAnimation->resetSlots();
    ModelSkeletonAnimation->applyNow();
    // Comes last, because setting the skin and resetting the slots could fill the wing slots
    // again.
    NeedWingImageNull();
}

void PlayerModel::PutOn(Attachment& attachment, const Shared<Sprite>& sprite) {
    const Model& model = *ModelSkeletonAnimation;
    attachment.slot = model.slot(attachment.name);
    // The part comes from the model's first skin, whatever costume is on, and gets the new sprite.
    // Nothing of it shows until ApplyBaseAttachment runs.
    attachment.part = model.skins()[0]->part(attachment.slot, attachment.name).withSprite(sprite);
}

void PlayerModel::UpdateSkeletonWeaponModel(int friendIndex) {
    if (friendIndex != 0) return UpdateSkeletonFriendWeaponModel(friendIndex);
    GameRoot& root = *GameRoot::instance;
    const std::string costume = costumeCode(root.GetCharDataIntValue(CharData::WeaponCostume));
    // A weapon costume goes before the weapon itself; the item's code is looked up only without
    // one.
    ShowWeapon(isNone(costume) ? itemCode(root.GetCharDataIntValue(CharData::EquipWeapon)) : costume);
}

void PlayerModel::UpdateSkeletonFriendWeaponModel(int friendIndex) {
    const FriendCreatureContainer& friends = *GameRoot::instance->FriendCreatureManager;
    const std::string costume = friends.GetWeaponCostumeCode(friendIndex);
    const auto owned = friends.UserFriendCreature.get(friendIndex);
    // A companion that is not owned counts as one without a weapon. Both get FirstFriendWeapon
    // unless a costume is set.
    const int weapon = owned ? owned->EquipWeapon : 0;
    ShowWeapon(isNone(costume) ? itemCode(weapon != 0 ? weapon : FirstFriendWeapon) : costume);
}

void PlayerModel::ShowWeapon(const std::string& code) {
    // Spares the loading of a sprite and the building of a skin when this code is already shown.
    if (code == _weaponCostumeCode) return;
    ChangeWeaponSkeletonModel(weaponSprite(code));
    _weaponCostumeCode = code;
}
void PlayerModel::ForcedUpdateSkeletonWeaponModel(const std::string& weapon) {
    ChangeWeaponSkeletonModel(weaponSprite(weapon));
}
void PlayerModel::ChangeWeaponSkeletonModel(Shared<Sprite> targetSprite) {
    if (!targetSprite) targetSprite = weaponSprite("Weapon_1_1_1");
    PutOn(_weapon, targetSprite);
    ApplyBaseAttachment();
}

void PlayerModel::UpdateSkeletonWingModel() {
    GameRoot& root = *GameRoot::instance;
    std::string code = costumeCode(root.GetCharDataIntValue(CharData::WingCostume));
    // The costume is stored as an index, but this entry is itself the code.
    if (isNone(code)) code = root.GetCharDataValue(CharData::EquipWing);
    // An empty text becomes "None", so that both compare alike with _wingCode. As that starts out
    // empty, the first call gets through even without wings and empties their slots.
    if (isNone(code)) code = "None";
    if (code == _wingCode) return;
    ForcedUpdateSkeletonWingModel(code);
    _wingCode = code;
}
void PlayerModel::ForcedUpdateSkeletonWingModel(const std::string& wing) {
    if (isNone(wing)) {
        ChangeWingSkeletonModel(nullptr, nullptr);
    } else {
        ChangeWingSkeletonModel(wingSprite(wing, "_L"), wingSprite(wing, "_R"));
    }
}
void PlayerModel::ChangeWingSkeletonModel(const Shared<Sprite>& targetSpriteL,
                                          const Shared<Sprite>& targetSpriteR) {
    // One missing sprite hides both wings. The default pictures below then only give PutOn
    // something to work with: ApplyBaseAttachment ends in NeedWingImageNull, which clears both
    // slots.
    IsNullWingImage = !targetSpriteL || !targetSpriteR;
    PutOn(_wingL, targetSpriteL ? targetSpriteL : wingSprite("Wing_1_1", "_L"));
    PutOn(_wingR, targetSpriteR ? targetSpriteR : wingSprite("Wing_1_1", "_R"));
    ApplyBaseAttachment();
}
void PlayerModel::NeedWingImageNull() {
    if (!IsNullWingImage) return;
    for (Attachment* wing : {&_wingL, &_wingR}) {
        // Keeps the next ApplyBaseAttachment from putting the wing on again. The slot to clear is
        // therefore looked up by name.
        wing->slot = 0;
        ModelSkeletonAnimation->clearSlot(ModelSkeletonAnimation->slot(wing->name));
    }
}

// ---- Its motions

void PlayerModel::ChangeAnimation(const std::string& motionName, float speed, bool Loop,
                                  bool forceChangeAni) {
    // The first call needs a track to work on. CurrentAniName is still empty then, so the block
    // below plays the motion once more with the wanted Loop.
    if (!AnimationTrack) AnimationTrack = ModelSkeletonAnimation->play(0, motionName, true);
    // A motion that is already on is not started over, unless that is forced.
    if (motionName != CurrentAniName || forceChangeAni) {
        CurrentAniName = motionName;
        AnimationTrack = ModelSkeletonAnimation->play(0, motionName, Loop);
    }
    if (speed != CurrentAniSpeed) {
        CurrentAniSpeed = speed;
        AnimationTrack->speed = speed;
    }
}
void PlayerModel::AddAnimation(const std::string& motionName, float delay, bool Loop, bool forceChangeAni) {
    if (!AnimationTrack) AnimationTrack = ModelSkeletonAnimation->play(0, "Idle", true);
    if (motionName == CurrentAniName && !forceChangeAni) return;
    // The queued motion counts as the current one from here on, though the one before it may still
    // be playing. GetCurrentAniName tells what really is on the track.
    CurrentAniName = motionName;
    ModelSkeletonAnimation->queue(0, motionName, Loop, delay);
}

float PlayerModel::GetAnimationDuration(const std::string& animationName) const {
    // Asked before SetUpSkeletonAnimation has found a model, this answers 0 as well.
    if (!ModelSkeletonAnimation) {
        DebugLog::LogWarning("AniList Null" + animationName);
        return 0;
    }
    for (const ModelAnimation& animation : GetAnimationList()) {
        if (animation.name == animationName) return animation.duration;
    }
    DebugLog::LogWarning("AniData Null" + animationName);
    return 0;
}
std::string PlayerModel::GetCurrentAniName() const {
    const auto playing = ModelSkeletonAnimation->current(0);
    return playing ? playing->name : "";
}
const std::vector<ModelAnimation>& PlayerModel::GetAnimationList() const {
    return ModelSkeletonAnimation->animations();
}
