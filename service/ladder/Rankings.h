#pragma once
#include "service/ladder/Ladder.h"

// Who is the best on a ladder, players and neighbours together.
namespace Service::Ladder {
struct Ranked {
    int account = 0;
    int value = 0;
};
// The best first. Nobody shares a rank, and for anything but points one must have done something.
struct Ranking : std::vector<Ranked> {
    int RankOf(int64_t account) const;  // from 1; 0 for who isn't there
    int ValueOf(int64_t account) const;
};
Ranking RankingOf(Session& player, LadderType ladder, LadderRankType by, const Season& season);
int RankOf(Session& player, int64_t account, LadderType ladder);  // at present, by points
Standing StandingOf(Session& player, int64_t account, LadderType ladder, const Season& season);  // or a neighbour's

struct Face {
    std::string name;
    int emblemTID = 0;
    int teamTID = 0;  // of his club; 0 without one
};
Face FaceOf(Session& player, int account);  // how lists show him
}  // namespace Service::Ladder
