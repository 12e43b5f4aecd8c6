#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "core/base/List.h"
#include "platform/Component.h"
#include "platform/ModelPose.h"

class DrawList;
struct Look;

/// A skeletal model: rigid parts on bones. A ModelRenderer beside it draws it in the scene, a ModelView
/// among the elements of a window.
class Model : public Component {
public:
    void describe(ComponentType& type);

    /// An object with a model, its renderer and its pivots, to be copied.
    static std::unique_ptr<SceneObject> createTemplate(const Shared<const ModelFile>& file, std::string name);

    /// Stands as drawn, in its first skin.
    void setFile(Shared<const ModelFile> file);

    // Skins and slots. Names match exactly.
    const std::vector<Shared<ModelSkin>>& skins() const { return file().skins; }
    const Shared<ModelSkin>& skin() const { return _skin; }
    /// False, and nothing changes, when there is none of that name.
    bool setSkin(std::string_view name);
    bool setSkin(const Shared<ModelSkin>& skin);
    static Shared<ModelSkin> newSkin(std::string name) { return make<ModelSkin>(std::move(name)); }
    /// 0 when the model has no such slot; nothing is ever shown in slot 0.
    int slot(std::string_view name) const { return file().slot(name); }
    void clearSlot(int slot);
    /// Every slot shows its first picture again.
    void resetSlots();

    // Track 0 is the body; higher tracks are drawn over it, with the bones that they move.
    const std::vector<ModelAnimation>& animations() const { return file().animations; }
    bool hasAnimation(std::string_view name) const { return file().animation(name); }
    float duration(std::string_view animation) const;
    /// An unknown animation is logged and leaves the running one alone.
    Shared<PlayedAnimation> play(int track, std::string_view name, bool loop);
    /// Delay 0: when the one before it ends, or ends its present round. Else so many seconds of that one.
    Shared<PlayedAnimation> queue(int track, std::string_view name, bool loop, float delay = 0);
    /// What runs, or came last and holds its end; none on an unused track.
    Shared<PlayedAnimation> current(int track) const { return _tracks.current(track); }
    /// Freezes the pose.
    void clearTracks() { _tracks.clear(); }
    /// Poses the model for this moment without waiting for the frame.
    void applyNow() { pose(0); }

    /// Replaces the operation that the event had.
    void onEvent(const std::string& name, std::function<void()> operation);

    /// A hidden model goes on where it was; else it comes back without animation.
    bool keepWhenHidden = false;

    void draw(DrawList& list, const Transform& place, Color color, const Look& look) const;

protected:
    void onAnimate() override;
    void onHidden() override;

private:
    struct ShownPart {
        const std::string* name = nullptr;
        ModelPart part;
    };

    const ModelFile& file() const;
    void show(int slot, const std::string* name);
    void pose(float seconds);
    void poseSlots();

    Shared<const ModelFile> _file;
    Shared<ModelSkin> _skin;
    std::vector<ShownPart> _parts;  // by slot
    ModelTracks _tracks;
    ModelPose _pose;
    List<Ref<SceneObject>> _pivots = New;  // as in the file
    Vec3 _ground;
    std::vector<std::pair<std::string, std::function<void()>>> _operations;
    std::vector<const std::string*> _events;
};
