#include "facts/match/GameScoreboard.h"

#include <gmock/gmock.h>

#include "facts/match/GameEndRules.h"
#include "facts/match/GameReward.h"
#include "facts/match/GameSituation.h"

using namespace Match;

TEST(GameEndRules, AGameEndsAsInBaseball) {
    const struct {
        const char* what;
        GameEndRules::Standing game;
        bool isOver;
    } cases[] = {
        {"home ahead after eight", {8, true, 3, 1, 2}, false},
        {"home ahead after the top of the ninth", {9, false, 3, 1, 2}, true},
        {"home ahead with an out to go", {9, false, 2, 1, 2}, false},
        {"tied after the top of the ninth", {9, false, 3, 2, 2}, false},
        {"visitors ahead after the top of the ninth", {9, false, 3, 3, 2}, false},
        {"a walk-off", {9, true, 1, 2, 3}, true},
        {"home behind with an out left", {9, true, 2, 4, 3}, false},
        {"visitors ahead after ten", {10, true, 3, 4, 3}, true},
        {"tied after eleven", {11, true, 3, 3, 3}, false},
        {"tied in the middle of the twelfth", {12, false, 3, 3, 3}, false},
        {"tied at the limit", {12, true, 3, 3, 3}, true},
    };
    for (auto& each : cases) EXPECT_EQ(GameEndRules::IsGameEnd(each.game, 12), each.isOver) << each.what;
    EXPECT_FALSE(GameEndRules::IsDecided({12, true, 3, 3, 3}));
}

TEST(GameScoreboard, TheLineIsTheSumOfTheInnings) {
    GameScoreboard board;
    board.Reset(1, 9);
    board.AddScore(2, InningType::Top);
    board.AddScore(1, InningType::Top);
    board.ChangeInning();
    board.ChangeInning();
    board.AddScore(4, InningType::Bottom);
    board.SetInningScore(2, InningType::Bottom, 1);
    for (int inning : {0, 10}) board.SetInningScore(inning, InningType::Top, 9);
    board.SetInningScore(1, InningType::Max, 9);

    EXPECT_EQ(std::pair(board.awayScore(), board.homeScore()), std::pair(3, 1));
    EXPECT_EQ(board.GetInningScore(1, InningType::Top), 3);
    EXPECT_EQ(board.GetInningScore(1, 9, InningType::Bottom), 1);
    EXPECT_FALSE(board.homeInningScore.FindScoreInfo(1)) << "its box stays blank";
}

TEST(GameSituation, KeepsTheNumbersThatTheServerGave) {
    using enum GameSituationType;
    GameSituation log;
    log.Happened({.inning = 1, .situation = HIT});
    log.Happened({.sequence = 5, .inning = 1, .situation = SO});
    log.Happened({.sequence = 3, .inning = 1, .situation = BB});
    log.Happened({.inning = 1, .situation = SB});
    log.Happened({.inning = 1, .situation = GO});
    log.Happened({.inning = 2, .situation = HR});

    std::vector<int> latest;
    for (auto& info : log.GetBatterListByInningType(1, InningType::Top, 2)) latest.push_back(info.sequence);
    EXPECT_THAT(latest, testing::ElementsAre(7, 5, 3));
    log.Sort();
    EXPECT_EQ(log[1]->situation, BB);
    EXPECT_FALSE(log[6]);
}

TEST(GameReward, TotalsAreSummedAndTheFirstValueStays) {
    using enum GameReward::Type;
    GameReward reward;
    reward.SetRewardPer(MyClubReward_Mastery, 5);
    reward.SetReward(MyClubReward_Result, 100);
    reward.SetReward(MyClubReward_Result, 50);
    reward.SetReward(MyClubReward_Mastery, 20);
    reward.SumUpRewards();
    EXPECT_EQ(reward.GetReward(MyClubReward_Add), 120);
    EXPECT_EQ(reward.GetRewardPer(MyClubReward_Mastery), 0);
    reward.SetReward(EXP_Add, 7);
    EXPECT_EQ(reward.GetReward(EXP_Add), 7) << "a total of nothing takes no place";
}
