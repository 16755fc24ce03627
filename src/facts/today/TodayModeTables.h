#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

enum class TodayModeDefine {
    ONEPICK_RANK_MAX,
    ONEPICK_SEARCH_YEAR,  // the season that the real clubs play
    ONEPICK_SEARCH_LIST_MAX,
    COMMON_LIVE_CARD_KIND,  // a real player's card, and where he has none, the other one
    COMMON_LIVE_CARD_KIND_SUB,
    Max
};
class TodayModeDefineTBL : public DefineTable<TodayModeDefineTBL, TodayModeDefine> {};

struct TodayModeLivePredictRewardData {
    int tID = 0;
    int predictHit_Result = 0;  // games that were seen right
    float resultRate = 0;
    int rewardItemTID = 0, rewardCount = 0;

    COLUMNS(tID, predictHit_Result, resultRate, rewardItemTID, rewardCount)
};
// What the player gets for that many.
class TodayModeLivePredictRewardTBL
    : public KeyedTable<TodayModeLivePredictRewardTBL, TodayModeLivePredictRewardData,
                        &TodayModeLivePredictRewardData::predictHit_Result, Repeats::Allowed> {};

struct TodayModeLivePredictTeamLineUpData {
    int teamTID = 0;
    int cardTID = 0;
    int order = 0;  // batters and pitchers each count from 0
    PlayerPosition positionTID{};

    COLUMNS(teamTID, cardTID, order, positionTID)
};

// Who usually plays for the clubs of the league.
class TodayModeLivePredictTeamLineUpTBL
    : public GroupTable<TodayModeLivePredictTeamLineUpTBL, TodayModeLivePredictTeamLineUpData,
                        &TodayModeLivePredictTeamLineUpData::teamTID> {};

struct TodayModeLivePredictSubstituteData {
    int teamTID = 0;
    int cardTID = 0;
    int priority = 0;  // from 1, the first choice
    PlayerPosition positionTID{};
    bool isPitcher = false;

    static int Key(int teamTID, int priority, bool isPitcher) { return teamTID * 100 + priority * 2 + isPitcher; }
    int key() const { return Key(teamTID, priority, isPitcher); }

    COLUMNS(teamTID, cardTID, priority, positionTID, isPitcher)
};

// Who else a club has, for games that are played with its lineup.
class TodayModeLivePredictSubstituteListTBL
    : public GroupTable<TodayModeLivePredictSubstituteListTBL, TodayModeLivePredictSubstituteData,
                        &TodayModeLivePredictSubstituteData::key> {
public:
    static RowList<Data> GetData(int teamTID, int priority, bool isPitcher) {
        return GetDatas(Data::Key(teamTID, priority, isPitcher));
    }

    TodayModeLivePredictSubstituteListTBL() : GroupTable("TodayModeLivePredictSubList") {}
};
