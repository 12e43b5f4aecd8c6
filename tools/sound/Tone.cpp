/*
 * Renders one recipe line into mono samples. renderTone picks a source by the line's kind, then
 * runs the filters the line asks for, then the drive, and last the envelope in shape. The sources
 * work at full strength over the whole length and leave attack and ending to shape. They draw from
 * the caller's Noise, so the order in which lines are rendered decides which random values each
 * one gets.
 */
#include <algorithm>

#include "sound/Layers.h"

namespace synthesis {

namespace {
/// Takes the corner out of a jump in a wave, which would ring through all pitches.
float roundedStep(float phase, float step) {
    // Step is the phase gained per sample, so this catches the first sample after the wrap, going
    // from -1 at the jump to 0 one step later. At phase 0 the saw would be -1; less this -1 it
    // becomes 0, the middle of the jump.
    if (phase < step) {
        const float x = phase / step;
        return x + x - x * x - 1;
    }
    // The last sample before the wrap, rising from 0 to 1. A step below one half keeps the two
    // ranges from overlapping.
    if (phase > 1 - step) {
        const float x = (phase - 1) / step;
        return x * x + x + x + 1;
    }
    return 0;
}

float wave(const std::string& kind, float phase, float step) {
    if (kind == "sine") return std::sin(2 * Pi * phase);
    // Runs from 1 at phase 0 to -1 at 0.5 and back; without a jump it needs no rounding.
    if (kind == "triangle") return 4 * std::abs(phase - 0.5f) - 1;
    const float saw = 2 * phase - 1 - roundedStep(phase, step);
    if (kind == "saw") return saw;
    const float other = std::fmod(phase + 0.5f, 1.0f);
    // A saw less the same saw half a turn on is flat between its jumps: at phase 0.25 it is -0.5 -
    // 0.5 = -1, at 0.75 it is 1. The division makes that about 0.83 either way.
    return (saw - (2 * other - 1 - roundedStep(other, step))) / 1.2f;  // square
}

/// One oscillator or several, slightly apart.
std::vector<float> oscillate(const RecipeLine& line, float ratio, size_t frames, Noise& noise) {
    const Curve pitch = line.curve("pitch", 440);
    const int voices = static_cast<int>(line.number("voices", 1));
    const float detune = line.number("detune", 10);  // hundredths of a half tone, outermost to outermost
    const float vibrato = line.number("vibrato", 0), vibratoRate = line.number("rate", 6);
    const float modulatorRatio = line.number("ratio", 1);
    const Curve modulation = line.curve("fm", 0);

    std::vector<float> samples(frames);
    for (int voice = 0; voice < voices; ++voice) {
        // Spreads the voices evenly from -0.5 to 0.5, three of them at -0.5, 0 and 0.5. With a
        // detune of 10 the outer ones are 5 hundredths of a half tone off.
        const float apart =
            voices > 1 ? static_cast<float>(voice) / static_cast<float>(voices - 1) - 0.5f : 0;
        const float tuned = ratio * std::pow(2.0f, detune * apart / 1200);
        // The first voice starts at 0 and draws no noise; the others start at random places so
        // that they don't begin in step.
        float phase = voice ? (noise.next() + 1) / 2 : 0, modulator = 0;
        for (size_t i = 0; i < frames; ++i) {
            const float part = static_cast<float>(i) / static_cast<float>(frames);
            const float swing = std::sin(2 * Pi * vibratoRate * static_cast<float>(i) / Rate);
            // Vibrato counts in half tones, hence the twelfth. The cap keeps the pitch below half
            // the sample rate and the step within what roundedStep needs.
            const float step =
                std::min(0.45f, tuned * pitch.at(part) * std::pow(2.0f, vibrato * swing / 12) / Rate);
            // The modulation is in radians and the phase in turns, hence the division. The floor
            // below also brings negative places back into range: -0.25 becomes 0.75.
            float place = phase + modulation.at(part) * std::sin(2 * Pi * modulator) / (2 * Pi);
            place -= std::floor(place);
            samples[i] += wave(line.kind, place, step) / std::sqrt(static_cast<float>(voices));
            phase += step;
            phase -= std::floor(phase);
            // The modulator moves by the carrier's own step, so their ratio holds while the pitch
            // glides or swings.
            modulator += step * modulatorRatio;
            modulator -= std::floor(modulator);
        }
    }
    return samples;
}

/// Struck metal, glass or wood: partials that are no multiples of each other, the high ones shorter.
std::vector<float> strike(const RecipeLine& line, float ratio, size_t frames) {
    std::vector<float> partials = line.list("partials");
    if (partials.empty()) partials = {1, 2, 2.4f, 3, 4.5f, 5.33f, 6.7f};
    const float pitch = ratio * line.curve("pitch", 440).first();
    const float bright = line.number("bright", 0.5f);
    std::vector<float> samples(frames);
    float strength = 1;
    for (const float partial : partials) {
        const float frequency = pitch * partial;
        if (frequency < 0.45f * Rate) {
            // The factor per sample that takes a partial to exp(-3 * (partial - 1)) by the end:
            // partial 1 stays level, partial 2 falls to about 0.05. The fall common to all comes
            // from shape.
            const float fall = std::exp(-3.0f * (partial - 1) / static_cast<float>(frames));
            float loud = strength;
            for (size_t i = 0; i < frames; ++i, loud *= fall) {
                samples[i] +=
                    loud * std::sin(2 * Pi * std::fmod(frequency / Rate * static_cast<float>(i), 1.0f));
            }
        }
        // Also done for a partial too high to be rendered, so that strength depends on the place
        // in the list alone.
        strength *= bright;
    }
    return samples;
}

/// A plucked string: a burst of noise that goes round and wears off.
std::vector<float> pluck(const RecipeLine& line, float ratio, size_t frames, Noise& noise) {
    const float length = Rate / (ratio * line.curve("pitch", 440).first());
    const float bright = line.number("bright", 0.5f);
    std::vector<float> string(static_cast<size_t>(length) + 2);
    float last = 0;
    // Each value moves only by the share bright towards new noise: 1 leaves the noise as it is,
    // less makes the pluck duller.
    for (float& each : string) each = last += bright * (noise.next() - last);
    std::vector<float> samples(frames);
    size_t at = 0;
    const float share = length - std::floor(length);
    for (float& sample : samples) {
        const size_t next = (at + 1) % string.size(), after = (at + 2) % string.size();
        sample = string[next] + share * (string[at] - string[next]);
        // Averaging two neighbours wears off the heights first, and 2 * 0.498 = 0.996 takes a
        // little from the whole each round. The slot is overwritten only after the output has read
        // it.
        string[at] = 0.498f * (string[next] + string[after]);
        at = next;
    }
    return samples;
}
}  // namespace

// Multiplies the envelope in: a quarter sine up, a level stretch, a fall to a thousandth at the
// end. The hold passed in counts only where the line names none.
void shape(std::vector<float>& samples, const RecipeLine& line, float hold) {
    const size_t frames = samples.size();
    const size_t attack = std::max<size_t>(1, framesIn(line.number("attack", 0.002f)));
    const size_t held = attack + framesIn(line.number("hold", hold));
    // Limited to the length, so that frames - end below can't wrap round in a very short sound.
    // These last frames fade in a straight line to avoid a click.
    const size_t end = std::min<size_t>(frames, 200);
    // The root that gives 0.001 after frames - held multiplications; if the hold reaches the end
    // there is no fall.
    const float fall = frames > held ? std::pow(0.001f, 1 / static_cast<float>(frames - held)) : 1;
    float loud = 1;
    for (size_t i = 0; i < frames; ++i) {
        if (i < attack) samples[i] *= std::sin(Pi / 2 * static_cast<float>(i) / static_cast<float>(attack));
        if (i >= held) samples[i] *= loud *= fall;
        if (i >= frames - end) samples[i] *= static_cast<float>(frames - i) / static_cast<float>(end);
    }
}

std::vector<float> renderTone(const RecipeLine& line, float ratio, Noise& noise) {
    const size_t frames = framesIn(line.number("time", 0.2f));
    std::vector<float> samples;
    if (line.kind == "noise") {
        samples.resize(frames);
        for (float& sample : samples) sample = noise.next();
    } else if (line.kind == "strike") {
        samples = strike(line, ratio, frames);
    } else if (line.kind == "pluck") {
        samples = pluck(line, ratio, frames, noise);
    } else if (line.kind == "sine" || line.kind == "triangle" || line.kind == "saw" ||
               line.kind == "square") {
        samples = oscillate(line, ratio, frames, noise);
    } else {
        line.fail("there is no layer \"" + line.kind + "\"");
    }

    // Filters that are present run one after another, each on the result of the one before, so low
    // and high together leave the band between them.
    for (const char* pass : {"low", "band", "high"}) {
        if (!line.has(pass)) continue;
        const Curve frequency = line.curve(pass, 1000);
        const float sharpness = line.number("sharp", 0.7f);
        Filter filter;
        for (size_t i = 0; i < frames; ++i) {
            const float part = static_cast<float>(i) / static_cast<float>(frames);
            // Noise has no pitch of its own: the filter gives it one.
            filter.set(frequency.at(part) * (line.kind == "noise" ? ratio : 1), sharpness);
            filter.feed(samples[i]);
            samples[i] = *pass == 'l' ? filter.low : *pass == 'b' ? filter.band : filter.high;
        }
    }
    if (const float drive = line.number("drive", 0); drive > 0) {
        // The division keeps a sample of 1 at 1 while quiet ones are lifted: with a drive of 1,
        // 0.1 becomes about 0.2.
        for (float& sample : samples) sample = std::tanh(sample * (1 + drive)) / std::tanh(1 + drive);
    }
    // Comes after the drive, which would otherwise flatten the attack and the fall.
    shape(samples, line);
    return samples;
}
}  // namespace synthesis
