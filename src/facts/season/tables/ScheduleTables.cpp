/*
 * Registers the schedule tables, picks the calendar of a new season, and keeps the games of each
 * schedule file sorted under the file's name.
 */
#include "facts/season/tables/SeasonDefineTBL.h"
#include "facts/season/tables/SeasonPostSeasonTBL.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonTeamDeckTBL.h"
#include "foundation/tables/TableReader.h"
#include "foundation/tables/TableRegister.h"

TABLE(SeasonDefineTBL)
TABLE(SeasonSpecTBL)
TABLE(SeasonScheduleTBL)
TABLE(SeasonPostSeasonTBL)
TABLE(SeasonPostSeasonScheduleTBL)
TABLE(SeasonTeamDeckTBL)

int SeasonSpecTBL::CalendarAfter(int seasons) {
    constexpr int first = Data::foundingYear - Data::firstYear;
    int newest = first;
    for (auto& spec : GetDatas()) newest = std::max(newest, spec.calendar());
    // With first 3 and newest 5, the seasons run 3, 4, 5, 4, 5. The test for newest == first also
    // keeps the remainder from dividing by zero.
    return seasons < 1 || newest == first ? first : first + 1 + (seasons - 1) % (newest - first);
}

std::span<const SeasonScheduleData> SeasonScheduleTBL::GetSchedule(int calendar, int level) {
    auto spec = SeasonSpecTBL::GetData(calendar, level);
    if (!spec) return {};
    auto& table = Inst();
    if (auto known = table.byFile.find(spec->schedule); known != table.byFile.end()) return known->second;
    TableReader reader;
    if (!reader.Open(spec->schedule)) return {};
    // Moving the map out and back leaves its vectors where they are, so spans handed out earlier
    // still hold.
    auto earlier = std::exchange(table.byFile, {});  // a load empties the table
    table.Load(reader);
    std::vector<Data> games(GetDatas().begin(), GetDatas().end());
    std::ranges::sort(games, {}, [](const Data& game) { return std::pair(game.round, game.match); });
    table.byFile = std::move(earlier);
    return table.byFile[spec->schedule] = std::move(games);
}

// Spans from GetSchedule() end here, as the vectors behind them go.
void SeasonScheduleTBL::Destroy() {
    ListTable::Destroy();
    byFile.clear();
}
