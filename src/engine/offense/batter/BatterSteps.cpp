// The batter through a pitch, until he drops the bat.
#include "engine/actors/AniParamFunc.h"
#include "engine/core/DInvokeManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/batter/BatterMotion.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/tables/BatterConstTBL.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
constexpr float seesTheBallGetAway = 1.5f;  // seconds after a third strike

// Null without a batter or without his motion part, so callers have to check.
BatterMotion* MotionOfBatter() {
    RunnerAI* batter = OFFENSE_MANAGER().batter();
    return batter ? batter->batterMotion.get() : nullptr;
}

// The manager is fetched when the time is up, not when the call is ordered.
void StartToRunIn(float seconds) {
    DInvokeManager::Invoke(
        "offense_OnRun", [] { OFFENSE_MANAGER().OnRun(); }, seconds);
}

void ClearBatterBox(ClearBatterBoxType type) {
    if (BatterMotion* motion = MotionOfBatter()) motion->SetClearBatterBoxMotion(type);
}
}  // namespace

// Shows the step and orders what follows from it: OnHit at contact, and OnRun once a fair ball is
// on its way. InfoContainer must already hold the result and the swing type, because both the
// animation and the delays are read from it.
void SetBatterHitStep(batter_hitstep hitstep, bool rewind) {
    const InfoContainer& info = INFO_CONTAINER();
    if (BatterMotion* motion = MotionOfBatter()) motion->OnBatterHitStepMotion(hitstep);
    if (hitstep == batter_hitstep::hit)
        DInvokeManager::Invoke(
            "offense_OnHit", [] { OFFENSE_MANAGER().OnHit(); }, GetTimeToContact());

    bool swings = hitstep == batter_hitstep::hit || hitstep == batter_hitstep::swing;
    bool watchesItGo = hitstep == batter_hitstep::swing &&
                       (info.swingType == batter_swing::hit_homerun_1 || info.swingType == batter_swing::hit_homerun_2);
    // GetSwingTime knows no time for a home run swing, so without watchesItGo the swing step would
    // send him off at once.
    if (!info.isHit || info.isFoul || watchesItGo) return;
    if (!rewind && !Utility::IsNoRewind()) return;  // the rewind will start him

    const RunnerAI* batter = OFFENSE_MANAGER().batter();
    bool isLeft = batter && batter->isLeftHand();
    // Counts from the start of the current step to the end of the swing. With 0.4 s for the hit
    // step and 0.6 s for the swing, he leaves 1.0 s after the hit step begins, or 0.6 s after the
    // swing begins. Other steps start him without delay.
    StartToRunIn(
        swings ? GetHitStepSectionTime(hitstep, batter_hitstep::swing, info.swingType, info.isBuntReady, isLeft) : 0);
}

void UpdateBatterHitStep() {
    // Reads the current step back from the animator and applies it again with the InfoContainer of
    // now. This is more than a redraw: on the hit step it orders OnHit again, with the full time
    // to contact.
    if (const RunnerAI* batter = OFFENSE_MANAGER().batter())
        SetBatterHitStep(batter_hitstep(AniParamFunc::GetInt(batter->actor, AniParam::nHitStep)));
}

float GetTimeToContact() {
    // A bunt meets the ball as its hit step ends, for GetHitStepTime uses the same constant; a
    // full swing has a contact time of its own.
    return BatterConstTBL::GetData(INFO_CONTAINER().isBuntReady ? BatterConst::BuntHitMotionTime
                                                                : BatterConst::HitEventDelayTime);
}

float GetHitStepTime(batter_hitstep step, batter_swing swingType, bool bBunt, bool isLeft) {
    switch (step) {
        case batter_hitstep::ready: return BatterConstTBL::GetData(BatterConst::HitReadyTime);
        case batter_hitstep::hit:
            return BatterConstTBL::GetData(bBunt ? BatterConst::BuntHitMotionTime : BatterConst::HitMotionTime);
        case batter_hitstep::swing: return GetSwingTime(swingType, isLeft);
        default: return 0;
    }
}

