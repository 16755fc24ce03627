#pragma once
#include <array>
#include <string>
#include <vector>

#include "cards/tables/PlayerTBL.h"
#include "facts/today/TodayStateType.h"
#include "runtime/base/Dates.h"

// The league plays every night, each club against another. What happens in a game is settled by its day: everybody sees
// the same, whenever he looks.
namespace Service::League {
struct Line {
    int runs() const;

    std::vector<int> innings;  // runs in each, as far as it is played
    int hits = 0, errors = 0, walks = 0;
};

struct Game {
    int home() const { return clubs[1]; }
    int away() const { return clubs[0]; }
    int winner() const;  // the club; 0 when it is open, a draw, or called off
    bool isCalledOff() const { return status == Today::GameStatus::GameCancel; }

    std::string key;
    int number = 0;              // of the day, from 1
    std::array<int, 2> clubs{};  // away, home: as TeamGroupTBL numbers them
    DateTime start;
    std::array<Line, 2> lines;
    Today::GameStatus status = Today::GameStatus::BeforeTheGame;
};

struct Standing {
    int club = 0, rank = 0;
    int win = 0, lose = 0, draw = 0;
    float ERA = 0, AVG = 0;
};

struct Hours {
    Today::LiveMatchStatus status = Today::LiveMatchStatus::None;
    int secondsLeft = 0;  // of that status
    int week = 0;         // of the season; that of the games that are shown
};

// Games are called until the first pitch, and played until midnight; their results stay for a few minutes after it.
Hours HoursAt(DateTime now);
int WeekOfSeason(DateTime date);                       // from 1
DateTime DayAt(DateTime now);                          // whose games are today's
std::vector<Game> Games(DateTime date, DateTime now);  // as they stand now
inline std::vector<Game> GamesOfTheDay(DateTime now) { return Games(DayAt(now), now); }
std::vector<Game> Meetings(const Game& game, size_t most);  // the last ones of both clubs before that game
const std::vector<Standing>& Standings(DateTime date);      // on that morning, since the year began

struct Starter {
    int cardTID = 0;
    int turn = 0;  // 10 pitches, 11 to 19 bat
    PlayerPosition position{};
};
std::vector<Starter> Lineup(int club, DateTime date);  // the pitcher first
}  // namespace Service::League
