#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipSchedule.h"

// How championships end, and what an official one tells of itself.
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

struct OfficialRule {
    int officialIndex = 0;
    std::string officialName;
    ChampState state{};
    int playerTypeTID = 0, inningTID = 0, entryTID = 0;
    DateTime joinStartDate, tryoutStartDate, tryoutEndDate, tournamentStartDate, tournamentEndDate;
    RoomTimeTable timeTables;
};

struct OfficialRewards {
    bool isDivision = false;
    Reward rewards;
};

struct Champion {
    Shared<User> championData;  // none when nothing is known of him any more
    std::string roomName;
    int rosterTID = 0;
    DateTime endDate;
};
}  // namespace Championship
