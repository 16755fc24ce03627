#pragma once
#include <array>
#include <string>
#include <vector>

#include "foundation/tables/Table.h"

// Both tables are built in: they are played with before any package has arrived.

struct MiniGameScenarioData {
    int tID = 0;
    int descID = 0;                           // what stands below the picture
    std::array<std::string, 4> scenarioName;  // one of these pictures; "-" is none

    int rangeIndex() const;  // how many names there are up to the last picture

    COLUMNS(tID, descID, scenarioName)
};

// The pages of the guide that one can read while the game downloads.
class MiniGameScenarioTBL : public KeyedTable<MiniGameScenarioTBL, MiniGameScenarioData, &MiniGameScenarioData::tID> {
public:
    void Destroy() override;

    int firstScenario = 1, maxScenario = 1;

protected:
    void AddData(const MiniGameScenarioData& row) override;
};

struct MiniGamePairCardData {
    int level = 0, row = 0, col = 0, limitTime = 0;
    std::vector<int> resc;  // one for each pair

    COLUMNS(level, row, col, limitTime, resc)
};

// The boards of the game of pairs.
class MiniGamePairCardTBL : public ListTable<MiniGamePairCardTBL, MiniGamePairCardData> {
public:
    static Row<MiniGamePairCardData> GetData();  // any of them
};
