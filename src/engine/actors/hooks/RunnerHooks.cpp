// The steps of a runner that his plans leave to his motions: off the base, back to it, and the last metres of a run.
#include "engine/actors/hooks/HookSettings.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/field/CalculateUtility.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
// Takes a runner off his base along the lead path: the first motion from the base to
// leadEndPosition, the second on from there by motionDist.
struct PlayerRunnerStateLeadMove : PlayerStateMachineBase {
    bool isSecond = false;
    float motionDist = 0.95f, moveTime = 1;

    void Read(HookSettings& settings) override { READ_SETTINGS(isSecond, motionDist, moveTime); }
    void OnUpdate(HookCall& call) const override {
        RunnerAI* runner = call.aiRunner();
        // Looks at the time before this step, so that the step which crosses moveTime still places
        // him and he isn't left short.
        bool isThere = call.animator.time() - call.delta > moveTime || call.animator.GetBool(AniParam::LeadEnd);
        if (!runner || isThere) return;
        // While his state is Lead, the second motion carries him by its own travel instead of a
        // place on the path.
        if (isSecond && runner->currState() == RunnerState::Lead) return call.FollowRootPosition();
        if (runner->currState() != RunnerState::Wait) return;
        float lead = runner->leadEndPosition, share = call.animator.time() / moveTime;
        // With a lead of 3 and the default settings, half of moveTime puts him at 1.5 in the first
        // motion and at 3.475 in the second.
        float distance = isSecond ? Lerp(lead, lead + motionDist, share) : Lerp(0.0f, lead, share);
        runner->SetPosition(Utility::GetLeadPathPos(runner->currentBase, distance));
    }
};
HOOK(PlayerRunnerStateLeadMove)

// After a while he digs in.
struct PlayerRunnerStateLeadWait : PlayerStateMachineBase {
    float digInterval = 3;

    void Read(HookSettings& settings) override { READ_SETTINGS(digInterval); }
    void OnUpdate(HookCall& call) const override {
        // Once for each stay in the state, since Passes holds for one step.
        if (call.Passes(digInterval)) call.animator.SetTrigger(AniParam::AnimatorEvent);
    }
};
HOOK(PlayerRunnerStateLeadWait)

// Between its two times he goes to his own base, but for distAdjust, which the state's own travel makes up.
struct PlayerRunnerStateLeadReturn : PlayerStateMachineBase {
    // Left at -1, moveTime lets the move begin at once, and moveEndTime stands for the end of the
    // state.
    float moveTime = -1, moveEndTime = -1, distAdjust = 0, moveEndTime_MinimumDist = -1;

    void Read(HookSettings& settings) override {
        READ_SETTINGS(moveTime, moveEndTime, distAdjust, moveEndTime_MinimumDist);
    }
    void OnUpdate(HookCall& call) const override {
        float time = call.animator.time();
        // The motion's own travel carries him before the move and again after it, when it covers
        // the part that distAdjust left open.
        if (time <= moveTime || call.memory.isDone) return call.FollowRootPosition();
        if (!call.memory.hasBegun) {
            call.memory.hasBegun = true;
            // Measured only now, because the travel up to moveTime has changed where he starts
            // from.
            Aim(call);
        }
        float endTime = call.memory.value;
        call.model.SetPosition(Lerp(call.memory.start, call.memory.target, Utility::Ratio(moveTime, endTime, time)));
        call.memory.isDone = time >= endTime;
    }
    void Aim(HookCall& call) const {
        Vec3 start = call.model.GetPosition(), base = Utility::GetBasePos(StartBaseOf(call.actor.playerRole));
        // A negative distAdjust stops him short: 3 from the base with -0.5, he is moved 2.5. From
        // 0.3 away the way would be -0.2, so he goes right to the base and uses
        // moveEndTime_MinimumDist as his end time.
        float way = glm::distance(start, base) + distAdjust;
        call.memory.start = start;
        call.memory.target = way < 0 ? base : Utility::GetAwayPosition(start, base, way);
        call.memory.value = way < 0 ? moveEndTime_MinimumDist : moveEndTime > 0 ? moveEndTime : call.animator.length();
    }
};
HOOK(PlayerRunnerStateLeadReturn)

struct PlayerRunnerCastSetup : PlayerStateMachineBase {
    static constexpr int halfWay = 2, halfWayMirrored = 1;
    int runCastType = 0;
    float castChangeTime = -1;
    bool needMove = false;

    void Read(HookSettings& settings) override { READ_SETTINGS(runCastType, castChangeTime, needMove); }
    void OnEnter(HookCall& call) const override {
        // Only halfWay has a mirrored twin: 2 becomes 1 when bMirror is up, and other types pass
        // unchanged. The flag must be set before this state begins.
        bool isMirrored = runCastType == halfWay && call.animator.GetBool(AniParam::bMirror);
        call.animator.SetInt(AniParam::nCastType, isMirrored ? halfWayMirrored : runCastType);
    }
    void OnUpdate(HookCall& call) const override {
        // A castChangeTime of 0 or less keeps the type for the whole state.
        if (castChangeTime > 0 && call.Passes(castChangeTime)) call.animator.SetInt(AniParam::nCastType, 0);
        if (needMove) call.FollowRootPosition();
    }
};
HOOK(PlayerRunnerCastSetup)

