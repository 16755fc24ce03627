#pragma once
#include "facts/season/SeriesType.h"
#include "foundation/tables/Table.h"

struct SeasonPostSeasonMatchData {
    int seriesCase = 0;
    MyClub::Season::SeriesType seriesType{};
    int seriesStringID = 0;
    int seriesMatchNo = 0;                  // within its stage
    int firstSeedNo = 0, secondSeedNo = 0;  // 0: the winner of an earlier series
    int victoryPoint = 0;                   // the wins that take it
    int bonusPoint = 0;                     // those that the first team begins with
    int nextSeriesMatchNo = 0;              // where its winner goes,
    int nextSeriesSeedNo = 0;               // and as which side
    std::string emblemName;

    COLUMNS(Skip(1), seriesCase, seriesType, seriesStringID, seriesMatchNo, firstSeedNo, secondSeedNo, victoryPoint,
            bonusPoint, nextSeriesMatchNo, nextSeriesSeedNo, emblemName)
};

// The series of each shape of the post-season.
class SeasonPostSeasonTBL
    : public GroupTable<SeasonPostSeasonTBL, SeasonPostSeasonMatchData, &SeasonPostSeasonMatchData::seriesCase> {
public:
    static constexpr int plainCase = 1;
    static constexpr int firstIsAheadCase = 2;  // who was first in the pennant race begins the final with a win
};

struct SeasonPostSeasonScheduleData {
    static constexpr int firstTeamKey = 1, secondTeamKey = 2;
    static int KeyOf(int level, MyClub::Season::SeriesType stage) { return level << 8 | +stage; }
    int key() const { return KeyOf(seasonLv, seriesType); }

    int seasonLv = 0;
    MyClub::Season::SeriesType seriesType{};
    int round = 0;
    int homeTeam = 0, awayTeam = 0;  // team keys
    int playTypeTID = 0;

    COLUMNS(seasonLv, seriesType, round, homeTeam, awayTeam, playTypeTID)
};

// Who is at home in each game of a series. One that goes on for longer begins its rows again.
class SeasonPostSeasonScheduleTBL
    : public GroupTable<SeasonPostSeasonScheduleTBL, SeasonPostSeasonScheduleData, &SeasonPostSeasonScheduleData::key> {
public:
    static RowList<Data> GetScheduleDataList(int level, MyClub::Season::SeriesType stage) {
        return GetDatas(Data::KeyOf(level, stage));
    }
    static Row<Data> GetScheduleData(int level, MyClub::Season::SeriesType stage, int round) {
        auto rows = GetScheduleDataList(level, stage);
        return rows.empty() || round < 1 ? Row<Data>() : Row<Data>(&rows[size_t(round - 1) % rows.size()]);
    }
};
