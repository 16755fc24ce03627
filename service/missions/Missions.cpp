/*
 * Keeps the tally of what players do and derives from it how far their missions are. Count adds a
 * deed to the day's row and then asks repeated missions, growth seasons, achievements and the
 * platform's achievements whether it changed something for them. Progress is summed from the tally
 * by Done; what is stored besides are payments, missions that wait for payment, and the bases of
 * missions dealt anew. The handlers and badges build on the same functions, so a rule changed here
 * changes for them as well.
 */
#include "service/missions/Missions.h"

#include "facts/missions/AchievementTables.h"
#include "facts/missions/PlatformAchievementTBL.h"
#include "protocol/packets/AchievementPackets.h"
#include "service/lobby/Badges.h"
#include "service/missions/DealtMissions.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"
#include "service/social/Mail.h"

namespace Service::Missions {
namespace {
// One row for each account, type, value and day. The day in the key lets Done sum any span of
// days, so terms need no counters of their own.
const Schema deeds("deed",
                   {"CREATE TABLE IF NOT EXISTS deed (account INTEGER, type INTEGER, value INTEGER, day INTEGER,"
                    " count INTEGER NOT NULL, PRIMARY KEY (account, type, value, day)) WITHOUT ROWID"});
// What was done of a daily mission before the player had it dealt anew.
const Schema bases(
    "missionBase",
    {"CREATE TABLE IF NOT EXISTS missionBase (account INTEGER, mission INTEGER, day INTEGER, done INTEGER NOT NULL,"
     " PRIMARY KEY (account, mission, day)) WITHOUT ROWID"});
// By the first day of their term.
const Schema paidMissions("paidMissions",
                          {"CREATE TABLE IF NOT EXISTS missionPaid (account INTEGER, mission INTEGER, day INTEGER,"
                           " PRIMARY KEY (account, mission, day)) WITHOUT ROWID"});
// Missions that are finished and not yet paid, with the day that finished them.
const Schema waiting("missionWaiting", {"CREATE TABLE missionWaiting (account INTEGER, mission INTEGER,"
                                        " day INTEGER NOT NULL, PRIMARY KEY (account, mission)) WITHOUT ROWID"});
// Both tables hold how many steps are paid, by season or by achievement group. A missing row means
// 0.
const Schema steps(
    "missionSteps",
    {"CREATE TABLE IF NOT EXISTS growth (account INTEGER, season INTEGER, paidSteps INTEGER NOT NULL,"
     " PRIMARY KEY (account, season)) WITHOUT ROWID;"
     "CREATE TABLE IF NOT EXISTS achievement (account INTEGER, category INTEGER, paidSteps INTEGER NOT NULL,"
     " PRIMARY KEY (account, category)) WITHOUT ROWID"});

// What was done just now, and how it looks to one mission.
struct Deed {
    // A mission that wants the value 0 takes a deed of any value.
    bool Concerns(MissionType wanted, int wantedValue) const {
        return type == wanted && (!wantedValue || value == wantedValue);
    }
    // True just for the deed that crosses the line; done already includes it. If 5 are wanted and
    // 2 more make 6, there were 4 before, so it finishes. One more, making 7, had 6 before and
    // doesn't.
    bool Finishes(int done, int wanted) const { return done >= wanted && done - times < wanted; }

