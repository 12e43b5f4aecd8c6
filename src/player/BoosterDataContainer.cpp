/*
 * Keeps the boosters of the table, a list of the started ones by type, and their summed values by
 * type and target. InitManager has to run first, then ApplyUserDBData fills in the end times, and
 * ActiveTotalBooster starts what still runs. Starting or stopping a booster changes its type's
 * list before the sum is made anew, and GetBoosterValue just reads that sum.
 */
#include "player/BoosterDataContainer.h"

#include "core/GameManager.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "net/ActionManager.h"
#include "player/BaseItemDataContainer.h"
#include "player/BoosterData.h"
#include "player/LoginRecords.h"

void BoosterDataContainer::InitManager() {
    BoosterDataDic =
        firstByKey(GameRoot::instance->GetTableData<BoosterData>("BoosterTable"), &BoosterData::ItemIndex);
}

void BoosterDataContainer::ApplyUserDBData(const List<Shared<DBItemInstance>>& items) {
    for (const Shared<DBItemInstance>& item : items) {
        const auto* booster =
            BoosterDataDic.find(BaseItemDataContainer::GetItemIndexByItemCode(item->ItemId));
        if (booster) (*booster)->UpdateDBData(item->Data);
    }
}

void BoosterDataContainer::ActiveTotalBooster() {
    for (const auto& [index, booster] : BoosterDataDic) {
        // A ReadyServer below 1 is passed as activeTitle, which keeps the start silent; from 1 on
        // the action is played.
        if (booster->IsActive()) ActiveBooster(index, false, booster->ReadyServer < 1);
    }
}

int BoosterDataContainer::GetBoosterValue(BoosterType type, const std::string& target) const {
    const auto* sums = CachedBoosterDataDic.find(type);
    // A type or target for which nothing was summed gives no bonus, 0.
    return sums ? sums->get(target) : 0;
}

void BoosterDataContainer::AddBoosterItem(int index, int count, bool alreadyAddServer) {
    if (const auto* booster = BoosterDataDic.find(index)) {
        (*booster)->AddExpireTimeFromAddItem(count, alreadyAddServer);
    }
}

void BoosterDataContainer::ActiveBooster(int index, bool alreadyAddServer, bool activeTitle) {
    const auto* found = BoosterDataDic.find(index);
    if (!found) return;
    BoosterData& booster = **found;
    const BoosterType type = booster.EType();
    const List<int> active = BoosterTypeDataDic.obtain(type, New);
    // Read before the index is added, because the time routine is started once for a type and not
    // again for its further boosters.
    const bool isFirst = active.isEmpty();
    // An index listed twice would have its value counted twice.
    if (!active.contains(index)) active.add(index);
    CalculateBoosterValule(type, booster.Target);
    if (isFirst) StartBoosterTimeRoutine(type);
    if (!activeTitle && booster.IsActive()) {
        ActionManager::instance->PlayAction_Booster_Active(index, !alreadyAddServer);
    }
}

void BoosterDataContainer::InActiveBooster(int index) {
    const auto* found = BoosterDataDic.find(index);
    if (!found) return;
    BoosterData& booster = **found;
    // Taken off the list before summing, so its value no longer counts. The action below is played
    // only if its time is really over.
    if (const auto* active = BoosterTypeDataDic.find(booster.EType())) active->remove(index);
    CalculateBoosterValule(booster.EType(), booster.Target);
    if (!booster.IsActive()) ActionManager::instance->PlayAction_Booster_InActive(index);
}

void BoosterDataContainer::CalculateBoosterValule(BoosterType type, const std::string& target) {
    // Summed from scratch, so no rest of an ended booster remains: running ones of 100 and 50 for
    // the same target give 150, and 50 once the first is over. With none left, 0 replaces the old
    // sum.
    int sum = 0;
    for (const int index : BoosterTypeDataDic.get(type, New)) {
        const auto* booster = BoosterDataDic.find(index);
        if (booster && (*booster)->Target == target && (*booster)->IsActive()) sum += (*booster)->Value;
    }
    CachedBoosterDataDic.obtain(type, New).set(target, sum);
}

void BoosterDataContainer::StartBoosterTimeRoutine(BoosterType type) {
    if (GameManager::Instance) GameManager::Instance->StartBoosterTimeRoutine(type);
}
