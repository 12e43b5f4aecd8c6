// What the values of operations name depends on their type, so no table describes it.
#include "../TablesTest.h"
#include "core/ArgParser.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationData.h"

namespace {
// Each check takes the text of one value and tells whether the global tables have what it names.
// They are static and share one signature, so that the table of references can hold them as plain
// function pointers.
class OperationValuesTest : public TablesTest {
protected:
    /// Whether the dictionary has them all: "3|7". 0 stands for all rows, or for none.
    template <class V>
    static bool has(const Dictionary<int, V>& rows, const std::string& value) {
        for (const std::string& part : split(value, "|")) {
            // A part that is no number becomes -1 and is looked up like the others, so "3|x" fails
            // unless there is a row -1.
            const int index = parseInt(part).value_or(-1);
            if (index != 0 && !rows.contains(index)) return false;
        }
        return true;
    }
    static bool hasSkill(const std::string& value) {
        return has(GameRoot::instance->SkillDataContainer, value);
    }
    static bool hasProjectile(const std::string& value) {
        return has(GameRoot::instance->SkillProjectileDataContainer, value);
    }
    // The whole text is the key here: it is neither split at "|" nor is 0 let through.
    static bool hasState(const std::string& value) {
        return GameRoot::instance->StateDataContainer.contains(value);
    }
    static bool hasMonster(const std::string& value) {
        return has(GameRoot::instance->CampCreatureInfoDataContainer, value);
    }
    static bool hasCamp(const std::string& value) {
        return has(GameRoot::instance->DungeonCampDataContainer, value);
    }
    static bool hasPlaces(const std::string& value) {
        return has(GameRoot::instance->FixedCampPositionDataContainer, value);
    }
};

TEST_F(OperationValuesTest, NameWhatThereIs) {
    using enum OperationType;
    // Pairs an operation type with the place of a value and the check for it. A type may appear
    // twice, as SpawnDungeonCamp does with a camp at place 0 and positions at place 3. A new type
    // that names rows by number or key needs a line here, or its values go unchecked.
    const struct {
        OperationType type;
        int value;
        bool (*exists)(const std::string&);
    } references[] = {
        {UseSkill, 0, hasSkill},           {UsePassiveSkill, 0, hasSkill},
        {EnablePassiveSkill, 0, hasSkill}, {AddSkillLevel, 0, hasSkill},
        {ChangeSkillByState, 0, hasSkill}, {ChangeSkillByState, 1, hasSkill},
        {ModCoolTime, 0, hasSkill},        {ModCoolTimeR, 0, hasSkill},
        {ModSkill, 0, hasSkill},           {ModSkillR, 0, hasSkill},
        {SetSkill, 0, hasSkill},           {ModSkillPower, 0, hasSkill},
        {ModSkillPowerR, 0, hasSkill},     {ModSkillEnabled, 0, hasSkill},
        {ModSkillDisabled, 0, hasSkill},   {CreateProjectile, 0, hasProjectile},
        {ClearState, 0, hasState},         {FireProjectileSkill, 0, hasProjectile},
        {SpawnCreature, 0, hasMonster},    {DestroyProjectile, 0, hasProjectile},
        {SpawnDungeonCamp, 0, hasCamp},    {SpawnDungeonCamp, 3, hasPlaces},
    };
    for (const auto& [index, skill] : GameRoot::instance->SkillDataContainer) {
        for (const auto& operation : skill->GetOperationDataAll()) {
            // Goes on after a match, because a second line for the same type may check another
            // value.
            for (const auto& each : references) {
                if (operation->Type != each.type) continue;
                // Read from the data row itself, so modifiers and levels play no part.
                const std::string value = ArgParser::GetValueString(operation->Values, each.value);
                // Expects rather than asserts, so one run reports all the wrong rows, each with
                // its skill and value.
                EXPECT_TRUE(each.exists(value))
                    << "skill " << index << ": " << nameOf(each.type) << " names " << value;
            }
        }
    }
}
}  // namespace
