/*
 * Works out what a fielder's arm can do: how fast he throws, how long the ball flies, and which
 * throwing motion suits the moment. One condition table is read in two ways. Before there is a
 * plan, the checks for special throws ask it through HasSpecialThrow with just an Arm: player,
 * distance, angle and a roll. Once a plan exists, SelectMotion asks the same table through
 * ThrowHolds, which checks the plan's own facts and hands the rest to Arm. Several answers depend
 * on chance, so a caller who needs one twice should keep it.
 */
#include "engine/defense/throwing/DThrowFunc.h"

#include "engine/ball/BallTables.h"
#include "engine/core/Chance.h"
#include "engine/core/Instance.h"
#include "engine/core/Option.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism::DThrowFunc {
namespace {
using Condition = THROW_CONDITION_TYPE;
using ThrowType = THROW_CONDITION_THROW_TYPE;

// What can be asked about a throw before there is a plan for it.
struct Arm {
    const DPlayer& player;
    float distance, angle;
    // Drawn once when the Arm is made, so the rows of one search are measured by the same roll.
    int roll = Chance::field().Int(0, 100);

    bool Holds(Condition condition, int value) const {
        switch (condition) {
            case Condition::DistMin: return distance >= value;
            case Condition::DistMax: return distance <= value;
            case Condition::MinAngle: return angle >= value;
            case Condition::MaxAngle: return angle <= value;
            case Condition::Random: return roll <= value;
            // StateParameter serves catches of throws and of hits alike, so the state flag has to
            // say which kind of number it is.
            case Condition::ThrowCatchType: return player.IsThrowCatchState && player.StateParameter == value;
            case Condition::HitCatchType: return player.IsHitCatchState && player.StateParameter == value;
            case Condition::IsLeftHand: return player.isLeftHand() == (value != 0);
            // What can't be answered without a plan counts as met. ThrowHolds answers such
            // conditions itself before it turns to this function.
            default: return true;
        }
    }
};

// A plan can be of several types at once. A plain throw marked IsEasyTo1B_P answers to both Normal
// and Easy_TO_1B_P_2B, and an infielder's quick throw out of a dive to both Run_Throw and
// Diving_Throw, so the order of the rows decides.
bool IsOfType(const DThrowInfo& plan, ThrowType type) {
    bool isQuickDive = plan.IsCancelDelay && plan.IsAfterDivingCatch;
    switch (type) {
        case ThrowType::Normal:
            return !plan.IsToss && !plan.IsCancelDelay && !plan.IsHold && !plan.IsCatcherStealThrow &&
                   !plan.IsNotOutThrow();
        case ThrowType::Run_Throw: return plan.IsCancelDelay && !plan.IsToss && plan.Player->isInfielder();
        case ThrowType::Toss: return plan.IsToss && !plan.IsAfterDivingCatch;
        case ThrowType::Hold_RightPitcher: return plan.IsHold && !plan.Player->isLeftHand();
        case ThrowType::Hold_LeftPitcher: return plan.IsHold && plan.Player->isLeftHand();
        case ThrowType::Catcher_Steal: return plan.IsCatcherStealThrow;
        case ThrowType::Diving_Throw: return isQuickDive && !plan.IsToss;
        case ThrowType::Diving_Toss: return isQuickDive && plan.IsToss;
        case ThrowType::Easy_TO_1B_3B_SS: return plan.IsEasyTo1B_SS_3B;
        case ThrowType::Easy_TO_1B_Common: return plan.IsEasyTo1B_Common;
        case ThrowType::Easy_TO_1B_P_2B: return plan.IsEasyTo1B_P;
        case ThrowType::Outfielder_Delay_Cancel: return plan.IsCancelDelay && !plan.Player->isInfielder();
        case ThrowType::Catcher_NotOut_L: return plan.IsCatcherNotoutBlockThrow_L;
        case ThrowType::Catcher_NotOut_R: return plan.IsCatcherNotoutBlockThrow_R;
        default: return true;
    }
}

bool ThrowHolds(const DThrowInfo& plan, const Arm& arm, Condition condition, int value) {
    auto is = [&](bool fact) { return fact == (value == 1); };
    // A base condition narrows the choice when its value is 1; with another value it lets any
    // target through.
    auto goesTo = [&](MBaseType base) { return value != 1 || plan.TargetBase == base; };
    switch (condition) {
        case Condition::Front: return is(plan.Dir == DEFENSE_DIRECTION::Front);
        case Condition::Back: return is(plan.Dir == DEFENSE_DIRECTION::Back);
        case Condition::ForeHand: return is(plan.Dir == DEFENSE_DIRECTION::ForeHand);
        case Condition::BackHand: return is(plan.Dir == DEFENSE_DIRECTION::BackHand);
        case Condition::InFielder: return is(plan.Player->isInfielder());
        case Condition::CatchRun: return is(plan.IsAfterRunningCatch);
        case Condition::ThrowType: return IsOfType(plan, ThrowType(value));
        case Condition::Base1: return goesTo(MBaseType::Base1);
        case Condition::Base2: return goesTo(MBaseType::Base2);
        case Condition::Base3: return goesTo(MBaseType::Base3);
        case Condition::BaseH: return goesTo(MBaseType::BaseH);
        case Condition::RunnerRemainTime: return AIFunc::GetRunnerRemainTime(plan.TargetBase) <= value;
        case Condition::OnHitCatch: return plan.Player->IsHitCatchState == (value != 0);
        default: return arm.Holds(condition, value);
    }
}

template <class Holds>
Row<DThrowCondition> FirstThrowRow(Holds holds) {
    return DThrowMotionConditionTBL::FirstThat([&](auto& row) { return row.Fits(holds); });
}

bool HasSpecialThrow(const Arm& arm, ThrowType type) {
    // A row that asks about CatchRun is passed over, whichever answer it wants. Conditions on the
    // side or the base pass unasked, so a yes here doesn't promise that SelectMotion will settle
    // on the same row later.
    auto row = FirstThrowRow([&](Condition condition, int value) {
        if (condition == Condition::ThrowType) return value == +type;
        return condition != Condition::CatchRun && arm.Holds(condition, value);
    });
    // The row alone isn't enough: its Result must exist as a motion too.
    return row && DThrowMotionInfoTBL::GetData(row->Result);
}

bool PlaysAroundBases(const DPlayer& player) { return player.isInfielder() && !player.OnDelay(); }
// Holds for infielders and outfielders on the run; the two diving checks don't ask it.
bool MayThrowOnTheRun() { return !Instance::OPTION().GetFlag(Option::Flag::Disable_Running_Throw); }

int AnyRoundingOf(std::initializer_list<ROUNDING_THROW_MOTION> motions) {
    // The list must not be empty, and Int must leave out its upper bound, or the index could run
    // one past the end.
    return +motions.begin()[Chance::field().Int(0, int(motions.size()))];
}
}  // namespace

