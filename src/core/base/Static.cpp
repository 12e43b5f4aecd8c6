#include "core/base/Static.h"

namespace detail {
namespace {
constinit StaticBase* first = nullptr;
}

StaticBase::StaticBase() : _next(std::exchange(first, this)) {}

void resetStatics() {
    for (StaticBase* each = first; each; each = each->_next) each->reset();
}
}  // namespace detail
