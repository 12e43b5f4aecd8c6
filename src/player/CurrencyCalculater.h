#pragma once
#include "core/base/Dictionary.h"

struct CurrencyData;
enum class ECurrncyType : int32_t;

/// The player's currencies.
class CurrencyCalculater {
public:
    static Dictionary<ECurrncyType, List<Shared<CurrencyData>>> SetUpCurrencyDic();
    static bool IsCurrencyCode(const std::string& code);
};
