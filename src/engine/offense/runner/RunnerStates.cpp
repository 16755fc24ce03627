// A runner's queue of states, and how each is planned as he enters it.
#include "engine/actors/Actor.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerMotion.h"
#include "engine/offense/runner/RunnerUtility.h"
#include "engine/offense/running/RunnerMove.h"

namespace Tavo::Mechanism {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
// The others follow from the pitch, on both sides of a duel.
bool IsDecided(RunnerState state) { return state >= RunnerState::Returnbase; }

// A steal or a turn leads to Run, and Run to Reach, so one call queues only the next link. A state
// answered with none gets no follow-up from ReserveState.
RunnerState FollowUpOf(RunnerState state) {
    switch (state) {
        case RunnerState::Steal:
        case RunnerState::Turn: return RunnerState::Run;
        case RunnerState::Returnbase:
        case RunnerState::OverLeadReturn:
        case RunnerState::Hold:
        case RunnerState::Run:
        case RunnerState::HalfWayReturn: return RunnerState::Reach;
        default: return RunnerState::none;
    }
}
}  // namespace

void RunnerAI::UpdateState() {
    const RStateInfo* current = curState();
    if (!current) return;
    // Both must hold before he moves on: the exit time has passed and another state is queued. At
    // exactly the exit time, or as the last in the queue, the state just goes on being updated.
    if (current->exitTime >= OFFENSE_MANAGER().curTime || stateList.currIdx == stateList.LastIdx())
        return OnUpdateState();
    ++stateList.currIdx;
    EnterCurrentState(false);
}

void RunnerAI::SetRunnerState(RunnerState newState, float remainTime, bool isForceState) {
    if (!move || (IsDecided(newState) && !OFFENSE_MANAGER().IsMyClientControl())) return;
    if (!isForceState && newState == currState()) return;
    repeatsUntil = -1;  // this is nothing that he did before the rewind
    stateList.RemoveReserveItem();
    // The remaining time dates the entry back: 0.5 at a clock of 12.0 gives 11.5, and
    // AddRunnerState then ends a state that would last longer at 11.5 too.
    AddRunnerState({newState, OFFENSE_MANAGER().curTime - remainTime});
    EnterLastState(isForceState);
}

// It cuts the current state short, unless that is to end before it anyway.
void RunnerAI::AddRunnerState(const RStateInfo& info) {
    const RStateInfo* next = stateList.NextItem();
    if (next && next->state == info.state && next->enterTime == info.enterTime) return;
    RStateInfo* current = stateList.CurrentItem();
    // The second test closes a gap. A last state whose exit was 9 is still current at 10, so its
    // exit moves to 10 when the new one enters then, and RewindRunnerState finds a state for the
    // time between.
    if (current && (current->exitTime > info.enterTime || current->exitTime < OFFENSE_MANAGER().curTime)) {
        current->exitTime = info.enterTime;
        stateList.RemoveReserveItem();
    }
    stateList.push_back(info);
}

void RunnerAI::EnterLastState(bool isForceState) {
    stateList.currIdx = stateList.LastIdx();
    EnterCurrentState(isForceState);
}

void RunnerAI::EnterCurrentState(bool isForceState) {
    if (!actor->isBatter() && !actor->isRunner()) return;
    int entered = stateList.currIdx;
    OnExitState(prevState());
    int param = OnEnterState(currState(), isForceState);
    // An arrival may have sent him on, with a plan of its own, or have ended the play.
    if (stateList.currIdx != entered || !curState()) return;

    bool isStealRun = currState() == RunnerState::Run && prevState() == RunnerState::Steal && !INFO_CONTAINER().isHit;
    bool sendPacket = IsDecided(currState()) && !isStealRun;
    // Until the clock is back at the time of the rewind, the queue still holds the decided states
    // with their plans, so they are neither planned nor sent twice.
    bool isPlannedElsewhere = !OFFENSE_MANAGER().IsMyClientControl() || OFFENSE_MANAGER().curTime < repeatsUntil;
    if (sendPacket && (isPlannedElsewhere || currState() == RunnerState::Reach)) return;

    PlanState(param, isForceState, sendPacket);
    ReserveState(sendPacket);
    // Items gathered while planning must not go out with a later packet.
    if (!sendPacket) return InfoPacketList.clear();
    Send(*curState());
    SendPacket();
}

