#pragma once
#include <array>

#include "engine/offense/OffenseTypes.h"

namespace Tavo::Mechanism {
class RunnerAI;
struct RunnerMotionEvent;
struct RunnerMoveEvent;
struct RunnerStateEvent;

// The batter and the three runners, their clock, and the one decision that they are waiting for. AIFunc decides; its
// orders reach the runners through here, and only on the machine that controls the side.
class OffenseManager {
public:
    // Some of the runners, as they were when it was asked for. Empty bases are left out.
    struct Runners {
        std::array<RunnerAI*, 4> list{};
        int count = 0;

        RunnerAI* const* begin() const { return list.data(); }
        RunnerAI* const* end() const { return list.data() + count; }
    };

    float curTime = 0;      // since the pitch was readied
    float hitTime = 0;      // to which the rewind takes the clock back
    float rewindTime = -1;  // up to which the runners then repeat what they did
    int currOutCount = 0;   // as the ball was put in play
    bool isTagupScene = false;
    bool isCatchHold = false;  // nobody may be sent on before the ball is caught or dropped

    void Initialize() { Reset(true); }
    void Reset(bool bTurnEnd);  // false empties the bases too
    void OUpdate();             // one fixed step
    void SetHitRunningDecisionType(RunnerDecisionType type, float delay);
    bool isStealScene() const;

    // Who decides
    bool IsAIControl() const;
    bool IsPlayerControl() const;
    bool IsReplayRecording() const;
    bool IsMyClientControl() const;  // plans are made here, not received

    // The roles
    RunnerAI* GetRunner(int index) const { return index >= 0 && index < 4 ? runnerAI[index] : nullptr; }
    RunnerAI* GetRunner(E_PLAYER_POSITION position) const { return GetRunner(+position - +ePP_BATTER); }
    RunnerAI* batter() const { return runnerAI[0]; }
    RunnerAI* leadRunner() const;  // of those on their way to second, third or home
    Runners all() const { return Between(ePP_BATTER, ePP_RUNNER_3B); }
    Runners allFromThird() const { return Between(ePP_RUNNER_3B, ePP_BATTER); }
    Runners onBase() const { return Between(ePP_RUNNER_1B, ePP_RUNNER_3B); }
    Runners onBaseFromThird() const { return Between(ePP_RUNNER_3B, ePP_RUNNER_1B); }
    void SetRunner(RunnerAI* runner);
    void DestroyRunner(E_PLAYER_POSITION position);
    void ClearRunner(bool includeBatter);
    void RefreshRunnerRole(E_PLAYER_POSITION src, E_PLAYER_POSITION dst);

    // Orders
    void SetBaseRun(RunnerAI* runner, MBaseType targetBase, bool forceRun = false, bool forceAdvance = false);
    void SetBaseReturnRun_OnLead(RunnerAI& runner);
    void SetupRunnerMustReturn();
    void SetReturnRunner(RunnerAI& runner);
    void SetRunnerState(RunnerAI* runner, RunnerState state, float remainTime = 0, bool isForce = false);
    void SetRunnerStateAtPitcherThrow(RunnerAI& runner, bool isForce);
    // That base is taken: whoever follows him there, or was to follow him further, turns back, and so do those behind.
    bool ForceBackRun_PrevRunner(E_PLAYER_POSITION position, MBaseType targetBase);
    void SetEnableRun(bool isEnable, E_PLAYER_POSITION position = ePP_NONE);  // of everybody, without a role
    void SetEnableRun_Throw(E_PLAYER_POSITION playerRole);                    // all but him may go on
    void SetOverrunCheckHurry(E_PLAYER_POSITION position);                    // of the man in front of him

    // Runs that count only once the batter is known to be safe, or out in a way that lets them stand.
    void SetJudgewaitScoreRunner(E_PLAYER_POSITION addPosition);
    E_PLAYER_POSITION GetJudgewaitScoreRunner(int index) const { return JudgewaitScoreRunner.at(index); }
    void ResetJudgewaitScoreRunner(int index = -1);  // all of them, without a slot

    // Who is where. ePP_NONE or none for nobody.
    E_PLAYER_POSITION GetRunnerAheadToBase(MBaseType targetBase) const;
    RunnerAI* NextAhead(E_PLAYER_POSITION position) const;  // in front of him, wherever both are by now
    E_PLAYER_POSITION GetOnBaseRunner(MBaseType targetBase, bool isReach) const;
    RunnerAI* GetRunnerByCurrentTargetBase(MBaseType currBase, bool isJudge = false) const;

    // What happens in the play
    void OnHit();
    void OnRun();  // the batter sets off
    void OnBunt(bool bBunt);
    void OnHitRunnerState(bool bFoul);
    void OnWildPitchRunnerState();
    void OnNotOutRunnerState();
    void RunnerRecord();
    void OnRewind();
    void OnOut(RunnerAI* runner, bool isFlyOut);  // before that out is on the board

    // The plans of the other person, or of a replay
    void SetRunnerState_Network(RunnerAI& runner, const RunnerStateEvent& plan, RunDirection direction);
    void SetRunnerMove_Network(RunnerAI& runner, const RunnerMoveEvent& plan);
    void SetRunnerMotion_Network(RunnerAI& runner, const RunnerMotionEvent& plan);

private:
    Runners Between(E_PLAYER_POSITION first, E_PLAYER_POSITION last) const;
    RunnerAI* NextBehind(E_PLAYER_POSITION position) const;
    RunnerAI* GetRunnerAtHome(bool isJudge) const;
    void SettleWaitingRuns(const RunnerAI& out, bool cancelsRuns, bool isDoublePlay);
    void StopBatterRunner(RunnerAI& batter);

    RunnerDecisionType decisionType = RunnerDecisionType::none;  // none while nothing is armed
    float decisionTime = -1;
    std::array<RunnerAI*, 4> runnerAI{};
    std::array<E_PLAYER_POSITION, 4> JudgewaitScoreRunner{};
};
}  // namespace Tavo::Mechanism
