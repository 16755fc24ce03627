/*
 * Chooses the motions with which a runner begins a state or arrives at a base, and works out
 * points and bases for his run. An arrival goes from the condition to a motion by his state, and
 * from there to a table row. For a run, the result of the play is asked first, then whether he is
 * returning, stealing or the batter, and the first answer that fits wins. Nothing is stored here:
 * outs, hit and other runners are read at the time of the call, so the same condition can give
 * another motion later in the play.
 */
#include "engine/offense/runner/RunnerUtility.h"

#include "engine/core/CallBackManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/tables/BatterConstTBL.h"
#include "engine/tables/DefaultRunnerConstTBL.h"

namespace Tavo::Mechanism::RunnerUtility {
using Instance::INFO_CONTAINER;
using enum RReachMotion;

namespace {
bool IsSecondOrThird(MBaseType base) { return base == MBaseType::Base2 || base == MBaseType::Base3; }
float CeremonyTime() { return RunnerMotionConstTBL::GetData(RunnerMotionConstType::CeremonyExtraTime); }
RReachMotion BreakAt(MBaseType base) { return base == MBaseType::Base1 ? Base1Break : Base23Break; }

// He needn't hurry after a home run, nor when a walk pushes him on.
RReachMotion CheckReachByGameResult(E_PLAYER_POSITION role, MBaseType target) {
    HitResult result = INFO_CONTAINER().hitResult;
    if (result != HitResult::Homerun && result != HitResult::Balls) return None;
    // One empty role behind him means that the walk doesn't push him. He then gets None, and
    // CheckRunReachMotion goes on with its other cases.
    if (result == HitResult::Balls)
        for (E_PLAYER_POSITION behind : runnerRoles)
            if (behind < role && !Instance::GetRunner(behind)) return None;
    if (target == MBaseType::BaseH) return HomeBaseHammering;
    return IsSecondOrThird(target) ? Base23Normal : None;
}

RReachMotion StealReachMotion(MBaseType target, float speed) {
    // His speed matters only at second and third.
    bool isFast = speed > DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::SecondLeadRunnerSpeed);
    if (IsSecondOrThird(target)) return isFast ? Base23DynamicHeadFirst : Base23HeadFirst;
    if (target == MBaseType::BaseH) return HomeBaseHeadFirst;
    return target == MBaseType::Base1 ? Base1Break : None;
}

// The more time he has, the more he makes of his run.
RReachMotion GetHomeInDetail(float runMargin) {
    const InfoContainer& info = INFO_CONTAINER();
    // The margin is how much later than he the ball can be there. With a ceremony time of 1.0 and
    // a margin of 0.5 he has 1.5 to spare, enough for a motion whose act value is 1.2 but not for
    // one of 1.5.
    float spare = CeremonyTime() + runMargin;
    auto hasTimeFor = [&](RReachMotion motion) { return spare > RunnerReachMotionTBL::GetMotionActValue(motion); };

    RReachMotion candidate = HomeBaseHammering;
    // These comparisons rely on the order of the catch types in their enum. Up to BatterFlyOut and
    // with fewer than two out, the candidate stays HomeBaseHammering.
    if (info.hitBallCatchType > HITBALL_CATCH_TYPE::BatterFlyOut || info.outCount > 1) {
        if (info.hitBallCatchType < HITBALL_CATCH_TYPE::OutfieldHit_Short) {
            // With nobody out, or one out and first base empty, he may celebrate if there is time.
            // With one out and a runner on first, or with two out, he just stands.
            bool runWillStand = info.outCount == 0 || (info.outCount < 2 && !Instance::GetRunner(ePP_RUNNER_1B));
            return runWillStand && hasTimeFor(HomeBaseUppercut) ? HomeBaseUppercut : HomeBaseStand;
        }
        // Pointing is measured by its motion value, the others by their act value.
        if (spare > RunnerReachMotionTBL::GetMotionValue(HomeBasePointing)) return HomeBasePointing;
        candidate = HomeBaseClap;
    }
    // What doesn't fit into the time gives way to the uppercut, and that to standing, which needs
    // no time check.
    if (hasTimeFor(candidate)) return candidate;
    return hasTimeFor(HomeBaseUppercut) ? HomeBaseUppercut : HomeBaseStand;
}

RReachMotion GetBatterRunTimeReach(const RReachMotionCondition& condition) {
    float margin = condition.defTime - condition.runTime;
    bool hasDrivenIn = AIFunc::GetRunnerCount(RunnerCountType::score) > 0;
    bool isToRightField = condition.LRValue > 0;
    switch (condition.targetBase) {
        case MBaseType::Base1:
            // Without a curve the margin and the side of the hit make no difference at first base.
            if (!condition.curve) return Base1Compete2;
            if (margin <= BatterConstTBL::GetData(BatterConst::BatterAdditionalTime))
                return isToRightField ? Base1Break : Base1Compete2;
            if (hasDrivenIn || Instance::GetRunner(ePP_RUNNER_3B))
                return isToRightField ? Base1Ceremony1 : Base1Ceremony2;
            return isToRightField ? Base1OverRun1 : Base1OverRun2;
        case MBaseType::Base2:
            if (!hasDrivenIn) return Base23LegPopUp;
            // The standing motion has to fit in as well: if it takes 0.8 and the ceremony time is
            // 1.0, the margin must be above 1.8. Otherwise, or without a curve, he slides.
            margin -= RunnerReachMotionTBL::GetMotionValue(Base2CeremonyStand);
            return condition.curve && CeremonyTime() < margin ? Base2CeremonyStand : Base2CeremonySliding;
        case MBaseType::Base3: return Base23LegPopUp;
        case MBaseType::BaseH: return GetHomeInDetail(margin);
        default: return None;
    }
}

RReachMotion ReachMotionOf(const RReachMotionCondition& condition) {
    switch (condition.state) {
        case RunnerState::Lead:
        case RunnerState::OverLead: return LeadEnd_Normal;
        case RunnerState::OverLeadReturn:
        case RunnerState::HalfWayReturn: return BreakAt(condition.targetBase);
        // The number is cast unchecked, so whoever fills in the condition for a Hold must put a
        // RReachMotion value there.
        case RunnerState::Hold: return RReachMotion(condition.forceMotion);
        case RunnerState::Run: return CheckRunReachMotion(condition);
        case RunnerState::HalfWay: return HalfWayLook;
        case RunnerState::TagUp: return condition.targetBase == MBaseType::Base3 ? TagUpBase3 : TagUpBase12;
        default: return None;
    }
}

bool IsHeadFirst(RReachMotion motion) {
    return motion == Base23HeadFirst || motion == Base23DynamicHeadFirst || motion == ReturnHeadFirst ||
           motion == HomeBaseTouch || motion == HomeBaseHeadFirst;
}
bool IsFeetFirst(RReachMotion motion) {
    return motion == Base23LegFirst || motion == Base23LegPopUp || motion == HomeBaseLegFirst;
}
}  // namespace

