#pragma once
#include "foundation/tables/Table.h"

struct SeasonSettingDifficult {
    int level = 0;
    std::string levelName;
    int gameCount = 0;   // before the post-season
    std::string lineup;  // the files of the level's computer teams, and of their training; "0" is none
    std::string training;
    std::string iconRescName;  // in the atlas SeasonLevelIcon

    COLUMNS(level, levelName, Skip(1), gameCount, Skip(1), lineup, Skip(1), training, Skip(6), iconRescName)
};

// The levels of a season.
class SeasonSettingDifficultTBL
    : public KeyedTable<SeasonSettingDifficultTBL, SeasonSettingDifficult, &SeasonSettingDifficult::level> {};
