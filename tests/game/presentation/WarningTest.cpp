/*
 * Reserves operations of a monster against the hero and looks at the marks drawn on the ground for
 * them. An operation without an angle gives a circle, one with an angle of 90 or -90 around the
 * caster gives a line. Positions and sizes go in as millimetres and come out as scene units, a
 * thousand to one. The controller keeps pending marks in WarningList, and a mark whose time is
 * over is used again.
 */
#include "../battle/BattleTest.h"
#include "platform/Particles.h"
#include "platform/Template.h"
#include "presentation/WarningLineController.h"
#include "presentation/WarningObject.h"
#include "skill/operations/ReservedOperationInfo.h"

namespace {
class WarningTest : public BattleTest {
protected:
    WarningTest() : caster(addMonster({{StatType::MaxHp, 1000}}, {2000, 1000, 0})), hero(addHero()) {
        Template::read("WarningTest.xml", "<Warnings/>")->copy();
        warnings = &SceneObject::create().add<WarningLineController>();
    }
    /// Of an operation that the caster has fired at the hero.
    Shared<ReservedOperationInfo> reserve(int delay, int angle, OperationTargetType target) {
        const auto reserved = make<ReservedOperationInfo>();
        reserved->DelayTimeMs = delay;
        reserved->OperationInfo = New;
        OperationInfo& operation = *reserved->OperationInfo;
        operation.FiredInfo = New;
        operation.FiredInfo->FiredCreature = &caster;
        operation.FiredInfo->TargetCreature = &hero;
        operation.TargetType = target;
        operation.Angle = angle;
        operation.RadiusMm = 6000;
        return reserved;
    }
    // Takes the newest entry of the list, so it suits operations that do get a mark. Those that
    // get none are handed to the controller directly.
    WarningObject& mark(const Shared<ReservedOperationInfo>& reserved) {
        warnings->InstanceWarningObj(reserved);
        return *warnings->WarningList.last();
    }

    BattleCreature& caster;
    BattleCreature& hero;
    Ref<WarningLineController> warnings;
};

TEST_F(WarningTest, ACircleLiesWhereTheOperationWillStrikeUntilASecondAfter) {
    const auto reserved = reserve(2000, 0, OperationTargetType::Target);
    reserved->OperationInfo->AreaOffsetMm = {500, -500, 1000};
    hero.TransformController->Direction = {-1000, 0, 0};
    WarningObject& circle = mark(reserved);
    // The hero looks to the left, so the 500 ahead become -0.5; the -500 sideways stay -0.5, and
    // the height of 1000 is dropped.
    EXPECT_EQ(circle.object().position(), (Vec3{-0.5f, -0.5f, 0}));
    // The scale is the diameter: 2 * 6000 mm = 12.
    EXPECT_EQ(circle.object().scale(), (Vec3{12, 12, 1}));
    // The particles run at half speed to fill the delay of 2 s. With a delay of 0 further down
    // they keep the speed 1.
    EXPECT_EQ(circle.WarningParticles[0]->speed, 0.5f);
    advance(2.1);
    // The mark leaves the list when the operation strikes but stays visible for about a second
    // more, so the list alone does not tell what is on screen.
    EXPECT_TRUE(warnings->WarningList.isEmpty());
    EXPECT_TRUE(circle.object().isShown());
    advance(1);
    EXPECT_FALSE(circle.object().isShown());
    EXPECT_EQ(&mark(reserve(0, 0, OperationTargetType::Myself)), &circle) << "monsters share theirs";
    EXPECT_EQ(circle.WarningParticles[0]->speed, 1);
}

TEST_F(WarningTest, ACancelledOneGoesAtOnceAndTheHerosDeathEndsAll) {
    WarningObject& cancelled = mark(reserve(5000, 0, OperationTargetType::Target));
    WarningObject& other = mark(reserve(5000, 0, OperationTargetType::Target));
    cancelled.IsCanceled = true;
    // One frame is enough for a cancelled mark, while the other still has nearly 5 s to go.
    frame();
    EXPECT_FALSE(cancelled.object().isShown());
    EXPECT_TRUE(other.object().isShown());
    hero.StatController->SetHp(0);
    // Far less than the delay of 5 s, so it is the hero's death that takes the mark away.
    advance(1.1);
    EXPECT_FALSE(other.object().isShown());
}

TEST_F(WarningTest, ALinePointsFromTheCasterToItsTarget) {
    struct {
        Utility::Vector3 target;  // and the caster looks at it
        int angle;
        float turn;  // of a mark that points to the left
    } const cases[] = {{{-3000, 0, 0}, 90, 0},  {{3000, 0, 0}, 90, 180}, {{0, 3000, 0}, 90, 270},
                       {{0, -3000, 0}, 90, 90}, {{0, 3000, 0}, -90, 90}, {{0, -3000, 0}, -90, 270}};
    for (const auto& each : cases) {
        hero.TransformController->Position = caster.TransformController->Position + each.target;
        // Each target is 3000 away, so a third of it is a direction of length 1000.
        caster.TransformController->Direction = each.target / 3;
        const auto reserved = reserve(1000, each.angle, OperationTargetType::Myself);
        reserved->OperationInfo->Width = 800;
        const SceneObject& line = mark(reserved).object();
        // A line is as long as the radius, 6, and twice as wide as the given width: 2 * 800 mm =
        // 1.6.
        EXPECT_EQ(line.scale(), (Vec3{6, 1.6f, 1}));
        // The unturned mark points left, so 180 points right and 270 points up. For a target
        // above, an angle of -90 turns it by 90 instead, the opposite way.
        EXPECT_NEAR(line.rotation().degrees().z, each.turn, 0.1f) << each.target.ToString() << each.angle;
    }
    const int count = warnings->WarningList.count();
    // Neither a line around the target nor an angle of 45 gets a mark, so the count stays as the
    // loop left it.
    warnings->InstanceWarningObj(reserve(1000, 90, OperationTargetType::Target));
    warnings->InstanceWarningObj(reserve(1000, 45, OperationTargetType::Myself));
    EXPECT_EQ(warnings->WarningList.count(), count);
}
}  // namespace
