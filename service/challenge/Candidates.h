#pragma once
#include <map>
#include <vector>

#include "service/challenge/Rankers.h"

namespace Service::Challenge {
// Who may be a ranker, players and neighbours alike. While weeks are caught up, players' clubs stay as they are.
class Candidates {
public:
    explicit Candidates(Session& player);

    bool hasTeam(int account) const;
    // One of the five strongest, one of the next five and so on: who has rested longest. So there is one of the very
    // best each week, and all of them have their turn.
    std::vector<int> Choose(const Season& season, size_t wanted);

private:
    std::vector<int> Strongest(const Season& season) const;
    int LastSeasonOf(int account) const;

    std::map<int, float> players;      // how strong their clubs are: those that could play
    std::map<int, int> lastSeasons{};  // in which somebody was one
};
}  // namespace Service::Challenge
