/*
 * Builds cameras, a fade canvas and a field background from small inline templates and checks how
 * they answer to a stage row. Each test copies its own template and takes the controller out of
 * the copy, then calls it directly and reads the sizes, targets or colours left behind. Several
 * values outlive a call, such as the default camera size, the boss target and the chosen filter,
 * so the order of calls within a test matters. Time passes only where a test calls frame or
 * advance.
 */
#include "../TablesTest.h"
#include "dungeons/StarTowerDataContainer.h"
#include "platform/CameraRig.h"
#include "platform/Image.h"
#include "platform/Plain.h"
#include "platform/SpriteRenderer.h"
#include "platform/Template.h"
#include "presentation/BattleFieldMapController.h"
#include "presentation/CameraController.h"
#include "presentation/CameraEffectController.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "ui/SpriteSelecter.h"
#include "ui/UIManager.h"

namespace {
class BattleCameraTest : public TablesTest {
protected:
    // Reads the text as a template, copies it and returns the first T found in the copy. The
    // result is dereferenced at once, so the text must hold a T.
    template <class T>
    static T& copyOf(const char* text) {
        return *Template::read("BattleCameraTest.xml", text)->copy().getInChildren<T>();
    }
    // The main camera begins at size 8 under the rig, and the tests count on that number when they
    // expect a size of 8 or a multiple of it.
    static CameraController& cameras() {
        return copyOf<CameraController>(R"(
            <CameraController>
                <CameraRig name="Rig"><Camera name="MainCamera" size="8"/></CameraRig>
                <Camera name="UICamera" layers='["Ui"]'/>
                <Camera name="MinimapCamera" layers='["Minimap"]'/>
            </CameraController>)");
    }
    // A field of 20 by 12. It names neither a map nor a filter, so a test that needs one sets it
    // on the returned row.
    static Shared<CampaignDungeonData> stage(bool zoomDefault) {
        const auto row = make<CampaignDungeonData>();
        row->FieldMapSize = {20, 12};
        row->MaxZoomOutRatio = 1.5f;
        row->ZoomDefault = zoomDefault;
        return row;
    }
};

TEST_F(BattleCameraTest, FitsTheField) {
    CameraController& camera = cameras();
    struct {
        bool zoomDefault;
        float size;
        bool zoomsToFit;
    } const cases[] = {{true, 11.4f, false}, {false, 8, true}};
    // Both cases run on the same camera, so the second also shows that the first leaves nothing
    // behind. It must stay last: the zoom checks below start from its size of 8 and its zoom to
    // fit.
    for (const auto& each : cases) {
        camera.SetCameraBoundaries(stage(each.zoomDefault));
        EXPECT_FLOAT_EQ(camera.MainCamera->size, each.size);
        EXPECT_FLOAT_EQ(camera.UICamera->size, each.size);
        EXPECT_FLOAT_EQ(CameraController::DefaultCameraSize, each.size);
        EXPECT_EQ(camera.Rig->zoomToFit, each.zoomsToFit);
    }
    // While the camera may move, the factor changes how far the rig can zoom out and leaves the
    // size at 8.
    camera.SetZoomFactor(1.3f);
    EXPECT_NEAR(camera.Rig->maxZoomOut, 1.385f, 0.001f);
    EXPECT_EQ(camera.MainCamera->size, 8);
    // With a camera that can't move, the same factor goes straight into the size: 8 * 1.3 = 10.4.
    camera.CanCameraMove = false;
    camera.SetZoomFactor(1.3f);
    EXPECT_FLOAT_EQ(camera.MainCamera->size, 10.4f);

    EXPECT_EQ(camera.MinimapCamera->size, 15);
    // The same kind of stage gets a wider minimap, 25 instead of 15, once a star tower index is
    // set. The index has to be set before the boundaries are, as they are what sizes the minimap.
    GameRoot::instance->StarTowerManager->InStarTowerIndex = 3;
    camera.SetCameraBoundaries(stage(false));
    EXPECT_EQ(camera.MinimapCamera->size, 25);
}

TEST_F(BattleCameraTest, KeepsABossInSightUntilItIsGone) {
    CameraController& camera = cameras();
    const Ref<SceneObject> boss = &SceneObject::create("boss");
    camera.SetBossCamera(boss, {2, -1});
    ASSERT_TRUE(camera.Rig->hasTarget(boss));
    EXPECT_EQ(camera.Rig->targets()[0].offset, (Vec2{2, -1}));
    camera.SetBossCamera(nullptr, nullptr);
    EXPECT_TRUE(camera.Rig->targets().empty());

    // The boss is destroyed while it is still a target. Clearing afterwards must remove the target
    // although its object is gone, or the rig would keep an entry that leads nowhere.
    camera.SetBossCamera(boss, {0, 0});
    SceneObject::destroy(boss);
    frame();
    camera.SetBossCamera(nullptr, nullptr);
    EXPECT_TRUE(camera.Rig->targets().empty());
    EXPECT_FALSE(camera.BossObject);
}

TEST_F(BattleCameraTest, FadesToHalfBlackAndStaysThere) {
    CameraEffectController& effects = copyOf<CameraEffectController>("<Canvas><CameraEffects/></Canvas>");
    effects.StartFade(false, 3);
    // The black grows at the pace of a full fade in 3 seconds, so after 1.4 seconds it is at 1.4 /
    // 3, about 0.47. It reaches the limit of 0.5 at 1.5 seconds, which is why the next check waits
    // far beyond that.
    advance(1.4);
    EXPECT_NEAR(effects.BlackImage->color.a, 1.4f / 3, 0.01f);
    advance(5);
    EXPECT_NEAR(effects.BlackImage->color.a, 0.5f, 0.01f);
    EXPECT_TRUE(effects.BlackImage->isShown());
    // No time passes between this call and the check, so the image has to be hidden at once and
    // not fade out.
    effects.EndFade();
    EXPECT_FALSE(effects.BlackImage->isShown());
}

TEST_F(BattleCameraTest, TheFieldIsDrawnInItsSizeAndTheFilterStays) {
    // The field controller is never handed this manager, yet SetFilterTexture changes its image
    // list, so the canvas must exist before the filter is set.
    UIManager& ui = copyOf<UIManager>(R"(
        <Canvas with="UIManager">
            <WindowLayers/>
            <Image name="FilterImageList" with="SpriteSelecter" SpriteList='[{"Name":"Dusk","Sprite":"Ui/Battle/filter-dusk"}]'/>
        </Canvas>)");
    BattleFieldMapController& field = copyOf<BattleFieldMapController>(
        "<BattleFieldMapController name='BackGround' with='SpriteRenderer' SpriteRenderer='BackGround'/>");
    const auto row = stage(false);
    row->BattleFieldMap = "Meadow";
    field.SetFieldMapImage(row);
    // The sprite is drawn at twice the row's field size: 20 by 12 becomes 40 by 24.
    EXPECT_EQ(field.SpriteRenderer->size, (Vec2{40, 24}));
    EXPECT_TRUE(field.SpriteRenderer->sprite);

    // The list calls it "Dusk", so the name has to match whatever its case. The second call brings
    // a row without a filter and must leave the earlier picture in place.
    row->BattleFieldCameraFilter = "DUSK";
    field.SetFilterTexture(row);
    field.SetFilterTexture(stage(false));
    EXPECT_EQ(ui.FilterImageList->object().get<Image>()->sprite->name, "filter-dusk");

    // The break darkens the field to black in about a second and its end brings the colour back.
    // Red stands for the brightness here, and the tolerance of 0.03 leaves room for the last
    // frame.
    field.startRoutine(field.SetBreakTime());
    advance(1.1);
    EXPECT_NEAR(field.SpriteRenderer->color.r, 0, 0.03f);
    field.startRoutine(field.EndBreakTime());
    advance(1.1);
    EXPECT_NEAR(field.SpriteRenderer->color.r, 1, 0.03f);
}
}  // namespace
