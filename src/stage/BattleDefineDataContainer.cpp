/*
 * Describes the columns of the battle rule table, loads its rows into a dictionary by
 * BattleDefineCode, and turns the UI names of a row into enum values on request.
 */
#include "stage/BattleDefineDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<BattleDefineData> table("BattleDefineTable");

void BattleDefineData::describe(Shape& shape) {
    shape.FIELDS(BattleDefineCode, BossHpBar, HpBarXOffset, BossDamageScore, SummonerKillScore, InfiniteBoss,
                 ViewHpPercent, DungeonCreatureCounter, BattleUI, AddBossToCamera, BossOffset);
    shape.key(BattleDefineCode);
}

const List<BattleUIType>& BattleDefineData::E_BattleUI() const {
    // The list is null until the first call and kept afterward, so later changes to BattleUI don't
    // show.
    if (_battleUI) return _battleUI;
    _battleUI = New;
    if (BattleUI.isEmpty()) {
        _battleUI.add(BattleUIType::None);
    } else {
        for (const std::string& name : BattleUI) {
            // Unknown names are dropped. A row with nothing but unknown names gives an empty list,
            // not [None].
            if (const auto type = enumNamed<BattleUIType>(name)) _battleUI.add(*type);
        }
    }
    return _battleUI;
}

Dictionary<std::string, Shared<BattleDefineData>> BattleDefineDataContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<BattleDefineData>("BattleDefineTable"),
                      &BattleDefineData::BattleDefineCode);
}
