#include <gtest/gtest.h>

#include "facts/today/TodayMatchPredictResult.h"
#include "facts/today/TodayModeManager.h"

using namespace Today;

TEST(TodayData, ADayIsADateWhateverTheHour) {
    StateData state;
    state.serverTime = DateTime::Of(2026, 5, 12, 0, 5);
    EXPECT_TRUE(state.IsToday(DateTime::Of(2026, 5, 12, 23, 59)));
    for (auto other : {DateTime::Of(2026, 5, 13), DateTime::Of(2026, 6, 12), DateTime::Of(2025, 5, 12)})
        EXPECT_FALSE(state.IsToday(other));
    EXPECT_EQ(state.todayDOW(), Date::TUE);
    EXPECT_EQ(ConvertDayofWeek(0), Date::SUN);
    EXPECT_EQ(ConvertDayofWeek(1), Date::MON);
    EXPECT_EQ(ConvertDayofWeek(7), Date::total);
}

TEST(TodayData, AGameKnowsHowManyBelieveInAClubAndWhetherItIsOff) {
    MatchInfo match;
    EXPECT_EQ(match.awayPredictRate(), 0);
    match.away.predictCount = 3;
    EXPECT_EQ(match.homePredictRate(), 0);
    match.home.predictCount = 1;
    EXPECT_FLOAT_EQ(match.awayPredictRate(), 0.75f);

    match.gameStatusID = GameStatus::GameCancel;
    EXPECT_FALSE(match.IsMatchCancel()) << "only the flag says so";
    match.gameStatusID = GameStatus::Suspended;
    EXPECT_TRUE(match.IsMatchCancel());
}

TEST(TodayData, AnEarlierGameIsWonLostOrDrawnByEitherClub) {
    constexpr int away = 3, home = 7, other = 5;
    auto result = [](int awayScore, int homeScore, int club) {
        return NearestRecord{home, homeScore, away, awayScore}.GetWDLType(club);
    };
    EXPECT_EQ(result(4, 2, away), 1);
    EXPECT_EQ(result(4, 2, home), 2);
    EXPECT_EQ(result(3, 3, home), 3);
    EXPECT_EQ(result(4, 2, other), 0);
}

TEST(TodayData, OneMissSpoilsADay) {
    TodayMatchPredictResult day;
    day.results[1] = {};
    EXPECT_TRUE(day.isSuccess()) << "who calls nothing misses nothing";
    day.results[2] = {.predictTeamTID = 9, .isPredictHit = true};
    EXPECT_TRUE(day.isSuccess());
    day.results[3] = {.predictTeamTID = 8};
    EXPECT_FALSE(day.isSuccess());
    EXPECT_EQ(day.hitCount(), 1);
    EXPECT_EQ(day.predictCount(), 2);
}
