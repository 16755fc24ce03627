#pragma once
#include <vector>

#include "facts/versus/Versus.h"

namespace MyClub {
// The matches that place a club on each ladder, before it meets other players.
class PlacementMatch {
public:
    struct Data {
        int matchNo = 0;  // from 1; 0 isn't played yet
        int result = -1;  // 0 won, 1 lost, 2 drawn
        int opTeamTID = 0;
        int awayScore = 0, homeScore = 0;
    };

    PlacementMatch();
    static int maxCount();
    void Set(VersusType type, const Data& data);  // a match that no ladder has changes nothing
    void Reset(VersusType type);
    int GetCurrRound(VersusType type) const;  // how many are played
    bool IsPlacement(VersusType type) const { return GetCurrRound(type) < maxCount(); }

    const std::vector<Data>& Of(VersusType type) const { return type == VersusType::Action ? action : highlight; }

    std::vector<Data> action, highlight;  // by number
};
}  // namespace MyClub
