/*
 * Turns a catch plan into timed acts for one fielder: moves, turns, run and stop animations, a
 * look at the ball and the catch motion itself. CatchAct clears what he was doing, writes the
 * motion's values to him and the animator, and hands the plan to a CatchApproach, which picks one
 * way of getting to the ball and queues its acts. The plan is reckoned back from plan.Time:
 * motionStart is that time less the length of the catch motion. AddCatchMotion goes last, since it
 * clears waiting animations before it queues the catch.
 */
#include "engine/ball/BallPhysics.h"
#include "engine/core/Chance.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchInfo.h"
#include "engine/defense/catching/DHitCatchTables.h"
#include "engine/field/CalculateUtility.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/fielders/acts/DActFunc.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism {
namespace {
// Stands in when the plan names no motion. CatchApproach holds its motion by reference, so this
// has to outlive it and cannot become a temporary.
constexpr DHitCatchMotionInfo plainCatch{.MotionTime = DDefine::CatchReactionTime,
                                         .MoveType = HIT_CATCH_MOVE_TYPE::AT_BALL_REACH_TIME};

// A fielder's way to the ball. Each approach answers with the time at which he is there.
class CatchApproach {
public:
    CatchApproach(DPlayer& player, const BallPhysics& ball, const DHitCatchInfo& plan, float start)
        : player(player),
          ball(ball),
          plan(plan),
          motion(plan.MotionInfo ? *plan.MotionInfo : plainCatch),
          foot(player.FootStepPos()),
          start(start),
          motionStart(plan.Time - motion.MotionTime) {}

    float SetupCatchMove() {
        using Move = HIT_CATCH_MOVE_TYPE;
        // Too late for a proper approach: with the ball due at 5 and a motion of 0.6, motionStart
        // is 4.4, and a start at 4.5 leaves only Snatch. Line drives are let through, as their
        // motion may be due before he can move.
        if (motionStart < start && !plan.IsLinedrive) return Snatch();
        // The plan's own move type comes before the motion's, except for a line drive or a plan
        // that gives None.
        switch (plan.MoveType == Move::None || plan.IsLinedrive ? motion.MoveType : plan.MoveType) {
            case Move::AT_BALL_REACH_TIME: return MeetBall();
            case Move::AT_BALL_REACH_TIME_2STEP: return SetUpAndStepIn();
            case Move::GROUND_ARRIVE_AND_WAIT: return WaitForGrounder();
            case Move::FLY_ARRIVE_AND_WAIT:
                return IsCatcher() && Instance::INFO_CONTAINER().isFoul ? RiseForFoulPop() : SettleUnderFly();
            case Move::CATCHER_FOUL_FLY_ARRIVE_AND_WAIT: return RiseForFoulPop();
            case Move::FENCE_PLAY_MOVE: return PlayRebound();
            case Move::FENCE_PLAY_ARRIVE_AND_WAIT: return WaitAtFence();
            case Move::LINEDRIVE_MOVE: return Lunge();
            case Move::NO_MOTION_MOVE: return Scramble();
            case Move::LOSE_BALL_CHASE: return Chase();
            default: return plan.Time;
        }
    }

private:
    // The animator's RunType and RunStopType.
    static constexpr int runAhead =
        DPlayerFunc::RunType(DEFENSE_RUN_TYPE::Fast, DEFENSE_RUN_TYPE_DIR_VALUE::Front_Ready);
    static constexpr int stopToField = 3001, stopUnderFoulPop = 4001, stopTurnForeHand = 11, stopTurnBackHand = 12;

    // Home is the origin, so a position is also the line from home to it, and its negative points
    // back home. TurnIntoCatch and SettleUnderFly rely on that.
    static constexpr Vec3 homePlate{0};

    bool IsCatcher() const { return player.DefenseRole() == ePP_C; }
    // Offsets and angles are written for a right-handed fielder and change sign for a left-handed
    // one.
    float Mirrored(float value) const { return player.isLeftHand() ? -value : value; }
    Vec3 Beside(Vec3 point, float x, float z = 0) const {
        return CalculateUtility::CalcAdjustXZPosition(point, Mirrored(x), z);
    }
    // Shifts a point along the line from his feet: with the point 10 away, -2 gives a spot 8 away
    // and 2 gives one 12 away.
    Vec3 AlongRun(Vec3 point, float distance) const {
        return distance == 0 ? point : Utility::ExtendVector(foot, point, distance);
    }
    Vec3 CatchSpot() const {
        return AlongRun(Beside(plan.Position, motion.CatchPosAdjustX, motion.CatchPosAdjustZ), motion.CatchPosAdjustZ);
    }
    Vec3 SetUpSpot(Vec3 point) const { return Beside(point, motion.ActStartPosAdjustX, motion.ActStartPosAdjustZ); }
    float TurnDelay(int runType) const { return AIFunc::GetRunStartRotateDelay(player.DefenseRole(), runType); }