float GetHitStepSectionTime(batter_hitstep start, batter_hitstep end, batter_swing swingType, bool bBunt, bool isLeft) {
    float total = 0;
    // Both ends are included, and the sum relies on the enum's order of ready, hit, swing. Wait
    // and cancel add nothing, and a start after the end gives 0.
    for (int step = +start; step <= +end; ++step)
        total += GetHitStepTime(batter_hitstep(step), swingType, bBunt, isLeft);
    return total;
}

float GetSwingTime(batter_swing swingType, bool isLeft) {
    if (swingType == batter_swing::bunt_swing) return BatterConstTBL::GetData(BatterConst::BuntSwingTime);
    if (swingType == batter_swing::hit_power) return BatterConstTBL::GetData(BatterConst::PowerSwingTime);
    strikezoneArea area = INFO_CONTAINER().strikezoneType;
    // Home runs, misses and areas outside the nine have no time.
    if (swingType != batter_swing::hit_normal || area < strikezoneArea::top_left || area > strikezoneArea::bottom_right)
        return 0;
    BatterConst topLeft = isLeft ? BatterConst::TopLeftSwingTime_L : BatterConst::TopLeftSwingTime_R;
    // The constants of each hand must stand in the same order as the areas, without gaps: the area
    // four after top_left reads the constant four after the top left one.
    return BatterConstTBL::GetData(BatterConst(+topLeft + +area - +strikezoneArea::top_left));
}

SwingMotion GetSwingMotion(bool isBunt, Vec3 hitPos) {
    BatterMotion* motion = MotionOfBatter();
    return motion ? motion->GetHitSwingMotion(isBunt, hitPos) : SwingMotion();
}

void SetBatterNotOut() {
    // Without a batter this is skipped, but the run is ordered all the same.
    if (BatterMotion* motion = MotionOfBatter()) motion->OnBatterNotOutMotion();
    StartToRunIn(seesTheBallGetAway);
}

void SetBatterOnWildPitch() {
    // A batter who has just swung and missed finishes that first, whatever the runner on third
    // does.
    if (INFO_CONTAINER().isMissSwing) return ClearBatterBox(ClearBatterBoxType::AfterSwing);
    const RunnerAI* third = OFFENSE_MANAGER().GetRunner(ePP_RUNNER_3B);
    if (!third) return ClearBatterBox(ClearBatterBoxType::StepOut);
    ClearBatterBox(third->isRunningOn() ? ClearBatterBoxType::WaveRunnerHome : ClearBatterBoxType::HoldRunner);
}

void SetBatterOnHomeSteal() {
    const InfoContainer& info = INFO_CONTAINER();
    if (info.outCount > 2) return;
    if (!info.isMissSwing) return ClearBatterBox(ClearBatterBoxType::StepOut);
    if (info.hitResult != HitResult::StrikeOut) return ClearBatterBox(ClearBatterBoxType::AfterSwing);
    // After a strikeout the out count decides: with one out he clears the box, with two no motion
    // is played.
    if (info.outCount < 2) ClearBatterBox(ClearBatterBoxType::AfterStrikeOut);
}

void SetBatterSafeSign_WildPitch() {
    HitResult result = INFO_CONTAINER().hitResult;
    if (result == HitResult::HitByPitch || result == HitResult::Balls) return;
    // The sign is given only if it takes longer than the wait for the tag: 1.5 s against 1.0 s
    // gives it, equal times do not.
    if (BatterConstTBL::GetData(BatterConst::SafeSignTime) > Instance::DEFENSE_MANAGER().GetTagWaitTime())
        AniParamFunc::SetParameterTrigger(ePP_BATTER, AniParam::tRunnerArrive, false);
}
}  // namespace Tavo::Mechanism::AIFunc