    MissionType type;
    int times, value;
};

// Of the day, week or month that the day belongs to.
int FirstDayOf(MissionTermType term, int day) {
    const DateTime date{day * TimeSpan::perDay};
    switch (term) {
        // Sunday is 0, so a Wednesday, 3, goes back (3 + 6) % 7 = 2 days, and a Sunday 6.
        case MissionTermType::Weekly: return day - (date.dayOfWeek() + 6) % 7;  // since Monday
        case MissionTermType::Monthly: return day - date.day() + 1;
        default: return day;
    }
}

// What he finished in a term that is over comes by mail.
void PayLeftBehind(Session& player) {
    // Settles waiting missions whose term has ended. It may run at any time, as a reward goes out
    // only together with a new row in missionPaid.
    std::vector<MissionRewardItem> left;
    for (auto& [missionTID, day] : player.store().Rows<int, int>(
             "SELECT mission, day FROM missionWaiting WHERE account = ? AND day < ?", player.account, Today(player))) {
        const auto mission = MissionRepeatTBL::GetData(missionTID);
        // A mission that is no longer in the table has no term; its own day stands in, and its row
        // is cleared away too.
        const int term = mission ? FirstDayOf(mission->missionTermType, day) : day;
        // A weekly mission finished on Tuesday is still his to claim on Thursday, since both days
        // lead back to the same Monday.
        if (mission && term >= FirstDay(player, mission->missionTermType)) continue;
        player.store().Run("DELETE FROM missionWaiting WHERE account = ? AND mission = ?", player.account, missionTID);
        player.store().Run("INSERT OR IGNORE INTO missionPaid (account, mission, day) VALUES (?, ?, ?)", player.account,
                           missionTID, term);
        // The insert is ignored when this term is paid already. Then nothing has changed, and the
        // reward isn't sent a second time.
        if (player.store().changed())
            std::ranges::copy(MissionRepeatRewardTBL::Of(missionTID), std::back_inserter(left));
    }
    if (left.empty()) return;
    Pay(player, Mail::From::Mission, left);
    Badge::AddNews(player, Notification::Type::MissionDailyReset);
}

// Those that the deed has finished, and after them the main ones that they have finished.
std::vector<Row<MissionRepeatTBLData>> FinishedBy(Session& player, const Deed& deed) {
    std::vector<Row<MissionRepeatTBLData>> finished;
    // How many Sub missions of each term this one deed has finished; it serves as the number of
    // times in the second pass.
    std::map<MissionTermType, int> inTerm;
    const auto dealt = Dealt(Today(player));
    for (auto& mission : dealt)
        if (deed.Concerns(mission->missionType, mission->missionTypeValue) &&
            deed.Finishes(Progress(player, *mission), mission->countMax)) {
            finished.push_back(mission);
            inTerm[mission->missionTermType] += mission->missionRole == MissionRole::Sub;
        }
    // A mission of type FinishMissions advances by finished Sub missions, not by the deed itself.
    // If it wants 3, and 2 were finished before and 2 are by this deed, Progress says 4, 4 - 2 is
    // below 3, and so it is finished now.
    for (auto& main : dealt) {
        Deed finishing{MissionType::FinishMissions, inTerm[main->missionTermType], 0};
        if (finishing.times && main->missionType == finishing.type &&
            finishing.Finishes(Progress(player, *main), main->countMax))
            finished.push_back(main);
    }
    return finished;
}

// The Tell… functions answer whether something new can be claimed.
bool TellRepeated(Session& player, const Deed& deed) {
    auto finished = FinishedBy(player, deed);
    if (finished.empty()) return false;
    // This must come before the rows are written: missionWaiting has one row for a mission, and
    // replacing yesterday's would lose its reward.
    PayLeftBehind(player);  // one of them may still wait from yesterday
    Net::E_MISSION_REPEATED_CLEAR cleared;
    for (auto& mission : finished) {
        cleared.missionTIDs.push_back(mission->TID);
        if (!isPaid(player, *mission))
            player.store().Run("INSERT OR REPLACE INTO missionWaiting (account, mission, day) VALUES (?, ?, ?)",
                               player.account, mission->TID, Today(player));
    }
    player.Send(cleared);
    // The finished term is a deed of its own, with the term as its value, and goes through all of
    // Count again. By now the missions above are on the waiting list and the player has been told
    // of them.
    for (auto& mission : finished)
        if (mission->missionRole == MissionRole::Main)
            Count(player, MissionType::FinishTerm, 1, +mission->missionTermType);
    return true;
}

// Tells progress as long as the step wasn't full before this deed, so the deed that fills it is
// told as well. Only that one makes it news.
bool TellGrowth(Session& player, const Deed& deed) {
    bool isCleared = false;
    for (auto& current : Growth(player)) {
        auto mission = MissionGrowTBL::GetData(current.seasonTID, current.missionTID);
        // A step that was done before has rung its alarm already.
        if (deed.Concerns(mission->type, mission->typeValue) &&
            Done(player, mission->type, mission->typeValue) - deed.times < mission->count) {
            player.Send(Net::E_MISSION_GROW_PROGRESS{current});
            isCleared |= current.isClear != 0;
        }
    }
    return isCleared;
}

// Looks at the step that is next to be paid in its group. A later step that the same deed reaches
// isn't told here. The step is sent one lower than the table has it: step 3 goes out as 2.
bool TellAchievements(Session& player, const Deed& deed) {
    Net::E_MISSION_ACHIEVEMENT_CLEAR cleared;
    for (auto& achievement : AchievementTBL::GetDatas())
        if (deed.Concerns(achievement.type, achievement.typeValue) &&
            PaidSteps(player, achievement) == achievement.step - 1 &&
            deed.Finishes(Done(player, achievement.type, achievement.typeValue), achievement.countMax))
            cleared.steps.push_back({uint8_t(achievement.group), uint8_t(achievement.step - 1)});
    if (!cleared.steps.empty()) player.Send(cleared);
    return !cleared.steps.empty();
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

// The deed is written first, because the functions below read the tally with it included and
// subtract its times to see how things stood before. A count below 1 does nothing. Equal deeds of
// a day add up in one row.
void Count(Session& player, MissionType type, int times, int value) {
    if (times < 1) return;
    player.store().Run(
        "INSERT INTO deed (account, type, value, day, count) VALUES (?, ?, ?, ?, ?) ON CONFLICT DO UPDATE SET count = "
        "count + excluded.count",
        player.account, int(type), value, Today(player), times);
    Deed deed{type, times, value};
    bool isNews = TellRepeated(player, deed);
    // Joined with |= rather than ||, so that each function runs and sends its own message even
    // when there is news already.
    isNews |= TellGrowth(player, deed);
    isNews |= TellAchievements(player, deed);
    TellPlatform(player, deed);
    if (isNews) Badge::Tell(player);
}

// The Login deed of today is the mark that he was here, so further calls on that day end at once.
// Leftovers are paid explicitly, since Count looks for them only when a deed finishes a mission.
void NoteVisit(Session& player) {
    if (Done(player, MissionType::Login, 0, Today(player))) return;
    PayLeftBehind(player);
    Count(player, MissionType::Login);
}

// Both ends of the span count. Without any row coalesce gives 0, so there is a value to read in
// every case.
int Done(Session& player, MissionType type, int value, int since, int until) {
    return *player.store().Value<int>(
        "SELECT coalesce(sum(count), 0) FROM deed WHERE account = ?1 AND type = ?2 AND (?3 = 0 OR value = ?3)"
        " AND day BETWEEN ?4 AND ?5",
        player.account, int(type), value, since, until);
}

int Today(Session& player) { return DayThatPassed(player.store()); }

int FirstDay(Session& player, MissionTermType term) { return FirstDayOf(term, Today(player)); }

int Progress(Session& player, const MissionRepeatTBLData& mission) {
    // Counts the finished Sub missions of the same term that are dealt today, paid or not. No Sub
    // mission may have this type itself, as it would ask for its own progress without end.
    if (mission.missionType == MissionType::FinishMissions)
        return int(std::ranges::count_if(Dealt(Today(player)), [&](auto& other) {
            return other->missionTermType == mission.missionTermType && other->missionRole == MissionRole::Sub &&
                   Progress(player, *other) >= other->countMax;
        }));
    int since = FirstDay(player, mission.missionTermType);
    // The base is what had been done when the mission was dealt anew. With 6 games today and a
    // base of 4, the progress is 2. It is filed under the first day of the term, which for a daily
    // mission is today.
    int before = player.store()
                     .Value<int>("SELECT done FROM missionBase WHERE account = ? AND mission = ? AND day = ?",
                                 player.account, mission.TID, since)
                     .value_or(0);
    return Done(player, mission.missionType, mission.missionTypeValue, since, Today(player)) - before;
}

// Also in a term to come: who sets his clock back has had it.
bool isPaid(Session& player, const MissionRepeatTBLData& mission) {
    // Payments are filed under the first day of their term, so the search starts there. For a
    // weekly mission paid on Wednesday, the row of Monday is found until the week ends.
    return player.store()
        .Value<int>("SELECT 1 FROM missionPaid WHERE account = ? AND mission = ? AND day BETWEEN ? AND ?",
                    player.account, mission.TID, FirstDay(player, mission.missionTermType),
                    Today(player) + Day::mostDaysAhead)
        .has_value();
}

bool isClaimable(Session& player, const MissionRepeatTBLData& mission) {
    return !isPaid(player, mission) && Progress(player, mission) >= mission.countMax;
}

// Call this only for a mission that isn't paid: the insert has no way round a row that is there
// already. Taking it off the waiting list keeps PayLeftBehind from dealing with it again later.
void NotePaid(Session& player, const MissionRepeatTBLData& mission) {
    player.store().Run("INSERT INTO missionPaid (account, mission, day) VALUES (?, ?, ?)", player.account, mission.TID,
                       FirstDay(player, mission.missionTermType));
    player.store().Run("DELETE FROM missionWaiting WHERE account = ? AND mission = ?", player.account, mission.TID);
}

std::vector<Net::MISSION_GROW> Growth(Session& player) {
    std::vector<Net::MISSION_GROW> seasons;
    for (auto& season : MissionGrowGroupTBL::GetDatas()) {
        auto missions = MissionGrowTBL::GetDatas(season.tID);
        // Without missions there is no last one to fall back on, and size() - 1 below would wrap
        // around.
        if (missions.empty()) continue;
        auto paid = size_t(
            player.store()
                .Value<int>("SELECT paidSteps FROM growth WHERE account = ? AND season = ?", player.account, season.tID)
                .value_or(0));
        // The number of paid steps is also the index of the next one. With 5 missions and 5 paid
        // it stays at the last, index 4, and isReceiveReward becomes true. Before that it is
        // false, even if the step is complete.
        auto& mission = missions[std::min(paid, missions.size() - 1)];
        int count = std::min(Done(player, mission.type, mission.typeValue), mission.count);
        seasons.push_back({season.tID, mission.tID, count, count == mission.count, paid >= missions.size()});
    }
    return seasons;
}

// Steps of one group share a row, so any step of it gives the same answer.
int PaidSteps(Session& player, const AchievementTBLData& achievement) {
    return player.store()
        .Value<int>("SELECT paidSteps FROM achievement WHERE account = ? AND category = ?", player.account,
                    achievement.group)
        .value_or(0);
}

// Sums by item before sending. An empty list sends no letter.
void Pay(Session& player, Mail::From from, const std::vector<MissionRewardItem>& items) {
    std::map<int, int64_t> counts;
    for (auto& item : items) counts[item.itemTID] += item.itemCount;
    for (auto [itemTID, count] : counts) Mail::Send(player, from, itemTID, count);
}
}  // namespace Service::Missions
