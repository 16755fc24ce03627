#include "service/missions/Missions.h"

#include "platform/sdk/PlatformAchievementTBL.h"
#include "protocol/packets/AchievementPackets.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"

namespace Service::Missions {
namespace {
const Schema deeds("deed",
                   {"CREATE TABLE IF NOT EXISTS deed (account INTEGER, type INTEGER, value INTEGER, day INTEGER,"
                    " count INTEGER NOT NULL, PRIMARY KEY (account, type, value, day)) WITHOUT ROWID"});
// What was done of a daily mission before the player had it dealt anew.
const Schema bases(
    "missionBase",
    {"CREATE TABLE IF NOT EXISTS missionBase (account INTEGER, mission INTEGER, day INTEGER, done INTEGER NOT NULL,"
     " PRIMARY KEY (account, mission, day)) WITHOUT ROWID"});
const Schema steps(
    "missionSteps",
    {"CREATE TABLE IF NOT EXISTS growth (account INTEGER, season INTEGER, paidSteps INTEGER NOT NULL,"
     " PRIMARY KEY (account, season)) WITHOUT ROWID;"
     "CREATE TABLE IF NOT EXISTS achievement (account INTEGER, category INTEGER, paidSteps INTEGER NOT NULL,"
     " PRIMARY KEY (account, category)) WITHOUT ROWID"});

// What was done just now, and how it looks to one mission.
struct Deed {
    bool Concerns(MissionType wanted, int wantedValue) const {
        return type == wanted && (!wantedValue || value == wantedValue);
    }
    bool Finishes(int done, int wanted) const { return done >= wanted && done - times < wanted; }

    MissionType type;
    int times, value;
};

void TellRepeated(Session& player, const Deed& deed) {
    Net::E_MISSION_REPEATED_CLEAR cleared;
    for (auto& mission : MissionRepeatTBL::GetDatas())
        if (deed.Concerns(mission.missionType, mission.missionTypeValue) &&
            deed.Finishes(Progress(player, mission), mission.countMax))
            cleared.missionTIDs.push_back(mission.TID);
    if (!cleared.missionTIDs.empty()) player.Send(cleared);
}

void TellGrowth(Session& player, const Deed& deed) {
    for (auto& current : Growth(player)) {
        auto mission = MissionGrowTBL::GetData(current.seasonTID, current.missionTID);
        // A step that was done before has rung its alarm already.
        if (deed.Concerns(mission->type, mission->typeValue) &&
            Done(player, mission->type, mission->typeValue) - deed.times < mission->count)
            player.Send(Net::E_MISSION_GROW_PROGRESS{current});
    }
}

void TellAchievements(Session& player, const Deed& deed) {
    Net::E_MISSION_ACHIEVEMENT_CLEAR cleared;
    for (auto& achievement : AchievementTBL::GetDatas())
        if (deed.Concerns(achievement.type, achievement.typeValue) &&
            PaidSteps(player, achievement) == achievement.step - 1 &&
            deed.Finishes(Done(player, achievement.type, achievement.typeValue), achievement.countMax))
            cleared.steps.push_back({uint8_t(achievement.group), uint8_t(achievement.step - 1)});
    if (!cleared.steps.empty()) player.Send(cleared);
}

// Again with each further deed: the platform doesn't mind, and may have missed it.
void TellPlatform(Session& player, const Deed& deed) {
    Net::E_MISSION_PROVIDER earned;
    for (auto& achievement : PlatformAchievementTBL::GetDatas())
        if (deed.Concerns(MissionType(achievement.type), achievement.extraValue) &&
            Done(player, deed.type, achievement.extraValue) >= achievement.maxCount)
            earned.achievements.push_back(achievement.tID);
    if (!earned.achievements.empty()) player.Send(earned);
}
}  // namespace

void Count(Session& player, MissionType type, int times, int value) {
    if (times < 1) return;
    player.store().Run(
        "INSERT INTO deed (account, type, value, day, count) VALUES (?, ?, ?, ?, ?) ON CONFLICT DO UPDATE SET count = "
        "count + excluded.count",
        player.account, int(type), value, Day::Today(), times);
    Deed deed{type, times, value};
    TellRepeated(player, deed);
    TellGrowth(player, deed);
    TellAchievements(player, deed);
    TellPlatform(player, deed);
}

int Done(Session& player, MissionType type, int value, int since) {
    return *player.store().Value<int>(
        "SELECT coalesce(sum(count), 0) FROM deed WHERE account = ?1 AND type = ?2 AND (?3 = 0 OR value = ?3)"
        " AND day >= ?4",
        player.account, int(type), value, since);
}

int FirstDay(MissionTermType term) {
    DateTime now = Day::Now();
    switch (term) {
        case MissionTermType::Weekly: return Day::Today() - (now.dayOfWeek() + 6) % 7;  // since Monday
        case MissionTermType::Monthly: return Day::Today() - now.day() + 1;
        default: return Day::Today();
    }
}

int Progress(Session& player, const MissionRepeatTBLData& mission) {
    if (mission.missionType == MissionType::FinishMissions)
        return int(std::ranges::count_if(MissionRepeatTBL::GetDatas(), [&](auto& other) {
            return other.missionTermType == mission.missionTermType && other.missionRole == MissionRole::Sub &&
                   Progress(player, other) >= other.countMax;
        }));
    int since = FirstDay(mission.missionTermType);
    int before = player.store()
                     .Value<int>("SELECT done FROM missionBase WHERE account = ? AND mission = ? AND day = ?",
                                 player.account, mission.TID, since)
                     .value_or(0);
    return Done(player, mission.missionType, mission.missionTypeValue, since) - before;
}

std::vector<Net::MISSION_GROW> Growth(Session& player) {
    std::vector<Net::MISSION_GROW> seasons;
    for (auto& season : MissionGrowGroupTBL::GetDatas()) {
        auto missions = MissionGrowTBL::GetDatas(season.tID);
        if (missions.empty()) continue;
        auto paid = size_t(
            player.store()
                .Value<int>("SELECT paidSteps FROM growth WHERE account = ? AND season = ?", player.account, season.tID)
                .value_or(0));
        auto& mission = missions[std::min(paid, missions.size() - 1)];
        int count = std::min(Done(player, mission.type, mission.typeValue), mission.count);
        seasons.push_back({season.tID, mission.tID, count, count == mission.count, paid >= missions.size()});
    }
    return seasons;
}

int PaidSteps(Session& player, const AchievementTBLData& achievement) {
    return player.store()
        .Value<int>("SELECT paidSteps FROM achievement WHERE account = ? AND category = ?", player.account,
                    achievement.group)
        .value_or(0);
}

void Pay(Session& player, const std::vector<MissionRewardItem>& items) {
    for (auto& item : items) Mail::Send(player, Mail::From::League, item.itemTID, item.itemCount);
}
}  // namespace Service::Missions
