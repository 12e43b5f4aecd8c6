#pragma once

/// Marks an operation that has only a neutral body yet. Developer builds log it once a run;
/// `git grep NOT_BUILT` lists what is missing.
#define NOT_BUILT(operation)                      \
    do {                                          \
        static bool logged = false;               \
        if (!logged) notBuilt(operation, logged); \
    } while (false)

void notBuilt(const char* operation, bool& logged);
