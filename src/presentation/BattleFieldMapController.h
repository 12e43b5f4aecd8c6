#pragma once
#include "platform/Component.h"

struct CampaignDungeonData;
class SpriteRenderer;

/// The ground of the battle.
class BattleFieldMapController : public Component {
public:
    void describe(ComponentType& type);

    Ref<::SpriteRenderer> SpriteRenderer;
    Ref<SceneObject> EnviEffect;  // leaves, fog or rain over the field

    void SetFieldMapImage(const Shared<CampaignDungeonData>& CampaignDungeonData);
    void SetFilterTexture(const Shared<CampaignDungeonData>& campaignDungeonData);

    // It darkens for a boss's break, and brightens again.
    Routine SetBreakTime();
    Routine EndBreakTime();

private:
    void SetBrightness(float to);
};
