#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "cards/PlayerPosition.h"

namespace MyClub {
// What the player looks for on the market. A 0 and an empty name let everything pass, but it takes a position.
struct AuctionSearchInfo {
    static constexpr size_t mostResults = 1000;

    void OnSearch();  // fills lstRes, unless there is no team to ask for
    bool isEverything() const;

    int year = 0;
    std::vector<int> lstTeam;
    int kind = 0;
    std::string name;
    std::vector<PlayerPosition> lstPosition;
    std::vector<int> lstRes;  // the cards that the service is asked for
    std::vector<uint8_t> lstsellType;
};
}  // namespace MyClub
