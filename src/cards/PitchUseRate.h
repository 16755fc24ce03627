#pragma once
#include <vector>

#include "cards/PlayerPitchStat.h"

class PlayerBase;

struct PitchUseRateData {
    PitchType type{};
    int pitchTID = 0;
    int count = 0;
};

// How often a pitcher threw each of his pitches.
class PitchUseRate {
public:
    void AddPitchType(PitchType type, int pitchTID);  // the first one of a type stays
    void AddPitchCount(PitchType type);
    int GetPitchUseCount(PitchType type) const;
    int GetAllPitchCount() const;
    float GetPitchUseRate(PitchType type) const;  // in percent

    std::vector<PitchUseRateData> pitchData;

private:
    PitchUseRateData* Find(PitchType type);
};

class PlayerPitchUseRate : public PitchUseRate {
public:
    explicit PlayerPitchUseRate(const PlayerBase& pitcher);
};
