#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/core/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/Batting.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/tables/AISituationTables.h"

namespace Match {
namespace {
// Each of these multiplies his wish to swing.
float SwingAtStrike(float depth) {
    const float edge = Value(Common::Strike_Distance_Area1);
    if (depth >= edge) return 1;
    return Engine::Lerp(Value(BatAI::SWING_STRIKE_DISTANCE_AREA1_MIN), Value(BatAI::SWING_STRIKE_DISTANCE_AREA1_MAX),
                        depth / edge);
}

float SwingAtBall(float outside) {
    constexpr int lastBand = 4;
    int band = 0;
    while (band < lastBand && outside >= Value(Common(+Common::Ball_Distance_Area1 + band))) ++band;
    const float ofBand = Value(BatAI(+BatAI::Swing_BALL_DISTANCE_AREA1 + band));
    if (band > 0) return ofBand;
    return ofBand * Engine::Lerp(Value(BatAI::SWING_BALL_DISTANCE_AREA1_MIN),
                                 Value(BatAI::SWING_BALL_DISTANCE_AREA1_MAX),
                                 outside / Value(Common::Ball_Distance_Area1));
}

float SwingAtCount(int balls, int strikes) {
    if (balls == 0 && strikes == 0) return Value(BatAI::Swing_0B0S);
    if (balls == 0 && strikes == 2) return Value(BatAI::Swing_0B2S);
    if (balls == 2 && strikes == 0) return Value(BatAI::Swing_2B0S);
    if (balls == 3 && strikes == 0) return Value(BatAI::Swing_3B0S);
    if (balls == 3 && strikes == 1) return Value(BatAI::Swing_3B1S);
    if (balls == 3 && strikes == 2) return Value(BatAI::Swing_3B2S);
    return 1;
}

float SwingAtRelease(PitchRelease release, bool isStrike) {
    using enum AIBatterPlayType;
    switch (release) {
        case PitchRelease::Best: return Value(isStrike ? Swing_PITCHING_BEST : Swing_PITCHING_BEST_BALL);
        case PitchRelease::Good: return Value(isStrike ? Swing_PITCHING_GOOD : Swing_PITCHING_GOOD_BALL);
        case PitchRelease::Normal: return Value(isStrike ? Swing_PITCHING_NORMAL : Swing_PITCHING_NORMAL_BALL);
        default: return Value(isStrike ? Swing_PITCHING_BAD : Swing_PITCHING_BAD_BALL);
    }
}

float SwingAtCourse(PitchCourse course, bool isLeftBatter) {
    using enum AIBatterPlayType;
    constexpr BatAI ofRightBatter[3][3] = {{Swing_LOCATION_IN_H, Swing_LOCATION_CENTER_H, Swing_LOCATION_OUT_H},
                                           {Swing_LOCATION_IN_C, Swing_LOCATION_CENTER_C, Swing_LOCATION_OUT_C},
                                           {Swing_LOCATION_IN_L, Swing_LOCATION_CENTER_L, Swing_LOCATION_OUT_L}};
    const int column = +course % 3;
    return Value(ofRightBatter[+course / 3][isLeftBatter ? 2 - column : column]);
}

BatAI MissesAt(PitchRelease release) {
    switch (release) {
        case PitchRelease::Best: return BatAI::SWING_RELEASE_BEST_MIN;
        case PitchRelease::Good: return BatAI::SWING_RELEASE_GOOD_MIN;
        case PitchRelease::Normal: return BatAI::SWING_RELEASE_NORMAL_MIN;
        case PitchRelease::Bad: return BatAI::SWING_RELEASE_BAD_MIN;
        default: return BatAI::SWING_RELEASE_MISS_MIN;
    }
}
}  // namespace

void Batting::SetupBattingAI() {
    aiHitPosZ = CalcAIHitPosZ();
    aiBunt = IsActiveAIBunt();
    aiSwing = !aiBunt && IsActiveAISwing();
}

void Batting::CheckBattingAI() {
    if (!aiSwing && !aiBunt) return;
    const float meetsAt = ball().pitchTiming + (aiSwing ? GameGlobal::swingHitTiming() : GameGlobal::buntHitTiming);
    if (PitchPointAt(meetsAt).z > aiHitPosZ && ball().pitchRatio < 1) return;

    if (aiSwing) {
        aiSwing = false;
        const float tracked = meetsAt / gameInfo().pitchInfo().ballReachTime;
        gameMgr.gameInterface->OnSwing(glm::mix(MatchUtility::strikeZoneCenter(), autoTrackingPos, tracked), true);
    } else {
        aiBunt = false;
        gameMgr.gameInterface->OnBunt(true);
    }
}

float Batting::CalcAIHitPosZ() const {
    const float control = BatterStat(PlayerDetailStat::B_BatControl);
    return Chance::rules().Float(ByStat(BatAI::Swing_Timing_Max_Elaborate_Min, control),
                                 ByStat(BatAI::Swing_Timing_Min_Elaborate_Min, control));
}

bool Batting::IsActiveAIBunt() const {
    auto situation = AISituationTBL::GetData(AttackSituation());
    if (!situation) return false;
    auto bunter =
        AIBuntConditionTBL::GetData(BatterStat(PlayerStat::B_Contact), BatterStat(PlayerStat::B_Power),
                                    BatterStat(PlayerDetailStat::R_Speed), gameInfo().inning(), situation->id);
    return bunter && MatchUtility::CheckRandomPer100(Chance::rules().Float(bunter->buntTryMin, bunter->buntTryMax));
}

bool Batting::IsActiveAISwing() const {
    if (auto* force = activeForce(); force && force->hitForce.isActive) return !force->hitForce.isNotSwing;
    const GameInfo& game = gameInfo();
    const Vec2 crossing = ball().splineZeroPos;
    const bool isStrike = MatchUtility::CheckStrikeZone(crossing);
    const float outside = MatchUtility::DistanceFromZone(crossing);
    const float wish = Value(BatAI(+BatAI::Swing_CASE1 + +CalcAISwingCase(crossing))) *
                       (isStrike ? SwingAtStrike(-outside) : SwingAtBall(outside)) *
                       SwingAtCount(game.ballCount(), game.strikeCount()) *
                       SwingAtRelease(game.pitchInfo().pitchRelease, isStrike) *
                       SwingAtCourse(MatchUtility::GetPitchCourse(crossing), batter().isLeftHand);
    return MatchUtility::CheckRandomPer100(wish * 100);
}

Batting::AIBattingEye Batting::CalcAISwingCase(Vec2 crossing) const {
    using enum AIBattingEye;
    const float focus = ByStat(BatAI::Hit_Fucus_Acuity_Concentrat_Min, BatterStat(PlayerDetailStat::B_Acuity));
    const bool seemsStrike = MatchUtility::CheckStrikeZone(crossing * MatchUtility::RandomInCircle() * focus);
    if (MatchUtility::CheckStrikeZone(crossing)) return seemsStrike ? S4S : S4B;
    return seemsStrike ? B4S : B4B;
}

bool Batting::CalcAIMissSwing() const {
    return MatchUtility::CheckRandomPer100(
        ByStat(MissesAt(gameInfo().pitchInfo().pitchRelease), BatterStat(PlayerStat::B_Contact)));
}
}  // namespace Match
