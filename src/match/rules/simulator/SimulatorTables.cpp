#include "match/rules/simulator/SimulatorTables.h"

#include "engine/core/Chance.h"
#include "foundation/tables/TableRegister.h"

TABLE(AISimulationDataTBL)
TABLE(HighlightDefineTBL)
TABLE(HighlightDefenseTBL)
TABLE(HighlightHomerunDefineTBL)

Row<HighlightDefenseData> HighlightDefenseTBL::GetRandomData() {
    const auto rows = GetDatas();
    if (rows.empty()) return {};
    return &rows[size_t(Match::Chance::rules().Int(0, int(rows.size())))];
}
