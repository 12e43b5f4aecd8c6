/*
 * Passes its name to NOT_BUILT, then turns GameManager::CanSpawnEffect on when that option is
 * given.
 */
#include "ui/GameOptionManager.h"

#include "core/GameManager.h"
#include "platform/NotBuilt.h"
#include "ui/OptionFunctionType.h"

void GameOptionManager::ApplyOptionData(OptionFunctionType option) {
    NOT_BUILT("GameOptionManager::ApplyOptionData");
    if (option == OptionFunctionType::CanSpawnEffect) GameManager::CanSpawnEffect = true;
}
