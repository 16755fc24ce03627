#pragma once
#include <memory>
#include <variant>

#include "engine/offense/RunnerPlans.h"
#include "engine/offense/runner/RunnerList.h"

namespace Tavo::Mechanism {
class Actor;
class ActorObject;
class BatterMotion;
class RunnerMotion;
class RunnerMove;
struct RReachMotionCondition;
enum class ActorAttributeType : int;

// The batter or a runner. Each order that he gets becomes a timed plan of states, moves and motions, which he carries
// out step by step. A new order replaces his future, never his past: the rewind needs that.
class RunnerAI {
public:
    RunnerAI();
    ~RunnerAI();

    Actor* actor = nullptr;
    // Without a body he has none of these and no states: only his bases and flags.
    std::unique_ptr<RunnerMove> move;
    std::unique_ptr<RunnerMotion> runnerMotion;
    std::unique_ptr<BatterMotion> batterMotion;

    MBaseType currentBase = MBaseType::None;  // the last that he touched
    MBaseType calledBase = MBaseType::None;   // the last that he was seen to touch where the calls are made
    MBaseType targetBase = MBaseType::None;
    MBaseType reserveBase = MBaseType::None;  // beyond the target when he means to round it
    float leadEndPosition = 0;                // metres off his base; 0 until it is set
    bool isOut = false;                       // by SetOut
    bool isScore = false;
    bool isMustReturn = false;       // to his start base
    bool isEnableRun = true;         // he may still be sent on
    bool isHeldByUser = false;       // sent back by hand: only another order sends him on
    bool overrunCheckForce = false;  // the runner behind needs to know now whether he will go on
    bool isJudgeResultWait = false;  // his arrival means nothing until the ball is caught or dropped

    void Initialize(Actor* actor);
    void Reset();
    void Update(float curTime);
    void SetActive(bool active);

    // Who he is
    Actor* GetActor() const { return actor; }
    ActorObject* model() const;
    E_PLAYER_POSITION playerRole() const;
    bool isBatter() const { return playerRole() == ePP_BATTER; }
    RunnerAI* runnerAhead() const;  // who began the play on the next base
    bool isLeftHand() const;
    float GetAttrib(ActorAttributeType type) const;

    // His bases
    MBaseType startBase() const { return StartBaseOf(playerRole()); }
    // Unforced, a base beyond the one that he is running to is only reserved, and he never goes behind his start.
    void SetTargetBase(MBaseType base, bool bForce = false);
    void SetNextBase(MBaseType base);
    void ClearBaseInfo(MBaseType base) { currentBase = calledBase = targetBase = reserveBase = base; }
    void SetOut(bool out);

    // How things stand with him
    RunDirection runState() const;
    bool isAlive() const { return !isOut && !isScore; }
    bool isAdvance() const { return currentBase < targetBase; }
    bool isRunning() const;    // to a base or back to one
    bool isRunningOn() const;  // to second, third or home
    bool isBaseReach() const;
    bool isForce() const;
    bool IsForcedFromBehind() const;  // everybody from the batter on is after the next base
    bool isBaseCatchOutState() const { return isForce() || isMustReturn; }  // no tag is needed
    bool isStealFlagged() const;
    bool isSteal() const;  // and on his way, with no fair ball in play
    bool isOverLead() const;
    bool ForceSafeSign() const;  // he has only just arrived
    bool LinearMoveCheck() const;

    // Where he is
    Vec3 GetPosition() const;
    Vec3 GetFootStepPos() const;
    void SetPosition(Vec3 position);
    void LookAt(Vec3 point);
    RMoveType GetMoveType() const;
    bool curvedMove() const { return GetMoveType() == RMoveType::Curve; }
    float MoveEndTime() const;
    float moveRemainTime() const;    // these three are -1 when there is none
    float motionRemainTime() const;  // until his next motion
    float GetRunSpeed() const;
    void SetStopMove(MBaseType target);
    void ApplyThrowMotion();  // a throw is coming to his base
    void ChangeReachTime(float time);

    // His lead
    void SetLeadPosition(float position, bool isTool = false);
    RunnerLead CheckSecondLead() const;
    void SetRunnerOnLeadPos();  // as far as he goes with the pitch

    // His states: RunnerStates.cpp. A state is dated remainTime before now; only with force is it entered twice.
    void SetRunnerState(RunnerState newState, float remainTime = 0, bool isForceState = false);
    const RStateInfo* curState() const { return stateList.CurrentItem(); }
    RunnerState currState() const { return curState() ? curState()->state : RunnerState::Wait; }
    RunnerState prevState() const { return stateList.PrevItem() ? stateList.PrevItem()->state : RunnerState::none; }
    void RemoveReserveState() { stateList.RemoveReserveItem(); }
    void RecordMotion();
    void RewindRunner(float atTime);

    // The other person of a duel
    using PlanItem = std::variant<RStateInfo, RMoveInfo, RMotionInfo>;
    void AddPacketItem(const PlanItem& info, bool first = false);
    void SendPacket();
    void Send(const PlanItem& info) const;  // at once, ahead of what has been gathered
    void SetStateByNetwork(const RStateInfo& info);
    void SetStateForce_Recv(RunnerState state);

private:
    void Aim(MBaseType base);  // his target and what he has reserved
    bool IsForcedOn() const;  // to the base that he is running to
    RunnerLead SecondLeadBySpeed() const;
    static float SecondLeadDistance(RunnerLead lead);
    void EnsureLead();
    void StandAtLead(float beyondFirstLead = 0);
    RReachMotionCondition GetMotionCondition(int param) const;

    void UpdateState();
    void AddRunnerState(const RStateInfo& info);
    void EnterLastState(bool isForceState);
    void EnterCurrentState(bool isForceState);
    void PlanState(int param, bool isForceState, bool sendPacket);
    void ReserveState(bool sendPacket);
    void RewindRunnerState(float atTime);

    // What the states do: RunnerActions.cpp. An entry answers which variant of its move and motions he takes.
    int OnEnterState(RunnerState state, bool isForceState);
    void OnUpdateState();
    void OnExitState(RunnerState state);
    int OnEnterLead(bool isForceState);
    void OnEnterOverLead(bool isForceState);
    int OnEnterHold();
    void OnEnterRun();
    void OnEnterReach();
    void OnEnterReach_ByPacket();
    void TouchBase();
    bool RunOnFromBase();
    void PullUp();
    void CheckOverrun();
    void TryForMore();
    void ReserveOverrun();

    bool wasForcedOut = false;
    bool aiOverrunCheck = false;  // he hasn't yet made up his mind about the base after this one
    float repeatsUntil = -1;      // after a rewind: up to then his states have their plans already
    RunnerList<RStateInfo> stateList;
    std::vector<PlanItem> InfoPacketList;
};
}  // namespace Tavo::Mechanism
