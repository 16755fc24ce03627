/*
 * Turns a finished catch plan into the motion the fielder plays. SelectMotion sorts the plan into
 * a type with DecideMotionType, takes the rule rows that belong to it and hands them to
 * CheckCondition, which tests them through CatchMeets and looks up the motion of a fitting one.
 * Place, time, height and speed type have to be set in the plan before; it is read here and not
 * changed. Rolls come from Chance::field(), so the same plan can end in different motions.
 */
#include "engine/core/Chance.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/catching/DHitCatchFunc.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseManager.h"

namespace Tavo::Mechanism::DHitCatchFunc {
namespace {
float RunLength(const DHitCatchInfo& plan) { return FlatDistance(plan.Position, plan.Player->FootStepPos()); }

// Unless the plan is at DynamicSpeed already, a dive needs a long run, enough time and a tough
// pace below the average speed the run demands. If 12 m in 2 s clear both thresholds, he needs 6
// m/s, and a tough speed of 5.5 sends him diving.
bool NeedsDive(const DHitCatchInfo& plan) {
    if (plan.CatchSpeedType == HIT_CATCH_SPEED_TYPE::DynamicSpeed) return true;
    float run = RunLength(plan);
    return run > DDefine::Dynamic_Catch_Motion_Dist_Standard &&
           plan.Time > DDefine::Dynamic_Catch_Motion_Time_Standard &&
           plan.Player->Tough_Speed_By_Dist(run) < run / plan.Time;
}

bool MustHurry(const DHitCatchInfo& plan) {
    constexpr float longChase = 5;
    auto isOn = [](E_PLAYER_POSITION role) { return Instance::OFFENSE_MANAGER().GetRunner(role) != nullptr; };
    return plan.Time > longChase || std::ranges::any_of(runnerRoles, isOn);
}

// `roll` is one draw from 0 to 99 for all rows.
bool CatchMeets(const DHitCatchInfo& plan, int roll, HIT_CATCH_CONDITION_TYPE type, int parameter) {
    using Is = HIT_CATCH_CONDITION_TYPE;
    constexpr float shoulder = 0.25f, ms = 1000;
    const DPlayer& player = *plan.Player;
    float p = float(parameter);
    bool yes = parameter == 1;
    // The side is taken along the field's x axis and mirrored for a left-hander: a ball 0.4 to the
    // positive side gives 0.4 for a right-hander and -0.4 for a left-hander.
    float toGlove = (plan.Position.x - player.FootStepPos().x) * (player.isLeftHand() ? -1.0f : 1.0f);
    // For the yes/no conditions, 1 asks that the fact holds and another value that it doesn't:
    // Front with 0 fits a plan whose Dir is Back.
    switch (type) {
        case Is::Front: return yes == (plan.Dir == DEFENSE_DIRECTION::Front);
        case Is::Back: return yes == (plan.Dir == DEFENSE_DIRECTION::Back);
        case Is::ForeHand: return yes == (plan.Dir == DEFENSE_DIRECTION::ForeHand);
        case Is::BackHand: return yes == (plan.Dir == DEFENSE_DIRECTION::BackHand);
        case Is::InFielder: return yes == player.isInfielder();
        case Is::IsPitcher: return yes == (player.DefenseRole() == ePP_P);
        case Is::IsCatcher: return yes == (player.DefenseRole() == ePP_C);
        case Is::IsCatcherFoulFly: return yes == (player.DefenseRole() == ePP_C && Instance::INFO_CONTAINER().isFoul);
        case Is::IsLeftHand: return yes == player.isLeftHand();
        case Is::IsFly: return yes == plan.IsFly;
        case Is::Jump: return yes == plan.IsJumpCatch;
        case Is::IsOneBoundStopCatch: return yes == plan.IsOneBoundStopCatch;
        case Is::IsEndMotionSituation: return yes == plan.IsToEndMotion;
        case Is::IsEndMotionSituationOrInfielder: return yes == (plan.IsToEndMotion || player.isInfielder());
        case Is::Outfielder_Defense_Hurry: return yes == MustHurry(plan);
        case Is::LineDriveForeHand: return !yes || toGlove >= shoulder;
        case Is::LineDriveCenter: return std::abs(toGlove) <= shoulder;
        case Is::LineDriveBackHand: return !yes || toGlove <= -shoulder;
        case Is::BallSpeedMin: return plan.BallSpeed >= p;
        case Is::BallSpeedMax: return plan.BallSpeed <= p;
        // Min includes the limit and Max excludes it, so rows split at 90 neither overlap nor
        // leave a gap: a ball at 90 belongs to the upper one.
        case Is::BallHeightMin: return plan.Height >= p;
        case Is::BallHeightMax: return plan.Height < p;
        // Parameters are whole milliseconds while the plan counts seconds: a Time of 1.25 is
        // compared as 1250.
        case Is::MinCatchTime: return plan.Time * ms >= p;
        case Is::MaxCatchTime: return plan.Time * ms <= p;
        case Is::MinRemainTime: return plan.RemainTimeWithBestSpeed * ms >= p;
        case Is::MaxRemainTime: return plan.RemainTimeWithBestSpeed * ms < p;
        case Is::MinAngle: return plan.CatchAngle > p;
        case Is::MaxAngle: return plan.CatchAngle <= p;
        case Is::DistMin: return RunLength(plan) > p;
        case Is::DistMax: return RunLength(plan) <= p;
        case Is::DistFromHomeMin: return glm::length(XZ(plan.Position)) > p;
        case Is::DistFromHomeMax: return glm::length(XZ(plan.Position)) <= p;
        // As the roll is shared, rows in table order split the chances: with limits 30 and then
        // 60, a roll of 45 fails the first and passes the second. A fresh draw per row would shift
        // these shares.
        case Is::Random: return roll <= parameter;
        default: return true;
    }
}

// The motion begins at an offset from the catch point, with x mirrored for a left-hander. For a
// run of 10 m, a start 12.5 m from his feet is too far and one at 11.5 m is not.
bool StartsOutOfHisWay(const DHitCatchMotionInfo& motion, const DHitCatchInfo& plan) {
    constexpr float longestDetour = 2;
    float aside = plan.Player->isLeftHand() ? -motion.ActStartPosAdjustX : motion.ActStartPosAdjustX;
    Vec3 start = CalculateUtility::CalcAdjustXZPosition(plan.Position, aside, motion.ActStartPosAdjustZ);
    return FlatDistance(start, plan.Player->FootStepPos()) > RunLength(plan) + longestDetour;
}
}  // namespace

// The order of the tests is the priority: a high fly with time to spare counts as one even if it
// is a fence play. The plan must have a Player.
HitCatchMotionType DecideMotionType(const DHitCatchInfo& plan) {
    using Type = HitCatchMotionType;
    if (plan.IsLinedrive) return Type::LINE_DRIVE;
    if (plan.IsFly && plan.RemainTimeWithBestSpeed > DDefine::Easy_High_Fly_Remain_Time &&
        plan.Height > DDefine::Easy_High_Fly_Height)
        return Type::EASY_HIGH_FLY;
    if (plan.IsFencePlay) return Type::FENCE_PLAY;
    if (plan.IsAfterFence) return Type::FENCE_PLAY_LINEAR;

    bool isSafe = plan.CatchSpeedType == HIT_CATCH_SPEED_TYPE::SafeSpeed && !plan.Player->OnDelay();
    if (plan.Height >= DDefine::Waist_Height_Catch_Height)
        return isSafe ? Type::SAFE_BUT_FAST_HEIGHT_HIGH : Type::TOUGH_HEIGHT_HIGH;
    // Balls from Waist_Height_Catch_Height up have already returned, so a dive can replace the
    // waist and ground classes but not the high one.
    if (!isSafe && NeedsDive(plan)) return Type::DYNAMIC_GROUND_HIGH;
    if (plan.Height >= DDefine::Low_Catch_Height)
        return isSafe ? Type::SAFE_BUT_FAST_WAIST_HIGH : Type::TOUGH_WAIST_HIGH;
    return isSafe ? Type::SAFE_BUT_FAST_GROUND_HIGH : Type::TOUGH_GROUND_HIGH;
}

Motion SelectMotion(const DHitCatchInfo& plan) {
    using Type = HitCatchMotionType;
    using Move = HIT_CATCH_MOVE_TYPE;
    constexpr Move meet = Move::AT_BALL_REACH_TIME, stepIn = Move::AT_BALL_REACH_TIME_2STEP;
    if (!plan.Player) return {};
    Type type = DecideMotionType(plan);
    auto from = [&](std::span<const DHitCatchCondition> rows, Move move) {
        return Motion{CheckCondition(rows, plan, type == Type::EASY_HIGH_FLY), type, move};
    };
    switch (type) {
        case Type::EASY_HIGH_FLY: {
            Motion motion = from(DHitCatchMotion_Easy_High_FlyTBL::GetDatas(), Move::FLY_ARRIVE_AND_WAIT);
            // The rows may all fail or start too far out of his way; highFly then stands in.
            if (!motion.info) motion.info = DHitCatchMotionInfoTBL::GetData(HitCatchMotion::highFly).get();
            return motion;
        }
        case Type::EASY_GROUND_HIGH: return from(DHitCatchMotion_Easy_GroundTBL::GetDatas(), stepIn);
        case Type::EASY_WAIST_HIGH: return from(DHitCatchMotion_Easy_WaistTBL::GetDatas(), stepIn);
        case Type::EASY_HEIGHT_HIGH: return from(DHitCatchMotion_Easy_HeightTBL::GetDatas(), stepIn);
        case Type::SAFE_BUT_FAST_GROUND_HIGH: return from(DHitCatchMotion_SafeFast_GroundTBL::GetDatas(), stepIn);
        case Type::SAFE_BUT_FAST_WAIST_HIGH: return from(DHitCatchMotion_SafeFast_WaistTBL::GetDatas(), stepIn);
        case Type::SAFE_BUT_FAST_HEIGHT_HIGH: return from(DHitCatchMotion_SafeFast_HeightTBL::GetDatas(), stepIn);
        case Type::DYNAMIC_GROUND_HIGH:
            // Without a fitting dive the tough ground rows are tried with a new roll. The lambda
            // reads type, so the result is still labelled DYNAMIC_GROUND_HIGH.
            if (Motion dive = from(DHitCatchMotion_Dynamic_GroundTBL::GetDatas(), meet); dive.info) return dive;
            [[fallthrough]];
        case Type::TOUGH_GROUND_HIGH: return from(DHitCatchMotion_Tough_GroundTBL::GetDatas(), meet);
        case Type::TOUGH_WAIST_HIGH: return from(DHitCatchMotion_Tough_WaistTBL::GetDatas(), meet);
        case Type::TOUGH_HEIGHT_HIGH: return from(DHitCatchMotion_Tough_HeightTBL::GetDatas(), stepIn);
        case Type::LINE_DRIVE: return from(DHitCatchMotion_Line_DriveTBL::GetDatas(), Move::NO_MOVE);
        case Type::FENCE_PLAY: return from(DHitCatchMotion_Fence_PlayTBL::GetDatas(), Move::FENCE_PLAY_MOVE);
        case Type::FENCE_PLAY_LINEAR:
            return from(DHitCatchMotion_Fence_PlayTBL::GetDatas(), Move::FENCE_PLAY_ARRIVE_AND_WAIT);
        default: return {DHitCatchMotionInfoTBL::GetData(HitCatchMotion::standing).get(), type, meet};
    }
}

// Normally the first fitting row wins, so the table order is the priority. Under a high fly all
// rows are gone through and one of the fitting motions is drawn. Null means that nothing fitted.
const DHitCatchMotionInfo* CheckCondition(std::span<const DHitCatchCondition> rows, const DHitCatchInfo& plan,
                                          bool waitsUnderFly) {
    if (!plan.Player || rows.empty()) return nullptr;
    int roll = Chance::field().Int(0, 100);
    const DHitCatchMotionInfo* chosen = nullptr;
    // Counts just the motions that pass the detour test, since the draw stands behind it. With
    // three of them, the second is kept with 1/2 * 2/3 = 1/3, the same as the others.
    int fitting = 0;
    for (const DHitCatchCondition& row : rows) {
        if (!row.Fits([&](auto type, int parameter) { return CatchMeets(plan, roll, type, parameter); })) continue;
        const DHitCatchMotionInfo* motion = DHitCatchMotionInfoTBL::GetData(row.Result).get();
        if (!motion) continue;
        if (!waitsUnderFly) return motion;
        // The nth takes over one time in n, which leaves them all equally likely.
        if (!StartsOutOfHisWay(*motion, plan) && Chance::field().Int(0, ++fitting) == 0) chosen = motion;
    }
    return chosen;
}
}  // namespace Tavo::Mechanism::DHitCatchFunc
