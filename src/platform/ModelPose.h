#pragma once
#include <vector>

#include "platform/ModelTracks.h"

/// Where its bones stand in this moment. It moves on smoothly when the animation changes, and bones that
/// swing trail behind what carries them.
class ModelPose {
public:
    /// From where a point was drawn to where its bone has taken it.
    struct Place {
        Vec2 right{1, 0}, up{0, 1}, origin;
        Vec2 operator*(Vec2 p) const { return right * p.x + up * p.y + origin; }
    };

    /// As drawn.
    void rest(const ModelFile& file);
    /// `moved`: how far the whole model went since the last time, in its own directions.
    void follow(const ModelFile& file, const ModelTracks& tracks, float seconds, Vec2 moved);
    const Place& operator[](int bone) const { return _places[bone]; }

private:
    struct Swing {
        float angle = 0, speed = 0;
        float carrierTurn = 0;
        Vec2 joint;
    };
    void fade(float seconds);
    void place(const ModelFile& file, float seconds, Vec2 moved);

    std::vector<float> _values;  // BoneValues for each bone
    // By how much the last pose differed from the new animation's first: it fades away.
    std::vector<float> _left;
    float _fading = 0;
    int _version = 0;
    bool _moving = false;
    std::vector<Place> _places;
    std::vector<float> _turns;
    std::vector<Swing> _swings;
};
