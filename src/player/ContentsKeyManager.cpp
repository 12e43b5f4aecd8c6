#include "player/ContentsKeyManager.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<ContentsKeyData>> ContentsKeyManager::AddTableData() {
    NOT_BUILT("ContentsKeyManager::AddTableData");
    return New;
}
Dictionary<int, Shared<UserBaseItemInventory>> ContentsKeyManager::SetUpContentsKeyBaseDic() {
    NOT_BUILT("ContentsKeyManager::SetUpContentsKeyBaseDic");
    return New;
}
void ContentsKeyManager::ContentsKeyDictionaryWithServerData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("ContentsKeyManager::ContentsKeyDictionaryWithServerData");
}
