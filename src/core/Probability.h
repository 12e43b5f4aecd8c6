/*
 * Offers random draws from two sources, chosen by how the caller asks. The static methods wrap the
 * shared game random in a Draws for a single call, while seedProbability() hands out one lasting
 * generator that starts from a seed. Code that must be repeatable uses the second: SetSeedNumber
 * first, then the draws in a fixed order.
 */
#pragma once
#include "core/base/Static.h"
#include "rules/Draws.h"

/// Draws for battle and presentation. The same operations on seedProbability() are those that the game
/// server repeats: their order is part of the game's behaviour.
class Probability {
public:
    class SeedProbablility;
    static SeedProbablility& seedProbability() { return *_seedProbability; }
    static SeedProbablility& GetSeedProbability() { return seedProbability(); }
    // Asks only whether the singleton exists, without dereferencing it.
    static bool checkSeedProbability() { return _seedProbability.exists(); }

    static int32_t RandomRange(int32_t min, int32_t max) { return draws().RandomRange(min, max); }
    static float RandomRange(float min, float max) { return draws().RandomRange(min, max); }
    static bool Random1000(float value) { return draws().Random1000(value); }
    static bool Random1000000(float value) { return draws().Random1000000(value); }
    template <class Weights>
    static int RandomRate(const Weights& values) {
        return draws().RandomRate(values);
    }
    static std::array<int32_t, 2> RandomStep(int32_t min, int32_t max, int32_t step) {
        return draws().RandomStep(min, max, step);
    }
    // Two int32_t arguments convert equally well to either overload and do not compile; pass
    // int64_t or float.
    static int64_t RandomDamage(int64_t min, int64_t max) { return draws().RandomDamage(min, max); }
    static int64_t RandomDamage(float min, float max) { return draws().RandomDamage(min, max); }
    static int32_t RandomUnder(int32_t max) { return draws().RandomUnder(max); }

private:
    static Draws<RandomSource> draws() { return Draws(gameRandom()); }
    static Singleton<SeedProbablility> _seedProbability;
};

class Probability::SeedProbablility : public Draws<FgRandom> {
public:
    static inline Static<uint32_t> seedNumber = 0u;
    static inline Static<FgRandom> random = FgRandom(0);

    SeedProbablility() : Draws(*random) {}
    // Records the seed and restarts the generator from it, so the sequence begins anew even for
    // the seed already set.
    void SetSeedNumber(uint32_t seed) {
        seedNumber = seed;
        random = FgRandom(seed);
    }
};
