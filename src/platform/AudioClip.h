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

    /// A place in the clip from which samples are read on, one after the other.
    class Reader {
    public:
        explicit Reader(const AudioClip& clip);
        ~Reader();
        /// Fills left and right in turn, as many frames as there still are, and gives their number.
        int read(int16_t* stereo, int frames);
        void toStart();

    private:
        friend class AudioClip;
        const AudioClip& _clip;
        size_t _next = 0;  // in the decoded samples
        std::unique_ptr<OggVorbis_File> _stream;
        size_t _streamAt = 0;  // in the encoded data
    };

private:
    std::string _data;
    std::vector<int16_t> _samples;  // left and right in turn; empty for long clips
};

template <>
Shared<AudioClip> Bundle::load(std::string_view name);

// In templates: clip="Title/Logo". A sound that does not exist is an error.
class JsonReader;
void readValue(JsonReader& reader, Shared<AudioClip>& value);
