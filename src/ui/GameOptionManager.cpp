#include "ui/GameOptionManager.h"

#include "platform/NotBuilt.h"

void GameOptionManager::ApplyOptionData(OptionFunctionType) {
    NOT_BUILT("GameOptionManager::ApplyOptionData");
}
