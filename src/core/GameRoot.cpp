/*
 * Prepares options, language and server list at start, then keeps the player's values and the
 * texts up to date while the game runs. AppSetting has to come first, because it creates the text
 * manager that ReadLocalData and UpdateServerLocalDic call. Some setters also pass a change on, to
 * the player object, the skill slot UI or the action manager. SetEventBingo stores nothing in this
 * object: it writes to static fields of EventBingoWindow.
 */
#include "core/GameRoot.h"

#include "battle/Player.h"
#include "boot/ServerListDataContainer.h"
#include "core/base/Text.h"
#include "growth/skills/SkillSlotComponent.h"
#include "net/ActionManager.h"
#include "player/CharData.h"
#include "presentation/CharacterVoiceManager.h"
#include "quests/EventBingoWindow.h"
#include "shop/ShopDataContainer.h"
#include "ui/LocalizationDataContainer.h"
#include "ui/LocalizationTextManager.h"
#include "ui/PlayerOptionDataContainer.h"
#include "ui/UIManager.h"

GameRoot::GameRoot() = default;
GameRoot::~GameRoot() = default;

void GameRoot::AppSetting() {
    userOptionSettingData = PlayerOptionDataContainer().SetUpPlayerSelectOptionData();
    Shared<LocalizationDataContainer> texts = New;
    texts->InitManager();
    LocalDataManager = texts;
    LocalizationTextManager::instance->InitLocalLanguage();
    CharacterVoiceManager::Instance->InitVoiceLanguage();
}

void GameRoot::InitServerListManager(const List<Shared<ServerListData>>& servers) {
    Shared<ServerListDataContainer> container = New;
    container->InitManager(servers);
    ServerListManager = container;
}

void GameRoot::ReadLocalData(bool isBasicLocal) {
    LocalDataDic =
        LocalDataManager->SetUpLocalData(LocalizationTextManager::instance->SelectCountry, isBasicLocal);
    // SetUpLocalData has just replaced the whole dictionary, so the server's texts have to be laid
    // over it again.
    if (!isBasicLocal) UpdateServerLocalDic();
}

void GameRoot::UpdateServerLocalDic() {
    const auto language = LocalizationTextManager::instance->SelectCountry;
    for (const auto& [key, text] : LocalDataManager->GetServerLocalData(language))
        LocalDataDic.set(key, text);
}

std::string GameRoot::GetCharDataValue(CharData charData) {
    return userCharacterDataDic.get(charData);
}
int GameRoot::GetCharDataIntValue(CharData charData) {
    return parseInt(GetCharDataValue(charData)).value_or(-1);
}
void GameRoot::SetCharDataValue(CharData charData, const std::string& setValue) {
    std::string* value = userCharacterDataDic.find(charData);
    // An equal value returns here too, so the player object is not marked dirty when nothing
    // changed.
    if (!value || *value == setValue) return;
    *value = setValue;
    const bool isSeen = charData == CharData::EquipWeapon || charData == CharData::EquipWing ||
                        charData == CharData::BodyCostume;
    if (isSeen && Player::Instance) Player::Instance->MakeCharDataDirty(charData);
}

void GameRoot::SetUserSkillSlotList(int PresetIndex, int oldPresetIndex, bool IsEndPreset) {
    if (oldPresetIndex != 0) {
        UIManager::Instance->skillSlotList.first()->ChangePresetSkill(oldPresetIndex, PresetIndex,
                                                                      IsEndPreset);
    }
    // A preset without a stored list falls back to preset 1, whose entry has to exist: with lists
    // for 1 and 2 only, asking for 3 selects the list of 1.
    const auto* slots = userPresetSkillSlotList.find(PresetIndex);
    userSkillSlotList = slots ? *slots : userPresetSkillSlotList.at(1);
}

void GameRoot::AddPlayTime() {
    ++AchieveUserPlayTime;
    ActionManager::instance->PlayAction_PlayTime();
}

// "3|7|12;1;4": opened cells, complete lines, and the step of the board.
void GameRoot::SetEventBingo(const std::string& doc) {
    // An empty text leaves the lists and the step as an earlier call set them.
    if (doc.empty()) return;
    const std::vector<std::string> parts = split(doc, ";");
    // An absent part gives an empty list: "3|7" opens 3 and 7, completes no line and sets the step
    // to 1.
    const auto numbers = [&](size_t part) {
        return TranslateStringArrayToIntList(part < parts.size() ? split(parts[part], "|")
                                                                 : std::vector<std::string>());
    };
    EventBingoWindow::OpenedBingoList = numbers(0);
    EventBingoWindow::CompleteBingoList = numbers(1);
    EventBingoWindow::BingoBoardStep = parts.size() > 2 ? parseInt(parts[2]).value_or(1) : 1;
}

List<int> GameRoot::TranslateStringArrayToIntList(const std::vector<std::string>& texts) {
    List<int> numbers = New;
    for (const std::string& text : texts) {
        // Texts that are no number are dropped without leaving a gap, so "3|x|12" becomes 3, 12.
        if (const auto number = parseInt(text)) numbers.add(*number);
    }
    return numbers;
}

void GameRoot::ReloadTableForLinkedApple() {
    PurchaseProductDataDic = ::ShopDataContainer().SetUpPurchaseProductData();
}