Row<RReachMotionData> SelectReachMotion(const RReachMotionCondition& condition) {
    return RunnerReachMotionTBL::GetData(ReachMotionOf(condition));
}

RReachMotion CheckRunReachMotion(const RReachMotionCondition& condition) {
    const InfoContainer& info = INFO_CONTAINER();
    MBaseType target = condition.targetBase;
    if (RReachMotion atEase = CheckReachByGameResult(condition.role, target); atEase != None) return atEase;
    // Going back, he dives only to a base other than first, and not after a foul.
    if (!condition.advance) return target == MBaseType::Base1 || info.isFoul ? BreakAt(target) : ReturnHeadFirst;
    // A steal has to be asked about before the cases below, which choose by the hit and by the
    // times.
    if (condition.steal) return StealReachMotion(target, condition.runnerSpeed);
    if (condition.role == ePP_BATTER) return GetBatterRunTimeReach(condition);

    bool isWildPitch = info.hitBallCatchType == HITBALL_CATCH_TYPE::WildPitch;
    bool isGrounder = info.hitBallCatchType == HITBALL_CATCH_TYPE::EasyInfieldGround ||
                      info.hitBallCatchType == HITBALL_CATCH_TYPE::HardInfieldGround;
    if (target == MBaseType::BaseH)
        return isWildPitch ? HomeBaseTouch : GetHomeInDetail(condition.defTime - condition.runTime);
    // Home has been dealt with above, so this leaves out a runner whose target is first, or no
    // base.
    if (!IsSecondOrThird(target)) return None;
    return isWildPitch || isGrounder ? Base23LegFirst : Base23Normal;
}

RReachMotion CalcHoldReturnType(float reachTime) {
    // The first motion that takes longer than the time left is chosen. With act values of 0.6 and
    // 1.0, a reach time of 0.5 gives the turning return, 0.8 the standing one, and 1.0 or more the
    // slide.
    for (RReachMotion motion : {HoldTurningReturn, HoldStandReturn})
        if (reachTime < RunnerReachMotionTBL::GetMotionActValue(motion)) return motion;
    return HoldSlidingReturn;
}

