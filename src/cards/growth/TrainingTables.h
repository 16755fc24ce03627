#pragma once
#include "cards/MoneyType.h"
#include "cards/PlayerStat.h"
#include "foundation/tables/Table.h"

struct MyClubTrainingData {
    static constexpr int random = 1, choice = 2;  // its type

    int tID = 0;
    int type = 0;
    MoneyType moneyType{};  // below 0 it is free
    int moneyValue_1 = 0;
    int moneyValue_2 = 0;  // on top, for choosing the detail rating too

    bool isFree() const { return +moneyType < 0; }
    int GetPrice(bool withDetail) const {
        return isFree() ? 0 : moneyValue_1 + (type == choice && withDetail ? moneyValue_2 : 0);
    }

    COLUMNS(tID, type, moneyType, moneyValue_1, moneyValue_2)
};

// The price of a training.
class MyClubTrainingTBL
    : public KeyedTable<MyClubTrainingTBL, MyClubTrainingData, &MyClubTrainingData::type, Repeats::Allowed> {};

struct MyClubTrainingStatData {
    PlayerStat playerStat{};
    int playerStatNameID = 0;
    PlayerDetailStat detailStat{};
    int detailStatNameID = 0;
    std::string detailStatDesc;
    int detailStatDescID = 0;

    COLUMNS(playerStat, playerStatNameID, detailStat, detailStatNameID, detailStatDesc, detailStatDescID)
};

// What each rating that can be trained is good for.
class MyClubTrainingStatTBL : public KeyedTable<MyClubTrainingStatTBL, MyClubTrainingStatData,
                                                &MyClubTrainingStatData::detailStat, Repeats::Allowed> {
public:
    static int GetString(PlayerDetailStat detailStat) {
        auto row = GetData(+detailStat);
        return row ? row->detailStatDescID : 0;
    }
};

struct MyClubEXPIncreaseData {
    NESTED_ENUM(Grade, None, Base, Middle, High)

    int tID = 0;
    Grade grade{};
    int value = 0;  // percent of what the next training needs

    COLUMNS(tID, grade, value)
};

// Experience in portions.
class MyClubEXPIncreaseTBL : public ListTable<MyClubEXPIncreaseTBL, MyClubEXPIncreaseData> {};

struct MyClubInjuryRecoveryProbData {
    int count = 0;
    MoneyType moneyType{};
    int moneyValue = 0;
    int curePercent = 0;

    COLUMNS(count, moneyType, moneyValue, curePercent)
};

// The price and the chance of a cure.
class MyClubInjuryRecoveryProbTBL : public KeyedTable<MyClubInjuryRecoveryProbTBL, MyClubInjuryRecoveryProbData,
                                                      &MyClubInjuryRecoveryProbData::count, Repeats::Allowed> {};
