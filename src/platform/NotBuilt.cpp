/*
 * Logs an operation's name and sets the flag that silences its caller.
 */
#include "platform/NotBuilt.h"

#include "platform/Log.h"

void notBuilt(const char* operation, bool& logged) {
    logged = true;
    log(std::string("not built yet: ") + operation);
}
