/*
 * Encodes interleaved samples into an Ogg Vorbis file held in memory. Three header packets go
 * first, then the samples pass in chunks through the encoder, which yields blocks, then packets,
 * then pages that append copies to the result. The libraries' structures are set up from the
 * format down to the stream and cleared in the reverse order.
 */
#include "sound/WriteOgg.h"

#include <vorbis/vorbisenc.h>

#include <stdexcept>

namespace synthesis {

namespace {
constexpr int Rate = 44100;
constexpr int Chunk = 4096;
constexpr float Quality = 0.3f;

// The page points into memory of the stream, which the next call on it may reuse, so it is copied
// at once.
void append(std::string& file, const ogg_page& page) {
    file.append(reinterpret_cast<const char*>(page.header), static_cast<size_t>(page.header_len));
    file.append(reinterpret_cast<const char*>(page.body), static_cast<size_t>(page.body_len));
}
}  // namespace

std::string writeOgg(const std::vector<float>& samples, int channels, const std::string& name,
                     const std::string& madeFrom) {
    vorbis_info form;
    vorbis_info_init(&form);
    if (vorbis_encode_init_vbr(&form, channels, Rate, Quality) != 0) {
        throw std::runtime_error("the Vorbis encoder refuses the quality");
    }
    vorbis_comment comment;
    vorbis_comment_init(&comment);
    vorbis_comment_add_tag(&comment, "TITLE", name.c_str());
    // Stands in the file as plain text, MADEFROM= and the value, by which make in main.cpp finds
    // out whether a file is current.
    vorbis_comment_add_tag(&comment, "MADEFROM", madeFrom.c_str());
    vorbis_dsp_state encoder;
    vorbis_analysis_init(&encoder, &form);
    vorbis_block block;
    vorbis_block_init(&encoder, &block);
    ogg_stream_state stream;
    // A fixed serial number instead of a random one, so that the same samples give the same bytes.
    ogg_stream_init(&stream, 1);

    std::string file;
    ogg_page page;
    ogg_packet head, comments, books;
    vorbis_analysis_headerout(&encoder, &comment, &head, &comments, &books);
    // The order is set by the format. The flush after it ends the page, since audio must begin on
    // a new one.
    for (ogg_packet* packet : {&head, &comments, &books}) ogg_stream_packetin(&stream, packet);
    while (ogg_stream_flush(&stream, &page)) append(file, page);

    const int frames = static_cast<int>(samples.size()) / channels;
    // Count starts at 1 only to enter the loop. 10000 frames go in as 4096, 4096 and 1808, then a
    // last round with 0 tells the encoder to finish and collects what it still holds.
    for (int at = 0, count = 1; count > 0; at += count) {
        count = std::min(Chunk, frames - at);
        float** to = vorbis_analysis_buffer(&encoder, Chunk);
        for (int i = 0; i < count; ++i) {
            for (int c = 0; c < channels; ++c)
                to[c][i] = samples[static_cast<size_t>((at + i) * channels + c)];
        }
        vorbis_analysis_wrote(&encoder, count);  // 0 ends the stream
        while (vorbis_analysis_blockout(&encoder, &block) == 1) {
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            ogg_packet packet;
            while (vorbis_bitrate_flushpacket(&encoder, &packet)) {
                ogg_stream_packetin(&stream, &packet);
                while (ogg_stream_pageout(&stream, &page)) append(file, page);
            }
        }
    }
    while (ogg_stream_flush(&stream, &page)) append(file, page);

    ogg_stream_clear(&stream);
    vorbis_block_clear(&block);
    vorbis_dsp_clear(&encoder);
    vorbis_comment_clear(&comment);
    vorbis_info_clear(&form);
    return file;
}
}  // namespace synthesis