void RunnerAI::PlanState(int param, bool isForceState, bool sendPacket) {
    // The order matters: the reach motion is chosen and timed from the end of the move. With the
    // clock at 20, a move of 3 and an event motion of 0.5, the state ends at 23.5, unless an
    // arrival motion sets the end itself.
    float moveEnd = OFFENSE_MANAGER().curTime + move->SetMove(currState(), param, isForceState);
    float eventTakes = runnerMotion->SetEventMotion(currState(), param, !sendPacket);
    // Only a lead is there at once when it is forced. A run still has to be run.
    bool isThere = isForceState && currState() != RunnerState::Run;
    RunnerMotion::Arrival arrival = runnerMotion->SetReachMotion(GetMotionCondition(param), moveEnd, isThere);
    stateList.CurrentItem()->exitTime = arrival.duration > 0 ? arrival.actEndTime : moveEnd + eventTakes;
    // The path has to stop where the motion takes over: an arrival that ends at 22.9 and lasts 0.4
    // stops it at 22.5.
    if (arrival.duration > 0)
        move->AddMoveItem(RMoveInfo::StopMove(Vec3(0), arrival.actEndTime - arrival.duration, targetBase));
}

void RunnerAI::ReserveState(bool sendPacket) {
    // This needs the exit time from the plan, since the follow-up enters at that very moment.
    RStateInfo followUp{FollowUpOf(currState()), curState()->exitTime};
    if (followUp.state == RunnerState::none) return;
    AddRunnerState(followUp);
    if (sendPacket && followUp.state == RunnerState::Reach) AddPacketItem(followUp, true);
}

// The other person's runner

void RunnerAI::SetStateByNetwork(const RStateInfo& info) {
    if (!move) return;
    stateList.RemoveReserveItem();
    RStateInfo* current = stateList.CurrentItem();
    if (current && current->state == info.state) {
        current->exitTime = info.exitTime;
        return;
    }
    bool isFirst = !current;
    AddRunnerState(info);
    // If his current state ends before the new one begins, that one waits in the queue for
    // UpdateState. A Reach waits there too, unless the queue was empty.
    if (isFirst || (curState()->exitTime >= info.enterTime && info.state != RunnerState::Reach)) EnterLastState(false);
}

void RunnerAI::SetStateForce_Recv(RunnerState state) {
    if (!move) return;
    float now = OFFENSE_MANAGER().curTime;
    stateList.RemoveReserveItem();
    AddRunnerState({state, now});
    stateList.currIdx = stateList.LastIdx();
    // This bypasses EnterCurrentState, so neither OnExitState nor a reach motion has a part in it,
    // and the exit is the end of the move plus the event motion.
    int param = OnEnterState(state, true);
    float moveEnd = now + move->SetMove(state, param, false);
    stateList.CurrentItem()->exitTime = moveEnd + runnerMotion->SetEventMotion(state, param, false);
    ReserveState(false);
}

// The rewind

void RunnerAI::RecordMotion() {
    if (runnerMotion) runnerMotion->RecordMotion();
}

void RunnerAI::RewindRunner(float atTime) {
    if (!move) return;
    repeatsUntil = OFFENSE_MANAGER().rewindTime;
    // The move goes first, because it tells which base he was heading for then. Update comes last,
    // when move, motions and state all stand at the same time.
    MBaseType target = move->RewindMove(atTime);
    Aim(target == MBaseType::None ? startBase() : target);
    runnerMotion->RewindMotion(atTime);
    RewindRunnerState(atTime);
    Update(atTime);
}

void RunnerAI::RewindRunnerState(float atTime) {
    currentBase = startBase();
    for (int index = 0; index < stateList.Count(); ++index) {
        // The exit time belongs to the next state: of two that meet at 10, the later one is taken
        // for 10. It is only entered again, not planned. A time outside all of them falls to the
        // last state.
        if (atTime < stateList[index].enterTime || atTime >= stateList[index].exitTime) continue;
        stateList.currIdx = index;
        OnEnterState(currState(), true);
        return;
    }
    if (!stateList.empty()) EnterLastState(true);
}
}  // namespace Tavo::Mechanism
