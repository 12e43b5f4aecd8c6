#pragma once
#include "core/base/Dictionary.h"

enum class CharData : int32_t;

/// The player's character record, from the text in which the server keeps it.
class CharacterDataContainer {
public:
    using Record = Dictionary<CharData, std::string>;

    Record SetUpCharacterData(const Dictionary<std::string, std::string>& userData);
    void SetGoldDungeonPastData(const std::string& text);
    Record CheckDefaultData(const Record& record);
    void ApplyNeedUseFirstClearData();
    Dictionary<std::string, std::string> GetDefualtCharacterData();
};
