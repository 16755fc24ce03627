#pragma once
#include <array>
#include <string>
#include <vector>

#include "foundation/tables/Table.h"

struct MiniGameScenarioData {
    int tID = 0;
    int descID = 0;                           // what stands below the picture
    std::array<std::string, 4> scenarioName;  // one of these pictures; "-" is none

    COLUMNS(tID, descID, scenarioName)
};

// The pages of the guide that one can read while the game downloads.
class MiniGameScenarioTBL : public KeyedTable<MiniGameScenarioTBL, MiniGameScenarioData, &MiniGameScenarioData::tID> {};

struct MiniGamePairCardData {
    int level = 0, row = 0, col = 0, limitTime = 0;
    std::vector<int> resc;  // one for each pair

    COLUMNS(level, row, col, limitTime, resc)
};

// The boards of the game of pairs.
class MiniGamePairCardTBL : public ListTable<MiniGamePairCardTBL, MiniGamePairCardData> {};
