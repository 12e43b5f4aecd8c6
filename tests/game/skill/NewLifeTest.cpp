/*
 * Follows a monster through death into its next life: its projectile goes at once, while a sticky
 * buff stays until the creature is set up again.
 */
#include "OperationTest.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "skill/operations/SkillProjectileData.h"

namespace {
class NewLifeTest : public OperationTest {};

TEST_F(NewLifeTest, NothingOfAMonstersLastLifeIsLeft) {
    Shared<SkillProjectileData> projectile = New;
    projectile->Index = 10;
    projectile->SkillIndex = {Skill};
    projectile->TickIntervalMs = {40};
    GameRoot::instance->SkillProjectileDataContainer.add(10, projectile);
    row->Flags = {OperationFlag::IsSticky};
    const auto buff = beginLasting(monster, OperationType::ModPower, {"100"});
    // The projectile is counted with the one who fires it, so the monster has to be the firer.
    firer = &monster;
    begin(monster, OperationType::CreateProjectile, {"10"});
    EXPECT_EQ(monster.SkillProjectileContainer->GetCurrentProjectileCount(10), 1);
    monster.Die();
    EXPECT_EQ(monster.SkillProjectileContainer->GetCurrentProjectileCount(10), 0);
    EXPECT_FALSE(buff->Expired) << "it is sticky";

    monster.InitUid();
    monster.StartInit();
    monster.UpdateCreature(40);
    EXPECT_TRUE(buff->Expired);
    // Back to the attack without the buff.
    EXPECT_EQ(monster.StatController->GetFinalStat(StatType::Attack), 500);
}
}  // namespace
