/*
 * Opens Ogg Vorbis data in memory and gives its samples as 16-bit stereo. The constructor only
 * checks the data and reads title and length. The first Reader of a short clip decodes it whole,
 * and the samples then replace the encoded data; a long clip keeps its data, and each Reader has a
 * stream of its own. Whether _data is empty tells the two ways apart.
 */
#include "platform/AudioClip.h"

#include <vorbis/vorbisfile.h>

#include <cstring>

#include "core/base/Failure.h"
#include "platform/Log.h"
#include "platform/ReadResource.h"

namespace {
constexpr float LongestDecoded = 10;  // seconds

/// The encoded data as the file that the decoder wants to read from.
struct Encoded {
    // Only a reference: the string must stay alive and in place as long as the stream.
    const std::string& data;
    size_t at = 0;
};

size_t readEncoded(void* to, size_t size, size_t count, void* source) {
    auto& [data, at] = *static_cast<Encoded*>(source);
    if (!size) return 0;
    // Only whole items are given, as fread does; at the end of the data this is 0.
    count = std::min(count, (data.size() - at) / size);
    std::memcpy(to, data.data() + at, size * count);
    at += size * count;
    return count;
}

int seekEncoded(void* source, ogg_int64_t offset, int from) {
    auto& [data, at] = *static_cast<Encoded*>(source);
    const auto size = static_cast<ogg_int64_t>(data.size());
    const ogg_int64_t target = offset + (from == SEEK_SET ? 0 : from == SEEK_CUR ? ogg_int64_t(at) : size);
    // The end itself is a valid target: the decoder goes there to find the length.
    if (target < 0 || target > size) return -1;
    at = static_cast<size_t>(target);
    return 0;
}

long tellEncoded(void* source) {
    return static_cast<long>(static_cast<Encoded*>(source)->at);
}

int closeEncoded(void* source) {
    delete static_cast<Encoded*>(source);
    return 0;
}

AudioClip::Stream openStream(const std::string& data) {
    auto stream = std::make_unique<OggVorbis_File>();
    auto encoded = std::make_unique<Encoded>(Encoded{data});
    const ov_callbacks callbacks{readEncoded, seekEncoded, closeEncoded, tellEncoded};
    // On failure the decoder doesn't call closeEncoded, so the unique_ptr still has to delete the
    // data.
    if (ov_open_callbacks(encoded.get(), stream.get(), nullptr, 0, callbacks) != 0) return nullptr;
    encoded.release();  // the stream closes it
    return AudioClip::Stream(stream.release());
}

int readStream(OggVorbis_File& stream, int16_t* stereo, int frames) {
    const int channels = ov_info(&stream, -1)->channels;
    int done = 0;
    while (done < frames) {
        int16_t* to = stereo + 2 * done;
        int section = 0;
        const long bytes =
            ov_read(&stream, reinterpret_cast<char*>(to), (frames - done) * 2 * channels, 0, 2, 1, &section);
        // A hole is a gap in the data; decoding goes on behind it.
        if (bytes == OV_HOLE) continue;
        if (bytes <= 0) break;
        const int got = static_cast<int>(bytes) / (2 * channels);
        if (channels == 1) {
            // Mono samples fill the front half and are spread from the back, so none is
            // overwritten before it is read. With two samples a b, b goes to places 2 and 3 first,
            // then a to 0 and 1.
            for (int i = got - 1; i >= 0; --i) to[2 * i] = to[2 * i + 1] = to[i];
        }
        done += got;
    }
    return done;
}
}  // namespace

void AudioClip::EndStream::operator()(OggVorbis_File* stream) const {
    // ov_clear frees what the decoder holds and calls closeEncoded, but not the struct itself.
    ov_clear(stream);
    delete stream;
}

AudioClip::AudioClip(std::string data) : _data(std::move(data)) {
    const Stream stream = openStream(_data);
    const ogg_int64_t frames = stream ? ov_pcm_total(stream.get(), -1) : -1;
    if (frames < 0) fail("a sound is no Ogg Vorbis, or damaged");
    if (const char* title = vorbis_comment_query(ov_comment(stream.get(), -1), "TITLE", 0)) name = title;
    const vorbis_info& form = *ov_info(stream.get(), -1);
    if (form.rate != Rate || form.channels > 2) {
        fail("the sound " + name + " has " + std::to_string(form.channels) + " channels at " +
             std::to_string(form.rate) + " Hz; wanted are up to 2 at " + std::to_string(Rate));
    }
    length = static_cast<float>(frames) / Rate;
}

void AudioClip::decode() const {
    // Empty data means that the clip is decoded already. A clip of exactly 10 seconds still counts
    // as short.
    if (length > LongestDecoded || _data.empty()) return;
    const Stream stream = openStream(_data);
    const auto frames = static_cast<size_t>(ov_pcm_total(stream.get(), -1));
    _samples.resize(2 * frames);
    // Cuts off what the decoder did not deliver, so that no silence is left at the end.
    _samples.resize(2 * static_cast<size_t>(readStream(*stream, _samples.data(), static_cast<int>(frames))));
    // A swap gives the memory back, which clear would not have to do.
    std::string().swap(_data);
}

// Keeps a reference to the clip, which must outlive the reader.
AudioClip::Reader::Reader(const AudioClip& clip) : _clip(clip) {
    clip.decode();
    if (!clip._data.empty()) _stream = openStream(clip._data);
}

int AudioClip::Reader::read(int16_t* stereo, int frames) {
    if (_stream) return readStream(*_stream, stereo, frames);
    // Counts samples, two to a frame: with 100 frames wanted and 60 samples left, 60 are copied
    // and 30 is the answer. At the end it is 0.
    const size_t count = std::min<size_t>(2 * static_cast<size_t>(frames), _clip._samples.size() - _next);
    std::copy_n(_clip._samples.data() + _next, count, stereo);
    _next += count;
    return static_cast<int>(count / 2);
}

void AudioClip::Reader::toStart() {
    _next = 0;
    if (_stream) ov_pcm_seek(_stream.get(), 0);
}

template <>
Shared<AudioClip> Bundle::load(std::string_view name) {
    auto data = read(name);
    if (!data) return nullptr;
    try {
        return make<AudioClip>(std::move(*data));
    } catch (const Failure& failure) {
        logError("damaged: " + std::string(name) + ": " + failure.what());
        return nullptr;
    }
}

void readValue(JsonReader& reader, Shared<AudioClip>& value) {
    readResource(reader, value, "sound");
}
