/*
 * Checks how a loaded scene replaces the present one, and that a scene which cannot be found
 * leaves the present one standing.
 */
#include "GameTest.h"
#include "platform/SceneLoad.h"
#include "platform/Template.h"

class SceneLoadTest : public GameTest {};

TEST_F(SceneLoadTest, WaitsAtNineTenthsAndThenTakesOver) {
    setTemplateText("Scene/Next", "<Object><Object name='hero'/></Object>");
    const Ref<SceneObject> old = &SceneObject::create("old");
    const Ref<SceneObject> kept = &SceneObject::create("kept");
    kept->keepAcrossScenes();
    const Shared<SceneLoad> load = loadScene("Next");
    // Holds the load at 0.9, with the old scene still there; once it is true again, one frame
    // completes the change.
    load->allowActivation = false;
    EXPECT_EQ(load->progress, 0);
    advance(1);
    EXPECT_EQ(load->progress, 0.9f);
    EXPECT_TRUE(old);
    load->allowActivation = true;
    advance(0.02);
    EXPECT_TRUE(load->done && kept && !old);
    // Child 0 is the kept object; child 1 is the new scene, with hero inside.
    EXPECT_TRUE(Runtime::get().top().child(1).childNamed("hero"));
}

TEST_F(SceneLoadTest, AMissingSceneIsReportedOnceAndThePresentOneGoesOn) {
    const Ref<SceneObject> old = &SceneObject::create("old");
    loadScene("Nowhere");
    advance(0.1);
    EXPECT_EQ(takeFailures().size(), 1u);
    EXPECT_TRUE(old);
}
