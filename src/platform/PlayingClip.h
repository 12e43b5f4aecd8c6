#pragma once
#include "core/base/Shared.h"
#include "platform/AudioClip.h"

/// One clip while it sounds. The sound device's thread calls add(); the game changes the rest only while
/// that thread is kept out.
class PlayingClip {
public:
    /// What loops begins in the middle of its own echo, so it fades in too.
    PlayingClip(Shared<AudioClip> clip, bool loop, float volume)
        : loop(loop), volume(volume), _clip(std::move(clip)), _reader(*_clip), _heard(loop ? 0 : volume) {}

    bool loop;
    /// Changes are spread over a few milliseconds, so that they don't click.
    float volume;
    /// Fades out at once and is over then.
    bool stopped = false;

    /// Adds the next frames to what others play.
    void add(float* stereo, int frames);
    bool isOver() const { return _over; }

private:
    const Shared<AudioClip> _clip;
    AudioClip::Reader _reader;
    float _heard;
    bool _over = false;
};

/// Keeps what many clips add up to within -1..1: quiet passages stay as they are, loud ones bend.
void limit(float* samples, int count);