float SpeedDecrease() { return BallPhysicsConstantsTBL::GetData(BallPhysicsConstantsType::ThrowBallSpeedDecrease); }

// The four main sides have fixed rates in percent: a base speed of 40 at 90 gives 36. Other
// directions, None included, draw a rate around 100, so a deviation of 5 gives between 38 and 42,
// and it differs from call to call.
float CalcSpeed(const DPlayer& player, DEFENSE_DIRECTION direction) {
    auto percent = [&] {
        switch (direction) {
            case DEFENSE_DIRECTION::Front: return player.Throw_Front_Speed_Rate;
            case DEFENSE_DIRECTION::Back: return player.Throw_Back_Speed_Rate;
            case DEFENSE_DIRECTION::ForeHand: return player.Throw_ForeHand_Speed_Rate;
            case DEFENSE_DIRECTION::BackHand: return player.Throw_BackHand_Speed_Rate;
            default: return 100 + Chance::field().Float(-player.Throw_Speed_Deviation, player.Throw_Speed_Deviation);
        }
    };
    return player.Base_Throw_Speed * percent() / 100;
}

// An infielder gets it there in any case: at worst it arrives spent.
std::optional<float> CalcThrowTime(const DPlayer& player, Vec3 start, Vec3 target, MBaseType base, bool dontCheckDir) {
    constexpr float steepest = 20;
    auto side =
        DPlayerFunc::CalcDirection_WideForeHand(player.forwardVector(), player.isLeftHand(), target - start).dir;
    float speed = CalcSpeed(player, dontCheckDir ? DEFENSE_DIRECTION::None : side), way = glm::distance(start, target);
    // The square of the speed left at the target, under steady slowing. From 40, losing 5 a second
    // over a way of 70, it is 1600 - 700 = 900, so the ball arrives at 30. Below zero, the ball
    // would stop short.
    float lastSpeedSquared = speed * speed - 2 * SpeedDecrease() * way;
    // The way divided by the mean of first and last speed: 140 / (40 + 30) = 2 seconds. The floor
    // of 0 keeps the root real for a ball that would stop short, and its time becomes 2 * way /
    // speed.
    float time = 2 * way / (speed + std::sqrt(std::max(lastSpeedSquared, 0.0f)));
    // Has to come before the checks below, which can turn a throw down.
    if (player.isInfielder()) return time;
    // The climb a throw needs to come down level after its flight: 2.4525 * 2 against a speed of
    // 40 is about 7 degrees.
    bool isOnALine = glm::degrees(std::atan2(halfGravity * time, speed)) <= steepest;
    // A throw to the relay man may go up more steeply, but it too must arrive before its speed is
    // gone.
    if (lastSpeedSquared < 0 || (!isOnALine && base != MBaseType::Relay)) return {};
    return time;
}

float Calc_ThrowAngle(const DPlayer& player, Vec3 moveVector, Vec3 target) {
    return CalculateUtility::GetAngleXZ(moveVector, target - player.FootStepPos());
}

