#pragma once
#include <optional>

#include "facts/challenge/Rewards.h"
#include "facts/challenge/Season.h"

struct ItemBase;

namespace Challenge {
// The weekly challenge against the best players: all that the game was told of it. Seasons, rankers and missions may be
// told anew at any time; who shows one keeps it as a Shared.
struct Weeks {
    // Whom the lobby announces.
    struct MainRanker {
        int seasonNo = 0;
        int rankerType = 0, rankerValue = 0;
        std::string rankerAccountName;  // empty: nobody
    };
    // The accounts that are rankers now.
    struct MarkUsers {
        bool Contains(int accountID) const { return std::ranges::count(lstRanker, accountID) > 0; }

        std::vector<int> lstRanker;
    };

    static int gameLevel();
    static int maxFreeCount();
    static Shared<ItemBase> ticketItem();  // none when he has none
    static int64_t ticketCount();

    Shared<Ranker> todayRanker() const { return season.FindRanker(todayWeekDay); }
    int todayRankerUID() const;
    bool isOwnDay() const;                               // all the others play his team
    void SetSelectRanker(const Shared<Ranker>& ranker);  // none leaves the last one
    // Whether that list can be shown from what is here; else it must be asked for.
    bool CheckMissionRanking(int rankerUID, bool isTopRank) const;
    std::optional<DayReward> TakeDayReward();  // the first one that waits

    Season season;
    std::vector<DayReward> dayRewards;  // they wait to be shown
    MainRanker mainRanker;
    MarkUsers markUsers;
    WeekDay todayWeekDay{};    // as the service counts it
    int freeCount = 0;         // of challenges that cost nothing, today
    int matchRankerUID = 0;    // whose match is unfinished; 0 is nobody's
    Shared<Ranker> selRanker;  // the one in front, whom the match shows
};
}  // namespace Challenge
