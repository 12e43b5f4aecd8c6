/*
 * Loads a list of accounts from JSON text when the component starts, and works on that list from
 * then on. The static fields hold a snapshot of one account, which does not follow later changes
 * of the list. A reset changes the list first and then writes it back whole.
 */
#include "player/AccountData.h"

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "platform/Files.h"
#include "platform/SceneObject.h"

COMPONENT(AccountData);

void Account::describe(Shape& shape) {
    shape.FIELDS(AccountID, CurrentGold, Lv_Power, Lv_HP, Lv_MP);
}

void AccountData::onStarted() {
    const std::string text =
        Json_Extension_Method::ReadJsonFile("AccountData", jsonReadType::PatchTableJson, "");
    DebugLog::Log(text);
    if (!text.empty()) _accounts = Json_Extension_Method::getJsonArray<Account>(text);
}

Shared<Account> AccountData::FirstOf(int id) const {
    for (const Shared<Account>& account : _accounts) {
        if (account->AccountID == id) return account;
    }
    return nullptr;
}

void AccountData::GainAccountData(int id) {
    const Shared<Account> account = FirstOf(id);
    if (!account) return;
    getaccountid = account->AccountID;
    getcurrentgold = account->CurrentGold;
    getlvpower = account->Lv_Power;
    getlvhp = account->Lv_HP;
    getlvmp = account->Lv_MP;
}

void AccountData::Reset(int id) {
    // A fresh Account that keeps its id sets the gold and the three levels to 0. An unknown id
    // changes nothing, yet the table is still written.
    if (const Shared<Account> account = FirstOf(id)) *account = {.AccountID = account->AccountID};
    Save(id);
}

void AccountData::Save(int) {
    Files::write(Files::appFolder() + "/Table/TableData/AccountData.json",
                 Json_Extension_Method::newArrayToJson(_accounts));
}