const DThrowMotionInfo* SelectMotion(const DThrowInfo& plan, bool waitToThrow) {
    constexpr float needsStep = 50;
    const DPlayer& player = *plan.Player;
    Arm arm{player, glm::distance(player.FootStepPos(), plan.TargetPos), plan.LRAngle};
    if (auto row =
            FirstThrowRow([&](Condition condition, int value) { return ThrowHolds(plan, arm, condition, value); })) {
        // A set man steps by distance alone: at 60 he takes DoubleStepID, at 40 Result. For others
        // it is chance, and a probability of 30 beats 30 of the 100 rolls from 0 to 99.
        bool isSet = waitToThrow || player.State == DEFENSE_STATE_TYPE::PitcherHold ||
                     player.State == DEFENSE_STATE_TYPE::CatcherCatch;
        bool takesStep =
            isSet ? arm.distance > needsStep : player.Throw_TwoStep_Motion_Probability > Chance::field().Int(0, 100);
        if (auto motion = DThrowMotionInfoTBL::GetData(takesStep ? row->DoubleStepID : row->Result))
            return motion.get();
    }
    // Reached when no row fits or when the chosen id has no motion.
    return DThrowMotionInfoTBL::GetData(DThrowMotionInfoTBL::usual).get();
}

int SelectRoundingThrowMotion(ROUNDING_TYPE type, DEFENSE_DIRECTION direction, bool isInfielder, bool alreadyRounding) {
    using enum ROUNDING_THROW_MOTION;
    bool isBackHand = direction == DEFENSE_DIRECTION::BackHand;
    switch (type) {
        case ROUNDING_TYPE::None:
        case ROUNDING_TYPE::Normal:
            // For these two types alone it matters whether the ball is already going around; it
            // then gets one fixed motion.
            return alreadyRounding ? +RE_ROUNDING : AnyRoundingOf({RE_ROUNDING, OF_ROUNDING_5, OF_ROUNDING_6});
        case ROUNDING_TYPE::Base1_Leg_hard:
            // Motions 3 and 4 serve either side, while 1 and 5 are kept for the backhand.
            return isBackHand ? AnyRoundingOf({BASE1_ROUNDING1, BASE1_ROUNDING3, BASE1_ROUNDING4, BASE1_ROUNDING5})
                              : AnyRoundingOf({BASE1_ROUNDING3, BASE1_ROUNDING4});
        case ROUNDING_TYPE::Base1_Leg_easy:
            return isBackHand ? AnyRoundingOf({BASE1_ROUNDING2, BASE1_ROUNDING3, BASE1_ROUNDING4})
                              : AnyRoundingOf({BASE1_ROUNDING3, BASE1_ROUNDING4});
        case ROUNDING_TYPE::After_Fly_Catch:
            return isInfielder ? +FLY_CATCH_ROUNDING_TEMP : AnyRoundingOf({OF_ROUNDING_6, OF_ROUNDING_7});
        case ROUNDING_TYPE::Outfielder_Running:
            if (isBackHand) return AnyRoundingOf({OF_RUN_ROUNDING_2, OF_RUN_ROUNDING_3});
            if (direction == DEFENSE_DIRECTION::Front) return +OF_RUN_ROUNDING_1;
            // Directions not named above, such as Back or None, end with OF_ROUNDING_6.
            return direction == DEFENSE_DIRECTION::ForeHand ? +OF_RUN_ROUNDING_4 : +OF_ROUNDING_6;
        default: return +OF_ROUNDING_5;
    }
}

bool RunningThrowPossible(const DPlayer& player, float distance, float angle) {
    // Tested from left to right, so no roll is drawn for a player the option or his position rules
    // out. Each search makes a new Arm with a new roll, so the same question can get another
    // answer.
    return MayThrowOnTheRun() && PlaysAroundBases(player) &&
           HasSpecialThrow({player, distance, angle}, ThrowType::Run_Throw);
}

bool OF_DelayCancelThrowPossible(const DPlayer& player, float distance, float angle) {
    // An outfielder faces two separate rolls: one against his own probability and, if that
    // succeeds, the Arm's for the table.
    return MayThrowOnTheRun() && !player.isInfielder() &&
           player.Throw_CancelDelay_Probability >= Chance::field().Int(0, 100) &&
           HasSpecialThrow({player, distance, angle}, ThrowType::Outfielder_Delay_Cancel);
}

bool DivingThrowPossible(const DPlayer& player, float distance, float angle) {
    return PlaysAroundBases(player) && HasSpecialThrow({player, distance, angle}, ThrowType::Diving_Throw);
}

bool DivingTossPossible(const DPlayer& player, float distance, float angle) {
    // Throw and toss are asked separately, each with its own roll, so both, one or neither may be
    // possible for the same dive.
    return PlaysAroundBases(player) && HasSpecialThrow({player, distance, angle}, ThrowType::Diving_Toss);
}
}  // namespace Tavo::Mechanism::DThrowFunc
