#include "engine/defense/throwing/DThrowManager.h"

#include "engine/core/Chance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/MPlaySetter.h"
#include "engine/defense/throwing/DBaseDefenseTimeInfo.h"
#include "engine/defense/throwing/DThrowFunc.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"

namespace Tavo::Mechanism {
namespace {
DEFENSE_DIRECTION ThrowingSide(const DThrowInfo& plan, Vec3 facing) {
    Vec3 way = plan.TargetPos - plan.Player->FootStepPos();
    return DPlayerFunc::CalcDirection_WideForeHand(facing, plan.Player->isLeftHand(), way).dir;
}

const DThrowMotionInfo* ThrowMotionOrUsual(int id) {
    auto motion = DThrowMotionInfoTBL::GetData(id);
    return (motion ? motion : DThrowMotionInfoTBL::GetData(DThrowMotionInfoTBL::usual)).get();
}

float DelayAfter(const DThrowMotionInfo* motion) {
    return motion ? motion->DelayTime : DDefine::General_Throw_Delay_Time;
}
}  // namespace

int DThrowInfo::GetFlags() const {
    using namespace D_THROW_FLAG;
    return IsToss * THROW_IS_TOSS | IsCatcherNotoutBlockThrow_L * THROW_NOT_OUT_BLOCK_L |
           IsCatcherNotoutBlockThrow_R * THROW_NOT_OUT_BLOCK_R;
}

void DThrowInfo::ParseFlag(int flags) {
    using namespace D_THROW_FLAG;
    if (flags & THROW_IS_TOSS) IsToss = true;
    if (flags & THROW_NOT_OUT_BLOCK_L) IsCatcherNotoutBlockThrow_L = true;
    if (flags & THROW_NOT_OUT_BLOCK_R) IsCatcherNotoutBlockThrow_R = true;
}

void DThrowManager::Reset() {
    SetupDone = PlayDone = false;
    Info = {};
}

bool DThrowManager::IsAttachBall() const { return !Info.MotionInfo || Info.MotionInfo->IsAttachBall; }
bool DThrowManager::IsGloveThrow() const { return !Info.MotionInfo || Info.MotionInfo->IsGloveThrow; }

void DThrowManager::Begin(DPlayer& thrower, DPlayer& receiver) {
    Reset();
    Info.Player = &thrower;
    Info.TargetPlayer = &receiver;
    Info.TargetPos = receiver.FootStepPos();
    SetupDone = true;
}

void DThrowManager::Setup(const DBaseDefenseTimeInfo& play, bool bOnBaseCatch) {
    constexpr float watchesRunner = 1;
    if (!play.Player || !play.Target) return Reset();
    Begin(*play.Player, *play.Target);
    Info.TargetBase = play.Base;
    Info.IsOnBaseCatch = bOnBaseCatch;
    if (bOnBaseCatch && IsBase(play.Base)) Info.TargetPos = Utility::GetBasePos(play.Base);
    CopyKind(play);

    bool waits = play.FrontDelay > 0;
    Info.Dir = ThrowingSide(Info, play.PlayerOnRunningCatch ? play.RunCatchMoveVector : play.Player->forwardVector());
    if (waits) Info.Dir = DEFENSE_DIRECTION::ForeHand;
    if (play.Base == MBaseType::Relay) Info.Dir = DEFENSE_DIRECTION::Front;
    Vec3 foot = play.Player->FootStepPos();
    float fastest = glm::distance(foot, Info.TargetPos) / DThrowFunc::CalcSpeed(*play.Player, Info.Dir);
    Info.RealReachTime = std::max(fastest, play.GetReachTime() - play.ActionStartTime);
    CalcDetail(Info.RealReachTime, foot);

    Info.MotionInfo = DThrowFunc::SelectMotion(Info, waits);
    Info.WaitTime = play.FrontDelay;
    StartMotionAt(play.StartTime + (Info.MotionInfo ? Info.MotionInfo->BeforeDelay : 0));
    if (Info.IsHold) Info.DelayEndTime += watchesRunner;
    // It goes astray only as it leaves the hand.
    Info.IsThrowWide = play.ThrowError;
    Info.IsThrowBound = play.ThrowBound;
}

void DThrowManager::CopyKind(const DBaseDefenseTimeInfo& play) {
    Info.IsToss = play.Toss;
    Info.IsHold = play.Hold;
    Info.IsCatcherStealThrow = play.CatcherStealThrow;
    if (play.CatcherNotoutBlockThrow) {
        Info.IsCatcherNotoutBlockThrow_L = DDefine::NotOutThrowLeft_Percent >= Chance::field().Int(0, 100);
        Info.IsCatcherNotoutBlockThrow_R = !Info.IsCatcherNotoutBlockThrow_L;
    }
    Info.IsCancelDelay = play.CancelDelay;
    Info.IsAfterRunningCatch = play.PlayerOnRunningCatch;
    Info.IsAfterDivingCatch = play.PlayerOnDivingCatch;
    Info.IsEasyTo1B_SS_3B = play.easyTo1B_SS_3B;
    Info.IsEasyTo1B_P = play.easyTo1B_P;
    Info.IsEasyTo1B_Common = play.easyTo1B_Common;
    Info.LRAngle = play.throwLRAngle;
}

void DThrowManager::StartMotionAt(float time) {
    Info.Time = time;
    Info.BallStartTime = time + (Info.MotionInfo ? Info.MotionInfo->MotionTime : DDefine::General_Throw_Time);
    Info.DelayEndTime = Info.BallStartTime + DelayAfter(Info.MotionInfo);
}

void DThrowManager::Setup_Juggle(DPlayer& thrower, DPlayer& receiver, float startTime) {
    Begin(thrower, receiver);
    Info.TargetBase = MBaseType::Juggle;
    Info.MotionInfo = ThrowMotionOrUsual(DThrowMotionInfoTBL::usual);
    Info.Time = startTime;
    Info.BallStartTime = startTime + DDefine::JuggleDelay;
    Info.DelayEndTime = Info.BallStartTime + DDefine::LoseBallDelay;
}

void DThrowManager::Setup_Rounding(DPlayer& thrower, DPlayer& receiver, float startTime, bool alreadyRounding) {
    Begin(thrower, receiver);
    if (thrower.RoundingType == ROUNDING_TYPE::Outfielder_Running && thrower.isInfielder())
        thrower.RoundingType = ROUNDING_TYPE::Normal;
    int motion = DThrowFunc::SelectRoundingThrowMotion(
        thrower.RoundingType, ThrowingSide(Info, thrower.forwardVector()), thrower.isInfielder(), alreadyRounding);
    Setup_Rounding_Network(thrower, receiver, motion, startTime);
}

void DThrowManager::Setup_Rounding_Network(DPlayer& thrower, DPlayer& receiver, int roundingMotion, float startTime) {
    Begin(thrower, receiver);
    Info.MotionInfo = DThrowMotionInfoTBL::GetData(roundingMotion).get();
    StartMotionAt(startTime);
    Info.RealReachTime = DThrowFunc::RoundingFlightTime(glm::distance(thrower.FootStepPos(), Info.TargetPos));
    Info.IsRounding = PlayDone = true;
}

void DThrowManager::Setup_By_Network(const EventDefenderThrow& message) {
    DPlayer *thrower = dManager.GetDPlayer(message.throwPlayerRole),
            *receiver = dManager.GetDPlayer(message.throwTargetRole);
    if (!thrower || !receiver) return Reset();
    Begin(*thrower, *receiver);
    Info.IsOnBaseCatch = message.bOnBaseCatch;
    Info.TargetPos = message.targetPosition;
    Info.TargetBase = message.targetBase;
    Info.Time = message.fThrowStartTime;
    Info.BallStartTime = message.fBallStartTime;
    Info.RealReachTime = message.fBallReachTime;
    Info.WaitTime = message.WaitTime;
    Info.LHAngle = message.fThrowAngle;
    Info.Speed = message.fThrowSpeed;
    Info.IsThrowWide = message.bThrowWide;
    Info.IsThrowBound = message.bThrowBound;
    Info.IsHold = thrower->State == DEFENSE_STATE_TYPE::PitcherHold;
    Info.MotionInfo = ThrowMotionOrUsual(message.motionParameter);
    Info.DelayEndTime = Info.BallStartTime + DelayAfter(Info.MotionInfo);
    Info.ParseFlag(message.catchMotionParameter);
}

// It comes down to the height of the hand at the target; a low one to the ground, a little before it.
void DThrowManager::CalcDetail(float ballFlyTime, Vec3 start) {
    if (Info.TargetBase == MBaseType::Relay && Info.TargetPlayer) Info.TargetPos = Info.TargetPlayer->FootStepPos();
    if (Info.IsOnBaseCatch && IsBase(Info.TargetBase))
        Info.TargetPos = (Info.IsThrowWide ? Utility::GetBaseThrowWidePos : Utility::GetBasePos)(Info.TargetBase);

    float speedUp = DThrowFunc::halfGravity * ballFlyTime;
    if (Info.IsThrowBound) {
        using namespace DDefine;
        const float landing =
            ballFlyTime * (1 - Chance::field().Float(Throw_OneBound_BoundPos, Throw_OneBound_BoundPos2));
        speedUp = DThrowFunc::halfGravity * landing - start.y / landing;
    } else if (Info.IsHold) {
        speedUp = Chance::field().Float(0.5f, 0.8f);
    }
    SetLaunch(FlatDistance(start, Info.TargetPos) / ballFlyTime + DThrowFunc::SpeedDecrease() * ballFlyTime / 2,
              speedUp);
}

void DThrowManager::CalcDetailEvenSpeed(float reachTime, Vec3 start, Vec3 end, float height) {
    SetLaunch(FlatDistance(start, end) / reachTime,
              DThrowFunc::halfGravity * reachTime + (height - start.y) / reachTime);
}

void DThrowManager::SetLaunch(float speedAhead, float speedUp) {
    Info.Speed = std::hypot(speedAhead, speedUp);
    Info.LHAngle = glm::degrees(std::atan2(speedUp, speedAhead));
}
}  // namespace Tavo::Mechanism