    void SetOff(int runType, Vec3 target) {
        DActFunc::Run(player, start, runType);
        DActFunc::RunStartTurn(player, start, runType, target);
    }

    void WatchBall(int runType, float until) {
        player.AddHeadLook(DPlayerFunc::GetHeadLookStartTimeByRunType(runType, start), until,
                           DDefine::Catch_LookAt_Weight);
    }

    // The turn of the catch motion itself, for one who comes from a point to the spot.
    void TurnIntoCatch(Vec3 from, Vec3 spot) {
        using Rotate = HIT_CATCH_ROTATE_TYPE;
        constexpr float fast = DDefine::Fast_Rotation_Time;
        float when = CatchTurnTime(), whole = motion.MotionTime;
        // Gives a point to look at, as seen from spot: the line is turned by the angle and then
        // set down at spot. With spot itself as the line he ends at right angles to the way home,
        // with spot - from at right angles to the way he ran.
        auto square = [&](Vec3 line, float angle) {
            return spot + CalculateUtility::RotateVectorToAngle(line, Mirrored(angle));
        };
        auto face = [&](float duration, Vec3 target) {
            // The direction is measured from spot and not from his feet, because he may still be
            // on his way there when the turn begins.
            player.AddActRotation(when, duration, spot, target, TurnKind::FixedOrigin);
        };
        switch (motion.RotateType) {
            case Rotate::None: return;
            case Rotate::TO_ZERO: return face(fast, homePlate);
            case Rotate::TO_ZERO_DURING_CATCH_MOTION: return face(whole, homePlate);
            case Rotate::TO_ZERO_DURING_CATCH_MOTION_TO_DELAY_MOTION: return face(whole + motion.DelayTime, homePlate);
            case Rotate::TO_ZERO_90DEGREE: return face(whole, square(spot, 90));
            case Rotate::TO_ZERO_MINUS90DEGREE: return face(whole, square(spot, -90));
            case Rotate::TO_TARGET_90DEGREE: return DActFunc::Turn(player, when, fast, square(spot - from, 90));
            case Rotate::TO_TARGET_MINUS90DEGREE: return DActFunc::Turn(player, when, fast, square(spot - from, -90));
            default: return DActFunc::Turn(player, when, whole, spot);
        }
    }
    float CatchTurnTime() const { return std::max(motionStart, DDefine::Run_Rotate_End_Time); }

    // The ball is on him before he could start a run.
    float Snatch() {
        constexpr float instant = 0.01f;
        DActFunc::Turn(player, start, instant, plan.Position);
        // The second turn fills what is left: for a start at 4.5 and a ball at 5 he faces the ball
        // by 4.51 and swings toward home over the remaining 0.49.
        player.AddActRotation(start + instant, plan.Time - start - instant, plan.Position, homePlate,
                              TurnKind::FixedOrigin);
        player.AddActMove(start, plan.Time, foot, Beside(plan.Position, motion.CatchPosAdjustX));
        return plan.Time;
    }

    // Runs straight to the catch spot and gets there with the ball, so the catch motion plays
    // while he is still moving. SetUpAndStepIn and WaitAtFence fall back on it.
    float MeetBall() {
        Vec3 spot = CatchSpot();
        int runType = DActFunc::FastRunType(player, spot);
        player.AddActMoveAccel(start, plan.Time, foot, spot);
        SetOff(runType, spot);
        TurnIntoCatch(foot, spot);
        WatchBall(runType, motionStart);
        return plan.Time;
    }

    float SetUpAndStepIn() {
        constexpr float slowestRun = 3;
        Vec3 beside = Beside(plan.Position, motion.CatchPosAdjustX);
        Vec3 setUp = AlongRun(SetUpSpot(beside), motion.ActStartAdjustDist),
             spot = AlongRun(beside, motion.CatchPosAdjustZ);
        bool isNearerAlready = glm::distance(setUp, spot) > glm::distance(foot, spot);
        // A detour that leads away from the ball or would be too slow is not worth it: a set-up
        // point 4 away with 2 seconds to go is under 3 * 2, and he meets the ball in one run
        // instead.
        if (start > motionStart || isNearerAlready || glm::distance(foot, setUp) < slowestRun * (motionStart - start))
            return MeetBall();

        player.AddActMove(start, motionStart, foot, setUp);
        player.AddActMove(motionStart + motion.SecondMoveTime, plan.Time, setUp, spot, true);
        int runType = DActFunc::FastRunType(player, spot);
        DActFunc::Run(player, start, runType);
        DActFunc::Turn(player, start + TurnDelay(runType), AIFunc::GetRunStartRotateDuration(runType),
                       DPlayerFunc::GetRotateTarget_ByRunType(runType, player.isLeftHand(), foot, setUp));
        if (IsCatcher())
            player.AddActRotation(CatchTurnTime(), motion.MotionTime, setUp, spot);
        else
            TurnIntoCatch(setUp, spot);
        WatchBall(runType, motionStart);
        return motionStart;
    }

