#pragma once
#include "engine/tables/AddBatterTBL.h"
#include "engine/tables/AddPitcherTBL.h"
#include "engine/tables/DefaultBatterTBL.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/tables/AILevelTables.h"
#include "match/rules/tables/CorrectionStatValueTBL.h"

// The numbers of the duel between pitcher and batter, in few words: Value(Bat::HitZoneWidth).
namespace Match {
using Common = DefaultCommonData;
using Bat = DefaultBatterData;
using AddBat = AddBatterData;
using Pitch = DefaultPitcherData;
using AddPitch = AddPitcherData;
using Versus = CorrectionStatValueData;
using BatAI = AIBatterPlayType;
using PitchAI = AIPitcherPlayType;

inline float Value(Common key) { return DefaultCommonTBL::GetData(key); }
inline float Value(Bat key) { return DefaultBatterTBL::GetData(key); }
inline float Value(AddBat key) { return AddBatterTBL::GetData(key); }
inline float Value(Pitch key) { return DefaultPitcherTBL::GetData(key); }
inline float Value(AddPitch key) { return AddPitcherTBL::GetData(key); }
inline float Value(Versus key) { return CorrectionStatValueTBL::GetData(key); }
float Value(BatAI key);    // at the level of the side at bat
float Value(PitchAI key);  // and of the side in the field

// Between a _Min row and its _Max row, which stands just above it, by a rating.
template <class Key>
float ByStat(Key minKey, float stat) {
    return MatchUtility::LerpByStat(Value(minKey), Value(Key(+minKey - 1)), stat);
}

// What the gap between the pitcher's rating and the batter's makes of a number.
inline float VersusFactor(Versus limit, float pitcherStat, float batterStat) {
    return 1 + Value(limit) * 0.01f * MatchUtility::CorrectionStatVS(pitcherStat, batterStat);
}

// What a tired arm loses, one after the other: nothing up to its threshold, all of its value at the next one.
enum class Fatigue { Speed, Movement, Control, BallPower, Care };
float FatiguePenalty(Fatigue what, const Player& pitcher);
}  // namespace Match
