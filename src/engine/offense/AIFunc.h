#pragma once
#include "engine/offense/OffenseTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class RunnerAI;

// What the side at bat decides, and what others want to know of it. It keeps nothing of its own.
namespace AIFunc {
// A batted ball: decisions/HitDecisions.cpp, decisions/CatchDecisions.cpp
HITBALL_CATCH_TYPE Decide_Hit_Catch_Type();  // by the defense's plan
// As the runners read it off the bat.
HITBALL_CATCH_TYPE Hit_Catch_Type_First_Decision(HITBALL_CATCH_TYPE originalType);
bool IsInfieldHit();
void OnHitRunnerState(bool bFoul);
void OnExpectRunnerState();  // the ball is far enough to be read
void OnCatchRunnerState(bool bSuccess);
void OnLoseBallRunnerState();

// The pitch and the pick-off: decisions/PitchDecisions.cpp
void OnEnterPitchAndSteal();
void SetAILeadPosition(MBaseType base);
void OnPitcherThrowMotionStart(bool bHold);
void SetStealState(E_PLAYER_POSITION role, bool isSteal, float delayTime);
void FakeStealAction();
// True when he isn't stealing and so can be given another order. A stealer may be sent back instead.
bool IsStealStopState(RunnerAI* runner, bool isReturnBase);
bool IsStealScene();  // not with two outs and a full count, when everybody runs anyway
void OnThrowEnd();
void SetRunnerLeadReturn();
void ReturnFromLead(RunnerAI& runner);
void OnHold_RunnerSet();
void OnHold_RunnerRun();
void OnHold(MBaseType targetBase);
void OnHold_Error();
bool IsHoldCatchMiss();
bool IsReverseReturnOnHold(const RunnerAI& runner, bool isSteal);

// Bases that are given, and the end of the turn: decisions/AwardedBases.cpp
void OnBaseOnBalls();
void OnHitByPitch();
void OnNotOutRunnerState();
void OnGroundDouble();
void OnHomerun();
void OnHitHomerun();
void OnTurnEnd();  // everybody takes the role of the base that he has reached
bool CheckInningChange();
void OnDugOutMove(bool batter);
void ReactiveCapAndHelmet();
void SwitchBatterToRunnerParts();

// Questions about the runners: decisions/RunnerQueries.cpp
runnerIndex ConvertPositionToRunnerIndex(E_PLAYER_POSITION position);
int GetRunnerCount(RunnerCountType type);
BaseRunnerState GetBaseRunnerState();  // as the turn began: who is out keeps his role until it ends
bool IsEmptyRunner();
bool IsNoRunner_NoBlock();                     // nobody could run on a ball in the dirt
bool IsRunnerOut(E_PLAYER_POSITION position);  // also when there is none
bool IsRunnerTurnEnd();
bool IsDoublePlay();  // somebody has been forced out in this play
MBaseType GetFrontRunnerTargetBase();
RunnerAI* GetBaseAheadRunner(MBaseType targetBase, bool bJudge = false);
float GetRunnerRemainTime(MBaseType targetBase);  // -1 when nobody is going there
void SetRunnerMotionOnThrow(MBaseType targetBase);
struct BangBangPlay {
    int type = 0;  // 0 for none, 1 to 3 a short tag, 4 to 6 a long one
    RunnerAI* runnerToH = nullptr;
};
BangBangPlay IsBangBangPlayAtHomeTag(MBaseType base, bool throwWide, float remainThrowTime);

// How long a run takes: running/RunTimes.cpp
float CalcRunnerSpeed(const RunnerAI* runner);  // 0 without one
// -1 without a runner. On a curve he answers for the leg that he is on, or with isNextBase for a whole leg.
float CalcExpectedRunTime(const RunnerAI* runner, Vec3 startPos, Vec3 endPos, bool isNextBase = false);
float GetAccelMoveDist();
float GetAccelFirstSpeed();
float GetNextBaseDefenseExpectTime(MBaseType targetBase);
Vec3 CalcHalfwayPosition(const RunnerAI& runner);
constexpr Vec3 GetBatterComparePos() { return {4.3f, 0, 3.5f}; }  // where a batter joins the line to first

// May he go? Races against the defense: decisions/RunTests.cpp
bool IsEnableUseAI();  // otherwise only the user's orders send a runner who needn't go
bool IsEnableAIRunCheck();
bool IsBallLoose();                         // dropped or thrown away, and nobody has it yet
bool IsEnableRunDefault(RunnerAI& runner);  // beyond the base that he is running to
bool IsEnableRunOnReach(const RunnerAI& runner);
bool IsEnableRunGroundBall(const RunnerAI& runner, bool isHitTime);
bool IsEnableRunWildPitch(const RunnerAI& runner);
bool IsEnableRunFlyBall(const RunnerAI& runner, bool isNextRunner);
bool IsEnableRunThrow(RunnerAI& runner);  // turns him back if the throw would beat him
void TurnBackFromThrow(MBaseType targetBase);
bool CheckNextBase(const RunnerAI& runner);
bool IsOverrunCancel(const RunnerAI& runner, MBaseType nextBase);
bool IsEnableRun2TargetBase(E_PLAYER_POSITION position, MBaseType targetBase, bool bAdvance);  // never two on a base

// The user's base buttons: decisions/ManualOrders.cpp
void IsEnableRunManual(MBaseType targetBase, bool isAdvance);
bool WouldRunManual(MBaseType targetBase, bool isAdvance);  // somebody would obey it now
bool IsBoundFor(const RunnerAI& runner, MBaseType base);    // he runs there, or means to round the base before it
RunnerAI* WhoIsNextTo(MBaseType targetBase);                // whom an order means, also before he can obey it

// Does his arrival count, and his run? decisions/BaseReach.cpp
bool CheckValidBaseReach(bool isForce, bool isOut);  // true when the rules settle it and nobody judges
bool IsValidBaseReach(RunnerAI& runner);
bool IsValidScore(MBaseType runnerBase, bool runnerOut);
bool IsValidScore(E_PLAYER_POSITION position);
void Verify_CompleteRunner();
void Verify_NotScore_OnRunnerOut(bool isForce);

// The batter in his box: batter/BatterSteps.cpp
void SetBatterHitStep(batter_hitstep hitstep, bool rewind = false);
void UpdateBatterHitStep();
float GetTimeToContact();  // from the start of a swing or a bunt
float GetHitStepTime(batter_hitstep step, batter_swing swingType, bool bBunt, bool isLeft);
float GetHitStepSectionTime(batter_hitstep start, batter_hitstep end, batter_swing swingType, bool bBunt, bool isLeft);
float GetSwingTime(batter_swing swingType, bool isLeft);
struct SwingMotion {
    batter_swing swingType = batter_swing::none;
    strikezoneArea zoneType = strikezoneArea::mid_center;
};
SwingMotion GetSwingMotion(bool isBunt, Vec3 hitPos);
void SetBatterNotOut();
void SetBatterOnHomeSteal();
void SetBatterOnWildPitch();
void SetBatterSafeSign_WildPitch();

// The catcher behind him, and how fielders turn into a run: batter/CatcherMotions.cpp
CATCHER_SIGN_TYPE GetCatcherSignType();
struct CatcherCatchMotion {
    int nMotion = 0;             // the nearest cell of the zone
    int nMotionEx = 0;           // the same, or a reach or block outside of it
    float xRate = 0, yRate = 0;  // 0 to 1 across the zone
};
CatcherCatchMotion GetCatcherCatchMotion(Vec3 pos);
Vec2 GetCatcherCatchPlace(Vec2 rate);            // the way back: in the plane of the plate
float GetCatcherCatchMotionTime(int nMotionEx);  // in seconds
Vec2 GetFramingRate(float rateX, float rateY);
bool CalcWildPitchCatcherBlock();
float GetRunStartRotateDelay(E_PLAYER_POSITION role, int runType);
float GetRunStartRotateDuration(int runType);
}  // namespace AIFunc
}  // namespace Tavo::Mechanism

namespace Match {
namespace AIFunc = Tavo::Mechanism::AIFunc;
}
