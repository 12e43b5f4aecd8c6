#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"

class BigNumber;
enum class ECurrncyType : int32_t;

/// The link to the hosted backend, and who the player is there.
class BackendConnect {
public:
    static inline Singleton<BackendConnect> instance;
    bool CanSaveServer = false;
    std::string backendID;
    Dictionary<ECurrncyType, BigNumber> userCurrencyDic;

    void UpdateSessionKey();
    void ForcedExpireSession();
};
