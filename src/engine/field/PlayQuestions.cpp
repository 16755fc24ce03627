// What Utility and CalculateUtility can only answer by asking the two sides.
#include "engine/actors/Actor.h"
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/core/Option.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/field/CalculateUtility.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
// A ground double counts as well as a home run: IsEnableTurnEnd ends the turn on either, and
// CalcHitBallCam then ignores the catch plan.
bool HasLeftThePark() {
    HitResult result = Instance::INFO_CONTAINER().hitResult;
    return result == HitResult::Homerun || result == HitResult::GroundDouble;
}

Utility::CamTarget FirstLanding() {
    const BallPhysics& ball = Instance::BALL_MANAGER().ballPhysics;
    return {ball.GetImpactPosition(0), ball.GetImpactTime(0)};
}

// Where the runner who is on his way to a base comes from, as far as the man on it need care.
std::optional<Vec3> OncomingRunnerPos(MBaseType base, Vec3 targetPlayerPos) {
    constexpr float nearHome = 15;  // only a throw from there comes down the runner's lane
    constexpr Vec3 battersLane{18, 0, 16};
    RunnerAI* runner = AIFunc::GetBaseAheadRunner(base);
    // No runner, no model or a runner already on the base gives an empty answer, and the caller
    // then skips its comparison of the two spots.
    if (!runner || !runner->model() || runner->isBaseReach()) return {};
    if (base != MBaseType::Base1) return runner->GetFootStepPos();
    if (glm::length(targetPlayerPos) > nearHome) return {};
    // A batter on his way to first is taken at the fixed lane point, wherever he is; another
    // runner at his real feet.
    bool isBatter = runner->runState() == RunDirection::RunTo1B || runner->runState() == RunDirection::OnBatterBox;
    return isBatter ? battersLane : runner->GetFootStepPos();
}
}  // namespace

bool Utility::IsNoRewind() {
    return Instance::OPTION().GetFlag(Option::Flag::Disable_HitRewind) || Instance::INFO_CONTAINER().isFoul;
}

bool Utility::IsJuggleSituation(const DBaseDefenseTimeInfo& info) {
    if (info.Hold || info.CatcherStealThrow || info.CatcherNotoutBlockThrow) return false;
    return !Instance::OPTION().GetFlag(Option::Flag::Disable_Juggle);
}

// True from the ninth inning on, in the bottom half, once the home side is ahead. At 3 to 3 it is
// false, but with addScoringRunners and one scoring runner it tests 3 < 4 and is true.
bool Utility::IsWorkOff(bool addScoringRunners) {
    constexpr int lastRegularInning = 9;
    const InfoContainer& info = Instance::INFO_CONTAINER();
    if (info.inning < lastRegularInning || info.inningType != InningType::Bottom) return false;
    return info.awayScore < info.homeScore + (addScoringRunners ? AIFunc::GetRunnerCount(RunnerCountType::score) : 0);
}

bool Utility::IsEnableTurnEnd(bool forceCheckDefense) {
    const InfoContainer& info = Instance::INFO_CONTAINER();
    bool isBallDead = info.isHitByPitch || info.hitResult == HitResult::Foul || info.hitResult == HitResult::BuntOut ||
                      HasLeftThePark();
    // A third out or a dead ball ends the turn at once; runners and fielders aren't asked.
    if (info.outCount > 2 || isBallDead) return true;
    if (!AIFunc::IsRunnerTurnEnd()) return false;
    const DefenseManager& defense = Instance::DEFENSE_MANAGER();
    // The fielders have a say only if this client controls the defense or the caller insists;
    // otherwise finished runners are enough.
    return (!defense.IsMyClientControl() && !forceCheckDefense) || defense.IsEnableTurnEnd();
}

// Rests on the order of the enum: each value up to and including BatterFlyOut counts as a fly
// ball, so a new value must go on the right side of it.
bool Utility::IsFlyBall() { return Instance::INFO_CONTAINER().hitBallCatchType <= HITBALL_CATCH_TYPE::BatterFlyOut; }

bool Utility::HitballCatchFail() { return Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().IsCatchFail(); }

float Utility::GetDefenseExpectTimeFromNow(MBaseType base, bool isRunnerForced) {
    return Instance::DEFENSE_MANAGER().TIME_EXPECT_MANAGER().GetExpectTimeFromNow(base, isRunnerForced);
}

Utility::CamTarget Utility::CalcHitBallCam() {
    const DHitCatchManager& plan = Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER();
    CamTarget camera = FirstLanding();
    // The plan counts only once it is set up and if the ball hasn't left the park. The follow time
    // is the mean of the plan's two times, so 3 and 2 give 2.5.
    if (plan.SetupDone && !HasLeftThePark()) camera = {plan.CatchPos(), (plan.Time() + plan.MoveEndTime) / 2};
    camera.target.y = 0;
    return camera;
}

Utility::CamTarget Utility::CalcWildPitchCam() {
    const DLoseBallCatchManager& plan = Instance::DEFENSE_MANAGER().LOSE_BALL_CATCH_MANAGER();
    CamTarget camera = plan.SetupDone ? CamTarget{plan.CatchPos(), plan.Time()} : FirstLanding();
    camera.target.y = 2;
    return camera;
}

Vec3 Utility::GetPosForCam() { return Instance::DEFENSE_MANAGER().GetBallPos_For_Camera(); }

float CalculateUtility::CalcDistance_Runner2Base(E_PLAYER_POSITION role, MBaseType base) {
    RunnerAI* runner = Instance::GetRunner(role);
    return runner ? glm::distance(runner->GetPosition(), Utility::GetBasePos(base)) : 0;
}

CalculateUtility::BaseCover CalculateUtility::CalcFeetAdjustBaseCoverPos(MBaseType base, Vec3 targetPlayerPos,
                                                                         bool isLeftHand) {
    Vec3 bag = Utility::GetBasePos(base), thrower = Flat(targetPlayerPos);
    // Mirrors the first offset by hand: a right-hander gets -0.3 for the usual spot and 0.5 for
    // the other, a left-hander 0.3 and -0.5.
    float side = isLeftHand ? 1 : -1;
    Vec3 usual = CalcAdjustXZPosition(thrower - bag, bag, 0.3f * side, 0.3f);
    Vec3 other = CalcAdjustXZPosition(thrower - bag, bag, -0.5f * side, -0.4f);

    bool originalFeet = true;
    if (auto from = OncomingRunnerPos(base, thrower)) {
        constexpr float runsThrough = 5;
        Vec3 to = *from + Unit(bag) * (glm::distance(bag, *from) + runsThrough);
        // Takes the spot farther from the runner's line; a tie keeps the usual one.
        originalFeet = DistanceBetweenPointAndLine(usual, *from, to) >= DistanceBetweenPointAndLine(other, *from, to);
    }
    const DThrowManager& coming = Instance::DEFENSE_MANAGER().THROW_MANAGER();
    // Has to come after the comparison, as it overrides it: for such a throw to first the hand
    // alone decides, a left-hander taking the usual spot and a right-hander the other.
    if (base == MBaseType::Base1 && coming.isRunning() && coming.Info.IsCatcherNotoutBlockThrow_L)
        originalFeet = isLeftHand;
    return {originalFeet ? usual : other, originalFeet};
}
}  // namespace Tavo::Mechanism
