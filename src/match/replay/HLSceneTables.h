#pragma once
#include "foundation/tables/Table.h"
#include "match/replay/ClipType.h"

// How much a play is worth seeing: by what it was, by where it led, and by how close the game was.
struct HLSceneRecordData {
    ClipType type{};
    float value = 0;

    COLUMNS(type, value)
};
class HLSceneRecordTBL : public KeyedTable<HLSceneRecordTBL, HLSceneRecordData, &HLSceneRecordData::type> {
public:
    static float GetValue(ClipType type) {
        auto row = GetData(+type);
        return row ? row->value : 0;
    }
};

struct HLSceneSituationData {
    static constexpr int KeyOf(int outs, int runners) { return outs * 10 + runners; }
    int key() const { return KeyOf(outcount, runnerstate); }

    int outcount = 0, runnerstate = 0;  // a BaseRunnerState
    float value = 0;

    COLUMNS(outcount, runnerstate, value)
};
class HLSceneSituationTBL : public KeyedTable<HLSceneSituationTBL, HLSceneSituationData, &HLSceneSituationData::key> {
public:
    static float GetValue(int outs, int runners) {
        auto row = GetData(HLSceneSituationData::KeyOf(outs, runners));
        return row ? row->value : 0;
    }
};

struct HLSceneScoreGapData {
    int gap = 0;  // in runs
    float value = 0;

    COLUMNS(gap, value)
};
class HLSceneScoreGapTBL : public KeyedTable<HLSceneScoreGapTBL, HLSceneScoreGapData, &HLSceneScoreGapData::gap> {
public:
    static float GetValue(int gap) {
        auto row = GetData(gap);
        return row ? row->value : 0;
    }
};
