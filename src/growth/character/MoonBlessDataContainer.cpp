#include "growth/character/MoonBlessDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<MoonBlessData>> MoonBlessDataContainer::AddData() {
    NOT_BUILT("MoonBlessDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<MoonBlessPointData>> MoonBlessDataContainer::AddData2() {
    NOT_BUILT("MoonBlessDataContainer::AddData2");
    return New;
}
