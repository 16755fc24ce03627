#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/atbat/Pitching.h"

namespace Match {
namespace {
// From the middle of the plate, in metres
constexpr float batterNearSide = 0.48f, batterFarSide = 0.98f, batterRibs = 0.55f;
constexpr float dirtHeight = 0.1f;

float TowardBatter(const Player& batter) { return batter.isLeftHand ? 1 : -1; }
}  // namespace

PitchRelease Pitching::CalcAIPitchRelease() const {
    struct Rows {
        PitchRelease release;
        PitchAI byMental, whenFresh, whenSpent;
    };
    using enum AIPitcherPlayType;
    constexpr Rows ladder[] = {
        {PitchRelease::Best, Pitcher_Release_Best_Min, Pitcher_Release_Best_Fatigue_Max,
         Pitcher_Release_Best_Fatigue_Min},
        {PitchRelease::Good, Pitcher_Release_Good_Min, Pitcher_Release_Good_Fatigue_Max,
         Pitcher_Release_Good_Fatigue_Min},
        {PitchRelease::Normal, Pitcher_Release_Normal_Min, Pitcher_Release_Normal_Fatigue_Max,
         Pitcher_Release_Normal_Fatigue_Min},
        {PitchRelease::Bad, Pitcher_Release_Bad_Min, Pitcher_Release_Bad_Fatigue_Max, Pitcher_Release_Bad_Fatigue_Min},
    };
    const float mental = PitcherStat(PlayerStat::P_Mental);
    const float spent = pitcher().fatigue / Value(Pitch::PitchingFatigueLimit);
    const float draw = Chance::rules().Float(0, 100);

    float percent = pitcherAttribute().GetOverStatBonus(PlayerDetailStat::P_PitchControl,
                                                        OverStatValueData::Stat_Over_CarelessPitch_101);
    for (const Rows& rows : ladder) {
        percent += ByStat(rows.byMental, mental) * Engine::Lerp(Value(rows.whenFresh), Value(rows.whenSpent), spent);
        if (draw < percent) return rows.release;
    }
    return PitchRelease::Missing;
}

CarelessPitchType Pitching::CalcCarelessPitch(Vec2 aim, bool alreadyFail) const {
    const float control = PitcherStat(PlayerDetailStat::P_PitchControl);
    auto chance = [&](Pitch usual, AddPitch byControl) {
        return std::max(0.0f, Value(usual) + ByStat(byControl, control));
    };
    auto versus = [&](Versus limit) {
        return VersusFactor(limit, control, BatterStat(PlayerDetailStat::B_BatControl));
    };
    const bool isInside = aim.x * TowardBatter(batter()) > Value(Pitch::PitchingHitByPitchLocationIncourse);
    const bool isLow = aim.y < Value(Pitch::PitchingPastballLocationHeight);

    const float hanging = chance(Pitch::PitchingCarelessPitchDefault, AddPitch::Add_CarelessPitch_Min) +
                          FatiguePenalty(Fatigue::Care, pitcher()) * 0.01f;
    const std::array chances{
        hanging * versus(Versus::CareLessPitch_Limit),
        isInside
            ? chance(Pitch::PitchingHitByPitchDefault, AddPitch::Add_HitByPitch_Min) * versus(Versus::HBPPitch_Limit)
            : 0,
        isLow ? chance(Pitch::PitchingPastballDefault, AddPitch::Add_Pastball_Min) * versus(Versus::PastPitch_Limit)
              : 0,
    };
    if (!alreadyFail && !Chance::rules().Chance(chances[0] + chances[1] + chances[2])) return CarelessPitchType::Max;
    return CarelessPitchType(std::max(0, Chance::rules().Pick(chances)));
}

CarelessPitchType Pitching::CalcCarelessPitchRelease(PitchRelease release) {
    if (release == PitchRelease::Missing) return CarelessPitchType::CenterPitch;
    return release == PitchRelease::Bad ? CarelessPitchType::WildPitch : CarelessPitchType::Max;
}

void Pitching::AdjustPitching(PitchInfo& pitch) const {
    switch (pitch.carelessPitch) {
        case CarelessPitchType::CenterPitch:
            pitch.pitchRelease = PitchRelease::Bad;
            pitch.pitchPos = MatchUtility::strikeZoneCenter();
            pitch.pitchTID = pitcherAttribute().GetFirstPitchTID();
            break;
        case CarelessPitchType::WildPitch: pitch.pitchPos.y = dirtHeight; break;
        case CarelessPitchType::HitByPitch: pitch.pitchPos.x = batterRibs * TowardBatter(batter()); break;
        case CarelessPitchType::Max: pitch.pitchPos += MatchUtility::CorrectionPitchPos(pitch.pitchPos); break;
    }
}

void Pitching::OnCheckHitByPitch() {
    const float inside = ball().splineZeroPos.x * TowardBatter(batter());
    const bool isForced = activeForce() && activeForce()->pitchForce.isHitByPitch;
    gameInfo().SetHitByPitch(isForced || gameInfo().pitchInfo().carelessPitch == CarelessPitchType::HitByPitch ||
                             (inside >= batterNearSide && inside <= batterFarSide));
}

void Pitching::OnCheckWildPitch() { gameInfo().SetWildPitchInfo(IsWildPitch() ? CalcWildPitch() : WildPitchInfo()); }

bool Pitching::IsWildPitch() const {
    const GameInfo& game = gameInfo();
    const bool isWalk = game.ballCount() > 2 && !game.isSwing;
    if (isWalk || game.pitchInfo().carelessPitch != CarelessPitchType::WildPitch) return false;
    const bool isForced = activeForce() && activeForce()->pitchForce.isWild;
    return isForced || AIFunc::IsNoRunner_NoBlock() || !AIFunc::CalcWildPitchCatcherBlock();
}

WildPitchInfo Pitching::CalcWildPitch() const {
    auto between = [](Pitch from, Pitch to) { return Chance::rules().Float(Value(from), Value(to)); };
    return {.active = true,
            .lh = between(Pitch::PitchingPastballHAngle_Min, Pitch::PitchingPastballHAngle_Max),
            .lr = between(Pitch::PitchingPastballLAngle, Pitch::PitchingPastballRAngle),
            .power = between(Pitch::PitchingPastballPower_Min, Pitch::PitchingPastballPower_Max),
            .pos = {ball().splineZeroPos, 0}};
}
}  // namespace Match
