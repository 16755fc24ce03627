#include "modes/challenge/SampleWeek.h"

#include "cards/tables/TeamListTBL.h"
#include "facts/challenge/ChallengeManager.h"
#include "runtime/base/Clock.h"

namespace Challenge {
namespace {
constexpr int week = 5, weekDays = 7, dayHours = 24, rankers = 6, goal = 250, ownAccount = 1;
constexpr const char* names[] = {"Ainsley", "Brannock", "Castellane", "Everhart Field", "Fenwick", "Marlow",
                                 "Garrity", "Hollis",   "Ingram",     "Joss Arlen",     "Kestrel", "Lorimer"};

constexpr const char* about = "The six best managers of the league, a day for each.";

Net::RANKBREAKER_USER MakeUpUser(int uID) {
    return {1, 40 - uID % 10, names[size_t(uID) % std::size(names)], 100 + uID};
}

void MakeUpRanker(Season& season, int uID, WeekDay weekDay) {
    bool isNew;
    auto ranker = season.GetRanker(uID, isNew);
    const auto teams = TeamListTBL::GetDicData(false);
    const auto user = MakeUpUser(uID);
    ranker->weekDay = weekDay;
    ranker->rankType = user.rankType;
    ranker->rankValue = user.rankValue;
    ranker->accountName = user.accountName;
    ranker->accountID = user.accountID;
    if (!teams.empty()) ranker->teamTID = teams[size_t(uID) * 3 % teams.size()]->teamTID;
}

void MakeUpChallengers(Mission& mission) {
    for (int rank = 1; rank <= 30; ++rank) {
        MainMenu::Ranker challenger{200 + rank, names[size_t(rank) % std::size(names)], 1 + rank % 6, rank, 41 - rank};
        if (rank == mission.myRank) challenger.accountID = ownAccount;
        if (rank <= 10) mission.GetRankers(true).push_back(challenger);
        mission.GetRankers(false).push_back(challenger);
    }
}

int MakeUpPoints(int day, int today) { return day > today ? 0 : day == today ? 164 : 220 + day * 20; }

void MakeUpMission(Season& season, int uID, int day, int today) {
    constexpr int gold = 1;
    bool isNew;
    auto& mission = *season.GetMission(uID, isNew);
    mission.goalType = 1 + (day + 1) % 3;
    mission.goalClearPoint = goal;
    mission.goalClearReward = {gold, 3000};
    mission.goalFailedReward = {gold, 5000};
    mission.breakerRewardTID = mission.rankerRewardTID = 1;
    mission.remainTimer.Active((day - today) * dayHours + 5, 12, 44);
    if (day > today) return;
    mission.totalPlayPoint = MakeUpPoints(day, today);
    mission.totalPlayCount = 38;
    mission.myPlayPoint = 34;
    mission.myPlayCount = 2;
    mission.myRank = 7;
    MakeUpChallengers(mission);
}

void MakeUpSeason(Season& season, int no, int today) {
    season.Reset(no);
    for (int day = 1; day <= rankers; ++day) {
        MakeUpRanker(season, no * 10 + day, WeekDay(day));
        MakeUpMission(season, no * 10 + day, day, today);
    }
    season.start = Clock::Now().date() - TimeSpan::Of((today - 1) * dayHours, 0, 0);
    season.end = season.start + TimeSpan::Of(seasonPeriod * dayHours, 0, 0);
}
}  // namespace

Weeks& MakeUpWeek(WeekDay today) {
    auto& challenge = ChallengeManager::Inst().weeks;
    challenge = {};
    challenge.todayWeekDay = today;
    challenge.freeCount = 2;
    MakeUpSeason(challenge.season, week, +today);
    return challenge;
}

Net::A_RANKBREAKER_INVITE MakeUpInvitations(InviteState state, WeekDay today) {
    Net::A_RANKBREAKER_INVITE invited{.state = uint8_t(+state), .thisSeasonNo = week, .thisDesc = about};
    invited.nextDesc = about;
    for (int day = 1; day <= rankers; ++day) {
        invited.thisWeek.push_back({.user = MakeUpUser(week * 10 + day),
                                    .day = {.weekDay = day,
                                            .remainSeconds = day - +today + 1,
                                            .clearPoint = goal,
                                            .totalPoint = MakeUpPoints(day, +today)}});
        invited.nextWeek.push_back({.user = MakeUpUser((week + 1) * 10 + day)});
    }
    return invited;
}

PastWeek MakeUpPastWeek(int no) {
    const auto start = Clock::Now().date() - TimeSpan::FromDays((week - no) * weekDays + 1);
    PastWeek past{{no, start, start + TimeSpan::FromDays(seasonPeriod), about}, {}};
    for (int day = 1; day <= rankers; ++day) past.rankers.push_back({no, 0, MakeUpUser(no * 10 + day), day});
    return past;
}

std::vector<PastWeek::Page::TopRanker> MakeUpBestRankers() {
    std::vector<PastWeek::Page::TopRanker> best;
    for (int rank = 1; rank <= 3; ++rank) best.push_back({100 + rank, 5 - rank, rank, 1, names[rank]});
    return best;
}
}  // namespace Challenge
