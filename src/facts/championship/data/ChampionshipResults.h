#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipSchedule.h"

// How championships end.
namespace Championship {
struct TryoutReward {
    bool isTournament = false;  // he goes on
    std::string roomName;
    int rank = 0, rankPoint = 0;
    int winCount = 0, loseCount = 0, drawCount = 0;
    ItemUnitEx rewardItem;
};

struct TournamentReward {
    bool isOfficial() const { return officialIndex > 0; }
    bool isDivision() const;

    int officialIndex = 0;
    ChampMode champMode = ChampMode::None;
    int totalRoundNo = 0;
    int roomNo = 0;  // of a custom one
    std::string roomName;
    int userRanking = 0;
    User winner, second;
    ItemUnitEx winnerReward, secondReward, userReward;
};

// What a player leaves behind: his last match, and what he gets, or gets back.
struct ChampionshipQuit {
    ChampMode champMode = ChampMode::None;
    std::string roomName;
    bool isDivision = false;
    Shared<RoundMatch> userMatch;
    Shared<User> userInfo, enemyInfo;
    int roundOf = 0;
    ItemUnitEx rewardItem;
};
}  // namespace Championship
