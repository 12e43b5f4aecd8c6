#include "player/BaseItemDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<ItemData>> BaseItemDataContainer::SetUpItemDic() {
    NOT_BUILT("BaseItemDataContainer::SetUpItemDic");
    return New;
}
Dictionary<int, Dictionary<int, Shared<ItemBreakTable>>> BaseItemDataContainer::SetUpItemBreakDic() {
    NOT_BUILT("BaseItemDataContainer::SetUpItemBreakDic");
    return New;
}
Dictionary<std::string, List<Shared<DBItemInstance>>> BaseItemDataContainer::SplitInvenDataUsingType(
    const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("BaseItemDataContainer::SplitInvenDataUsingType");
    return New;
}
List<Shared<DBItemInstance>> BaseItemDataContainer::GetSpecialItemClass(
    ItemType, const Dictionary<std::string, List<Shared<DBItemInstance>>>&) {
    NOT_BUILT("BaseItemDataContainer::GetSpecialItemClass");
    return New;
}
Dictionary<int, Shared<UserBaseItemInventory>> BaseItemDataContainer::SetUpUserBaseItemDataDic(
    const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("BaseItemDataContainer::SetUpUserBaseItemDataDic");
    return New;
}
int BaseItemDataContainer::ItemCodeToIndex(const std::string&) {
    NOT_BUILT("BaseItemDataContainer::ItemCodeToIndex");
    return 0;
}
