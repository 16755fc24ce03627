#pragma once
#include "cards/PitchUseRate.h"

struct PitchHitRateData {
    PitchType type{};
    float rate = 0;
};

// How often each pitch of a pitcher was hit.
class PitchHitRate {
public:
    void AddPitchType(PitchType type);  // the first one of a type stays
    void SetHitRate(PitchType type, float rate);
    float GetPitchHitRate(PitchType type) const;  // -1 for a pitch that isn't there

    std::vector<PitchHitRateData> pitchData;
};

// The same for an account, in several kinds. Every kind has all eight pitches.
class UserPitchHitRate {
public:
    struct RateData {
        explicit RateData(int dataType);
        float GetData(PitchType type) const { return dataList.GetPitchHitRate(type); }

        int dataType;
        PitchHitRate dataList;
    };

    void SetData(int dataType, PitchType type, float rate);
    float GetData(int dataType, PitchType type) const;  // 0 for a kind that was never set

private:
    std::vector<RateData> rateList;
};

// How often an account threw each of its eight pitches.
class UserPitchUseRate : public PitchUseRate {
public:
    UserPitchUseRate();
    void SetPitchCount(PitchType type, int count);
};
