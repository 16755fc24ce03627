#include "modes/challenge/SampleWeek.h"

#include "cards/tables/TeamListTBL.h"
#include "facts/challenge/ChallengeManager.h"
#include "runtime/base/Clock.h"

namespace Challenge {
namespace {
constexpr int week = 5, weekHours = 7 * 24, dayHours = 24, rankers = 6, ownAccount = 1;
constexpr const char* names[] = {"Ainsley", "Brannock", "Castellane", "Everhart Field", "Fenwick", "Marlow",
                                 "Garrity", "Hollis",   "Ingram",     "Joss Arlen",     "Kestrel", "Lorimer"};

void MakeUpRanker(Season& season, int uID, WeekDay weekDay) {
    bool isNew;
    auto ranker = season.GetRanker(uID, isNew);
    const auto teams = TeamListTBL::GetDicData(false);
    ranker->weekDay = weekDay;
    ranker->rankType = 1;
    ranker->rankValue = 40 - uID % 10;
    ranker->accountName = names[size_t(uID) % std::size(names)];
    ranker->accountID = 100 + uID;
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

void MakeUpMission(Season& season, int uID, int day, int today) {
    constexpr int gold = 1;
    bool isNew;
    auto& mission = *season.GetMission(uID, isNew);
    mission.goalType = 1 + (day + 1) % 3;
    mission.goalClearPoint = 250;
    mission.goalClearReward = {gold, 3000};
    mission.goalFailedReward = {gold, 5000};
    mission.breakerRewardTID = mission.rankerRewardTID = 1;
    mission.remainTimer.Active((day - today) * dayHours + 5, 12, 44);
    if (day > today) return;
    mission.totalPlayPoint = day == today ? 164 : 220 + day * 20;
    mission.totalPlayCount = 38;
    mission.myPlayPoint = 34;
    mission.myPlayCount = 2;
    mission.myRank = 7;
    MakeUpChallengers(mission);
}

void MakeUpSeason(Season& season, int no, int today) {
    season.Reset(no);
    season.desc = "The six best managers of the league, a day for each.";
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
    challenge.invite.state = Weeks::Invite::State::Playing;
    MakeUpSeason(challenge.invite.thisSeason, week, +today);
    MakeUpSeason(challenge.invite.nextSeason, week + 1, +today);
    for (int no = 1; no < week; ++no) {
        bool isNew;
        MakeUpSeason(*challenge.history.GetSeason(no, isNew), no, +today + (week - no) * weekHours / dayHours);
    }
    for (int rank = 1; rank <= 3; ++rank) challenge.topRankers.push_back({100 + rank, names[rank], 1, rank, 5 - rank});
    return challenge;
}
}  // namespace Challenge
