/*
 * Plays a fielder's queued acts: given the current time, they write to his position, rotation,
 * head look or animator. Start marks an act that has begun and End one that is over. A turn takes
 * his facing when it begins and not when it is queued, since other acts may have moved him by
 * then. The standing turn and the catch walk queue fresh rotations instead of turning him
 * directly.
 */
#include "engine/fielders/acts/DAct.h"

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/defense/DDefine.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"

namespace Tavo::Mechanism {
namespace {
// From 2 to 2.5, a time of 2.1 gives 0.2. At the end or later the answer is 1 without a division,
// so a turn of no length does not divide by zero.
float ShareOfTurn(float time, float start, float end) { return time < end ? (time - start) / (end - start) : 1; }
Quat Between(Quat from, Quat to, float share) { return Nlerp(from, to, glm::clamp(share, 0.0f, 1.0f)); }

// The rounding of a turn's ends is enough to send him round through its middle.
bool IsNowhere(Quat from, Quat to) { return std::abs(glm::dot(from, to)) > 0.99999f; }

// A thrower keeps his glove side to the target: a wide turn over his throwing side goes the long way round.
bool TurnsLeftToThrow(float angle, bool isLeftHand) {
    // For a right-hander an angle of -90 turns left, while -150 is wide and goes round to the
    // right. For a left-hander 150 goes left instead.
    constexpr float wide = 120;
    if (isLeftHand) return angle < 0 || (angle > wide && angle < 180);
    return angle < 0 && (angle >= -wide || angle <= -180);
}
}  // namespace

bool DActAnimation::Update(DPlayer& player, float time) {
    if (time <= StartTime) return false;
    for (auto [name, value] : Parameter)
        if (name != AniParam::none) player.SetParameter(name, value);
    // The parameters are set first, so that they are in place when the trigger sets off the
    // transition.
    player.SetTrigger(Trigger);
    return Start = End = true;
}

bool DActMove::Update(DPlayer& player, float time) {
    if (time <= StartTime) return false;
    // The first due frame only marks the start. He moves from the next one on, and that is also
    // when a late start position is read.
    if (!Start) return Start = true;
    End = time >= m_EndTime;
    if (m_AtStartTimePos) {
        m_AtStartTimePos = false;
        m_StartPos = player.FootStepPos();
    }
    player.SetPosition(End ? m_EndPos : PositionAt(time));
    return false;
}

// One who accelerates gathers speed for a second, or all the way if it is shorter.
Vec3 DActMove::PositionAt(float time) const {
    float gone = time - StartTime, duration = m_EndTime - StartTime, share = gone / duration;
    Vec3 way = m_EndPos - m_StartPos;
    if (!m_Accel) return m_StartPos + way * share;
    if (duration < 1) return m_StartPos + way * share * share;
    // The one-second climb covers half of what top speed would, so the whole way fits a top speed
    // of its length / (duration - 0.5). For 9 units in 5 seconds that is 2, with 1 covered after
    // one second, 5 after three and 9 at the end.
    float topSpeed = glm::length(way) / (duration - 0.5f);
    float covered = gone < 1 ? gone * Lerp(1.0f, topSpeed, gone) / 2 : (gone - 0.5f) * topSpeed;
    return m_StartPos + Unit(way) * covered;
}

void DActRotation::Update(DPlayer& player, float time) {
    CurTime = time;
    if (StartTime > 0 && time < StartTime) return;
    if (!Start) {
        // vEnd is a point until here and a direction afterward, and fTargetTime turns from a
        // length into a moment, so this block may run only once.
        vEnd = Unit(vEnd - (kind == TurnKind::FixedOrigin ? vOrig : player.FootStepPos()));
        // To face the spot he stands on is no reason to spin round.
        if (fTargetTime < 0 || vEnd == Vec3(0)) return void(End = true);
        fTargetTime += StartTime;
        Start = true;
        Aim(player);
    }
    float share = ShareOfTurn(time, StartTime, fTargetTime);
    if (!bExistMid)
        player.SetRotation(Between(qStart, qEnd, share));
    else
        player.SetRotation(share <= 0.5f ? Between(qStart, qMid, 2 * share) : Between(qMid, qEnd, 2 * share - 1));
    Animator* animator = player.GetActor()->animator();
    if (bExistMid && animator && IsNowhere(qStart, qEnd)) animator->HideTurn(qEnd);
    End = time > fTargetTime;
}

void DActRotation::ReCalcRotate(DPlayer& player) {
    if (!Start || End) return;
    // Starts again from his present facing but keeps fTargetTime, so the rest of the turn has only
    // the time that was left.
    StartTime = CurTime;
    Aim(player);
}

void DActRotation::Aim(DPlayer& player) {
    Vec3 facing = player.forwardVector();
    qStart = LookRotation(facing);
    qEnd = LookRotation(vEnd);
    float angle = CalculateUtility::GetAngleXZ(facing, vEnd);
    bExistMid = (kind == TurnKind::Throw || kind == TurnKind::ReverseThrow) && angle != 0;
    if (!bExistMid) return;
    bool isLeftHand = player.isLeftHand() != (kind == TurnKind::ReverseThrow);
    qMid = LookRotation(CalculateUtility::CalcMidRotPosition(TurnsLeftToThrow(angle, isLeftHand), qStart, qEnd));
}

void DActRotationToBall::Update(DPlayer& player, float time, Vec3 ball) {
    if (!Start) {
        if (StartTime <= 0 || time < StartTime || time > fTargetTime) return;
        qStart = LookRotation(player.forwardVector());
        // The ball's position is taken once, so he does not follow it during the turn.
        qEnd = LookRotation(Flat(ball) - player.FootStepPos());
        Start = true;
    }
    player.SetRotation(Between(qStart, qEnd, ShareOfTurn(time, StartTime, fTargetTime)));
    End = time > fTargetTime;
}

bool DActStandTurn::IsDue(float time) {
    if (time <= StartTime) return false;
    Start = true;
    return time >= RecheckTime;
}

void DActStandTurn::Update(DPlayer& player, float time, Vec3 play) {
    Vec3 foot = player.FootStepPos();
    float angle = CalculateUtility::GetAngleXZ(player.forwardVector(), play - foot);
    bool turns = std::abs(angle) >= DDefine::Stand_Turn_Minimum_Angle;
    RecheckTime = time + (turns ? DDefine::Stand_Turn_Restart_Time : DDefine::Stand_Turn_Recheck_Time);
    if (!turns) return;
    player.SetParameterFloat(AniParam::TurnAngle, angle);
    player.SetTrigger(AniParam::Turn);
    player.AddActRotation(time + DDefine::Stand_Turn_Rotate_StartTime, DDefine::Stand_Turn_Rotate_Duration, foot, play);
}

void DActHeadLook::Update(DPlayer& player, float time, Vec3 ball) {
    if (!Start && time <= StartTime) return;
    Start = true;
    End = time > EndTime;
    HeadLook& look = *player.model()->NewHeadLookComponent;
    look.target = ball;
    look.weight = Weight;
    look.SetEnabled(!End);
}

void DActCatchWalk::Update(DPlayer& player, float time) {
    constexpr float closeEnough = 0.5f, turnTime = 0.1f;
    if (time <= StartTime) return;
    if (!Start) {
        Start = true;
        player.SetTrigger(AniParam::WalkSeq);
    }
    Vec3 foot = player.FootStepPos();
    End = FlatDistance(foot, TargetPos) < closeEnough;
    player.SetParameterFloat(AniParam::InputDirection, -CalculateUtility::GetAngleXZ(-foot, TargetPos - foot));
    player.SetParameterFloat(AniParam::InputMagnitude, End ? 0 : 1);
    if (End) return player.SetParameterBool(AniParam::IsCatchStop, true);
    if (time < RecheckTime) return;
    RecheckTime = time + DDefine::Stand_Turn_Recheck_Time;
    // Renewed at each recheck, because the direction of home changes as he walks.
    player.AddActRotation(time, turnTime, foot, Vec3(0));
}

void DActParameter::Update(DPlayer& player, float time) {
    if (time > StartTime) {
        Start = End = true;
        player.SetParameterFloat(Parameter, ParameterValue);
    } else if (Lerp) {
        // The value glides until StartTime: from 0.25 at a LerpTime of 2 to 0.1 at 3, a time of
        // 2.5 gives 0.175.
        float share = (time - LerpTime) / (StartTime - LerpTime);
        player.SetParameterFloat(Parameter, Mechanism::Lerp(BeforeLerpValue, ParameterValue, share));
    }
}
}  // namespace Tavo::Mechanism
