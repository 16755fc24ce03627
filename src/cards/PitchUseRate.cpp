#include "cards/PitchUseRate.h"

#include <algorithm>

#include "cards/PlayerBase.h"

PitchUseRateData* PitchUseRate::Find(PitchType type) {
    auto found = std::ranges::find(pitchData, type, &PitchUseRateData::type);
    return found == pitchData.end() ? nullptr : &*found;
}

void PitchUseRate::AddPitchType(PitchType type, int pitchTID) {
    if (!Find(type)) pitchData.push_back({type, pitchTID});
}

void PitchUseRate::AddPitchCount(PitchType type) {
    if (auto data = Find(type)) ++data->count;
}

int PitchUseRate::GetPitchUseCount(PitchType type) const {
    auto found = std::ranges::find(pitchData, type, &PitchUseRateData::type);
    return found == pitchData.end() ? 0 : found->count;
}

int PitchUseRate::GetAllPitchCount() const {
    int sum = 0;
    for (auto& data : pitchData) sum += data.count;
    return sum;
}

float PitchUseRate::GetPitchUseRate(PitchType type) const {
    int count = GetPitchUseCount(type);
    return count ? float(count) / float(GetAllPitchCount()) * 100 : 0;
}

PlayerPitchUseRate::PlayerPitchUseRate(const PlayerBase& pitcher) {
    for (int i = 0; i < +PitchType::Max; ++i)
        if (int pitchTID = pitcher.GetPitchTID(PitchType(i)); pitchTID > 0)
            AddPitchType(PitchType(i), pitchTID);
}
