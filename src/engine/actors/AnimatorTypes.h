#pragma once
#include <string_view>

#include "runtime/base/Enum.h"

namespace Tavo::Mechanism {
// All that the game can tell a body's animator. A prefix gives the kind: bool, n or i integer, float, trigger.
// clang-format off
ENUM(AniParam, none,
     // Pitcher and catcher
     PitcherWait, bPitcherThrow, bPitcherHold, bHit, nPitcherThrowType, PitchMotionSpeed, PRewind, bHomerunDerbyMode,
     tSituationP, tSituationC, tSituationD, SituationType, SituationDetailType,
     CatcherSign, CatcherSignType, bCatcherCatch, bCatcherCatchEnd, CatcherCatchType, CatcherCatchDetailType,
     CatcherCatchReadyTrigger, CatcherCatchReadyX, CatcherCatchReadyY, CatcherCatchTrigger, CatcherCatchX, CatcherCatchY,
     CatcherCatchFramingStart, CatcherCatchFramingEnd, CatcherFramingX, CatcherFramingY, CatcherCatchEndMotionSpeed,
     CatcherMultiplier, StandUp,
     // Fielders
     LeftHand, Infielder, Idle, DefenseReady, DefenseReadyType, Run, RunType, RunWatchFront, RunStop, RunStopType,
     IsCatchStop, Turn, TurnAngle, ShouldRotate_OnExit, CallPlay, CallPlayType, CatchWait,
     HitCatch, HitCatchType, HitCatchToEndMotion, LineDriveMotionSpeed, CatchEnd, CatchEndType, Juggle,
     Throw, ThrowType, WaitForThrow, RelayReady, RoundingReady, ThrowCatch, ThrowCatchType, ThrowCatchToEndMotion,
     BaseStep, BaseStepType, TagReady, TagAction, TagType, TagNeed, TagEndAct, GoDugOut, GoDugOutType,
     StartWalk, StopWalk, WalkSeq, InputDirection, InputMagnitude, Inside,
     // Batter and runners
     tCurrBatter, tEvent, bLeft, bOut, nEventType, nEventDetailType, tRunnerArrive, Advance, bMirror,
     bBunt, bReady, nHitStep, nStrikeZone, nSwing, nBatterValue, fHitBlendX, fHitBlendY, NotOut,
     ClearBatterBoxSafe, ClearBatterBoxWait, nCastType, nRunnerEventValue, nEndType, LookDirBlend, LeadEnd, AnimatorEvent,
     EventMotion, EventMotionParam, EventMotionDetail, ReachMotion, ReachMotionParam, ReachMotionDetail,
     // Umpires
     tSO, tStrike, tBall, tFoul, tHit, tOut_Normal, tOut_Dynamic, tSafe_Normal, tSafe_Dynamic, tMove, bMoveComplete,
     tFly_Out, tLeft_Turn_1B3B, tRight_Turn_1B3B, tLeft_Turn_HB, tRight_Turn_HB, tHB_Turn, tHB_WildPitch_Left,
     tHB_WildPitch_Right, tFoul_Common, tFoul_1B, tFoul_3B, tFair_1B, tFair_3B, t2B_Turn_Ready, fTurn_Angle, tTurn_Angle,
     tThrow_2B_Inside, tThrow, tReady, tReady_Stand, tWalk, tInningEnd, iInningEndRand, bThrow,
     // Cuts
     Directing,
     Max)
// clang-format on

// The three sets of states. Each is the first word of its states' paths.
ENUM(AnimatorController, None, DEFENDER, ATTACKER, JUDGEMENT, Max)

// A state of the animator, by its path in AnimatorState.csv. A path that is written out costs nothing at run time.
struct AniState {
    int hash = 0;

    constexpr AniState() = default;
    constexpr explicit AniState(int hash) : hash(hash) {}
    consteval AniState(const char* path) : hash(Of(path).hash) {}

    static constexpr AniState Of(std::string_view path) {
        uint32_t mixed = 2166136261u;
        for (char letter : path) mixed = (mixed ^ uint8_t(letter)) * 16777619u;
        return AniState(int(mixed));
    }
    bool operator==(const AniState&) const = default;
};

ENUM(pitcher_pitchform, both, set_position, wind_up)
}  // namespace Tavo::Mechanism
