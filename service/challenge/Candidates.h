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
    // Two of the ten strongest, two of the next ten and so on: those who have rested longest. So some of the best are
    // there each week, and all of them in their turn.
    std::vector<int> Choose(const Season& season, size_t wanted);

private:
    std::vector<int> Strongest(const Season& season) const;
    int LastSeasonOf(int account) const;

    std::map<int, float> players;      // how strong their clubs are: those that could play
    std::map<int, int> lastSeasons{};  // in which somebody was one
};
}  // namespace Service::Challenge
