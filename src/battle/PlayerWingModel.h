#pragma once
#include "core/base/List.h"
#include "core/base/Ref.h"
#include "core/base/Shared.h"
#include "platform/Component.h"

struct Sprite;

/// The wings of a costume in several pictures, each on a renderer of its own beside the hero's model.
class PlayerWingModel : public Component {
public:
    void describe(ComponentType& type);

    Ref<SceneObject> WingSprite;           // the renderers are its children
    List<Shared<Sprite>> ModelCode = New;  // the pictures of the costume

    /// The object whose PlayerModel knows in which order the pictures belong.
    void SetUpParent(const Ref<SceneObject>& Parent) { _parent = Parent; }
    void UpdateWing();

private:
    Ref<SceneObject> _parent;
};
