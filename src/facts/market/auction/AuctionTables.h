#pragma once
#include "foundation/tables/Table.h"

// What the auction charges and offers.

struct MyClubAuctionBasicPriceData {
    int cardKindTID = 0;
    int basePrice = 0;
    int multipleType = 0;      // 1: the base price counts for each point of the card's overall
    bool isAttribute = false;  // for cards with a tendency
    int attributePrice = 0;

    COLUMNS(cardKindTID, basePrice, multipleType, isAttribute, attributePrice)
};
class MyClubAuctionBasicPriceTBL : public ListTable<MyClubAuctionBasicPriceTBL, MyClubAuctionBasicPriceData> {
public:
    static Row<Data> GetData(int cardKindTID, bool isAttribute);
};

struct MyClubAuctionSkillBasicPriceData {
    int skillGrade = 0, price = 0;

    COLUMNS(skillGrade, price)
};
class MyClubAuctionSkillBasicPriceTBL
    : public KeyedTable<MyClubAuctionSkillBasicPriceTBL, MyClubAuctionSkillBasicPriceData,
                        &MyClubAuctionSkillBasicPriceData::skillGrade, Repeats::Allowed> {
public:
    static int GetPrice(int grade);  // 0 for a grade that has none
};

// How long a card can be for sale, and what that costs.
struct MyClubAuctionRegisterCommissionData {
    int tID = 0;
    int time = 0;             // seconds
    int commissionValue = 0;  // percent of the price

    double commission() const { return commissionValue * 0.01; }

    COLUMNS(tID, time, commissionValue)
};
class MyClubAuctionRegisterCommissionTBL
    : public KeyedTable<MyClubAuctionRegisterCommissionTBL, MyClubAuctionRegisterCommissionData,
                        &MyClubAuctionRegisterCommissionData::tID, Repeats::Allowed> {};

struct MyClubAuctionSearchData {
    int kind = 0;  // 1: the years of cards
    int minValue = 0, maxValue = 0;

    COLUMNS(kind, minValue, maxValue)
};
class MyClubAuctionSearchTBL : public KeyedTable<MyClubAuctionSearchTBL, MyClubAuctionSearchData,
                                                 &MyClubAuctionSearchData::kind, Repeats::Allowed> {
public:
    static constexpr int years = 1;
    static std::vector<int> GetFromMinToMax(int kind);
};

struct MyClubAuctionTeamSearchData {
    int year = 0, teamTID = 0;
    bool isActive = false;

    COLUMNS(year, teamTID, isActive)
};
class MyClubAuctionTeamSearchTBL
    : public GroupTable<MyClubAuctionTeamSearchTBL, MyClubAuctionTeamSearchData, &MyClubAuctionTeamSearchData::year> {
public:
    static std::vector<int> GetTeamsByYearOnActive(int year);
};

// What each week is talked of. Weeks without a row take their turns among the types.
struct MyClubHotIssueScheduleData {
    int startDate = 0, endDate = 0;  // 20200131
    int year = 0, month = 0, week = 0;
    std::array<int, 4> hotIssueTypeTIDs{};

    COLUMNS(startDate, endDate, year, month, week, hotIssueTypeTIDs)
};
class MyClubAuctionHotIssueScheduleTBL
    : public KeyedTable<MyClubAuctionHotIssueScheduleTBL, MyClubHotIssueScheduleData,
                        &MyClubHotIssueScheduleData::startDate> {};

struct MyClubHotIssueTypeData {
    int TID = 0;
    int titleStringID = 0, detailStringID = 0;

    COLUMNS(TID, titleStringID, detailStringID)
};
class MyClubAuctionHotIssueTypeTBL
    : public KeyedTable<MyClubAuctionHotIssueTypeTBL, MyClubHotIssueTypeData, &MyClubHotIssueTypeData::TID> {};
