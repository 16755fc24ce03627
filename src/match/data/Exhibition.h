#pragma once
#include "facts/match/DataManager.h"

namespace Match {
// A game between two clubs of the league, with nothing at stake: for tools, tests and benchmarks.
struct Exhibition {
    static std::vector<int> Clubs();  // their teamTIDs
    // The nth game of a schedule in which every club visits every other in turn, and starters follow their rotation.
    static Exhibition Scheduled(int n);
    static Exhibition OfSeed(uint64_t seed);  // it names clubs and starters too, so that any game can be seen again

    // With a loader from which nothing has happened yet. Throws for a club that the league doesn't have.
    Shared<DataManager> Describe() const;

    int awayClub = 0, homeClub = 0;        // teamTIDs; 0 for the first and the second club
    int awayStarter = 0, homeStarter = 0;  // of the rotation, 0 to 4
    PlayModuleType module = PlayModuleType::SingleView;
    GameLevel level = GameLevel::Normal;
    bool isAwayUser = false, isHomeUser = false;
    int stadiumTID = 0;  // 0 for the home club's
    uint64_t seed = 1;
};
}  // namespace Match
