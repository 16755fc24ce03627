#pragma once
#include "service/championship/Cup.h"
#include "service/championship/GrandCup.h"
#include "service/server/Server.h"

// Official championships: for some time everybody plays tryouts against anybody, then the best meet in a bracket.
namespace Service::Cups::Official {
constexpr int recruitSeconds = 10 * 60, mostTryouts = 2, pointsOfAWin = 3;

// While somebody looks there are always two that recruit: for teams of the league, and for clubs. Beside them stands
// this week's greatest one.
std::vector<Cup> KeepOpen(Store& store);
void Open(Store& store, Cup& cup);         // its name may have a place for its number
int Entered(const Cup& cup, int64_t now);  // how many will play, as far as is known; neighbours come one by one

struct Standing {
    int64_t account = 0;
    int wins = 0, losses = 0;

    int games() const { return wins + losses; }
    int points() const { return wins * pointsOfAWin; }
};
Standing StandingOf(const Member& member);

// Who has played, the best first.
struct Ranking : std::vector<Standing> {
    explicit Ranking(const Cup& cup);
    int RankOf(int64_t account) const;  // from 1; 0 for who hasn't played
    int PointsOf(int rank) const;       // 0 when nobody has it
};

// Neighbours play tryouts too, against each other, and keep enough of theirs for people. Answers whether any did.
bool PlayAmongNeighbours(Cup& cup, int64_t now);

int64_t TryoutEnd(const Cup& cup);
bool IsInTournament(const Cup& cup, int64_t account);

// It begins as soon as all people who are here take part; who still could keeps it waiting for a minute at most.
void OnJoined(Server& server, Cup& cup, int64_t when);
// No person who is here has anything left to do before the next part. Who is away isn't waited for.
bool IsNobodyAwaited(Server& server, const Cup& cup);

// Steps of Progress
void BeginTryout(Server& server, Cup& cup, int64_t when);
bool EndTryout(Server& server, Cup& cup, int64_t when);  // false while somebody still plays
void NoteChampion(Store& store, const Cup& cup, int64_t when);
std::vector<GrandCup::Champion> Champions(Store& store);                              // the newest first
void NoteStanding(Store& store, const Cup& cup, const Member& member, int64_t when);  // for his profile
bool TakePrize(Store& store, int64_t account);  // false when he has had a few today
}  // namespace Service::Cups::Official
