#include "engine/core/Chance.h"
#include "engine/core/GameGlobal.h"
#include "engine/core/Geometry.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/flow/GameManager.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/Batting.h"

namespace Match {
namespace {
using Engine::Lerp;

// A row of DefaultBatter, and the pair of AddBatter that a rating changes it by.
struct BatRows {
    Bat usual;
    AddBat byStat;

    float Plus(float stat) const { return Value(usual) + ByStat(byStat, stat); }
    float Times(float stat) const { return Value(usual) * ByStat(byStat, stat); }
};

// What a part of the bat does at its rim.
struct BatPart {
    BatRows angleUp, angleDown, angleIn, angleOut;
    BatRows powerHeight, powerIn, powerOut;
};
constexpr BatPart sweetSpot{
    {Bat::HitBallVAngleSpotHeightUp, AddBat::Add_HitBallVAngleSpotHeightUp_Min},
    {Bat::HitBallVAngleSpotHeightDown, AddBat::Add_HitBallVAngleSpotHeightDown_Min},
    {Bat::HitBallHAngleSpotWidthIn, AddBat::Add_HitBallHAngleSpotWidthIn_Min},
    {Bat::HitBallHAngleSpotWidthOut, AddBat::Add_HitBallHAngleSpotWidthOut_Min},
    {Bat::HitBallPowerSpotHeight, AddBat::Add_HitBallPowerSpotHeight_Min},
    {Bat::HitBallPowerSpotWidthIn, AddBat::Add_HitBallPowerSpotWidthIn_Min},
    {Bat::HitBallPowerSpotWidthOut, AddBat::Add_HitBallPowerSpotWidthOut_Min},
};
constexpr BatPart wholeBat{
    {Bat::HitBallVAngleNormalHeightUp, AddBat::Add_HitBallVAngleNormalHeightUp_Min},
    {Bat::HitBallVAngleNormalHeightDown, AddBat::Add_HitBallVAngleNormalHeightDown_Min},
    {Bat::HitBallHAngleNormalWidthIn, AddBat::Add_HitBallHAngleNormalWidthIn_Min},
    {Bat::HitBallHAngleNormalWidthOut, AddBat::Add_HitBallHAngleNormalWidthOut_Min},
    {Bat::HitBallPowerNormalHeight, AddBat::Add_HitBallPowerNormalHeight_Min},
    {Bat::HitBallPowerNormalWidthIn, AddBat::Add_HitBallPowerNormalWidthIn_Min},
    {Bat::HitBallPowerNormalWidthOut, AddBat::Add_HitBallPowerNormalWidthOut_Min},
};

Vec2 SweetSpotSize(const PlayerAttribute& batter) { return {batter.HitZoneWidth, batter.HitZoneHeight}; }
Vec2 WholeBatSize() { return {Value(Bat::RandZoneWidth), Value(Bat::RandZoneHeight)}; }

// From -1 to 1 across the part of the bat that met the ball.
Vec2 PlaceOnBat(const Batting::Contact& contact, const PlayerAttribute& batter) {
    return 2.0f * contact.offset / (contact.isFixed() ? SweetSpotSize(batter) : WholeBatSize());
}

// A ball that is beaten into the ground or popped up loses force, by bands of ten degrees.
float GetHitScale_xHitAngle(float LHValue) {
    if (LHValue < -10) {
        const int band = std::min(int(std::ceil(-LHValue / 10)) - 2, 4);
        return Value(Bat(+Bat::HitBallVAnglePowerMinus10 - band));
    }
    if (LHValue <= 30) return 1;
    const int band = std::min(int(std::ceil(LHValue / 10)) - 4, 6);
    return Value(Bat(+Bat::HitBallVAnglePowerPlus30 + band));
}

// So does one that was met far from the middle of the zone.
float GetHitScale_xBallHit(Vec2 point) {
    constexpr int lastBand = 4;
    const float outside = MatchUtility::DistanceFromZone(point);
    const Common firstEnd = outside > 0 ? Common::Ball_Distance_Area1 : Common::Strike_Distance_Area1;
    const Common firstScale = outside > 0 ? Common::Ball_Area1_Decrease : Common::Strike_Area1_Decrease;
    int band = 0;
    while (band < lastBand && std::abs(outside) >= Value(Common(+firstEnd + band))) ++band;
    return Value(Common(+firstScale + band));
}

float StuffOfRelease(const PitchInfo& pitch) {
    switch (pitch.pitchRelease) {
        case PitchRelease::Missing: return Value(Pitch::PitchingRelease_Miss_Stuff);
        case PitchRelease::Normal: return Value(Pitch::PitchingRelease_Normal_Stuff);
        case PitchRelease::Good: return Value(Pitch::PitchingRelease_Good_Stuff);
        case PitchRelease::Best:
            return Value(Pitch::PitchingRelease_Best_Stuff) *
                   (MatchUtility::IsLinePitch(pitch.pitchPos) ? Value(PitchAI::PITCHER_LINEPITCH1_BEST_STUFF) : 1);
        case PitchRelease::Bad:
            return Value(Pitch::PitchingRelease_Bad_Stuff) * Value(Pitch::PitchingCarelessPitchBallPower);
        default: return 1;
    }
}
}  // namespace

float Batting::CalcHitLHAngle(const Contact& contact) const {
    const BatPart& part = contact.isFixed() ? sweetSpot : wholeBat;
    const float height = PlaceOnBat(contact, batterAttribute()).y;
    const float atRim = (height < 0 ? part.angleDown : part.angleUp).Plus(BatterStat(PlayerDetailStat::B_BatControl));
    const float angle = Lerp(Value(Bat::HitBallVAngleSpot), atRim, std::abs(height));
    if (contact.isFixed()) return angle;
    const float levelled =
        batterAttribute().GetOverStatBonus(PlayerDetailStat::B_BatControl, OverStatValueData::Stat_Over_Elaborate_101);
    return height < 0 ? angle + levelled : angle - levelled;
}

float Batting::CalcHitLRAngle(const Contact& contact) const {
    const BatPart& part = contact.isFixed() ? sweetSpot : wholeBat;
    const float across = PlaceOnBat(contact, batterAttribute()).x;
    const float atRim = (across < 0 ? part.angleIn : part.angleOut).Plus(BatterStat(PlayerDetailStat::B_BatControl));
    const float atLimit = Value(contact.timing < 0 ? Bat::HitTimingPull : Bat::HitTimingPush);
    const float angle = Lerp(0.0f, atLimit, std::abs(contact.timing)) + Lerp(0.0f, atRim, std::abs(across));
    return batter().isLeftHand ? -angle : angle;
}

void Batting::AdjustHitAngleByFoul(HitInfo& hit) const {
    auto between = [](Bat from, Bat to) { return Chance::rules().Float(Value(from), Value(to)); };
    if (MatchUtility::CheckRandomPer100(Value(Bat::NormalZoneFoulProbBackNet) * 100))
        hit.LHValue = between(Bat::FoulBackNetPlusAngleDefaultV, Bat::FoulBackNetPlusAngleVMax);
    else if (hit.LRValue < 0)
        hit.LRValue = between(Bat::FoulPullPlusAngleDefaultH, Bat::FoulPullPlusAngleHMax);
    else
        hit.LRValue = between(Bat::FoulPushPlusAngleDefaultH, Bat::FoulPushPlusAngleHMax);
}

float Batting::CalcHitForce(const Contact& contact, float LHValue) const {
    using Stat = PlayerDetailStat;
    const PlayerAttribute& hitter = batterAttribute();
    const float swing =
        BatRows{Bat::HitBallPowerSpot, AddBat::Add_HitBallPowerSpot_Min}.Times(BatterStat(Stat::B_FollowSwing)) *
        hitter.GetOverStatFactor(Stat::B_FollowSwing, OverStatValueData::Stat_Over_HitPower_101);
    if (derbyPower) return swing * ForceInDerby() * GetHitScale_xHitAngle(LHValue);
    const float timing =
        Lerp(Value(Bat::HitBallPowerPullBatting), Value(Bat::HitBallPowerPushBatting), (contact.timing + 1) / 2);
    const float eye =
        contact.isFixed() ? 1 : hitter.GetOverStatFactor(Stat::B_Acuity, OverStatValueData::Stat_Over_Judgment_101);
    return swing * timing * eye * GetHitScale_xHitPoint(contact) * GetHitScale_xHitAngle(LHValue) *
           GetHitScale_xBallHit(contact.point) * CalcPredictionHitOfSwing() * GetHitScale_xPitch();
}

// All lobs are alike there, and he only tires. Speed goes by the third root of power.
float Batting::ForceInDerby() const {
    constexpr float softest = 0.92f, hardest = 1.02f;
    return Chance::rules().Float(softest, hardest) * std::cbrt(*derbyPower);
}

float Batting::GetHitScale_xHitPoint(const Contact& contact) const {
    const float impact = BatterStat(PlayerDetailStat::B_Impact);
    auto atRim = [&](const BatPart& part, float across) {
        const bool isOuter = (across >= 0) != batter().isLeftHand;
        return Vec2((isOuter ? part.powerOut : part.powerIn).Times(impact), part.powerHeight.Times(impact));
    };
    auto scale = [](Vec2 from, Vec2 to, Vec2 way) { return Lerp(from.x, to.x, way.x) * Lerp(from.y, to.y, way.y); };

    const Vec2 reach = glm::abs(2.0f * contact.offset), sweet = SweetSpotSize(batterAttribute());
    if (contact.isFixed()) return scale({1, 1}, atRim(sweetSpot, contact.offset.x), reach / sweet);
    const float across = reach.x > sweet.x ? contact.offset.x : 0;
    return scale(atRim(sweetSpot, across), atRim(wholeBat, across), (reach - sweet) / (WholeBatSize() - sweet));
}

// A heavy pitch takes force away, and more of it from a batter who is no match for it.
float Batting::GetHitScale_xPitch() const {
    const bool isFast = MatchUtility::IsFastBall(pitcher(), gameInfo().pitchInfo().pitchTID);
    const float power = CalcBallPower(isFast);
    const float weight =
        isFast ? Value(Pitch::PitchingFastBallPowerDefault) + ByStat(AddPitch::Add_FastBallPower_Min, power)
               : Value(Pitch::PitchingBreakingBallPowerDefault) + ByStat(AddPitch::Add_BreakingBallPower_Min, power);

    const float spread = ByStat(AddPitch::Add_PitchingBallPowerRand_Min, PitcherStat(PlayerDetailStat::P_Balance));
    const float luck = Value(Pitch::PitchingBallPowerRand) + Chance::rules().Float(0, spread);
    const Versus limit = isFast ? Versus::HittedFastBallSpeed_Limit : Versus::HittedBreakingBallSpeed_Limit;
    const float mismatch = VersusFactor(limit, power, BatterStat(PlayerDetailStat::B_Impact)) - 1;
    return (1 - weight) * (1 + luck * mismatch);
}

float Batting::CalcBallPower(bool isFastBall) const {
    using Stat = PlayerDetailStat;
    const float arm =
        PitcherStat(isFastBall ? Stat::P_BallPower_FastBall : Stat::P_BallPower_Others) *
        pitcherAttribute().GetOverStatFactor(Stat::P_Balance, OverStatValueData::Stat_Over_PitchingBallPowerRand_101);
    const float freshness = 1 - FatiguePenalty(Fatigue::BallPower, pitcher()) * 0.01f;
    return GameGlobal::LimitStat(arm * freshness * StuffOfRelease(gameInfo().pitchInfo()) *
                                 Value(PitchAI::Pitcher_Stuff_Protage));
}
}  // namespace Match
