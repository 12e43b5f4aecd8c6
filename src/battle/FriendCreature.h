#pragma once
#include "core/base/Ref.h"
#include "platform/Component.h"

class BattleCreature;

/// A companion's body: it stays with the hero.
class FriendCreature : public Component {
public:
    void describe(ComponentType& type);

    Ref<BattleCreature> battleCreature;

    /// Of the table of companions.
    void InitFriendCreature(int index);
    void CreateBattleCreatureInfo(int creatureIndex);
    void AddFriendCamera();
    void Move();

protected:
    void onFixedStep() override { Move(); }

private:
    void ReadSteering();

    // The hero's steering, as far as it may go along.
    float axis = 0;
    float Yaxis = 0;
};
