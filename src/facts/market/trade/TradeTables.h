#pragma once
#include "cards/MoneyType.h"
#include "foundation/tables/Table.h"

// What three cards are worth in a trade, and what they bring. Chances are in millionths of a percent.

struct MyClubPlayerKindCombinatePointData {
    int cardKindTID = 0, point = 0;

    COLUMNS(cardKindTID, point)
};
class MyClubPlayerKindCombinatePointTBL
    : public KeyedTable<MyClubPlayerKindCombinatePointTBL, MyClubPlayerKindCombinatePointData,
                        &MyClubPlayerKindCombinatePointData::cardKindTID> {};

struct MyClubTrainingCombinatePointData {
    int trainingCount = 0, point = 0;

    COLUMNS(trainingCount, point)
};
class MyClubTrainingCombinatePointTBL
    : public KeyedTable<MyClubTrainingCombinatePointTBL, MyClubTrainingCombinatePointData,
                        &MyClubTrainingCombinatePointData::trainingCount> {};

struct MyClubCombinatePlayerKindProbData {
    int minPoint = 0, maxPoint = 0;  // of the three cards, both included
    int cardClassTID = 0, cardKindTID = 0;
    int prob = 0;

    COLUMNS(minPoint, maxPoint, cardClassTID, cardKindTID, prob)
};
class MyClubCombinatePlayerKindProbTBL
    : public GroupTable<MyClubCombinatePlayerKindProbTBL, MyClubCombinatePlayerKindProbData,
                        &MyClubCombinatePlayerKindProbData::minPoint> {
public:
    static RowList<Data> GetProbList(int tradePoint);
};

struct MyClubSpecialCombinateProbData {
    int TID = 0;
    int cardKindTID = 0;  // of the three equal cards
    int destClassTID = 0, destKindTID = 0;
    int noneKindTID = 0;  // which kind comes when the player has no card of the other; it stands above, or is the same
    int prob = 0;

    COLUMNS(TID, cardKindTID, destClassTID, destKindTID, noneKindTID, prob)
};
class MyClubSpecialCombinateProbTBL : public GroupTable<MyClubSpecialCombinateProbTBL, MyClubSpecialCombinateProbData,
                                                        &MyClubSpecialCombinateProbData::cardKindTID> {
public:
    static RowList<Data> GetProbList(int cardKindTID) { return GetDatas(cardKindTID); }

protected:
    void AddData(const Data& row) override;
};

struct MyClubCombinationOptionData {
    int TID = 0;  // from 1, without gaps: each has its button
    std::string name;
    bool isActive = false;
    MoneyType moneyType = MoneyType::Max;  // the currency of the trade itself
    int64_t moneyValue = 0;
    std::string engNameResc;

    COLUMNS(TID, name, IfOne(isActive), moneyType, moneyValue, Skip(), engNameResc)
};

// What the player may ask for beside a trade.
class MyClubCombinationOptionTBL
    : public KeyedTable<MyClubCombinationOptionTBL, MyClubCombinationOptionData, &MyClubCombinationOptionData::TID> {
public:
    static constexpr int pitchers = 1, batters = 2;
};
