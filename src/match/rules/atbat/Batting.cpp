#include "match/rules/atbat/Batting.h"

#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/core/EventManager.h"
#include "engine/core/GameGlobal.h"
#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/GameUtil.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/PlayerTendency.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/tables/CorrectionScoreConfirmTBL.h"

namespace Match {
namespace {
bool Covers(float width, float height, Vec2 offset) {
    return 2 * std::abs(offset.x) <= width && 2 * std::abs(offset.y) <= height;
}

// A ball that goes up and over the batter's head.
float Backwards(float LRValue) { return LRValue > 90 ? LRValue - 180 : LRValue < -90 ? LRValue + 180 : -LRValue; }
}  // namespace

void Batting::Reset() {
    hitIndicatorPos = autoTrackingPos = MatchUtility::strikeZoneCenter();
    ResetBattingAI();
    ResetPrediction();
}

bool Batting::OnSwing(float swingTiming) {
    lastPress = swingTiming;
    if (!BeginSwing()) return false;
    const Vec3 point = PitchPointAt(swingTiming + GameGlobal::swingHitTiming());
    const float lateness =
        MatchUtility::Ratio(Value(Common::Distance_Pull_Hit), Value(Common::Distance_Push_Hit), point.z, true);
    gameInfo().swingTiming = batter().tendency->effect.Accept_SwingTiming(false, lateness);

    if (derbyPower) hitIndicatorPos = Vec2(point);  // nobody aims there
    Contact contact{point, Vec2(point) - hitIndicatorPos, 2 * lateness - 1};
    contact.isSure = derbyPower.has_value();
    contact.zone = CheckHitZone(contact);
    lastContact = contact;
    return contact.zone != HitZone::None && PutInPlay(CalcHitInfo(contact));
}

// False when there is nothing to hit.
bool Batting::BeginSwing() {
    if (ball().ballType != Engine::BallType::PitchBall) return false;
    gameInfo().isSwing = true;
    if (gameInfo().isHitByPitch()) gameInfo().SetHitResult(HitResult::HitByPitch);
    return !gameInfo().isHitByPitch();
}

Vec3 Batting::PitchPointAt(float time) const {
    return ball().splineBall.FindPosition(time / gameInfo().pitchInfo().ballReachTime);
}

bool Batting::PutInPlay(const HitInfo& hit) {
    if (!std::isfinite(hit.hitForce + hit.LHValue + hit.LRValue))
        throw Error("the force or an angle of the ball that " + batter().name() + " hit is no number");
    GameInfo& game = gameInfo();
    game.SetHitInfo(hit);
    if (!hit.active) return false;
    ball().MakeHitBall(hit.hitPos, hit.LHValue, hit.LRValue, hit.hitForce, hit.hitSlice, hit.sliceAngle,
                       hit.slicePoint);
    const Engine::BallPhysics& flight = ball().ballPhysics;
    game.SetFoul(Tavo::BallUtility::CheckFoulBall(flight));
    game.SetHitDistance(glm::length(flight.GetImpactPosition(0)));
    game.SetHitResult(GameAct::CalcHitResult(game, flight));
    return true;
}

void Batting::OnSwingMotion(bool isBunt) {
    const auto motion = AIFunc::GetSwingMotion(isBunt, {hitIndicatorPos, 0});
    const bool keepsBat = derbyPower.has_value();  // and gets set for the next pitch, as after a foul
    gameInfo().SetSwingMotion(keepsBat ? batter_swing::miss : motion.swingType, motion.zoneType);
}

void Batting::OnPreDefense() {
    auto& events = Engine::Instance::EVENT_MANAGER();
    events.OnEvent_Defense(DEFENSE_EVENT_TYPE::Hit);
    const Team& attack = gameMgr.attackTeam();
    if (gameMgr.isLocalGame() || attack.isControl() || attack.isAI())
        events.OnEvent_Defense(DEFENSE_EVENT_TYPE::Hit_Defense_Setup);
}

Batting::HitZone Batting::CheckHitZone(const Contact& contact) const {
    if (auto forced = GetHitInfoByGameForce()) return forced->active ? HitZone::Rand : HitZone::None;
    if (gameMgr.attackTeam().isAI() && CalcAIMissSwing()) return HitZone::None;
    return std::abs(contact.timing) > 1 ? CheckHitZoneZ(contact.point.z, contact.timing < 0) : CheckHitZoneXY(contact);
}

Batting::HitZone Batting::CheckHitZoneZ(float depth, bool isPull) const {
    const float near = Value(isPull ? Common::Distance_Pull_Foul_Min : Common::Distance_Push_Foul_Max);
    const float far = Value(isPull ? Common::Distance_Pull_Foul_Max : Common::Distance_Push_Foul_Min);
    return depth > near && depth < far ? HitZone::Foul : HitZone::None;
}

Batting::HitZone Batting::CheckHitZoneXY(const Contact& contact) const {
    const PlayerAttribute& hitter = batterAttribute();
    const bool isSweet = Covers(hitter.HitZoneWidth, hitter.HitZoneHeight, contact.offset);
    if (isSweet && GameUtil::IsStrike(contact.point) && !IsSweetSpotOff()) return HitZone::Fixed;
    if (!Covers(Value(Bat::RandZoneWidth), Value(Bat::RandZoneHeight), contact.offset)) return HitZone::None;

    auto happens = [&](Bat share, AddBat byStat, PlayerDetailStat stat) {
        return MatchUtility::CheckRandomPer100(Value(share) * 100 + ByStat(byStat, BatterStat(stat)));
    };
    const bool isMet =
        isPredictionHit || contact.isSure ||
        happens(Bat::NormalZoneHittingProb, AddBat::Add_NormalZoneHittingProb_Min, PlayerDetailStat::B_ContactHit);
    if (!isMet) return HitZone::None;
    const bool isTipped =
        happens(Bat::NormalZoneFoulProb, AddBat::Add_NormalZoneFoulProb_Min, PlayerDetailStat::B_BatControl);
    return isTipped ? HitZone::Foul : HitZone::Rand;
}

// In an inning that runs away.
bool Batting::IsSweetSpotOff() const {
    return gameInfo().isCorrectionScore && gameInfo().defenseLead() < 0 &&
           CorrectionScoreConfirmTBL::GetData(CorrectionScoreConfirmData::Confirm_Battion_On) == 1;
}

std::optional<HitInfo> Batting::GetHitInfoByGameForce() const {
    if (!activeForce()) return {};
    const HitForceData& forced = activeForce()->hitForce;
    if (forced.isHitMiss) return HitInfo();
    if (!forced.isForceHit) return {};
    return HitInfo{.active = true,
                   .hitPos = forced.hitPosition,
                   .LHValue = forced.LHValue,
                   .LRValue = forced.LRValue,
                   .hitForce = forced.hitForce};
}

HitInfo Batting::CalcHitInfo(const Contact& contact) const {
    const auto forced = GetHitInfoByGameForce();
    HitInfo hit = forced ? *forced : CalcLaunch(contact);
    if (!hit.active) return hit;
    hit.hitSlice = true;
    hit.sliceAngle = Engine::BallPhysicsUtil::CalculateHitBallSliceValue(hit.LHValue, hit.LRValue, hit.hitForce,
                                                                         batter().isLeftHand);
    hit.slicePoint = Engine::BallPhysicsUtil::CalculateHitBallSliceTimeRate(hit.hitForce);
    return hit;
}

// In a derby everybody pulls the ball, and gets it up. The less he is in time, the less he knows where it goes.
void Batting::SwingForTheFence(HitInfo& hit, float timing) const {
    constexpr float up = 25, side = -24;  // degrees
    constexpr float spreadUp = 7, spreadOfLimit = 22, spreadSide = 14;
    const float slip = spreadUp + spreadOfLimit * std::abs(timing);
    hit.LHValue = up + Chance::rules().Float(-slip, slip);
    hit.LRValue = side + Chance::rules().Float(-spreadSide, spreadSide);
    if (batter().isLeftHand) hit.LRValue = -hit.LRValue;
}

HitInfo Batting::CalcLaunch(const Contact& contact) const {
    HitInfo hit{.active = true,
                .hitPos = contact.point,
                .LHValue = CalcHitLHAngle(contact),
                .LRValue = CalcHitLRAngle(contact)};
    if (derbyPower) SwingForTheFence(hit, contact.timing);
    if (contact.zone == HitZone::Foul) AdjustHitAngleByFoul(hit);
    if (hit.LHValue > 90) hit.LRValue = Backwards(hit.LRValue);
    hit.hitForce = CalcHitForce(contact, hit.LHValue);
    batter().tendency->effect.Accept_HitPos(false, hit);
    return hit;
}
}  // namespace Match
