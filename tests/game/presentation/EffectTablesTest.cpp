// What the tables say of effects, with the game's own tables and templates.
#include "../TablesTest.h"
#include "battle/CreatureData.h"
#include "core/ResourcesManager.h"
#include "platform/AudioClip.h"
#include "platform/Template.h"
#include "presentation/EffectData.h"
#include "presentation/EffectParticleManager.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationData.h"

namespace {
class EffectTablesTest : public TablesTest {
protected:
    /// Calls the operation with each row of all seven tables.
    template <class Operation>
    static void each(Operation operation) {
        const auto all = [&](const auto& rows) {
            for (const auto& [key, row] : rows) operation(*row);
        };
        const GameRoot& root = *GameRoot::instance;
        all(root.BeginFireSkillEffectDataContainer);
        all(root.BeginOperationEffectDataContainer);
        all(root.BeginProjectileEffectDataContainer);
        all(root.ReserveOperationEffectDataContainer);
        all(root.FireOperationEffectDataContainer);
        all(root.ObjectApproachEffectDataContainer);
        all(root.EndOperationEffectDataContainer);
    }
    static bool isEffect(const std::string& path) {
        return ResourcesManager::instance->LoadEffect(path)->original().get<EffectParticleManager>();
    }
    /// Its pictures lie in the plane in which it looks ahead, so that it is seen only when it is turned.
    static bool looksAhead(const SceneObject& effect) {
        for (const auto& child : effect.children()) {
            if (std::abs((child->rotation() * Vec3{1, 0, 0}).z) > 0.9f) return true;
        }
        return false;
    }
};

TEST_F(EffectTablesTest, EveryRowIsSeenAndHeard) {
    each([](const EffectData& row) {
        const std::string name =
            toText(row.SkillIndex) + "/" + toText(row.OperationNo) + " " + row.EffectPath;
        for (const std::string& path : row.SoundPath) {
            EXPECT_TRUE(ResourcesManager::instance->LoadAudio(path)) << name << ": " << path;
        }
        if (row.EffectPath.empty()) return;
        EXPECT_TRUE(isEffect(row.EffectPath)) << name;
        const Shared<Template> effect = ResourcesManager::instance->LoadEffect(row.EffectPath);
        EXPECT_EQ(looksAhead(effect->original()), row.UpdateDirection) << name;
    });
    for (const auto& [index, creature] : GameRoot::instance->CreatureDataContainer) {
        const std::string& path = creature->ForcedDeadEffectPath;
        EXPECT_TRUE(path.empty() || isEffect(path)) << "the death of " << index;
    }
}

// What arrives at once would lie there for the ten seconds of an effect without a time.
TEST_F(EffectTablesTest, WhatFliesTakesItsTime) {
    const GameRoot& root = *GameRoot::instance;
    for (const auto& [key, row] : root.ObjectApproachEffectDataContainer) {
        const auto operation = root.SkillDataContainer.at(key.first)->GetOperationDataNo(key.second);
        EXPECT_TRUE(operation->DelayMs.count() > 1 && operation->DelayMs[1] > 0)
            << key.first << " needs an OperationDelayMs" << key.second
            << " of [before, flight, flight for each 10 units]";
    }
}
}  // namespace
