#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "platform/Bundle.h"
#include "platform/ModelAnimation.h"
#include "platform/ModelSkin.h"

/// What one model file says, shared by all models made from it. assets/models/README.md explains the text.
class ModelFile {
public:
    struct Bone {
        std::string name;
        int parent;   // before it in the list; -1: none
        Vec2 joint;   // as drawn, in scene units from the point between the feet
        float swing;  // how much it trails behind what carries it; 0: stiff
        Vec2 reach;   // from the joint towards its end, 1 / length long
    };
    struct Slot {
        std::string name;  // also the name of the picture that it shows at first
        int bone;
        bool changes;  // animations put other pictures into it
    };
    struct Pivot {
        std::string name;
        int bone;
        Vec2 point;
    };

    /// The pictures are named "skin/part". A mistake throws with the file's name and line.
    ModelFile(std::string_view text, const std::string& fileName,
              const std::vector<Shared<Sprite>>& pictures);

    std::vector<Bone> bones;
    std::vector<Slot> slots;  // back to front; the first is no slot, so that 0 can mean none
    std::vector<Pivot> pivots;
    std::vector<Shared<ModelSkin>> skins;  // the default skin first
    std::vector<ModelAnimation> animations;
    std::vector<std::string> components;  // classes of the game that stand beside the model

    const ModelAnimation* animation(std::string_view name) const;
    int slot(std::string_view name) const;
};

template <>
Shared<ModelFile> Bundle::load(std::string_view name);

// In templates: source="Ui/Craft/Jewel". A model that does not exist is an error.
class JsonReader;
void readValue(JsonReader& reader, Shared<ModelFile>& value);
