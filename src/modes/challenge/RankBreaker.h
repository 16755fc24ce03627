#pragma once
#include <algorithm>
#include <optional>
#include <string>
#include <vector>

namespace Challenge {
// The weekly challenge against the best players.
struct RankBreaker {
    // Whom the lobby announces.
    struct MainRanker {
        int seasonNo = 0;
        int remainStartSecond = 0;  // until that season starts
        int rankerType = 0, rankerValue = 0;
        std::string rankerAccountName;  // empty: nobody
    };
    // The accounts that are rankers now.
    struct MarkUsers {
        bool Contains(int accountID) const { return std::ranges::count(lstRanker, accountID) > 0; }

        std::vector<int> lstRanker;
    };

    // Whose team is played.
    struct Ranker {
        std::string accountName;
        int teamTID = 0;
        int weekDayStringID = 0;
        int rankType = 0, rankValue = 0;
    };

    std::optional<Ranker> selectedRanker;
    MainRanker mainRanker;
    MarkUsers markUsers;
};
}  // namespace Challenge
