/*
 * Completes the plan for one fielder's catch. Setup stores the bare choice of place, time, height
 * and speed, and SetupDetail works out the rest for the plan that was chosen. Its order matters:
 * the kind of catch decides which errors can be rolled, and the motion depends on the errors and
 * on the direction of the run.
 */
#include "engine/defense/catching/DHitCatchInfo.h"

#include "engine/ball/BallPhysics.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/catching/DHitCatchFunc.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism {
void DHitCatchInfo::Setup(DPlayer& player, bool isFly, Vec3 catchPos, float time, float height,
                          HIT_CATCH_SPEED_TYPE speedType) {
    Player = &player;
    CatchSpeedType = speedType;
    StartPos = player.FootStepPos();
    Position = catchPos;
    Height = height;
    Time = time;
    IsFly = isFly;
    // The height is in centimetres and the limit in metres, hence the factor.
    IsJumpCatch =
        height > DDefine::CatchableBoundBall_Height * 100 && DHitCatchFunc::IsJumpCatchPosition(player.DefenseRole());
}

void DHitCatchInfo::CalcBallSpeed(Vec3 from, Vec3 to, float time) {
    constexpr float kmh = 3.6f;
    // Thirty metres in 1.5 s are 20 m/s, or 72 km/h. A time of zero or less gives 0 instead of a
    // division.
    BallSpeed = time > 0 ? FlatDistance(from, to) / time * kmh : 0;
}

void DHitCatchInfo::CheckEndMotion() {
    // A caught fly ends the play when no runner is left to advance, or when it makes the third
    // out.
    IsToEndMotion =
        IsFly && (AIFunc::GetRunnerCount(RunnerCountType::normal) == 0 || Instance::INFO_CONTAINER().outCount >= 2);
}

void DHitCatchInfo::SetupDetail(const BallPhysics& ball) {
    // An impact time of zero or less means that the ball doesn't reach the fence.
    IsAfterFence = ball.FenceImpactTime > 0 && ball.FenceImpactTime < Time;
    CheckEndMotion();
    Position.y = 0;
    // Taken again, because he may have moved since Setup.
    StartPos = Player->FootStepPos();
    DecideType();
    RollErrors();
    MeasureRun();
    ChooseMotion();
    Player->IsHitCatchState = true;
}

void DHitCatchInfo::DecideType() {
    using Kind = DEFENSE_HIT_CATCH_TYPE;
    // A line drive outranks the speed of the run. A speed that isn't listed leaves Type as it was.
    if (IsLinedrive)
        Type = IsFly ? Kind::Fly_Linedrive : Kind::Ground_Linedrive;
    else if (CatchSpeedType == HIT_CATCH_SPEED_TYPE::SafeSpeed)
        Type = IsFly ? Kind::Fly_Easy : Kind::Ground_Easy;
    else if (CatchSpeedType == HIT_CATCH_SPEED_TYPE::ToughSpeed)
        Type = IsFly ? Kind::Fly_Tough : Kind::Ground_Tough;
    else if (CatchSpeedType == HIT_CATCH_SPEED_TYPE::DynamicSpeed)
        Type = IsFly ? Kind::Fly_Dynamic : Kind::Ground_Dynamic;
}

void DHitCatchInfo::RollErrors() {
    using Kind = DEFENSE_HIT_CATCH_TYPE;
    // Infielders can fumble only easy grounders, and outfielders can miss only flies that they
    // have to stretch for.
    if (Player->isInfielder())
        IsFumble = Type == Kind::Ground_Easy && DPlayerFunc::IsFumble(*Player);
    else if (Type == Kind::Fly_Tough || Type == Kind::Fly_Dynamic)
        IsOutFielderDivingFail = DPlayerFunc::IsOutfielderDivingFail(*Player);
    // The fumbled kinds lie Catch_Fumble above the plain ones, and Setup_By_Network recognizes a
    // fumble by that offset.
    if (IsFumble) Type = Kind(+Type + +Kind::Catch_Fumble);
}

void DHitCatchInfo::MeasureRun() {
    // -StartPos points from him to the origin, so the side is judged as he faces home. The
    // catcher's is fixed to the front.
    auto side = DPlayerFunc::CalcDirection_WideSide(-StartPos, Player->isLeftHand(), Position - StartPos);
    Dir = Player->DefenseRole() == ePP_C ? DEFENSE_DIRECTION::Front : side.dir;
    CatchAngle = side.angle;

    AverageSpeedOfPlayer = 0;
    if (Time <= 0) return;
    float run = FlatDistance(StartPos, Position);
    float reaction = DDefine::CatchReactionTime + (Player->OnDelay() ? DDefine::Pitcher_Delay : 0);
    // Twelve metres with Time at 2.5 and a reaction of 0.5 make 6 m/s. If the reaction uses up all
    // the time, his dynamic speed stands in, as the division would give no usable speed.
    AverageSpeedOfPlayer = reaction < Time ? run / (Time - reaction) : Player->Dynamic_Speed_By_Dist(run);
    RemainTimeWithBestSpeed = Time - Player->Catch_Reach_Time(Position, HIT_CATCH_SPEED_TYPE::SafeSpeed);
}

void DHitCatchInfo::ChooseMotion() {
    // A missed dive comes first, and its motion then keeps the ordinary selection below from
    // replacing it.
    if (IsOutFielderDivingFail) {
        int dive = Dir == DEFENSE_DIRECTION::ForeHand   ? HitCatchMotion::missedDiveForeHand
                   : Dir == DEFENSE_DIRECTION::BackHand ? HitCatchMotion::missedDiveBackHand
                                                        : HitCatchMotion::missedDiveFront;
        MotionInfo = DHitCatchMotionInfoTBL::GetData(dive).get();
        MotionType = HitCatchMotionType::DYNAMIC_GROUND_HIGH;
        MoveType = HIT_CATCH_MOVE_TYPE::AT_BALL_REACH_TIME;
    }
    if (MotionInfo) return;

    DHitCatchFunc::Motion motion = DHitCatchFunc::SelectMotion(*this);
    MotionType = motion.type;
    // Where no row fits he takes the ball on the run, timed to when it reaches him.
    MotionInfo = motion.info ? motion.info : DHitCatchMotionInfoTBL::GetData(HitCatchMotion::running).get();
    MoveType = motion.info ? motion.move : HIT_CATCH_MOVE_TYPE::AT_BALL_REACH_TIME;
}
}  // namespace Tavo::Mechanism
