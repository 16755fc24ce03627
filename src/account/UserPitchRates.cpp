/*
 * Keeps hit rates and throw counts per pitch type in small lists that are searched linearly. The
 * constructors enter all the types up front, and the setters only change entries that exist, so a
 * type is never listed twice.
 */
#include "account/UserPitchRates.h"

#include <algorithm>

void PitchHitRate::AddPitchType(PitchType type) {
    if (std::ranges::find(pitchData, type, &PitchHitRateData::type) == pitchData.end()) pitchData.push_back({type});
}

// A type that was not added before is ignored.
void PitchHitRate::SetHitRate(PitchType type, float rate) {
    auto found = std::ranges::find(pitchData, type, &PitchHitRateData::type);
    if (found != pitchData.end()) found->rate = rate;
}

float PitchHitRate::GetPitchHitRate(PitchType type) const {
    auto found = std::ranges::find(pitchData, type, &PitchHitRateData::type);
    return found == pitchData.end() ? -1 : found->rate;
}

// Without these entries SetHitRate would find nothing to write to, and the rates of a new kind
// would be lost.
UserPitchHitRate::RateData::RateData(int dataType) : dataType(dataType) {
    for (int i = 0; i < +PitchType::Max; ++i) dataList.AddPitchType(PitchType(i));
}

void UserPitchHitRate::SetData(int dataType, PitchType type, float rate) {
    auto found = std::ranges::find(rateList, dataType, &RateData::dataType);
    // Growing the vector invalidates the old iterator, so the one that emplace returns is used
    // from here on.
    if (found == rateList.end()) found = rateList.emplace(rateList.end(), dataType);
    found->dataList.SetHitRate(type, rate);
}

// A kind that exists answers 0 too for a pitch not yet set, as its entries start at 0; -1 comes
// only for a type outside the list.
float UserPitchHitRate::GetData(int dataType, PitchType type) const {
    auto found = std::ranges::find(rateList, dataType, &RateData::dataType);
    return found == rateList.end() ? 0 : found->GetData(type);
}

UserPitchUseRate::UserPitchUseRate() {
    for (int i = 0; i < +PitchType::Max; ++i) AddPitchType(PitchType(i), 0);
}

// Replaces the count and doesn't add to it.
void UserPitchUseRate::SetPitchCount(PitchType type, int count) {
    auto found = std::ranges::find(pitchData, type, &PitchUseRateData::type);
    if (found != pitchData.end()) found->count = count;
}
