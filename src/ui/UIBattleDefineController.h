#pragma once
#include "core/base/List.h"
#include "platform/Component.h"

enum class BattleUIType : int32_t;

/// The groups of the main screen that only some battles show.
class UIBattleDefineController : public Component {
public:
    void describe(ComponentType& type);
    void SetUpUI(const List<BattleUIType>& types);

private:
    Ref<SceneObject> MoonGroup, MiniMapGroup;
};
