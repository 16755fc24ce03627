#pragma once
#include "foundation/tables/Table.h"

enum class SeasonDefineData {
    SeasonWinLoseExpMax,
    SeasonPlayerExpPossibleGameCount,  // games that pay, a day
    SeasonHighlightStreakPlayMax,      // games of one run of auto play
    Max
};

class SeasonDefineTBL : public DefineTable<SeasonDefineTBL, SeasonDefineData> {};
