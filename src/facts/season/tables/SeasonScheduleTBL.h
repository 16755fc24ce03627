#pragma once
#include <map>

#include "foundation/tables/Table.h"

struct SeasonSpecData {
    int year = 0;
    int difficult = 0;     // the level
    std::string schedule;  // its file
    std::vector<int> teams;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        std::array<int, 30> places{};
        cells.Read(year, difficult, schedule, places);
        std::ranges::copy_if(places, std::back_inserter(teams), [](int teamTID) { return teamTID > 0; });
    }
};

// Who plays at each level, and by which schedule.
class SeasonSpecTBL : public KeyedTable<SeasonSpecTBL, SeasonSpecData, &SeasonSpecData::difficult> {};

struct SeasonScheduleData {
    int round = 0, match = 0;
    int homeTeamID = 0, awayTeamID = 0;
    int hrDerby = 0, allStar = 0;  // above 0 that event is held with this round

    COLUMNS(Skip(1), round, match, homeTeamID, awayTeamID, hrDerby, allStar)
};

// The games of a pennant race. A level's file is loaded when somebody first asks for it.
class SeasonScheduleTBL : public ListTable<SeasonScheduleTBL, SeasonScheduleData> {
public:
    static std::span<const Data> GetSchedule(int difficult);  // by round and match; empty for an unknown level
    void Destroy() override;

private:
    std::map<std::string, std::vector<Data>> byFile;
};
