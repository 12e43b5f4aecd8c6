/*
 * Gives each Tracked object a numbered place and the generation that now counts there, which Ref
 * compares with its own copy. Ending or renewing an object raises that number, so older Refs read
 * as none even when the place is used again.
 */
#include "core/base/Ref.h"

#include <vector>

namespace detail {
uint32_t* generations = nullptr;
}

namespace {
struct Places {
    std::vector<uint32_t> generations;
    std::vector<uint32_t> free;
};

// Never destroyed: static objects may still end after it would be.
Places& places() {
    static Places& all = *new Places;
    return all;
}
}  // namespace

Tracked::Tracked() {
    Places& all = places();
    if (all.free.empty()) {
        _place = static_cast<uint32_t>(all.generations.size());
        all.generations.push_back(1);
        // Growth can move the vector's memory, and Ref reads through this pointer.
        detail::generations = all.generations.data();
    } else {
        _place = all.free.back();
        all.free.pop_back();
    }
    _generation = all.generations[_place];
}

Tracked::~Tracked() {
    // Raised before the place is freed, so the next object there starts with a generation no older
    // Ref holds.
    renew();
    places().free.push_back(_place);
}

void Tracked::renew() {
    _generation = ++places().generations[_place];
}
