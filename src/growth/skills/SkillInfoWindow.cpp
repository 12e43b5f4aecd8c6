/*
 * Adds the stat of a skill's collection option to the hero, and lists the skills in the slots that
 * share a preference. The lists are kept between calls until MakePreferSetDirty drops them, so a
 * change of slots or preferences shows after that call.
 */
#include "growth/skills/SkillInfoWindow.h"

#include "battle/Player.h"
#include "battle/StatType.h"
#include "core/EnumParser.h"
#include "core/GameRoot.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "growth/skills/SlotData.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SkillInfoWindow);

namespace {
Static<std::array<List<int>, 4>> prefered;  // by preference; none or empty: to be looked up
}

void SkillInfoWindow::ApplySkillCollectionOption(const Shared<SkillListData>& skillListData) {
    // A skill without a stat type has no collection option, and there is no name to parse.
    if (skillListData->CollectionStatType.empty()) return;
    Player::AddHeroStat(EnumParser::Parse<StatType>(skillListData->CollectionStatType),
                        skillListData->CollectionStatValue[skillListData->AwakeGrade]);
}

List<int> SkillInfoWindow::GetAutoPrefer(SkillListData::AutoPrefer autoPrefer) {
    const GameRoot& root = *GameRoot::instance;
    // The preference is the position in the array, so its value must stay from 0 to 3.
    List<int>& kept = (*prefered)[int32_t(autoPrefer)];
    if (kept && !kept.isEmpty()) return kept;
    List<int> skills = New;
    for (const Shared<SlotData>& slot : root.SkillUIManager->SelectSkillSlotList) {
        const auto& skill = root.SkillListDataContainer.at(slot->SkillIndex);
        if (skill->_AutoPrefer == autoPrefer) skills.add(slot->SkillIndex);
    }
    // The list for NoUse is not kept, so it is gathered anew on each call.
    if (autoPrefer != SkillListData::AutoPrefer::NoUse) kept = skills;
    return skills;
}
void SkillInfoWindow::MakePreferSetDirty() {
    // Puts back four lists that are none, so the next call for a preference walks the slots again.
    prefered = std::array<List<int>, 4>();
}

void SkillInfoWindow::SetSkillStoneOptionForUI(bool) {
    NOT_BUILT("SkillInfoWindow::SetSkillStoneOptionForUI");
}
