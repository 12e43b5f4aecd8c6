#pragma once
#include "sound/Signal.h"

namespace synthesis {

/// How loud a phone plays a sound to the ear, in decibels below full scale: its loudest eighth of a second.
float loudestMoment(const Stereo& sound);
/// The mean of a whole piece, without its silent passages.
float meanLoudness(const Stereo& sound);

/// Makes everything louder or quieter and holds peaks back softly, so that nothing clips.
void amplify(Stereo& sound, float dB);
}  // namespace synthesis
