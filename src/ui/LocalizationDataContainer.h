#pragma once
#include "core/base/Dictionary.h"

enum class Language : int32_t;
struct LocalizationData;

/// The texts of all languages.
class LocalizationDataContainer {
public:
    void InitManager();
    Dictionary<std::string, Shared<LocalizationData>> SetUpLocalData(Language language, bool isBasicLocal);
    Dictionary<std::string, Shared<LocalizationData>> GetServerLocalData(Language language);
};
