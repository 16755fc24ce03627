#pragma once
#include "cards/AddStatData.h"
#include "foundation/tables/Table.h"

struct MyClubPlayerSkillListData {
    struct AddStat {
        int nameTID = 0;
        AddStatData addStatData;

        COLUMNS(nameTID, addStatData)
    };

    int tID = 0;
    int groupID = 0;  // the levels of one skill share it
    int nameTID = 0, descTID = 0;
    int posType = 0;
    int grade = 0;
    int condition = 0, conditionValue = 0;
    int defaultLevel = 0, level = 0;
    std::array<int, 4> activeCondition{};  // two, each with its value
    std::array<AddStat, 3> addStat;
    int nextLevelTID = 0;  // 0 at the highest level
    std::string icon;

    COLUMNS(tID, groupID, nameTID, descTID, posType, grade, condition, conditionValue, defaultLevel, level,
            activeCondition, addStat, nextLevelTID, icon)
};

// The skills that cards can have in a club.
class MyClubPlayerSkillListTBL
    : public KeyedTable<MyClubPlayerSkillListTBL, MyClubPlayerSkillListData, &MyClubPlayerSkillListData::tID> {};
