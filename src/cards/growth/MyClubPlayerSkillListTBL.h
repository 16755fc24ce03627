#pragma once
#include "cards/AddStatData.h"
#include "foundation/tables/Table.h"

struct MyClubPlayerSkillListData {
    NESTED_ENUM(PosType, Common, Pitcher, Batter)  // who can have it

    struct AddStat {
        int nameTID = 0;
        AddStatData addStatData;

        bool isValid() const { return nameTID > 0 && addStatData.isValid(); }  // one without a name counts unseen

        COLUMNS(nameTID, addStatData)
    };

    int tID = 0;
    int groupID = 0;  // the levels of one skill share it
    int nameTID = 0, descTID = 0;
    PosType posType{};
    int grade = 0;
    int condition = 0, conditionValue = 0;
    int defaultLevel = 0, level = 0;
    std::array<int, 4> activeCondition{};  // two, each with its value
    std::array<AddStat, 3> addStat;
    int nextLevelTID = 0;  // 0 at the highest level
    std::string icon;      // in the club's atlas

    bool isMaxLevel() const { return nextLevelTID < 1; }
    bool Fits(bool isPitcher) const { return posType != (isPitcher ? PosType::Batter : PosType::Pitcher); }
    void AddTo(StatUnit& stat) const {
        for (auto& added : addStat) added.addStatData.Apply(stat);
    }

    COLUMNS(tID, groupID, nameTID, descTID, posType, grade, condition, conditionValue, defaultLevel, level,
            activeCondition, addStat, nextLevelTID, icon)
};

// The skills that cards can have in a club.
class MyClubPlayerSkillListTBL
    : public KeyedTable<MyClubPlayerSkillListTBL, MyClubPlayerSkillListData, &MyClubPlayerSkillListData::tID> {};
