#pragma once
#include "facts/season/SeasonLevelRules.h"
#include "facts/season/SeriesType.h"
#include "facts/season/league/RankingRules.h"
#include "facts/season/schedule/SeasonCalendarRules.h"
#include "service/server/Session.h"

// A club's season: where it stands, and the games that count. Standings, streaks and whose turn it is to pitch are
// worked out from those games, so they can't disagree with them.
namespace Service::Season {
using MyClub::Season::SeriesType;

struct State {
    MyClub::Season::SeasonCalendar seasonCalendar() const { return {calendar, level, teamTID}; }

    int level = 0, teamTID = 0;
    SeriesType stage = SeriesType::None;
    int round = 0;              // of that stage, from 1
    bool isMatchOpen = false;   // the club's game of this round has begun
    bool isPostSeason = false;  // the club has reached it
    int pennantRank = 0, seriesRank = 0;
    int calendar = 0;                        // by which it plays
    int hrDerbyIndex = 0, allStarIndex = 0;  // the marks of the events that are over
};
std::optional<State> Find(Session& player);
State Require(Session& player);                  // refused without a season
void Save(Session& player, const State& state);  // others see it in his profile
void Erase(Session& player);                     // all of it; level results and the club's totals stay
void End(Session& player, const State& state);   // the same; but until the next one, the club's round is its place

// What another topic keeps of a season goes with it:
//     static const Season::Eraser openGame([](Session& player) { … });
struct Eraser {
    explicit Eraser(void (*erase)(Session&));
};

struct Game {
    bool Has(int teamTID) const { return awayTID == teamTID || homeTID == teamTID; }
    int Lead(int teamTID) const { return teamTID == homeTID ? homeScore - awayScore : awayScore - homeScore; }
    int OpponentOf(int teamTID) const { return teamTID == homeTID ? awayTID : homeTID; }

    SeriesType stage = SeriesType::PennantRace;
    int round = 0;
    int awayTID = 0, homeTID = 0;
    int awayScore = 0, homeScore = 0;
    int awayPitcherTID = 0, homePitcherTID = 0;  // who began
};
std::vector<Game> Scheduled(const State& state);  // this round of the pennant race, without scores
// With which it begins: the marks of those that aren't over, else 0.
struct Events {
    int hrDerby = 0, allStar = 0;
};
Events EventsDue(const State& state);
std::vector<Game> Games(Session& player);  // of all stages, in the order in which they were added
void AddGame(Session& player, const Game& game);

MyClub::Season::TeamRanking Standings(Session& player, const State& state);  // the best first; no two share a rank

SeasonLevels Levels(Session& player);
void SaveLevel(Session& player, int level, SeasonLevels::Data result);

// Of the pennant races of all his seasons.
struct Career {
    int win = 0, draw = 0, lose = 0;
};
Career CareerOf(Session& player);
void AddToCareer(Session& player, int lead);
}  // namespace Service::Season
