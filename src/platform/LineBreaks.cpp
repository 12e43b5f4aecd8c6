/*
 * Marks the characters before which a line may end, deciding from each pair of neighbours, while
 * runs of Thai go to libthai's word breaker as a whole.
 */
#include "platform/LineBreaks.h"

#include <thai/thbrk.h>

#include <memory>

namespace {
constexpr std::u32string_view NeverFirst =
    U"!%),.:;?]}"
    U"¢°’”‥…℃、。々〉》」』】〕〗〙〛〜ぁぃぅぇぉっゃゅょゎゝゞァィゥェォッャュョヮヵヶ・ーヽヾ！％），．：；"
    U"？］｝～";
constexpr std::u32string_view NeverLast = U"$([{£¥‘“〈《「『【〔〖〘〚（［｛＄￥₩";

bool isIn(char32_t character, std::u32string_view set) {
    return set.find(character) != set.npos;
}
bool isBlank(char32_t c) {
    return c == ' ' || c == 0x3000 || c == 0x200B;
}
bool isThai(char32_t c) {
    return c > 0xE00 && c <= 0xE5B;
}
/// Written without blanks, each character for itself.
bool standsAlone(char32_t c) {
    // The Hangul letters from 0x3130 to 0x318F are left out, so they break at blanks like other
    // Korean text.
    return (c >= 0x2E80 && c <= 0x9FFF && !(c >= 0x3130 && c < 0x3190)) || (c >= 0xF900 && c <= 0xFAFF) ||
           (c >= 0xFF00 && c <= 0xFFEF) || (c >= 0x20000 && c <= 0x3FFFF);
}

void findThaiBreaks(std::u32string_view text, size_t first, std::vector<bool>& before) {
    static const std::unique_ptr<ThBrk, decltype(&th_brk_delete)> words(th_brk_new(nullptr), &th_brk_delete);
    // Without its dictionary the breaker is null, and Thai runs stay unbroken inside.
    if (!words) return;
    std::basic_string<thchar_t> thai;
    // libthai reads the single-byte TIS-620 encoding: 0xE01 becomes 0xA1.
    for (size_t i = first; i < text.size() && isThai(text[i]); ++i) thai += thchar_t(text[i] - 0xE00 + 0xA0);
    std::vector<int> found(thai.size());
    const int count = th_brk_find_breaks(words.get(), thai.c_str(), found.data(), found.size());
    for (int i = 0; i < count; ++i) before[first + size_t(found[size_t(i)])] = true;
}
}  // namespace

void findLineBreaks(std::u32string_view text, std::vector<bool>& before) {
    before.assign(text.size(), false);
    for (size_t i = 1; i < text.size(); ++i) {
        const char32_t last = text[i - 1], next = text[i];
        if (isThai(next)) {
            // The run was handled as a whole at its first character.
            if (isThai(last)) continue;
            findThaiBreaks(text, i, before);
        }
        if (isBlank(next) || isIn(next, NeverFirst) || isIn(last, NeverLast)) continue;
        // "well-known" may break after its hyphen, but "3-4" and a minus after a blank may not.
        const bool afterHyphen = last == '-' && i > 1 && !isBlank(text[i - 2]) && (next < '0' || next > '9');
        before[i] = isBlank(last) || afterHyphen || standsAlone(last) || standsAlone(next);
    }
    // The loop starts at the second character and misses a run that begins the text.
    if (!text.empty() && isThai(text[0])) findThaiBreaks(text, 0, before);
}
