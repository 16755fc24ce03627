/*
 * Holds the rows of the two minigame tables, the range of page numbers of the one and a random
 * choice from the other.
 */
#include "startup/minigames/MiniGameTables.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Random.h"

TABLE(MiniGameScenarioTBL)
TABLE(MiniGamePairCardTBL)

int MiniGameScenarioData::rangeIndex() const {
    // Searches from the end, so gaps before the last picture count too: "a", "-", "b", "" gives 3,
    // and no picture at all gives 0.
    auto last = std::find_if(scenarioName.rbegin(), scenarioName.rend(),
                             [](auto& name) { return !name.empty() && name != "-"; });
    return int(scenarioName.rend() - last);
}

void MiniGameScenarioTBL::Destroy() {
    KeyedTable::Destroy();
    // AddData only ever widens the range, so it has to be reset with the rows.
    firstScenario = maxScenario = 1;
}

void MiniGameScenarioTBL::AddData(const MiniGameScenarioData& row) {
    KeyedTable::AddData(row);
    firstScenario = std::min(firstScenario, row.tID);
    maxScenario = std::max(maxScenario, row.tID);
}

Row<MiniGamePairCardData> MiniGamePairCardTBL::GetData() {
    auto boards = GetDatas();
    return boards.empty() ? nullptr : &boards[size_t(Random::Stream("login").Int(0, int(boards.size())))];
}
