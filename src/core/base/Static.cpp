/*
 * Links static values into a chain as they are constructed and resets them in that order.
 */
#include "core/base/Static.h"

namespace detail {
namespace {
constinit StaticBase* first = nullptr;
// Set at compile time, so constructors that run during static initialisation find the chain ready.
constinit StaticBase** end = &first;
}  // namespace

StaticBase::StaticBase() : _next(nullptr) {
    *end = this;
    end = &_next;
}

void resetStatics() {
    for (StaticBase* each = first; each; each = each->_next) each->reset();
}
}  // namespace detail