    float HardRunEnd() const {
        return start + player.Catch_Reach_Time(plan.Position, HIT_CATCH_SPEED_TYPE::ToughSpeed);
    }

    void RunAndStop(float arrival) {
        constexpr float shortestRun = 0.25f;
        int runType = DActFunc::FastRunType(player, plan.Position);
        WatchBall(runType, plan.Time);
        if (start < motionStart) {
            // The run animation needs more than a quarter of a second before arrival. On a shorter
            // way he still moves, by the act queued at the end, but without it.
            if (start < arrival - shortestRun) SetOff(runType, plan.Position);
            DActFunc::RunStop(player, arrival - DDefine::Ground_Arrive_Stop_Time, stopToField);
        }
        player.AddActMoveAccel(start, arrival, foot, plan.Position);
    }

    float WaitForGrounder() {
        // The motion does not wait for him, so a hard run that would end at 3.4 against a
        // motionStart of 3 is squeezed to end at 3.
        float arrival = std::min(motionStart, HardRunEnd());
        RunAndStop(arrival);
        if (plan.IsAfterFence || IsCatcher()) return arrival;
        if (start < motionStart)
            DActFunc::Turn(player, arrival - DDefine::Ground_Arrive_Stop_Time, DDefine::Fast_Rotation_Time, homePlate);
        DActFunc::Turn(player, arrival, DDefine::Default_Rotation_Time, homePlate);
        return arrival;
    }

    float WaitAtFence() {
        float arrival = HardRunEnd();
        // He is not hurried as in WaitForGrounder: if even a hard run ends after motionStart, he
        // meets the ball on the move.
        if (motionStart < arrival) return MeetBall();
        RunAndStop(arrival);
        return arrival;
    }

    // After a long run he eases up for the last steps.
    float DriftTo(Vec3 spot) {
        constexpr float longRun = 5, lastSteps = 2, lastStepsTime = 0.7f;
        float distance = glm::distance(foot, spot);
        if (distance < longRun) {
            float arrival = start + player.Catch_Reach_Time(spot, HIT_CATCH_SPEED_TYPE::SafeSpeed);
            player.AddActMove(start, arrival, foot, spot);
            return arrival;
        }
        Vec3 near = AlongRun(spot, -lastSteps);
        // A spot 12 away is split into 10 at the speed given for that distance and a last 2 in 0.7
        // seconds.
        float easesUp = start + (distance - lastSteps) / player.Safe_Speed_By_Dist(distance - lastSteps);
        player.AddActMove(start, easesUp, foot, near);
        player.AddActMove(easesUp, easesUp + lastStepsTime, near, spot);
        return easesUp + lastStepsTime;
    }

    float SettleUnderFly() {
        // Indexed by the value of the direction, so the order has to match that enum, with an
        // entry for each value it can give.
        constexpr std::array stopFromRun{0, 1001, 1004, 1002, 1003, 1007, 1008, 1005, 1006};  // by direction
        constexpr int fromStanding = 100, callTypes = 4;
        constexpr float stopTime = 1, shortestRun = 0.5f, squaresUpAfter = 0.3f, longWait = 2, callsAfter = 1;
        Vec3 setUp = SetUpSpot(plan.Position), spot = Beside(setUp, motion.CatchPosAdjustX);
        float arrival = DriftTo(spot);

        int runType = DActFunc::FastRunType(player, spot);
        int stopType = stopFromRun[+DPlayerFunc::CalcDirection2(-spot, player.isLeftHand(), spot - foot).dir];
        // The stop takes a second and the run at least half, so an arrival within 1.5 seconds of
        // start skips the run and goes at once into the standing variant, 1001 becoming 1101.
        if (arrival - stopTime > start + shortestRun) {
            SetOff(runType, setUp);
            DActFunc::RunStop(player, arrival - stopTime, stopType);
        } else {
            DActFunc::RunStop(player, start, stopType + fromStanding);
        }
        DActFunc::Turn(player, std::min(arrival + squaresUpAfter, motionStart), DDefine::Fast_Rotation_Time, homePlate);
        // Only a wait of over 2 seconds leaves room for a call: made 1 second after arrival, it
        // still has more than a second before the catch motion.
        if (motionStart > arrival + longWait)
            player.AddActAnimation(arrival + callsAfter, AniParam::CallPlay,
                                   {AniParam::CallPlayType, Chance::look().Int(0, callTypes)});
        WatchBall(runType, arrival);
        return arrival;
    }

