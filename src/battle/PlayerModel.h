#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Ref.h"
#include "platform/Component.h"
#include "platform/ModelSkin.h"

class Model;
struct ModelAnimation;
class ModelRenderer;
class PlayedAnimation;
struct Sprite;

/// The model of the hero or of a companion: its costume, its weapon and its wings.
///
/// Weapon and wings are pictures of items put on the model's own parts. Every change of the skin puts them on
/// again.
class PlayerModel : public Component {
public:
    Ref<Model> ModelSkeletonAnimation;
    Ref<ModelRenderer> MeshRenderer;
    std::string CurrentAniName;
    float CurrentAniSpeed = 1;
    Shared<PlayedAnimation> AnimationTrack;
    /// In which order the pictures of a costume belong on its renderers, by its model.
    const Dictionary<std::string, List<int>>& SpriteData();

    /// needRemain: it goes on where it was when it is shown again.
    void SetUpSkeletonAnimation(bool needRemain);
    const Ref<Model>& ApplySkeletonAnimation() const { return ModelSkeletonAnimation; }
    const Ref<ModelRenderer>& GetMeshRenderer() const { return MeshRenderer; }

    // ---- What it wears. 0: what the player's record says.
    void UpdateSkeletonBody(int costume);
    void ForcedUpdateSkeletonBody(int costume) { UpdateSkeletonBody(costume); }
    void ApplyBaseAttachment();

    /// friendIndex 0: the hero's weapon.
    void UpdateSkeletonWeaponModel(int friendIndex);
    void UpdateSkeletonFriendWeaponModel(int friendIndex);
    void ForcedUpdateSkeletonWeaponModel(const std::string& weapon);
    void ChangeWeaponSkeletonModel(Shared<Sprite> targetSprite);

    void UpdateSkeletonWingModel();
    void ForcedUpdateSkeletonWingModel(const std::string& wing);
    void ChangeWingSkeletonModel(const Shared<Sprite>& targetSpriteL, const Shared<Sprite>& targetSpriteR);
    void NeedWingImageNull();

    // ---- Its motions
    void ChangeAnimation(const std::string& motionName, float speed, bool Loop, bool forceChangeAni);
    void AddAnimation(const std::string& motionName, float delay, bool Loop, bool forceChangeAni);
    /// 0 for an unknown one.
    float GetAnimationDuration(const std::string& animationName) const;
    std::string GetCurrentAniName() const;
    const std::vector<ModelAnimation>& GetAnimationList() const;

private:
    /// A part of the model that shows a picture of an item.
    struct Attachment {
        const char* name;
        int slot = 0;  // 0: not shown
        ModelPart part;
    };
    void ShowWeapon(const std::string& code);
    void PutOn(Attachment& attachment, const Shared<Sprite>& sprite);

    Attachment _weapon{"Weapon"}, _wingL{"WingL"}, _wingR{"WingR"};
    bool IsNullWingImage = false;
    std::string _weaponCostumeCode, _wingCode;  // what it shows now
    Dictionary<std::string, List<int>> _spriteData;
};
