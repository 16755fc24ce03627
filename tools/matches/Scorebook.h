#pragma once
#include <string>

#include "tools/matches/Turn.h"

namespace Match {
class Team;

// How often a runner took what he could have.
struct Chances {
    int taken = 0, all = 0;

    void Count(bool isTaken) {
        taken += isTaken;
        ++all;
    }
};

// What its runners did with their chances: figures that the game itself doesn't keep.
struct Baserunning {
    Chances firstToThird, firstToHome;  // on a single, on a double
    Chances fastSteals, quickSteals;    // of second, by runners rated 80 and more, and in the seventies
    int pickedOff = 0, groundDoubles = 0;
};

// What a side did at bat, and its errors in the field.
struct SideLine {
    int club = 0;
    std::vector<int> innings;
    int R = 0, PA = 0, AB = 0, H = 0, doubles = 0, triples = 0, HR = 0, BB = 0, HBP = 0, SO = 0, SB = 0, CS = 0;
    int GDP = 0, SF = 0, RBI = 0, LOB = 0, outs = 0, pitches = 0, swings = 0, misses = 0, E = 0;
    Baserunning running;

    std::string Json() const;
};

// A second scorer beside the game's own: he counts what they don't, and checks their sums against what he saw.
class Scorebook {
public:
    void Note(const Turn& turn, bool endsGame);
    SideLine Line(InningType half) const;  // of the running match

    // What doesn't add up after that turn; empty when all does. For a game that he has seen from its beginning.
    std::string Audit(const Turn& turn) const;

private:
    struct Seen {
        int innings = 0, outs = 0, leftOnBase = 0, onBase = 0, doublePlays = 0, swings = 0, misses = 0;
        Baserunning running;
    };
    std::array<Seen, 2> seen;
};
}  // namespace Match
