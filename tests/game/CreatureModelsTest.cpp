/*
 * Finds the packed creatures on disk and checks that the battle can use them. A folder walk yields
 * names, and a name is turned into a live scene object. One test asks for animations, slots, skins
 * and pivots by name; the other plays the animations through and looks at the drawn vertices.
 */
#include <filesystem>

#include "GameTest.h"
#include "platform/Bundle.h"
#include "platform/Draw.h"
#include "platform/Files.h"
#include "platform/Model.h"
#include "platform/ModelRenderer.h"
#include "platform/Template.h"

class CreatureModelsTest : public GameTest {
protected:
    /// "Monster/tree" for all creatures that were packed.
    static std::vector<std::string> all() {
        const std::filesystem::path folder = Files::appFolder() + "/Datas/Creature";
        std::vector<std::string> names;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            // The path below the folder stays part of the name: make() opens the bundle by it, and
            // heroes are told by "Hero/".
            if (entry.is_regular_file()) names.push_back(entry.path().lexically_relative(folder));
        }
        return names;
    }
    static SceneObject& make(const std::string& name) {
        const auto bundle = Bundle::open(Files::appFolder() + "/Datas/Creature/" + name);
        // "Monster/tree" opens the bundle of that path, whose template bears the last part,
        // "tree".
        return bundle->load<Template>(std::filesystem::path(name).filename().string())->copy();
    }
};

TEST_F(CreatureModelsTest, EachHasWhatTheBattleAsksOfIt) {
    // Without creatures the loops would pass and check nothing.
    ASSERT_GE(all().size(), 7u);
    for (const std::string& name : all()) {
        SCOPED_TRACE(name);
        SceneObject& object = make(name);
        Model& model = *object.get<Model>();
        std::vector<std::string> animations = {"Idle", "Run",   "Attack", "Skill",
                                               "Stun", "Down1", "Down2",  "Down3"};
        if (name.starts_with("Hero/")) {
            // A slot that the model does not know is 0, and so is the duration of an unknown
            // animation below.
            for (const char* slot : {"Weapon", "WingL", "WingR"}) EXPECT_GT(model.slot(slot), 0) << slot;
            animations.insert(animations.end(), {"Dead", "Levelup", "Wing", "Wingskill", "Wing_Dead"});
            EXPECT_TRUE(model.setSkin("Grade1"));
        } else {
            EXPECT_TRUE(model.setSkin("A2"));
            EXPECT_TRUE(model.setSkin("A1"));
        }
        for (const std::string& animation : animations) EXPECT_GT(model.duration(animation), 0) << animation;
        for (const char* pivot : {"Hit", "Head", "Weapon", "ChargePivot"}) {
            EXPECT_TRUE(object.childNamed(pivot)) << pivot;
        }
    }
}

TEST_F(CreatureModelsTest, EachStaysInOnePieceWhateverItPlays) {
    for (const std::string& name : all()) {
        SCOPED_TRACE(name);
        SceneObject& object = make(name);
        Model& model = *object.get<Model>();
        for (const ModelAnimation& animation : model.animations()) {
            model.play(0, animation.name, true);
            for (float time = 0; time < animation.duration; time += 0.02f) {
                advance(0.02);
                DrawList list;
                object.get<ModelRenderer>()->draw(list);
                ASSERT_GT(list.vertices().size(), 8u);
                for (const DrawList::Vertex& vertex : list.vertices()) {
                    // ASSERT ends the test at the first stray vertex instead of reporting
                    // thousands. Allowed are x between -8 and 8 and y between -5 and 9.
                    ASSERT_LT(std::abs(vertex.x), 8) << animation.name;
                    ASSERT_LT(std::abs(vertex.y - 2), 7) << animation.name;
                }
            }
        }
        // Otherwise the frames for later creatures would go on moving this one.
        SceneObject::destroy(&object);
    }
}
