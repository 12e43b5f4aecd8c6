/*
 * Declares the loaders of package mails and of their rewards, both keyed by a string.
 */
#pragma once
#include "core/base/Dictionary.h"

struct MailRewardData;
struct PackageMailData;

/// Mail and its packages.
class MailDataContainer {
public:
    Dictionary<std::string, Shared<PackageMailData>> SetUpPackageMailData();
    // Static, so it needs no container.
    static Dictionary<std::string, List<Shared<MailRewardData>>> SetUpPackageMailRewardData();
};
