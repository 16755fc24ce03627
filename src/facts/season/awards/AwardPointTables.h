#pragma once
#include "foundation/tables/Table.h"

class BatterRecord;
class PitcherRecord;

// A band of a rate holds its lower end only; one of a count both ends.
struct FloatRecordPoint {
    bool IsRange(float value) const { return minValue <= value && value < maxValue; }

    float minValue = 0, maxValue = 0;
    int point = 0;

    COLUMNS(minValue, maxValue, point)
};
struct Int32RecordPoint {
    bool IsRange(int value) const { return minValue <= value && value <= maxValue; }

    int minValue = 0, maxValue = 0, point = 0;

    COLUMNS(minValue, maxValue, point)
};

struct SeasonAwardPointFielderData {
    FloatRecordPoint average;
    Int32RecordPoint hits, homeruns, runsBattedIn, steals;

    COLUMNS(average, hits, homeruns, runsBattedIn, steals)
};
struct SeasonAwardPointPitcherData {
    FloatRecordPoint era;
    Int32RecordPoint wins, outs, strikeouts;
    FloatRecordPoint whip;

    COLUMNS(era, wins, outs, strikeouts, whip)
};

// What a season is worth in the race for its awards: for each of five figures, the first band that holds it.
class SeasonAwardPointFielderTBL : public ListTable<SeasonAwardPointFielderTBL, SeasonAwardPointFielderData> {
public:
    static int GetPoint(const BatterRecord& record);
};
class SeasonAwardPointStarterTBL : public ListTable<SeasonAwardPointStarterTBL, SeasonAwardPointPitcherData> {
public:
    static int GetPoint(const PitcherRecord& record);
};
class SeasonAwardPointRelieferTBL : public ListTable<SeasonAwardPointRelieferTBL, SeasonAwardPointPitcherData> {
public:
    static int GetPoint(const PitcherRecord& record);
};

struct SeasonGameMvpPointData {
    int slot = 0, weight = 0;

    COLUMNS(slot, weight)
};

// What each deed counts for the best player of a game or a series.
class SeasonGameMvpPointTBL
    : public KeyedTable<SeasonGameMvpPointTBL, SeasonGameMvpPointData, &SeasonGameMvpPointData::slot> {
public:
    static int GetGamePlayPoint(const BatterRecord& record);
    static int GetGamePlayPoint(const PitcherRecord& record);
};
