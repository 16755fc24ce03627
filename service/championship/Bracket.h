#pragma once
#include "facts/championship/data/ChampionshipTypes.h"
#include "protocol/packets/TournamentPackets.h"

// The rules of a championship alone: without clock, store or people. Who takes part is known by his seed, from 1.
namespace Service::Cups {
using ::Championship::DrawRecType, ::Championship::MatchState, ::Championship::RankType;
using Pairing = Net::CHAMP_MATCH;

// What a side has done in its match: a draw is decided by it.
struct Tally {
    int runs = 0, homeRuns = 0, hits = 0;
    int strikeOuts = 0;  // of its batters
};
struct Outcome {
    Tally top, bottom;  // the top side is away
};
bool IsTopWinner(const Outcome& outcome);  // there is always one

// Who meets whom until one is left. The winner of a match goes on to the next round, whose first match takes the
// winners of the first two.
class Bracket {
public:
    // The best seeds meet late. Whom nobody meets has won his first match already: its bottom seed isn't a member's.
    static Bracket Draw(int members, int rounds);

    Pairing& At(int round, int match);
    Pairing* OpenOf(int seed);  // the match that he has to play; none when he is beaten, or waits for his next opponent
    std::vector<Pairing*> OpenIn(int round);
    bool isOver() const { return champion() != 0; }
    int champion() const;
    bool IsBeaten(int seed) const;
    int Reached(int seed) const;  // the round; the champion has come one further than the last
    RankType RankOf(int seed) const;

    void Decide(Pairing& match, const Outcome& outcome);

    int rounds = 0;
    std::vector<Pairing> matches;
    WIRE(rounds, matches)

private:
    void End(Pairing& match, int winner);
};

// How a match ended that nobody has played: the same whenever it is asked for. `edge` is how much better the top side's
// club is than the other.
Outcome Invented(uint64_t championship, const Pairing& match, int edge = 0);
Outcome Forfeit(bool isTopHere);  // by the side that isn't there

// The smallest size of a championship that holds so many; 0 when there is none.
int SizeFor(int members);

// What a place in a room is worth, out of the fees of so many members.
int64_t PrizeOf(int costTID, RankType rank, int members);
}  // namespace Service::Cups
