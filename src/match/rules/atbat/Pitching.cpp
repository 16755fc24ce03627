#include "match/rules/atbat/Pitching.h"

#include "engine/core/Chance.h"
#include "engine/tables/BallDataTBL.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/PlayerTendency.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "runtime/base/Format.h"

namespace Match {
namespace {
float SpeedOfRelease(PitchRelease release) {
    switch (release) {
        case PitchRelease::Missing: return Value(Pitch::PitchingRelease_Miss_Speed);
        case PitchRelease::Normal: return Value(Pitch::PitchingRelease_Normal_Speed);
        case PitchRelease::Good: return Value(Pitch::PitchingRelease_Good_Speed);
        case PitchRelease::Best: return Value(Pitch::PitchingRelease_Best_Speed);
        case PitchRelease::Bad:
            return Value(Pitch::PitchingRelease_Bad_Speed) * Value(Pitch::PitchingCarelessPitchBallSpeed);
        default: return 1;
    }
}
}  // namespace

void Pitching::Reset() {
    pitchTID = 0;
    pitchPos = MatchUtility::strikeZoneCenter();
    pitchRelease = PitchRelease::Max;
}

void Pitching::SelectPitch(int TID, Vec2 position, PitchRelease release) {
    pitchTID = TID;
    pitchPos = position;
    pitchRelease = pitcher().tendency->effect.Accept_PitchRelease(release);
}

void Pitching::CatcherLead() {
    const PlayerAttribute& arm = pitcherAttribute();
    const float control = PitcherStat(MatchUtility::CommandStat());
    const bool groovesIt = gameMgr.defenseTeam().isAI() && Value(PitchAI::PITCHER_CENTERPITCH) > 0;
    const Vec2 aim =
        groovesIt ? MatchUtility::GetPitchPos(strikezoneArea::mid_center, control) : arm.GetRandomPitchPos(control);
    SelectPitch(arm.GetRandomPitchTID(), aim, PitchRelease::Max);
}

void Pitching::OnPitchInfo() {
    PitchInfo pitch{.pitchTID = pitchTID, .pitchPos = pitchPos, .pitchRelease = pitchRelease};
    if (auto* force = activeForce(); force && force->pitchForce.isForcePitch) {
        pitch = {.pitchTID = pitcherAttribute().GetPitchTID(force->pitchForce.pitchType),
                 .pitchPos = Vec2(force->pitchForce.pitchPosition),
                 .pitchRelease = PitchRelease::Normal,
                 .carelessPitch = force->pitchForce.isWild ? CarelessPitchType::WildPitch : CarelessPitchType::Max};
    } else {
        Release(pitch);
    }
    if (pitch.pitchTID < 1) pitch.pitchTID = pitcherAttribute().GetFirstPitchTID();
    pitch.indicatorPos = CalcPitchIndicatorPos(pitch.pitchTID, pitch.pitchPos);
    Throw(pitch, Chance::rules().Value());
}

void Pitching::OnPitchInfoAtIBB() {
    Throw({.pitchTID = pitchTID, .pitchPos = pitchPos, .indicatorPos = pitchPos, .pitchRelease = PitchRelease::Normal},
          1);
}

// Under the second controls only a bad release goes astray; any other goes where it was aimed.
void Pitching::Release(PitchInfo& pitch) const {
    using enum GameSetting::PITCHER_BATTER_CONTROL_TYPE;
    const bool isDrawn = pitch.pitchRelease == PitchRelease::Max;
    if (isDrawn) pitch.pitchRelease = CalcAIPitchRelease();
    if (GameSetting::pitcherBatterControlType == New) {
        if (pitch.pitchRelease == PitchRelease::Bad) pitch.carelessPitch = CalcCarelessPitch(pitch.pitchPos, true);
        return;
    }
    if (isDrawn) pitch.carelessPitch = CalcCarelessPitch(pitch.pitchPos, false);
    if (pitch.carelessPitch == CarelessPitchType::Max)
        pitch.carelessPitch = CalcCarelessPitchRelease(pitch.pitchRelease);
    AdjustPitching(pitch);
}

void Pitching::Throw(PitchInfo pitch, float speedRatio) {
    pitch.ballSpeedRatio = speedRatio;
    pitch.ballReachTime = CalcBallReachTime(pitcher(), pitch.pitchTID, pitch.pitchRelease, speedRatio);
    pitch.ballMovement = CalcBallMovement(pitch.pitchTID, pitch.pitchRelease);
    gameInfo().SetPitchInfo(pitch);
}

Vec2 Pitching::CalcPitchIndicatorPos(int TID, Vec2 position) const {
    auto real = BallDataTBL::GetBallData(TID, true), seeming = BallDataTBL::GetBallData(TID, false);
    if (!real || !seeming || seeming->count < real->count) return position;
    const Vec3 gap = seeming->SPMax[real->SPMax.size() - 1] - real->SPMax.back();
    const bool isLeft = MatchUtility::IsLeftPitch(pitcher().playerBase->pitcherHand());
    return position + Vec2(isLeft ? -gap.x : gap.x, -gap.y);
}

float Pitching::CalcBallReachTime(const Player& pitcher, int TID, PitchRelease release, float speedRatio) {
    constexpr float secondsAnHour = 3600;
    auto flight = BallDataTBL::GetBallData(TID, true);
    if (!flight) throw Error(Format("{0} throws the pitch {1}, which BallData_zero doesn't have", pitcher.name(), TID));
    const float velocity = pitcher.playerAttribute->GetPitchStat(TID, PitchStatType::Velocity);
    const float top = MatchUtility::LerpByStat(flight->minSpeed, flight->maxSpeed, velocity);
    const float fresh = std::lerp(top - top * Value(Pitch::PitchingBallSpeedRand), top, speedRatio);
    const float speed = fresh * (1 - FatiguePenalty(Fatigue::Speed, pitcher) * 0.01f) * SpeedOfRelease(release);
    return Value(Common::Pitching_Distance) * secondsAnHour * flight->throwSpeedRatio / speed;
}

float Pitching::CalcBallMovement(int TID, PitchRelease release) const {
    const float fresh = pitcherAttribute().GetPitchStat(TID, PitchStatType::Movement);
    const float share = MatchUtility::Ratio_Stat(fresh * (1 - FatiguePenalty(Fatigue::Movement, pitcher()) * 0.01f));
    return release == PitchRelease::Bad ? share * Value(Pitch::PitchingCarelessPitchBallBreaking) : share;
}
}  // namespace Match
