#include "player/CharacterDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<CharData, std::string> CharacterDataContainer::SetUpCharacterData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("CharacterDataContainer::SetUpCharacterData");
    return New;
}
void CharacterDataContainer::ApplyNeedUseFirstClearData() {
    NOT_BUILT("CharacterDataContainer::ApplyNeedUseFirstClearData");
}
