#pragma once
#include <vector>

#include "facts/ladder/Ladders.h"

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
    void Set(LadderType type, const Data& data);  // a match that no ladder has changes nothing
    void Reset(LadderType type);
    int GetCurrRound(LadderType type) const;  // how many are played
    bool IsPlacement(LadderType type) const { return GetCurrRound(type) < maxCount(); }

    const std::vector<Data>& Of(LadderType type) const { return type == LadderType::Action ? action : highlight; }

    std::vector<Data> action, highlight;  // by number
};
}  // namespace MyClub
