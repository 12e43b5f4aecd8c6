/*
 * Holds the marker template and sprites of the small map and offers them through one shared
 * instance.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/RowTemplate.h"

struct Sprite;
class SpriteRenderer;

/// The marks of creatures on the small map.
class MinimapController : public Component {
public:
    static inline Static<Ref<MinimapController>> Instance;
    void describe(ComponentType& type);

    RowTemplate<SpriteRenderer> MarkerObject;
    Shared<Sprite> playerMarker, friend1Marker, enemyMarker, eliteMarker;

protected:
    // If another is created later, Instance points to that one.
    void onCreated() override { Instance = this; }
};
