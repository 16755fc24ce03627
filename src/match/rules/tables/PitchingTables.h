#pragma once
#include "foundation/tables/Table.h"
#include "match/data/TurnRecords.h"

struct PitchingReleaseZoneRange {
    int pitchReleaseID = 0;
    float min = 0, max = 0;
};

// The zones of the release gauge, end to end from 0: normal, good, best, bad.
struct PitchingReleaseZoneData {
    int condition = 0;
    std::vector<float> widths;  // percent

    PitchingReleaseZoneRange GetRange(Match::PitchRelease release) const;  // empty where it has none
    Match::PitchRelease GetPitchRelease(float value) const;                // Missing beyond them

    COLUMNS(condition, widths)
};

class PitchingReleaseZoneTBL
    : public KeyedTable<PitchingReleaseZoneTBL, PitchingReleaseZoneData, &PitchingReleaseZoneData::condition> {};

ENUM(ForcedType, Hit, Out)

struct PatternHitData {
    int type = 0;
    float degreeY = 0, degreeX = 0, hitForce = 200;

    COLUMNS(type, degreeY, degreeX, hitForce)
};

// Batted balls whose outcome is all but sure.
class PatternHitTBL : public GroupTable<PatternHitTBL, PatternHitData, &PatternHitData::type> {
public:
    static PatternHitData GetRandomData(ForcedType type);
};
