#pragma once
#include <string>

#include "core/base/Static.h"
#include "platform/Language.h"

/// Finds the texts of the chosen language.
class LocalizationTextManager {
public:
    static inline Singleton<LocalizationTextManager> instance;
    Language SelectCountry = Language::Unknown;

    void InitLocalLanguage();
    bool ChangeLocalCountry(Language language);
    void ReloadLocalText();
    std::string GetStringWithLocalKey(const std::string& localKey);
    std::string GetStringWithLocalKey(const std::string& localKey, const std::string& parameter);
    /// The letter of a unit of damage numbers.
    static std::string GetEnumString(int unit);
};
