#pragma once
#include "foundation/tables/Table.h"

enum class MyClubCommonDefineData {
    TeamSkillLevelMax,
    TradeRegisterCount,
    TradeResultCount,
    TradeCost,  // a MoneyType, as for each other …Cost
    TradeValue,
    ReTradeResultCount,
    ReTradeCost,
    ReTradeValue,
    PatchEquipDeleteOnOff,
    UniformEquipDeleteOnOff,
    TrainingPointMax,
    VersusGradePointMin,
    VersusGradePointMax,
    AuctionSearchResultMax,
    AuctionFavoriteMax,
    AuctionRegistMax,
    AuctionBidMax,
    HighlightContinueTime,
    WinStreakRewardStandard,
    AuctionImmediatelyRecruitOnOff,
    AuctionPossibleCipherMax,
    AuctionRegistrationWaitTime,
    AuictionSalesCommissionRate,
    AuctionImmediatelyRecruitCost,
    AuctionImmediatelyRecruitValue,
    AuctionHotIssueOnOff,
    AuctionRefreshTime,
    AuctionListDisplayCondition,
    AuctionNameSearchMaxText,
    VERSUS_MATCH_SEARCH_MAX_SECTION,
    VERSUS_MATCH_SEARCH_MAX_TIME,
    VERSUS_PLACEMENT_MATCH_MAX_COUNT,
    VERSUS_HIGHLIGHT_MATCHING_Q_RANGE,
    HEADCOACH_GRADE_FIX_GACHA_ON_OFF,
    HEADCOACH_GACHA_ACCUMULATE_PERCENTAGE_ON_OFF,
    ENHANCE_BROADCAST_VALUE,
    Max
};

// What holds for every club.
class MyClubCommonDefineTBL : public DefineTable<MyClubCommonDefineTBL, MyClubCommonDefineData> {};
