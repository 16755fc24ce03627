#pragma once
#include <vector>

#include "cards/MoneyType.h"
#include "foundation/tables/Table.h"

struct MyClubPromoteData {
    static constexpr int normal = 1, unique = 2;  // its type

    int TID = 0;  // of MyClubPromoteTypeTBL
    int cardKindTID = 0;
    int type = 0;
    MoneyType moneyType{};  // the price of an upgrade is that of its first row
    int moneyValue = 0;
    int classTID = 0, growCardKindTID = 0;  // what the card becomes
    int64_t getProb = 0;

    COLUMNS(TID, cardKindTID, type, moneyType, moneyValue, classTID, growCardKindTID, getProb)
};

// What may come of an upgrade, and how likely.
class MyClubPromoteTBL : public GroupTable<MyClubPromoteTBL, MyClubPromoteData, &MyClubPromoteData::TID> {
public:
    static std::vector<Row<Data>> GetList(int tid, int type, int cardKindTID);
    static std::vector<int> GetKindList(int tid);  // all that has a chance, each once
};

struct MyClubPromoteTypeData {
    int TID = 0;
    int cardKindTID = 0;

    COLUMNS(TID, cardKindTID)
};

// The sets of kinds that a player's season can have to grow into.
class MyClubPromoteTypeTBL
    : public GroupTable<MyClubPromoteTypeTBL, MyClubPromoteTypeData, &MyClubPromoteTypeData::TID> {};

struct MyClubCardTreeData {
    int cardClassTID = 0;
    int colorTID = 0;
    std::string bgName;  // in MyClubCardTreeIcon

    COLUMNS(cardClassTID, colorTID, bgName)
};

// How a class of cards looks in a player's tree.
class MyClubCardTreeTBL
    : public KeyedTable<MyClubCardTreeTBL, MyClubCardTreeData, &MyClubCardTreeData::cardClassTID, Repeats::Allowed> {};
