#pragma once
#include "engine/core/EngineTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
ENUM(OFFENSE_EVENT_TYPE, None, Reset, EnterPitchAndSteal, CalcRunnerLead, PitcherThrowMotionStart, EnterThrow,
     RunnerWait, Pitching_End, BatterWait, PressBunt, ReleaseBunt, BatterHitCancel, WildPitch, BaseOnBalls, HitByPitch,
     ThrowEnd, BatterHit, Hit, HitRewind, ChangeBatter2Runner, OnBaseOut, OnBaseSafe, HomeRun, GroundDouble, FrameStep,
     FixedStep, ClearRunner, DeactiveRunner, TurnEnd, ChangeInning, StrikeOut, OnFlyOut, NotOut)
ENUM(DEFENSE_EVENT_TYPE, None, Setup, Clear, Reset, SetFormation, Catcher_Camera_Parts_Set, PitcherThrowWait, HoldBase,
     Ready2Hit, PitcherThrowMotionStart, PitcherThrowBall, PitcherHoldMotionStart, PitcherThrowEnd, RunnerSteal,
     Pitching_Catcher_Catch_Ready, Pitching_Catcher_Return, StrikeOut, WildPitch, Hit, Hit_Defense_Setup, HitRewind,
     RunnerRun, RunnerArrive, HomeRun, DefenseBase, FrameStep, FixedStep, Hit_Pitcher_Reaction, NotOut_Blocked,
     NotOut_WildPitch)
ENUM(JUDGE_EVENT_TYPE, Setup, Reset, PitcherThrowWait, WildPitch, Hit, HitRewind, HoldBase, Steal, HomeRun, FixedStep,
     BaseJudgement, TurnResult, InningEnd, DeActive)
ENUM(DEFENSE_REWIND_TIMING, None, Timing_Pitcher_Throw, Timing_Ball_Hit)

// The one door through which the ball game hears what happened in the match. Events are handled at once.
class EventManager {
public:
    static constexpr int noParam = -1;

    void OnEvent_Offense(OFFENSE_EVENT_TYPE eventType, int param = noParam);
    void OnEvent_Defense(DEFENSE_EVENT_TYPE eventType, int param = noParam);
    void OnEvent_Judgement(JUDGE_EVENT_TYPE eventType, MBaseType base = MBaseType::None, bool isOut = false);
    void OnEvent_Judgement(JUDGE_EVENT_TYPE eventType, E_PLAYER_POSITION runner,
                           bool isOut);  // at the base he is after

    struct Control {
        bool isMine = false;  // decided on this machine
        bool isAI = false;
        bool isAuto = false;  // the user leaves the running or throwing to the computer
    };
    void OnSetup_ControlType(Control defense, Control offense);
    void OnAttachBall2Hand();

    Vec3 parameterVector{0};  // where the pitch is aimed, for the defense's PitcherThrowMotionStart
};
}  // namespace Tavo::Mechanism

namespace Match {
using Engine::OFFENSE_EVENT_TYPE, Engine::DEFENSE_EVENT_TYPE, Engine::JUDGE_EVENT_TYPE;
}
