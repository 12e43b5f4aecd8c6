#pragma once
#include <functional>

#include "core/base/Dictionary.h"
#include "core/base/Enum.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "quests/GameGuideManager.h"

struct BackendItem;
struct MailRewardData;

/// The dots on the main screen's buttons, which say that something waits there, and the arrows of the guide.
///
/// A look every few seconds only lights dots, and asks nothing about those that are lit. They go out when a
/// window closes, since that is when the player may have taken what waited.
class RedDotManager : public Component {
public:
    NAMED_ENUM_IN(RedDotContentsType, LevelUp, Achieve, Quest, GrowthDungeon, Shop, ShopFree, BattlePass,
                  WorldBoss, Abyss, Guild, Raid, StarTower, JewelMine, TimeLimitProduct, LabDungeon, Stat,
                  MoonBless, WeaponNew, WeaponSkillLearn, WeaponBetterToEquip, AccessoryAwake, AccessoryEquip,
                  BulletOpen, BulletSkillUp, PortalDot, Friend, WingCraft, WIngUpgrade, WingBetterToEquip,
                  SkillNew, SkillAwake, SkillStoneEquip, SkillStoneNew, SkillJewelNew, SkillJewelEquip, Event,
                  NewPass, Benefit, Portal, Bingo, WeeklyMission, Tree, OnGame, EventBox, Craft,
                  EventSchedule)

    static inline Static<Ref<RedDotManager>> Instance;
    void describe(ComponentType& type);

    Ref<SceneObject> LevelUpRedDot, AchieveRedDot, QuestRedDot, GrowthRedDot, WorldBossRedDot, RaidRedDot,
        StarTowerRedDot, StatRedDot, SkillRedDot, EquipRedDot, ShopRedDot, ShopFreeRedDot, BattlePassRedDot,
        EventRedDot, NewPassRedDot, AbyssRedDot, GuildRedDot, FriendRedDot, PortalRedDot, BingoRedDot,
        TreeEventRedDot, OnGameRedDot, EventBoxRedDot, JewelMineRedDot, CraftRedDot, EventScheduleRedDot,
        LabDungeonRedDot, BenefitRedDot, MailRedDot, NoticeRedDot, MenuRedDot;
    Ref<SceneObject> StatArrow, EquipArrow, SkillArrow, MenuArrow, PortalArrow, MissionArrow, PassArrow,
        WorldBossArrow, GrowthArrow, ShopArrow, AutoArrow;
    /// The guide points at something that lies behind the side menu.
    bool isMenuLine = false;

    void ActiveRedDotObject();
    void RedDotChecker(SceneObject& RedDot, const std::function<bool()>& action);
    void ForceRefreshRedDot();
    /// Whether something waits for the player there.
    bool MustNoti(RedDotContentsType type);

    void CheckNewMail();
    void CheckMail();
    void CheckMailCallback(const std::string& data);
    void ApplyNewMailDot(const List<Shared<BackendItem>>& mails);
    /// Where there is a main screen.
    static void ShowMailRedDot();
    void CheckNoticeCallback();

    Ref<SceneObject> GetArrow(GameGuideManager::GuideArrowContentsType contentsType);

protected:
    void onCreated() override;

private:
    void ShowMenuDot(std::initializer_list<Ref<SceneObject>> behindMenu);

    Dictionary<std::string, List<Shared<MailRewardData>>> mailTableData;
    int raidOpenLevel = 0;
    int starTowerOpenLevel = 0;
    int abyssOpenLevel = 0;
    int labDungeonOpenLevel = 0;
};
