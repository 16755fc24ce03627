#pragma once
#include <map>

#include "foundation/tables/Table.h"

struct SeasonSpecData {
    static constexpr int firstYear = 2020, mostLevels = 10;
    static constexpr int foundingYear = 2023;  // of a club's first season. Each later year has line-ups of its own
    static int KeyOf(int calendar, int level) { return calendar * mostLevels + level; }
    int calendar() const { return year - firstYear; }
    int key() const { return KeyOf(calendar(), difficult); }

    int year = 0;          // its calendar's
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

// Who plays at each level, and by which schedule. The old calendars stay for the seasons that began with them.
class SeasonSpecTBL : public KeyedTable<SeasonSpecTBL, SeasonSpecData, &SeasonSpecData::key> {
public:
    static Row<Data> GetData(int calendar, int level) { return KeyedTable::GetData(Data::KeyOf(calendar, level)); }
    // With which a season begins that so many have gone before: the years follow each other, and then come again, all
    // but the first.
    static int CalendarAfter(int seasons);
};

struct SeasonScheduleData {
    int round = 0, match = 0;
    int homeTeamID = 0, awayTeamID = 0;
    int hrDerby = 0, allStar = 0;  // above 0 that event is held with this round

    COLUMNS(Skip(1), round, match, homeTeamID, awayTeamID, hrDerby, allStar)
};

// The games of a pennant race. Each file is read once, when somebody first asks for it.
class SeasonScheduleTBL : public ListTable<SeasonScheduleTBL, SeasonScheduleData> {
public:
    static std::span<const Data> GetSchedule(int calendar, int level);  // by round and match
    void Destroy() override;

private:
    std::map<std::string, std::vector<Data>> byFile;
};
