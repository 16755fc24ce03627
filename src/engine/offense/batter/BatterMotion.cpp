/*
 * Turns the state of the pitch in the shared InfoContainer into animator parameters for the
 * batter, and picks the swing and strike zone area that fit the result. Each step writes its
 * values first and fires its trigger last, so that the animator changes state with the new values
 * in place. The swing choice also writes back to InfoContainer: a swing without contact is marked
 * there, and the batter's later reactions read that mark.
 */
#include "engine/offense/batter/BatterMotion.h"

#include "engine/actors/AniParamFunc.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/field/HitDistances.h"
#include "engine/field/Utility.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/tables/GameConfigTBL.h"

namespace Tavo::Mechanism {
using Instance::INFO_CONTAINER;

namespace {

Vec2 HalfStrikeZone() { return (INFO_CONTAINER().strikeZoneSize.max - INFO_CONTAINER().strikeZoneSize.min) / 2.0f; }

// 1 when he has to lean away from the pitch.
int GetBatterAvoidType(bool isLeftHand) {
    // The sign turns with the batting side, so only a ball off his own side of the plate counts.
    // With a half width of 0.25 and a ball 0.3 to the negative side, a right-hander gets 0.3 and
    // leans, a left-hander gets -0.3 and stays.
    float offCentre = Instance::BALL_MANAGER().splineZeroPos.x - INFO_CONTAINER().strikeZoneCenter.x;
    return (isLeftHand ? offCentre : -offCentre) > HalfStrikeZone().x;
}

strikezoneArea GetHitBlendXYIndex(Vec2 blend) {
    Vec2 deadZone(GameConfigTBL::GetData(GameConfigType::HitBlendDeadZone_X),
                  GameConfigTBL::GetData(GameConfigType::HitBlendDeadZone_Y));
    // Both edges belong to the middle here, whereas the tests below count a blend exactly on the
    // positive edge as beyond it.
    if (std::abs(blend.x) <= deadZone.x && std::abs(blend.y) <= deadZone.y) return strikezoneArea::mid_center;
    int column = blend.x < -deadZone.x ? 1 : blend.x >= deadZone.x ? 3 : 2;
    int rowsDown = blend.y < -deadZone.y ? 2 : blend.y < deadZone.y ? 1 : 0;
    // Areas run from 1 to 9, left to right and then down. With dead zones of 0.3, a blend of (0.5,
    // -0.6) is column 3, two rows down: 3 + 3 * 2 = 9.
    return strikezoneArea(column + 3 * rowsDown);
}

batter_swing GetHitSwingType(bool isBunt) {
    if (isBunt) return batter_swing::bunt_swing;
    // Has to come before the distance test, which could otherwise make a plain power swing of a
    // big home run.
    if (INFO_CONTAINER().IsBigHomeRun())
        return Utility::CheckRandomPer100(Chance::look(), 50) ? batter_swing::hit_homerun_1
                                                              : batter_swing::hit_homerun_2;
    return INFO_CONTAINER().impactDistance >= GameGlobal::bigHitDistance ? batter_swing::hit_power
                                                                         : batter_swing::hit_normal;
}

// A swing that puts nothing in play.
batter_swing GetHutSwingType(bool isBunt) {
    const InfoContainer& info = INFO_CONTAINER();
    if (info.strikeCount < 2)
        return !isBunt ? batter_swing::miss : info.isFoul ? batter_swing::bunt_foul : batter_swing::bunt_miss;
    // Only fouls and swings without contact get here, so isHit means a foul bunt.
    if (isBunt) return info.isHit ? batter_swing::bunt_foul : batter_swing::bunt_out;
    return info.isFoul ? batter_swing::miss : batter_swing::miss_out;
}
}  // namespace

void BatterMotion::OnBatterHitStepMotion(batter_hitstep hitstep) {
    const InfoContainer& info = INFO_CONTAINER();
    AniParamFunc::SetInt(runner.actor, AniParam::nHitStep, +hitstep);
    AniParamFunc::SetInt(runner.actor, AniParam::nStrikeZone, +info.strikezoneType);
    AniParamFunc::SetInt(runner.actor, AniParam::nSwing, +info.swingType);
    AniParamFunc::SetBool(runner.actor, AniParam::bBunt, info.isBuntReady);
    SetHitStepParameter(hitstep);
}

void BatterMotion::SetHitStepParameter(batter_hitstep hitstep) {
    bool swings = hitstep == batter_hitstep::hit || hitstep == batter_hitstep::swing;
    // Other steps leave nBatterValue as it was.
    if (hitstep == batter_hitstep::cancel)
        AniParamFunc::SetInt(runner.actor, AniParam::nBatterValue, GetBatterAvoidType(runner.isLeftHand()));
    AniParamFunc::SetBool(runner.actor, AniParam::bReady, swings || hitstep == batter_hitstep::ready);
    // A foul counts as contact here, since isFoul is not asked.
    AniParamFunc::SetBool(runner.actor, AniParam::bHit, swings && INFO_CONTAINER().isHit);
    AniParamFunc::ClearTriggers(runner.actor);
    AniParamFunc::SetTrigger(runner.actor, AniParam::tCurrBatter);
}

void BatterMotion::OnBatterNotOutMotion() { AniParamFunc::SetBool(runner.actor, AniParam::NotOut, true); }

void BatterMotion::SetClearBatterBoxMotion(ClearBatterBoxType clearType) {
    const OffenseManager& offense = Instance::OFFENSE_MANAGER();
    // The side that receives plans must not make up its own; it learns of this motion through the
    // Send below.
    if (!runner.isBatter() || !offense.IsMyClientControl()) return;
    PlayBatterEventMotion(clearBatterBoxEvent, +clearType);
    runner.Send(RMotionInfo{RMotionType::BatterEvent, offense.curTime, clearBatterBoxEvent, +clearType});
}

void BatterMotion::PlayBatterEventMotion(int eventType, int eventDetail) {
    AniParamFunc::SetInt(runner.actor, AniParam::nEventType, eventType);
    AniParamFunc::SetInt(runner.actor, AniParam::nEventDetailType, eventDetail);
    AniParamFunc::ClearTriggers(runner.actor);
    AniParamFunc::SetTrigger(runner.actor, AniParam::tEvent);
}

AIFunc::SwingMotion BatterMotion::GetHitSwingMotion(bool isBunt, Vec3 hitPos) {
    InfoContainer& info = INFO_CONTAINER();
    // The offset from the centre in half zones: 0.1 off with a half width of 0.25 gives 0.4. A
    // pitch outside the zone stops at 1 or -1.
    Vec2 blend = glm::clamp(Vec2(hitPos - info.strikeZoneCenter) / HalfStrikeZone(), -1.0f, 1.0f);
    AniParamFunc::SetFloat(runner.actor, AniParam::fHitBlendX, blend.x);
    AniParamFunc::SetFloat(runner.actor, AniParam::fHitBlendY, blend.y);
    strikezoneArea zone = GetHitBlendXYIndex(blend);

    if (info.isHit && !info.isFoul) {
        bool watchesItGo = !isBunt && info.IsBigHomeRun();
        return {GetHitSwingType(isBunt), watchesItGo ? strikezoneArea::mid_center : zone};
    }
    // Leaves before the miss is marked, so a batter who is hit does not count as having swung and
    // missed.
    if (!info.isHit && info.isHitByPitch) return {batter_swing::hit_normal, zone};
    if (!info.isHit) info.isMissSwing = true;
    return {GetHutSwingType(isBunt), zone};
}
}  // namespace Tavo::Mechanism
