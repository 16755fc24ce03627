#include "engine/core/Chance.h"
#include "engine/core/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/rules/GameUtil.h"
#include "match/rules/PlayerTendency.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/Batting.h"

namespace Match {
namespace {
// The rows of a kind of bunt.
struct BuntRows {
    Bat speed, left, right, highest, level, lowest;
    AddBat addSpeed, addLeft, addRight, addHighest, addLevel, addLowest;
};
constexpr BuntRows guessedBunt{Bat::GuessBallBuntedSpeed,
                               Bat::GuessBallBuntedAngleL,
                               Bat::GuessBallBuntedAngleR,
                               Bat::GuessBallBuntedAngleVMax,
                               Bat::GuessBallBuntedAngleVCenter,
                               Bat::GuessBallBuntedAngleVMin,
                               AddBat::Add_GuessBallBuntedSpeedMin_Min,
                               AddBat::Add_GuessBallBuntedAngleLMin_Min,
                               AddBat::Add_GuessBallBuntedAngleRMin_Min,
                               AddBat::Add_GuessBallBuntedAngleVMax_Min,
                               AddBat::Add_GuessBallBuntedAngleVCenter_Min,
                               AddBat::Add_GuessBallBuntedAngleVMin_Min};
constexpr BuntRows normalBunt{Bat::NormalBuntedSpeed,
                              Bat::NormalBuntedAngleL,
                              Bat::NormalBuntedAngleR,
                              Bat::NormalBuntedAngleVMax,
                              Bat::NormalBuntedAngleVCenter,
                              Bat::NormalBuntedAngleVMin,
                              AddBat::Add_NormalBuntedSpeedMin_Min,
                              AddBat::Add_NormalBuntedAngleLMin_Min,
                              AddBat::Add_NormalBuntedAngleRMin_Min,
                              AddBat::Add_NormalBuntedAngleVMax_Min,
                              AddBat::Add_NormalBuntedAngleVCenter_Min,
                              AddBat::Add_NormalBuntedAngleVMin_Min};

HitInfo LayDown(const BuntRows& rows, Vec3 point, float control) {
    Random& chance = Chance::rules();
    HitInfo hit{.active = true, .hitPos = point};
    hit.hitForce = Value(rows.speed) + chance.Float(ByStat(rows.addSpeed, control), 0);
    hit.LRValue = MatchUtility::CheckRandomPer100(50) ? chance.Float(ByStat(rows.addLeft, control), Value(rows.left))
                                                      : chance.Float(ByStat(rows.addRight, control), Value(rows.right));
    const bool isHigh = point.y > MatchUtility::strikeZoneCenter().y;
    const float steepest = isHigh ? Value(rows.highest) + ByStat(rows.addHighest, control)
                                  : Value(rows.lowest) + ByStat(rows.addLowest, control);
    hit.LHValue = chance.Float(Value(rows.level) + ByStat(rows.addLevel, control), steepest);
    return hit;
}

bool GoesFoul(float control) {
    return MatchUtility::CheckRandomPer100(Value(Bat::NormalBuntedFoulPorb) +
                                           ByStat(AddBat::Add_NormalBuntedFoulPorb_Min, control));
}
}  // namespace

bool Batting::OnBunt(float buntTiming) {
    if (!BeginSwing()) return false;
    const Vec3 point = PitchPointAt(buntTiming + GameGlobal::buntHitTiming);
    gameInfo().swingTiming = SwingTiming::Normal;
    return GameUtil::IsStrike(point) && PutInPlay(CalcHitInfoByBunt(point));
}

HitInfo Batting::CalcHitInfoByBunt(Vec3 point) const {
    if (auto forced = GetHitInfoByGameForce()) return *forced;
    const float control = OwnStat(batter(), PlayerDetailStat::B_BatControl);
    HitInfo hit = LayDown(isPredictionHit ? guessedBunt : normalBunt, point, control);
    if (!isPredictionHit && GoesFoul(control)) {
        hit.LRValue = -60;
        hit.LHValue = -10;
    }
    batter().tendency->effect.Accept_HitPos(true, hit);
    return hit;
}
}  // namespace Match
