/*
 * Computes an MD5 digest and gives it as 32 lowercase hexadecimal digits. Complete 64-byte blocks
 * go to addBlock straight from the input; the bytes left over are copied, padded and added after
 * them. The four state words carry the result from block to block, so the blocks must be added in
 * order.
 */
#include "core/base/Md5.h"

#include <array>
#include <bit>
#include <cmath>
#include <cstdint>

namespace {
const std::array<uint32_t, 64>& sines() {
    static const auto all = [] {
        std::array<uint32_t, 64> table;
        for (int i = 0; i < 64; ++i)
            table[i] = static_cast<uint32_t>(std::floor(std::fabs(std::sin(i + 1.0)) * 4294967296.0));
        return table;
    }();
    return all;
}

uint32_t readLittle(const unsigned char* bytes) {
    return bytes[0] | uint32_t(bytes[1]) << 8 | uint32_t(bytes[2]) << 16 | uint32_t(bytes[3]) << 24;
}

void addBlock(std::array<uint32_t, 4>& state, const unsigned char* block) {
    static constexpr int shifts[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};
    auto [a, b, c, d] = state;
    for (int i = 0; i < 64; ++i) {
        const int round = i / 16;
        uint32_t mix;
        int word;
        switch (round) {
            case 0:
                mix = (b & c) | (~b & d), word = i;
                break;
            case 1:
                mix = (d & b) | (~d & c), word = (5 * i + 1) % 16;
                // Each round visits all 16 words in its own order: here i = 16 takes word 1 and i
                // = 17 takes word 6.
                break;
            case 2:
                mix = b ^ c ^ d, word = (3 * i + 5) % 16;
                break;
            default:
                mix = c ^ (b | ~d), word = 7 * i % 16;
        }
        mix += a + sines()[i] + readLittle(block + word * 4);
        a = d;
        d = c;
        c = b;
        b += std::rotl(mix, shifts[round][i % 4]);
    }
    // The starting state is added back in, wrapping at 2^32.
    state = {state[0] + a, state[1] + b, state[2] + c, state[3] + d};
}
}  // namespace

std::string md5(std::string_view bytes) {
    std::array<uint32_t, 4> state = {0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476};
    const auto* data = reinterpret_cast<const unsigned char*>(bytes.data());
    const size_t whole = bytes.size() / 64 * 64;
    for (size_t i = 0; i < whole; i += 64) addBlock(state, data + i);

    // At most 63 bytes remain. Padding stops 8 bytes short of a full block to leave room for the
    // length, so 55 bytes still fit one block while 56 need two.
    std::string tail(bytes.substr(whole));
    tail += '\x80';
    while (tail.size() % 64 != 56) tail += '\0';
    // The length counts bits, lowest byte first: 3 input bytes make 24, stored as 0x18 and seven
    // zeros.
    for (int i = 0; i < 8; ++i) tail += static_cast<char>(uint64_t(bytes.size()) * 8 >> 8 * i);
    for (size_t i = 0; i < tail.size(); i += 64) {
        addBlock(state, reinterpret_cast<const unsigned char*>(tail.data()) + i);
    }

    std::string text;
    for (const uint32_t word : state) {
        // Bytes leave lowest first, so a word 0x67452301 prints as 01234567.
        for (int i = 0; i < 4; ++i) {
            const uint32_t byte = word >> 8 * i & 0xff;
            text += "0123456789abcdef"[byte >> 4];
            text += "0123456789abcdef"[byte & 15];
        }
    }
    return text;
}
