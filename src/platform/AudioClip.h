#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "core/base/Record.h"
#include "core/base/Shared.h"
#include "platform/Bundle.h"

struct OggVorbis_File;

/// A sound or a piece of music. Short ones are decoded once; long ones while they play.
class AudioClip {
public:
    static constexpr int Rate = 44100;

    /// Reads Ogg Vorbis, one or two channels at Rate. Throws when the data is something else.
    explicit AudioClip(std::string data);
    AudioClip(const AudioClip&) = delete;

    std::string name;  // the title in the data
    float length = 0;  // seconds

    struct EndStream {
        void operator()(OggVorbis_File* stream) const;
    };
    using Stream = std::unique_ptr<OggVorbis_File, EndStream>;

    /// A place in the clip from which samples are read on, one after the other.
    class Reader {
    public:
        explicit Reader(const AudioClip& clip);
        /// Fills left and right in turn, as many frames as there still are, and gives their number.
        int read(int16_t* stereo, int frames);
        void toStart();

    private:
        const AudioClip& _clip;
        size_t _next = 0;  // in the decoded samples
        Stream _stream;    // of clips that are decoded while they play
    };

private:
    void decode() const;

    // Short clips are decoded when they are first played: many sounds of a scene are never heard.
    mutable std::string _data;
    mutable std::vector<int16_t> _samples;  // left and right in turn; empty for long clips
};

template <>
Shared<AudioClip> Bundle::load(std::string_view name);

// In templates: clip="Title/Logo". A sound that does not exist is an error.
class JsonReader;
void readValue(JsonReader& reader, Shared<AudioClip>& value);
