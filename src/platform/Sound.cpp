/*
 * Plays the sources' clips by mixing them into the buffer that SDL asks for. play() appends an
 * entry to a shared list and stop() only marks entries; followSources, hooked into the Animate
 * phase, refreshes the volumes and erases what has ended. The device's callback reads the same
 * list on another thread, so each change to it is made under DeviceLock.
 */
#include "platform/Sound.h"

#include <SDL.h>

#include "core/base/Static.h"
#include "platform/ComponentTypeOf.h"
#include "platform/Log.h"
#include "platform/PlayingClip.h"
#include "platform/Runtime.h"

COMPONENT(Source);
void Source::describe(ComponentType& type) {
    type.FIELDS(clip, loop, volume, group);
}

namespace {
constexpr float Silence = -80;
// The player may raise each group by 5 dB, and many sounds meet: peaks are rounded off.
constexpr float Headroom = 0.7f;

struct Playing {
    Ref<Source> source;
    double end;  // by the frames' time, so that it does not depend on the device
    std::unique_ptr<PlayingClip> clip;
};

Static<std::array<float, 4>> levels;
std::vector<Playing> playing;
SDL_AudioDeviceID device = 0;

/// Keeps the device's thread out. Only this thread adds and removes what that one plays.
struct DeviceLock {
    DeviceLock() {
        if (device) SDL_LockAudioDevice(device);
    }
    ~DeviceLock() {
        if (device) SDL_UnlockAudioDevice(device);
    }
};

/// The one place that another thread enters.
void fillDevice(void*, Uint8* bytes, int size) {
    auto* samples = reinterpret_cast<float*>(bytes);
    // In stereo a frame is two floats: 8192 bytes are 2048 samples, and add() is told 1024 frames.
    const int count = size / static_cast<int>(sizeof(float));
    // SDL expects the callback to fill the whole buffer, also when nothing plays.
    std::fill_n(samples, count, 0.0f);
    for (const Playing& one : playing) one.clip->add(samples, count / 2);
    limit(samples, count);
}

// A level of -20 dB gives a factor of 0.1, so a source at volume 1 ends at 0.07.
float volumeOf(const Source& source) {
    const float level = mixer.level(source.group);
    return level <= Silence ? 0 : Headroom * source.volume * std::pow(10.0f, level / 20);
}

void followSources() {
    if (playing.empty()) return;
    const DeviceLock lock;
    for (Playing& one : playing) {
        // A source that is gone has no volume to ask for, so its clip must be marked before
        // volumeOf would follow the reference.
        if (!one.source) one.clip->stopped = true;
        if (one.clip->stopped) continue;
        one.clip->volume = volumeOf(*one.source);
    }
    // With a device the clip itself says when it may go. Without one fillDevice never runs, so the
    // mark and the end time decide.
    std::erase_if(playing, [](const Playing& one) {
        if (device) return one.clip->isOver();
        return one.clip->stopped || Time::nowReal() >= one.end;
    });
}
const PhaseHook hook(Phase::Animate, 0, &followSources);
}  // namespace

void Source::play() {
    // Comes before the checks, so play() also cuts the old sound when there is no clip or the
    // object is hidden.
    stop();
    if (!clip || !isShown()) return;
    const double end = loop ? HUGE_VAL : Time::nowReal() + clip->length;
    // Built before the lock is taken, so the device's thread is kept out only while the entry is
    // added.
    auto sound = std::make_unique<PlayingClip>(clip, loop, volumeOf(*this));
    const DeviceLock lock;
    playing.push_back({Ref<Source>(this), end, std::move(sound)});
}

void Source::stop() {
    const DeviceLock lock;
    for (Playing& one : playing) {
        if (one.source.get() == this) one.clip->stopped = true;
    }
}

bool Source::isPlaying() const {
    return std::any_of(playing.begin(), playing.end(), [this](const Playing& one) {
        return one.source.get() == this && !one.clip->stopped && Time::nowReal() < one.end;
    });
}

void Mixer::setLevel(SoundGroup group, float dB) const {
    levels->at(static_cast<size_t>(group)) = dB;
}

float Mixer::level(SoundGroup group) const {
    return levels->at(static_cast<size_t>(group));
}

void Mixer::openDevice() const {
    if (device) return;
    SDL_AudioSpec form{};
    form.freq = AudioClip::Rate;
    form.format = AUDIO_F32SYS;
    form.channels = 2;
    form.samples = 1024;
    form.callback = &fillDevice;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) device = SDL_OpenAudioDevice(nullptr, 0, &form, nullptr, 0);
    if (!device) return logWarning(std::string("no sound: ") + SDL_GetError());
    SDL_PauseAudioDevice(device, 0);
}

void Mixer::closeDevice() const {
    // Must come before the number is cleared: with 0 DeviceLock does nothing, which is right only
    // once the callback has ended.
    if (device) SDL_CloseAudioDevice(device);
    device = 0;
}