    float RiseForFoulPop() {
        constexpr float isUp = DDefine::Catcher_FoulFly_StandUp_Time,
                        firstSteps = DDefine::Catcher_FoulFly_StandUp_Dist;
        Vec3 spot = Beside(SetUpSpot(plan.Position), motion.CatchPosAdjustX);
        // isUp is compared with motionStart as it stands, so it is a time on the same clock and
        // not a length counted from start.
        float arrival = std::min(motionStart, isUp), rest = glm::distance(foot, spot) - firstSteps;
        if (motionStart < isUp || rest < 0) {
            float rises = start + DDefine::Catcher_FoulFly_StandUp_Delay;
            DActFunc::Turn(player, rises, DDefine::Run_Rotate_Duration, spot);
            player.AddActMove(rises, arrival, foot, spot);
        } else {
            Vec3 upright = Utility::GetAwayPosition(foot, spot, firstSteps);
            player.AddActMove(start, isUp, foot, upright);
            DActFunc::Turn(player, start, DDefine::Run_Rotate_Duration, spot);
            arrival = isUp + rest / player.Tough_Speed_By_Dist(rest);
            DActFunc::Run(player, isUp, runAhead);
            player.AddActMove(isUp, arrival, upright, spot);
        }
        DActFunc::RunStop(player, arrival, stopUnderFoulPop);
        return arrival;
    }

    float PlayRebound() {
        constexpr float stopTime = 0.5f;
        auto play = player.FencePlay_Reach_Time(ball.FenceImpactTime, ball.FenceImpactForce, ball.GetFenceImpactPos(),
                                                plan.Position);
        int runType = DActFunc::FastRunType(player, plan.Position);
        float stops = play.stopTime - stopTime, goes = ball.FenceImpactTime + play.delay;

        DActFunc::Turn(player, start + TurnDelay(runType), DDefine::Run_Rotate_Duration, play.stopPos);
        player.AddActMoveAccel(start, play.stopTime, foot, play.stopPos);
        if (start < stops) SetOff(runType, play.stopPos);
        auto rebound =
            DPlayerFunc::CalcDirection_WideSide(play.stopPos - foot, player.isLeftHand(), plan.Position - play.stopPos);
        DActFunc::RunStop(player, stops,
                          rebound.dir == DEFENSE_DIRECTION::ForeHand ? stopTurnForeHand : stopTurnBackHand);

        DActFunc::Turn(player, goes + TurnDelay(runType), DDefine::Run_Rotate_Duration, plan.Position);
        player.AddActMoveAccel(goes, plan.Time, play.stopPos, plan.Position);
        DActFunc::Run(player, goes, runAhead);
        WatchBall(runType, play.stopTime);
        // This is when he begins to stop for the rebound, half a second before he stands at
        // stopPos, and not the time of the catch.
        return stops;
    }

    float Lunge() {
        constexpr float pushOff = 0.2f;
        // A motion longer than the time to the ball puts motionStart below zero: 0.5 less 0.8
        // gives -0.3, which is raised to 0 before the push-off is added. A ball no farther away
        // than the motion's own distance needs no move.
        if (plan.IsLinedrive && glm::distance(foot, plan.Position) > std::abs(motion.ActStartAdjustDist))
            player.AddActMove(std::max(0.0f, motionStart) + pushOff, plan.Time, foot,
                              AlongRun(plan.Position, motion.ActStartAdjustDist));
        return plan.Time;
    }

    // For a ball that he has just dropped.
    float Scramble() {
        player.AddActMove(start, plan.Time, foot, CatchSpot());
        DActFunc::Turn(player, start, DDefine::Fast_Rotation_Time, CatchSpot());
        return plan.Time;
    }