Row<REventMotionData> SelectEventMotion(REventMotion state, int param) {
    if (state == REventMotion::None) return {};
    return RunnerEventMotionTBL::FirstThat([&](auto& row) {
        // The first match wins, so the order of the table counts: a row for any variant hides an
        // exact one that stands after it.
        return row.state == state && (row.motionType == param || row.motionType == REventMotionData::anyVariant);
    });
}

REventMotion ConvertRunnerStateToREventMotion(RunnerState state) {
    switch (state) {
        case RunnerState::Wait: return REventMotion::Wait;
        case RunnerState::Lead: return REventMotion::Lead;
        case RunnerState::OverLead: return REventMotion::OverLead;
        case RunnerState::Returnbase: return REventMotion::Returnbase;
        case RunnerState::OverLeadReturn: return REventMotion::OverLeadReturn;
        case RunnerState::Hold: return REventMotion::Hold;
        case RunnerState::Run: return REventMotion::Run;
        case RunnerState::HalfWay: return REventMotion::HalfWay;
        case RunnerState::HalfWayReturn: return REventMotion::HalfWayReturn;
        case RunnerState::Turn: return REventMotion::Turn;
        case RunnerState::MoveStop: return REventMotion::MoveStop;
        case RunnerState::TagUp: return REventMotion::TagUp;
        case RunnerState::MoveDugOut: return REventMotion::MoveDugout;
        // Steal and Reach are among those that end here, and SelectEventMotion answers None with
        // an empty row.
        default: return REventMotion::None;
    }
}

void CallBackSlidingSound(RReachMotion reachType) {
    // These groups are not those of RunnerSlidingReach: the sliding ceremony at second has a sound
    // but doesn't count as a slide there, while HoldSlidingReturn counts but has no sound here.
    if (IsHeadFirst(reachType))
        Instance::CALLBACK_MANAGER().PlayEffectSound(Mechanism_Effect_Sound::RunnerSliding);
    else if (IsFeetFirst(reachType) || reachType == Base2CeremonySliding)
        Instance::CALLBACK_MANAGER().PlayEffectSound(Mechanism_Effect_Sound::DefenderSliding);
}

bool RunnerSlidingReach(RReachMotion motion) {
    return IsHeadFirst(motion) || IsFeetFirst(motion) || motion == HoldSlidingReturn;
}

bool CheckLinearMove() {
    const InfoContainer& info = INFO_CONTAINER();
    // Either the result or the type of the hit is enough to allow a curve.
    if (info.hitResult == HitResult::GroundDouble || info.hitResult == HitResult::Homerun) return false;
    return info.hitBallCatchType != HITBALL_CATCH_TYPE::OutfieldHit_Long &&
           info.hitBallCatchType != HITBALL_CATCH_TYPE::HomeRun;
}

Vec3 GetAwayPointOnLine(Vec3 center, Vec3 linePoint, Vec3 lineDir, float dist) {
    // The direction is turned so that x doesn't fall along it. The two ends of a line thus give
    // the same answer, unless x is the same all along it.
    Vec3 along = Unit(Flat(lineDir.x < 0 ? -lineDir : lineDir));
    Vec3 nearest = Flat(linePoint) + along * glm::dot(Flat(center - linePoint), along);
    float off = FlatDistance(center, nearest);
    Vec3 half = along * std::sqrt(std::max(dist * dist - off * off, 0.0f));
    // The point on the side of smaller x is preferred, unless its z is below that of the line's
    // own point.
    return (nearest - half).z < linePoint.z ? nearest + half : nearest - half;
}

Vec3 CalcCurveAccelPos(MBaseType targetBase, Vec3 startPos, float distance) {
    Vec3 straight = Unit(Flat(Utility::GetBasePos(targetBase) - startPos));
    // He sets off at an angle to the straight way to the base, turned by the table's value.
    return startPos + Yaw(OffenseConstTBL::GetData(OffenseConst::AccelRunRotateValue)) * straight * distance;
}

MBaseType GetCurrentBaseByDirection(RunDirection direction) {
    MBaseType target = GetTargetBaseByDirection(direction);
    // On his way to a base he still belongs to the one before: running to third gives second.
    // Returning or standing gives the base itself.
    return target != MBaseType::None && direction == RunningTo(target) ? PrevBase(target) : target;
}

MBaseType GetTargetBaseByDirection(RunDirection direction) {
    // The runs compared are those to second, third and home, so a run to first matches none of
    // them.
    for (MBaseType base : {MBaseType::Base1, MBaseType::Base2, MBaseType::Base3}) {
        if (direction == RunningTo(NextBase(base))) return NextBase(base);
        if (direction == ReturningTo(base) || direction == StandingOn(base)) return base;
    }
    return MBaseType::None;
}
}  // namespace Tavo::Mechanism::RunnerUtility
