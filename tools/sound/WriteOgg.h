#pragma once
#include <string>
#include <vector>

namespace synthesis {

/// Samples at 44,100 Hz, one channel or two in turn, as an Ogg Vorbis file that knows its name and what it
/// was made from. The same samples always give the same bytes.
std::string writeOgg(const std::vector<float>& samples, int channels, const std::string& name,
                     const std::string& madeFrom = {});
}  // namespace synthesis
