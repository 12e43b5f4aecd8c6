#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Shared.h"
#include "platform/ModelFile.h"

/// One run of an animation. Changing it has an effect until another one has taken its place.
class PlayedAnimation {
public:
    std::string name;
    float duration = 0;  // seconds at speed 1; 0 when the model has no such animation
    float speed = 1;

    const ModelAnimation* animation() const { return _animation; }
    /// The moment of the animation to show.
    float moment() const;

private:
    friend class ModelTracks;
    const ModelAnimation* _animation = nullptr;
    bool _loop = false;
    float _time = 0;
    float _met = -1e-4f;  // events up to here were told; one may stand at 0
    float _startsAt = 0;  // in the time of the one before it
};

/// What a model plays: on each track one animation, and those that wait for its end.
class ModelTracks {
public:
    struct Track {
        int number;
        Shared<PlayedAnimation> now;
        std::vector<Shared<PlayedAnimation>> waiting;
    };

    Shared<PlayedAnimation> play(const ModelFile& file, int track, std::string_view name, bool loop);
    Shared<PlayedAnimation> queue(const ModelFile& file, int track, std::string_view name, bool loop,
                                  float delay);
    Shared<PlayedAnimation> current(int track) const;
    void clear() { _tracks.clear(); }

    /// Gives back the names of the events that were passed.
    void advance(float seconds, std::vector<const std::string*>& events);
    /// Lower numbers first.
    const std::vector<Track>& all() const { return _tracks; }
    /// Grows whenever another animation begins.
    int version() const { return _version; }

private:
    /// Without an animation, and logged, when the model has none of that name.
    static Shared<PlayedAnimation> find(const ModelFile& file, std::string_view name, bool loop);
    Track& track(int number);

    std::vector<Track> _tracks;
    int _version = 0;
};
