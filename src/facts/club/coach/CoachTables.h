#pragma once
#include "cards/MoneyType.h"
#include "cards/PlayerStat.h"
#include "foundation/tables/Table.h"

namespace MyClub {
// Recruit: the post is free. Change: a coach is under contract. Contract: a renewal. GradeHolding: another candidate of
// the same grade.
ENUM(RecruitType, None, Recruit, Change, Contract, RecruitTicket, ContractTicket, GradeHolding, Max)
}  // namespace MyClub

struct MyClubHeadCoachKindData {
    int TID = 0;
    int year = 0;
    int grade = 0;
    int teamGroupTID = 0;  // the club whose players he knows best
    std::string name;
    int preferID = 0, dispreferID = 0;  // his effect on those, and on all others
    std::string imageHeadCoach, imageHeadCoachPath, imageTeamBg;
    int teamTID = 0;

    bool allTeamApplied() const { return teamGroupTID == 0; }

    COLUMNS(TID, year, grade, teamGroupTID, name, preferID, dispreferID, imageHeadCoach, imageHeadCoachPath,
            imageTeamBg, teamTID)
};

// All head coaches.
class MyClubHeadCoachKindTBL
    : public KeyedTable<MyClubHeadCoachKindTBL, MyClubHeadCoachKindData, &MyClubHeadCoachKindData::TID> {};

struct MyClubHeadCoachEffectData {
    int headCoachTID = 0;
    int preferID = 0;
    std::array<int, 5> targets{};  // rows of MyClubLineupDefineTBL; -1 is unused
    int addStatID = 0;

    COLUMNS(headCoachTID, preferID, targets, addStatID)
};

// Whom a coach helps.
class MyClubHeadCoachEffectTBL
    : public GroupTable<MyClubHeadCoachEffectTBL, MyClubHeadCoachEffectData, &MyClubHeadCoachEffectData::headCoachTID> {
public:
    static Row<Data> GetData(int headCoachTID, int preferID);
};

struct MyClubHeadCoachStatData {
    int tID = 0;
    std::array<int, +PlayerDetailStat::Max> addStat{};

    COLUMNS(tID, addStat)
};

// What he adds to them.
class MyClubHeadCoachStatTBL
    : public KeyedTable<MyClubHeadCoachStatTBL, MyClubHeadCoachStatData, &MyClubHeadCoachStatData::tID> {};

struct MyClubHeadCoachGradeData {
    int tID = 0;  // the same as its grade
    int grade = 0;
    std::string gradeName;
    int getPercent = 0;     // of all draws
    std::string mainColor;  // "FFDF92"

    COLUMNS(tID, grade, gradeName, getPercent, mainColor)
};

class MyClubHeadCoachGradeTBL
    : public KeyedTable<MyClubHeadCoachGradeTBL, MyClubHeadCoachGradeData, &MyClubHeadCoachGradeData::tID> {
public:
    static std::string GetGradeName(int grade);
    static std::string GetGradeColor(int grade);
    static int GetMaxGrade();
};

struct MyClubHeadCoachCostData {
    int TID = 0;
    MyClub::RecruitType recrruitType = MyClub::RecruitType::None;
    int grade = 0;  // 0 is any
    int recruitStep = 0;
    MoneyType costType = MoneyType::Gold;
    int costValue = 0;   // money, or tickets; below 1 is free
    int expireTime = 0;  // seconds of the contract

    bool isTicket() const {
        return recrruitType == MyClub::RecruitType::RecruitTicket ||
               recrruitType == MyClub::RecruitType::ContractTicket;
    }

    COLUMNS(TID, recrruitType, grade, recruitStep, costType, costValue, expireTime)
};

// What coaches cost. Each purchase of a type climbs a step, and prices stay at the last.
class MyClubHeadCoachCostTBL
    : public KeyedTable<MyClubHeadCoachCostTBL, MyClubHeadCoachCostData, &MyClubHeadCoachCostData::TID> {
public:
    static constexpr int anyGrade = -1;

    static Row<Data> GetDataByTID(int costTID) { return GetData(costTID); }
    static Row<Data> GetNextStepData(MyClub::RecruitType type, int step, int grade);
    static std::vector<Row<Data>> GetNextStepDatas(MyClub::RecruitType type, int step, int grade);  // one for each term
};

struct MyClubHeadCoachCardResouceData {
    int gradeTID = 0;
    std::string nameBG, cardGradeIcon;

    COLUMNS(gradeTID, nameBG, cardGradeIcon)
};

// The look of a coach's card.
class MyClubHeadCoachCardResouceTBL : public KeyedTable<MyClubHeadCoachCardResouceTBL, MyClubHeadCoachCardResouceData,
                                                        &MyClubHeadCoachCardResouceData::gradeTID> {};
