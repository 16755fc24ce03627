#pragma once
#include "foundation/tables/Table.h"

struct SeasonSettingDifficult {
    int level = 0;
    std::string lineup;  // the files of the level's computer teams, and of their training; "0" is none
    std::string training;

    COLUMNS(level, Skip(4), lineup, Skip(1), training)
};

// The levels of a season.
class SeasonSettingDifficultTBL
    : public KeyedTable<SeasonSettingDifficultTBL, SeasonSettingDifficult, &SeasonSettingDifficult::level> {};