    float Chase() {
        using DPlayerFunc::RunType;
        Vec3 beside = CalculateUtility::CalcAdjustXZPosition(plan.Position - foot, foot, plan.Position,
                                                             Mirrored(motion.CatchPosAdjustX), 0);
        Vec3 spot = AlongRun(beside, motion.CatchPosAdjustZ);
        player.AddActMove(start, plan.Time, foot, spot);
        if (start > motionStart)
            DActFunc::Turn(player, motionStart, DDefine::Run_Rotate_Duration, spot);
        else if (motionStart < DDefine::Run_Rotate_Duration + DDefine::Run_Rotate_Delay)
            SetOff(RunType(DEFENSE_RUN_TYPE::RunToBase, DEFENSE_RUN_TYPE_DIR_VALUE::Front_Ready), spot);
        else
            SetOff(
                DPlayerFunc::GetDirectionalRunType(player, DEFENSE_RUN_TYPE::RunToBase, spot, player.forwardVector()),
                spot);
        return plan.Time;
    }

    DPlayer& player;
    const BallPhysics& ball;
    const DHitCatchInfo& plan;
    const DHitCatchMotionInfo& motion;
    Vec3 foot;
    // These have to stay below motion: members are set up in the order of their declaration, and
    // motionStart is reckoned from motion.
    float start, motionStart;
};

// For a line drive he is in the motion from the start, and all but holds it until its time has come.
void HoldLineDriveMotion(DPlayer& player, float motionStart) {
    constexpr float held = 0.1f;
    player.SetParameterFloat(AniParam::LineDriveMotionSpeed, held);
    player.AddActParameter(motionStart, AniParam::LineDriveMotionSpeed, 1, false);
}

void SlowFollowThrough(DPlayer& pitcher, float motionStart) {
    constexpr float slow = 0.25f, slowest = 0.1f, ahead = 0.2f;
    pitcher.SetParameterFloat(AniParam::PitchMotionSpeed, slow);
    pitcher.AddActParameter(motionStart - ahead, AniParam::PitchMotionSpeed, slowest, true);
}

void AddCatchMotion(DPlayer& player, const DHitCatchInfo& plan, float now, float motionStart) {
    constexpr float toCrouch = 0.2f;
    bool isReflex = plan.IsLinedrive && !plan.IsJumpCatch;
    if (plan.IsLinedrive && plan.IsJumpCatch)
        player.CrossFadeInFixedTime("DEFENDER.DEFENSE.READY.Infielder_Defense_Wait1", toCrouch);
    player.ClearNotStartAct(D_ACT_TYPE::Animation, isReflex ? now : motionStart);

    bool isDelivering = player.DefenseRole() == ePP_P && !player.GetParameterBool(AniParam::PRewind);
    if (isReflex && isDelivering) SlowFollowThrough(player, motionStart);
    if (isReflex) HoldLineDriveMotion(player, motionStart);
    // A reflex catch is triggered at once and held slow until motionStart. A pitcher still in his
    // delivery is the exception, since his pitching motion is slowed and the catch waits: with now
    // at 0.1 and motionStart at 0.4 he is triggered at 0.4, another fielder at 0.1.
    player.AddActAnimation(isReflex && !isDelivering ? std::min(motionStart, now) : motionStart, AniParam::HitCatch);
}
}  // namespace

// Returns the time at which the chosen approach has him in place. Depending on the approach this
// is plan.Time itself or the moment he gets to where he waits.
float DActManager::CatchAct(DPlayer& player, float CurTime, const BallPhysics& ball, const DHitCatchInfo& plan) {
    constexpr float secured = 0.2f;
    dManager.FIELD_FORMATION_MANAGER().RemoveReserveFormationBehaviour(&player, CurTime, true);
    player.Reset(false);

    const DHitCatchMotionInfo& motion = plan.MotionInfo ? *plan.MotionInfo : plainCatch;
    player.StateParameter = motion.ParameterValue;
    player.CatchDelayEndTime = plan.Time + motion.DelayTime;
    player.EndMotionTime = plan.Time + motion.CommonEndMotionTime;
    if (motion.DelayRotateType == 1 && !plan.IsToEndMotion)
        DActFunc::Turn(player, plan.Time + secured, motion.DelayTime, Utility::MoundPos);
    player.SetParameterBool(AniParam::HitCatchToEndMotion, plan.IsToEndMotion);
    player.SetParameter(AniParam::HitCatchType, motion.ParameterValue);

    // A delayed pitcher sets off later, but the catch motion still goes by CurTime and plan.Time.
    float start = CurTime + (player.OnDelay() ? DDefine::Pitcher_Delay : 0);
    float moveEndTime = CatchApproach(player, ball, plan, start).SetupCatchMove();
    // This has to follow the approach, whose run and stop animations may still be waiting at
    // motionStart and must give way to the catch.
    AddCatchMotion(player, plan, CurTime, plan.Time - motion.MotionTime);
    return moveEndTime;
}
}  // namespace Tavo::Mechanism
