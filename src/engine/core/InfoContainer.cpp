#include "engine/core/InfoContainer.h"

namespace Tavo::Mechanism {
void InfoContainer::SetHitInfo(Vec3 position, float LH, float LR, float force) {
    hitPos = position;
    LHValue = LH;
    LRValue = LR;
    hitForce = force;
}

void InfoContainer::SetHitBallCatchType(HITBALL_CATCH_TYPE type, HITBALL_CATCH_TYPE firstDecision) {
    hitBallCatchType = type;
    hitBallCatchType_FirstDecision = firstDecision == HITBALL_CATCH_TYPE::None ? type : firstDecision;
}

void InfoContainer::SetWildPitchInfo(Vec3 start, float LH, float LR, float power) {
    wildPitchStartPos = start;
    wildPitchLHDegree = LH;
    wildPitchLRDegree = LR;
    wildPitchPower = power;
}

void InfoContainer::SetIsSteal(StealType steal, bool isOn) {
    if (IsOnBase(+steal)) isSteal[+steal] = isOn;
}

void InfoContainer::SetStealDelayTime(StealType steal, float seconds) {
    if (IsOnBase(+steal)) StealDelayTime[+steal] = seconds;
}

bool InfoContainer::GetIsOverLead(E_PLAYER_POSITION runner) const {
    const int index = +StealOf(runner);
    return IsOnBase(index) && RunnerOverLeading[index];
}

void InfoContainer::SetRunnerOverLead(E_PLAYER_POSITION runner, bool isOn) {
    const int index = +StealOf(runner);
    if (isOn && IsOnBase(index)) RunnerOverLeading[index] = true;
}
}  // namespace Tavo::Mechanism
