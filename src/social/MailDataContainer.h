#pragma once
#include "core/base/Dictionary.h"

struct PackageMailData;

/// Mail and its packages.
class MailDataContainer {
public:
    Dictionary<std::string, Shared<PackageMailData>> SetUpPackageMailData();
};
