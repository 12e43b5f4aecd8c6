#pragma once
#include <vector>

#include "sound/Recipe.h"
#include "sound/Signal.h"

namespace synthesis {

/// Everything that a recipe's line can sound like, once, with its pitch multiplied by a ratio.
std::vector<float> renderTone(const RecipeLine& line, float ratio, Noise& noise);
/// A short call of a living being, from its letters: "call say hya by Hero".
std::vector<float> renderCall(const RecipeLine& line, const RecipeLine& speaker, Noise& noise);

/// Attack, hold and an even fall to silence, over the whole length.
void shape(std::vector<float>& samples, const RecipeLine& line, float hold = 0);

/// The whole sound: its layers in their places, echoes, and one loudness for all.
Stereo renderRecipe(const Recipe& recipe, const std::map<std::string, RecipeLine>& speakers);
}  // namespace synthesis
