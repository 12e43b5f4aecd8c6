#pragma once
#include <string>

#include "core/base/Ref.h"
#include "core/base/Shared.h"
#include "platform/Component.h"

class Model;
class ModelRenderer;
class PlayedAnimation;

/// A monster's model: its skin and its motions.
class MonsterModel : public Component {
public:
    Ref<Model> ModelSkeletonAnimation;
    Ref<ModelRenderer> MeshRenderer;
    std::string CurrentAniName;
    float CurrentAniSpeed = 1;
    Shared<PlayedAnimation> AnimationTrack;

    void SetUpSkeletonAnimation();
    const Ref<Model>& ApplySkeletonAnimation() const { return ModelSkeletonAnimation; }
    const Ref<ModelRenderer>& GetMeshRenderer() const { return MeshRenderer; }
    /// Monsters are not drawn in sleep mode.
    void CheckMeshEnable();
    /// "A1" when it has no skin of that name.
    void ApplySkin(const std::string& codeName);
    void ChangeAnimation(const std::string& motionName, float speed, bool Loop = true);
    std::string GetCurrentAniName() const;
};
