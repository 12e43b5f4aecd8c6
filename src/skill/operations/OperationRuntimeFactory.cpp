#include "skill/operations/OperationRuntimeFactory.h"

#include <array>

#include "battle/StatType.h"
#include "skill/operations/HealthOperations.h"
#include "skill/operations/OperationType.h"
#include "skill/operations/StatOperations.h"

namespace {
using Creator = Shared<IOperationRuntime> (*)();

template <class Runtime, auto... arguments>
Shared<IOperationRuntime> create() {
    return make<Runtime>(arguments...);
}

struct Row {
    OperationType type;
    Creator creator;
};
// A type has the class of its own name, or adds to a stat, or multiplies one.
#define DOES(Type)                        \
    Row {                                 \
        OperationType::Type, create<Type> \
    }
#define ADDS(Type, Stat)                                          \
    Row {                                                         \
        OperationType::Type, create<SetAddedStat, StatType::Stat> \
    }
#define MULTIPLIES(Type, Stat)                                     \
    Row {                                                          \
        OperationType::Type, create<SetMultedStat, StatType::Stat> \
    }

constexpr Row Rows[] = {
    DOES(GetHeal),
    ADDS(ModPower, Attack),
    MULTIPLIES(ModPowerR, Attack),
};

constexpr auto Creators = [] {
    std::array<Creator, numberOf(OperationType::DestroyProjectile) + 1> all{};
    for (const Row& row : Rows) {
        Creator& creator = all[numberOf(row.type)];
        if (creator) throw "a type has two rows";
        creator = row.creator;
    }
    return all;
}();
}  // namespace

Shared<IOperationRuntime> OperationRuntimeFactory::Create(OperationType operationType) const {
    const auto place = static_cast<size_t>(operationType);
    return place < Creators.size() && Creators[place] ? Creators[place]() : nullptr;
}
