#pragma once
#include "core/base/Dictionary.h"

enum class CharData : int32_t;

/// The player's character record.
class CharacterDataContainer {
public:
    Dictionary<CharData, std::string> SetUpCharacterData(
        const Dictionary<std::string, std::string>& userData);
    void ApplyNeedUseFirstClearData();
};
