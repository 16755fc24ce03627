#pragma once
#include "foundation/tables/Table.h"

struct PlayerDefinePositionGradeData {
    int tID = 0;
    int minValue = 0, maxValue = 0;  // both belong to the grade
    std::string gradeName;
    int gradeColorID = 0;
    int pitcherMainColorID = 0, pitcherOtherColorID = 0;
    int batterMainColorID = 0, batterOtherColorID = 0;

    COLUMNS(tID, minValue, maxValue, gradeName, gradeColorID, pitcherMainColorID, pitcherOtherColorID,
            batterMainColorID, batterOtherColorID)
};

// The grades of ratings and of how well a player fills a position.
class PlayerDefinePositionGradeTBL : public ListTable<PlayerDefinePositionGradeTBL, PlayerDefinePositionGradeData> {
public:
    static Row<Data> GetData(int value);
    static std::string GetGradeName(int value);
    static int maxCount() { return int(GetDatas().size()); }
};
