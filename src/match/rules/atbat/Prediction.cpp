#include "foundation/settings/GameSetting.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/Batting.h"

namespace Match {
void Batting::ResetPrediction() {
    lastPress.reset();
    predictionPos = {0, 0};
    predictionSize = 0;
    isPredictionHit = false;
}

void Batting::CalcPredictionSize() {
    const float guess = OwnStat(batter(), PlayerDetailStat::B_GuessHit);
    const float command = OwnStat(pitcher(), MatchUtility::CommandStat());
    const Versus limit = MatchUtility::IsCrisis() ? Versus::PinchGuessRange_Limit : Versus::NormalGuessRange_Limit;
    predictionSize = (Value(Bat::GuessBallRange) + ByStat(AddBat::Add_GuessBallRange_Min, guess)) *
                     VersusFactor(limit, command, guess);
}

void Batting::CheckPredictionHit(Vec2 pitchPos) {
    // The switch belongs to the new controls: left on, it mustn't spoil the guesses of the classic ones.
    const bool isTracking = GameSetting::IsPlayOptionAutoTracking &&
                            GameSetting::pitcherBatterControlType == GameSetting::PITCHER_BATTER_CONTROL_TYPE::New;
    isPredictionHit =
        gameMgr.attackTeam().isControl() && !isTracking && glm::distance(predictionPos, pitchPos) <= predictionSize / 2;
}

// He looks for the ball where he hits it best.
void Batting::CheckAIPredictionHit(Vec2 pitchPos) {
    auto report = PlayerReportBatterTBL::GetData(batter().cardTID());
    const int average = report ? report->courseAVG[+MatchUtility::GetStrikeZoneArea(pitchPos)] : 0;
    const float knack = ByStat(BatAI::Prediction_Success_Per_Min, OwnStat(batter(), PlayerDetailStat::B_GuessHit));
    isPredictionHit = MatchUtility::CheckRandomPer100(knack * float(average));
}

float Batting::CalcPredictionHitOfSwing() const {
    if (!isPredictionHit) return 1;
    return Value(Bat::GuessBallHitSpeed) +
           ByStat(AddBat::Add_GuessBallHitSpeed_Min, OwnStat(batter(), PlayerDetailStat::B_GuessHit));
}

void Batting::CalcAutoTrackingPos(Vec2 pitchPos) {
    hitIndicatorPos = MatchUtility::strikeZoneCenter();
    autoTrackingPos = CalcAutoTrackingPos(batter(), pitchPos);
}

Vec2 Batting::CalcAutoTrackingPos(const Player& batter, Vec2 pitchPos) {
    const float spread = Value(Bat::ChaseAccuracy) +
                         ByStat(AddBat::Add_ChaseAccuracy_Min, OwnStat(batter, PlayerDetailStat::B_ContactHit));
    const Box& zone = MatchUtility::strikeZoneSize();
    return glm::clamp(pitchPos + MatchUtility::RandomInCircle() * spread * MatchUtility::ballWidth, zone.min, zone.max);
}
}  // namespace Match
