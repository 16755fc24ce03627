/*
 * Turns plain requests such as run, stop and turn into acts on a fielder's timeline, and works out
 * the numbers those acts need. Run, RunStop and Turn each add one act at a given start time;
 * RunStartTurn builds on Turn, with delay and facing taken from the run type. Beside, FastRunType
 * and GetHustleCatchParameter only compute and leave the timeline alone. RemoveCatchEndBehaviour
 * goes the other way and takes acts back.
 */
#include "engine/fielders/acts/DActFunc.h"

#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism::DActFunc {
void Run(DPlayer& player, float start, int runType) {
    player.AddActAnimation(start, AniParam::Run, {AniParam::RunType, runType});
}

void RunStop(DPlayer& player, float start, int stopType) {
    player.AddActAnimation(start, AniParam::RunStop, {AniParam::RunStopType, stopType});
}

void Turn(DPlayer& player, float start, float duration, Vec3 target, TurnKind kind) {
    player.AddActRotation(start, duration, player.FootStepPos(), target, kind);
}

// Rotates the line from his feet to the target about his feet, so the distance is kept. The sign
// flips for a left-hander: 90 becomes -90, and callers can use one angle for both hands.
Vec3 Beside(const DPlayer& player, Vec3 target, float degrees) {
    Vec3 foot = player.FootStepPos();
    return foot + CalculateUtility::RotateVectorToAngle(target - foot, player.isLeftHand() ? -degrees : degrees);
}

// Home plate is the origin, so the negated foot position is the direction from him to the plate.
int FastRunType(DPlayer& player, Vec3 target) {
    return DPlayerFunc::GetDirectionalRunType(player, DEFENSE_RUN_TYPE::Fast, target, -player.FootStepPos());
}

void RunStartTurn(DPlayer& player, float start, int runType, Vec3 target) {
    Turn(player, start + AIFunc::GetRunStartRotateDelay(player.DefenseRole(), runType), DDefine::Run_Rotate_Duration,
         DPlayerFunc::GetRotateTarget_ByRunType(runType, player.isLeftHand(), player.FootStepPos(), target));
}

int GetHustleCatchParameter(float height, float distance, DEFENSE_DIRECTION direction) {
    struct Lunges {
        int low, middle, high, dive;
    };
    // The front set has no dive and leaves it at zero; the isFront test below keeps that zero from
    // being returned.
    constexpr Lunges foreHand{90001, 90002, 90003, 90004}, backHand{90005, 90006, 90007, 90008}, front{112, 102, 90101};
    bool isFront = direction == DEFENSE_DIRECTION::Front;
    const Lunges& lunges = isFront ? front : direction == DEFENSE_DIRECTION::ForeHand ? foreHand : backHand;
    // Height is tested before distance, so a ball that is both high and far gets the high lunge,
    // not the dive.
    if (height >= DDefine::Hustle_High_Height) return lunges.high;
    if (!isFront && distance >= DDefine::Hustle_Diving_Dist) return lunges.dive;
    return height < DDefine::Hustle_Low_Height ? lunges.low : lunges.middle;
}

void RemoveCatchEndBehaviour(DPlayer& player) {
    Instance::DEFENSE_MANAGER().FIELD_FORMATION_MANAGER().RemoveReserveCatchEndBehaviour(&player);
    player.ClearRotation(false);
    // A trigger may be set already or still wait in an act. Both are cleared, since a waiting act
    // would set it again later.
    for (AniParam trigger : {AniParam::CatchEnd, AniParam::StopWalk, AniParam::Turn}) {
        player.ResetTrigger(trigger);
        player.RemoveActAnimation(trigger);
    }
    player.RemoveStandAndTurn();
}
}  // namespace Tavo::Mechanism::DActFunc
