#pragma once
#include <string_view>
#include <vector>

/// Before which characters a line may end: between words, between Han characters and kana but never before
/// their closing marks, and between Thai words, which are written without blanks.
void findLineBreaks(std::u32string_view text, std::vector<bool>& before);
