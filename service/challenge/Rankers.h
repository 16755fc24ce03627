#pragma once
#include "facts/challenge/ChallengeRules.h"
#include "service/ladder/Entrant.h"

// Six rankers a week, from Thursday to Tuesday, players and neighbours alike. Who they are is settled a week ahead, and
// their teams when their week begins.
namespace Service::Challenge {
using ::Challenge::WeekDay;

struct Season {
    DateTime begin() const { return {start * TimeSpan::perDay}; }
    DateTime end() const { return begin() + TimeSpan::FromDays(::Challenge::seasonPeriod); }

    int number = 0;  // from 1: the week in which somebody first looked
    int start = 0;   // its Thursday, as Day::Today counts
};

struct Ranker {
    WeekDay weekDay() const { return WeekDay(uid % 10); }

    int uid = 0;  // its season's number and its weekday: none comes twice
    int season = 0;
    int day = 0;  // as Day::Today counts
    int account = 0;
    int level = 0;                       // of a player, once his day is closed
    std::string name;                    // as it was on his day
    int goalType = 0, goalPoint = 0;     // for his challengers together
    int totalPoint = 0, totalCount = 0;  // what came of it, once his day is closed
    bool isClosed = false;
};

// The one that runs, or has just ended. Opens all that are due first; those that nobody saw have rankers too.
Season Now(Session& player);
std::vector<Season> PastSeasons(Session& player, const Season& now, int64_t from, int most);  // the newest first

std::vector<Ranker> RankersOf(Session& player, int season);     // by their day
std::optional<Ranker> FindRanker(Session& player, int uid);     // of any season
int LevelOf(Session& player, const Ranker& ranker);             // on his day
std::vector<Ranker> DaysToClose(Session& player);               // those that are over, the first one first
void ReopenDays(Session& player);  // those to come that a clock which was ahead has closed, but for what was paid
void Close(Session& player, const Ranker& ranker);              // with its totals, for good
Ladder::Entrant TeamOf(Session& player, const Ranker& ranker);  // as his week began; as it is now, once that is over

struct DayOfNeighbour {
    int day = 0, account = 0;
};
std::vector<DayOfNeighbour> DaysOfNeighbours(Store& store);  // on which one of them is the ranker, of all seasons

struct Honoured {
    int account = 0, seasons = 0;
};
std::vector<Honoured> MostInvited(Session& player, const Season& now, int most);
}  // namespace Service::Challenge
