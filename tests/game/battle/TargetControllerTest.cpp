/*
 * Checks which tagged scene objects a TargetController returns for a given origin, target type,
 * count and range. The objects stand on the x axis at fixed places, and each case joins the found
 * names in the order they come back.
 */
#include "battle/TargetController.h"

#include "../GameTest.h"

class TargetControllerTest : public GameTest {};

TEST_F(TargetControllerTest, FindsTheTaggedWithinReach) {
    using enum TargetController::TargetType;
    const auto put = [](const char* name, const char* tag, float x) -> SceneObject& {
        SceneObject& object = SceneObject::create(name);
        object.tag = tag;
        object.setPosition({x, 0, 0});
        return object;
    };
    SceneObject& self = put("self", "", 0);
    SceneObject& other = put("other", "", 5);
    const TargetController& targets = self.add<TargetController>();
    put("far", "Enemy", 9);
    put("near", "Enemy", 2);
    put("boss", "Boss", 4);
    // Inactive objects must not be found, though the tag fits.
    put("gone", "Enemy", 5).setActive(false);

    // A count of 0 means no limit, and the range matters just when checksRange is set. From other
    // at 5, near is 3 away and far 4, so a range of 4 finds near alone: the end itself is outside,
    // as with the boss at distance 1. When the origin is the controller's own object, the range
    // holds nothing back.
    const struct {
        const char* what;
        SceneObject* from;
        TargetController::TargetType type;
        int count, range;
        bool checksRange;
        std::string found;
    } cases[] = {
        {"all", &other, Enemy, 0, 3, false, "far near "},
        {"the first", &other, Enemy, 1, 3, false, "far "},
        {"within reach", &other, Enemy, 0, 4, true, "near "},
        {"not at its very end", &other, Boss, 0, 1, true, ""},
        {"near itself all are", &self, Enemy, 0, 1, true, "far near "},
        {"nobody", &other, Myself, 0, 9, false, ""},
    };
    for (const auto& each : cases) {
        std::string found;
        for (const auto& target :
             targets.GetEnemyTarget(each.from, each.type, each.count, each.range, each.checksRange)) {
            found += target->name + " ";
        }
        EXPECT_EQ(found, each.found) << each.what;
    }
}