// Over which shoulder he watches a fly ball, and how far round.
struct RunnerHalfWaySetLook : PlayerStateMachineBase {
    void OnEnter(HookCall& call) const override {
        if (!call.aiRunner()) return;
        Vec3 here = call.model.GetPosition(), ball = Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().CatchPos();
        // The angle at the runner between the catch and his target base. Its sign picks the side
        // and its size the blend: 90 degrees gives 0.5, straight behind gives 1.
        float turn = CalculateUtility::GetAngleXZ(ball - here, Utility::GetBasePos(call.aiRunner()->targetBase) - here);
        call.animator.SetBool(AniParam::bMirror, turn < 0);
        call.animator.SetFloat(AniParam::LookDirBlend, std::abs(turn) / 180);
    }
};
HOOK(RunnerHalfWaySetLook)

// The end of a run. Who is out or home then leaves the field.
struct PlayerRunnerRunEnd : PlayerStateMachineBase {
    bool calibrate = false;    // carries him to the base from where his path ends, just when his plan says
    float settleTime = 0.3f;   // how long that takes if the plan has him there already
    bool runsThrough = false;  // the state ends at the base, and the next one goes on from there
    float runsOn = 0;          // how many metres behind the base he comes to a stop
    bool isOutState = false;

    void Read(HookSettings& settings) override {
        READ_SETTINGS(calibrate, settleTime, runsThrough, runsOn, isOutState);
    }
    void OnUpdate(HookCall& call) const override {
        RunnerAI* runner = call.aiRunner();
        if (!runner || !calibrate) {
            call.FollowRootPosition();
            return call.FollowRootRotation();
        }
        float now = Instance::OFFENSE_MANAGER().curTime;
        if (call.memory.isDone) return RunOn(call, Utility::GetBasePos(runner->targetBase));
        // Until then his path still moves him, and a second mover would pull against it.
        if (runner->MoveEndTime() > now) return;

        bool isOnHisWay = !runner->isBaseReach() || runner->currState() == RunnerState::Hold;
        // The time left comes from his plan while he has one to keep; otherwise settleTime counts
        // from the start of this state.
        float rest =
            isOnHisWay && runner->curState() ? runner->curState()->exitTime - now : settleTime - call.animator.time();
        Vec3 base = Utility::GetBasePos(runner->targetBase);
        // Within a metre the direction to the base swings too easily to be worth facing.
        if (!runsThrough && FlatDistance(call.model.GetPosition(), base) > 1) call.model.LookAt(base);
        // Taking this share of what remains makes even steps: with 0.3 seconds left and steps of
        // 0.1, the shares are 1/4, 1/3, 1/2 and 1. Time overrun counts as none left, which puts
        // him on the base.
        call.model.SetPosition(Lerp(call.model.GetPosition(), base, call.delta / (std::max(rest, 0.0f) + call.delta)));
        call.memory.isDone = rest <= 0;
        call.endsState = runsThrough && call.memory.isDone;
    }
    // Slows him evenly to a stop runsOn metres past the base. The speed follows the root of what
    // is left: with runsOn 4 and 1 metre to go, it is 6 * 0.5 = 3. With runsOn 0 nothing is left,
    // so the division isn't reached.
    void RunOn(HookCall& call, Vec3 base) const {
        constexpr float pace = 6;
        const float left = runsOn - FlatDistance(call.model.GetPosition(), base);
        if (left <= 0) return;
        const Vec3 ahead = call.model.GetRotation() * Vec3(0, 0, 1);
        call.model.SetPosition(call.model.GetPosition() + ahead * pace * std::sqrt(left / runsOn) * call.delta);
    }
    void OnExit(HookCall& call) const override {
        RunnerAI* runner = call.aiRunner();
        // Only the client in control may change the runner's state. With runsThrough the run isn't
        // over yet.
        if (!runner || runsThrough || !Instance::OFFENSE_MANAGER().IsMyClientControl()) return;
        if (runner->isOut || isOutState || runner->currentBase == MBaseType::BaseH)
            runner->SetRunnerState(RunnerState::MoveDugOut);
    }
};
HOOK(PlayerRunnerRunEnd)

// For a motion that leaves him facing another way than the next one expects.
struct SetsBodyTransform : PlayerStateMachineBase {
    bool setBodyPosition = true, isForce = false;
    float rotateYAngle = 0;
    RunnerState NextState = RunnerState::Reach;

    void Read(HookSettings& settings) override { READ_SETTINGS(setBodyPosition, rotateYAngle, NextState, isForce); }
    // The two hooks below differ only in when they call this. The body's place is taken over
    // first, then the turn is made, and only if the runner is already in NextState and the hit is
    // no home run, or if isForce is set.
    void Apply(HookCall& call) const {
        if (setBodyPosition) call.model.RepositionFootStep();
        bool isAsPlanned = Instance::INFO_CONTAINER().hitResult != HitResult::Homerun && call.aiRunner() &&
                           call.aiRunner()->currState() == NextState;
        if (isForce || isAsPlanned) call.Turn(rotateYAngle);
    }
};

struct PlayerObjectSetBodyTransform : SetsBodyTransform {
    void OnExit(HookCall& call) const override { Apply(call); }
};
HOOK(PlayerObjectSetBodyTransform)

struct PlayerSetBodyPositionOnEnter : SetsBodyTransform {
    void OnEnter(HookCall& call) const override { Apply(call); }
};
HOOK(PlayerSetBodyPositionOnEnter)
}  // namespace
}  // namespace Tavo::Mechanism
