/*
 * Checks how ResourcesManager finds an asset by its path and what stays in its caches. The last
 * part of a path is the name inside a bundle; the part before it, and for effects and creatures
 * the lower-case name too, leads to the bundle. Tests place small bundles where the manager looks
 * by install(), load from them and then inspect the dictionaries of loaded bundles.
 */
#include "core/ResourcesManager.h"

#include "../GameTest.h"
#include "core/GameRoot.h"
#include "platform/BundleFormat.h"
#include "platform/Sprite.h"
#include "platform/Template.h"
#include "stage/CampaignDungeonManager.h"

namespace {
class ResourcesManagerTest : public GameTest {
protected:
    ResourcesManager& resources = *ResourcesManager::instance;
    void install(const std::string& bundle, const std::vector<PackedAsset>& assets) {
        Files::write(dataFolder() + "/Datas/" + bundle, packBundle(assets));
    }
    // Reads straight through the pointer, so it suits loaders that give an empty template for a
    // missing asset.
    static std::string nameOf(const Shared<Template>& found) { return found->original().name; }
};
}  // namespace

TEST_F(ResourcesManagerTest, PicturesComeFromTheAtlasOfTheirFolder) {
    std::filesystem::create_directories(dataFolder());
    // Through this link the shipped bundles appear at the path where install() would write. The
    // folder must exist before a link can be made in it.
    std::filesystem::create_directory_symlink(Files::appFolder() + "/Datas", dataFolder() + "/Datas");
    const auto key = resources.LoadSprite("Sprites/Icon/item/Lab_Key");
    ASSERT_TRUE(key);
    EXPECT_EQ(key->name, "Lab_Key");
    EXPECT_FALSE(resources.LoadSprite("Sprites/Icon/item/lab_key")) << "names of pictures mind their case";
    EXPECT_FALSE(resources.LoadSprite("Sprites/Icon/nowhere/Lab_Key"));
    EXPECT_FALSE(resources.LoadSprite("Lab_Key"));
    // The failed lookups above must leave no entry behind.
    EXPECT_TRUE(resources.SpriteAssetBundleDic.keys().sameElements({"Sprites/Icon/item"}));
    EXPECT_TRUE(resources.LoadSprite("Sprites/fieldmap/Meadow"));
    EXPECT_TRUE(resources.LoadSprite("Sprites/fieldmap/Marsh"));
    // The two entries are the item atlas and one field; keeping both fields would make three.
    EXPECT_EQ(resources.SpriteAssetBundleDic.count(), 2) << "only the latest field stays in memory";

    GameRoot::usePatchFile = false;
    EXPECT_FALSE(resources.LoadAudio("Sounds/Touch"));
    EXPECT_TRUE(resources.LoadSprite("Ui/Kit/button-gold"));
}

TEST_F(ResourcesManagerTest, VariantsOfAMonsterShareABundle) {
    // Monster bundles drop the number: Slime1 and Slime2 both come from "slime". Heroes keep it,
    // so Fox1 comes from "fox1", and three models need two bundles.
    install("Creature/Monster/slime",
            {{"Slime1", "<Object name='one'/>"}, {"Slime2", "<Object name='two'/>"}});
    install("Creature/Hero/fox1", {{"Fox1", "<Object name='fox'/>"}});
    EXPECT_EQ(nameOf(resources.LoadCreatureModel("Creature/Monster/Slime1")), "one");
    EXPECT_EQ(nameOf(resources.LoadCreatureModel("Creature/Monster/Slime2")), "two");
    EXPECT_EQ(nameOf(resources.LoadCreatureModel("Creature/Hero/Fox1")), "fox");
    EXPECT_EQ(resources.CreatureAssetBundleDic.count(), 2);
    // A missing creature still gives a template, one without components, so callers get no null
    // here.
    EXPECT_TRUE(resources.LoadCreatureModel("Creature/Monster/Ghost")->original().components().empty());
}

TEST_F(ResourcesManagerTest, AMissingBundleIsLookedForAgain) {
    EXPECT_FALSE(resources.LoadSprite("Sprites/fieldmap/Shore"));
    EXPECT_EQ(nameOf(resources.LoadEffect("Effect/Hit/Spark")), "");
    // The bundle arrives after the first miss. Had the miss been remembered, the second load would
    // still find nothing.
    install("Effect/Hit/spark", {{"Spark", "<Object name='spark'/>"}});
    EXPECT_EQ(nameOf(resources.LoadEffect("Effect/Hit/Spark")), "spark");
    // This bundle exists but lacks the picture: the load gives nothing, yet the bundle stays
    // cached.
    install("logo", {{"Other", ""}});
    EXPECT_FALSE(resources.LoadSprite("Logo/Fox"));
    EXPECT_TRUE(resources.SpriteAssetBundleDic.contains("logo"));
}

TEST_F(ResourcesManagerTest, KeepsModelsThatComeBack) {
    SceneObject& pool = SceneObject::create("pool");
    auto& stage = pool.add<CampaignDungeonManager>();
    // The pool must be set before a model is returned, because the model becomes its child. It is
    // also switched off and queued under the given index.
    stage.MonsterModelPool = &pool;
    CampaignDungeonManager::Instance = &stage;
    SceneObject& model = SceneObject::create("model");
    resources.ReturnModelPrefab(5, &model);
    EXPECT_EQ(model.parent(), &pool);
    EXPECT_FALSE(model.isActive());
    EXPECT_EQ(resources.MonsterModelPoolingQueue.at(5).count(), 1);
}
