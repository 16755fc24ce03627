// The batter's hands, and the places where batter and runners celebrate.
#include "engine/actors/hooks/HookSettings.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "engine/core/CallBackManager.h"
#include "engine/core/Chance.h"
#include "engine/core/Instance.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
void StandOnBase(ActorObject& model, MBaseType base) {
    model.SetRotation(Yaw(0));
    model.SetPosition(Utility::GetBasePos(base));
}

// He takes the bat in his other hand, to wave a runner on or to hold him up.
struct PlayerBatterState_BatOtherHand : PlayerStateMachineBase {
    bool bSafeMotion = false, bWaitMotion = false;

    void Read(HookSettings& settings) override { READ_SETTINGS(bSafeMotion, bWaitMotion); }
    void OnEnter(HookCall& call) const override {
        Instance::CALLBACK_MANAGER().Bat_To_OtherHand();
        call.animator.SetBool(AniParam::ClearBatterBoxSafe, bSafeMotion);
        // Safe wins if both are set, so an entry never leaves both flags up.
        call.animator.SetBool(AniParam::ClearBatterBoxWait, bWaitMotion && !bSafeMotion);
    }
    void OnExit(HookCall& call) const override {
        // Entry cleared the flag that isn't this state's own. If it is up now, it was raised
        // since, and the bat stays in the other hand. A safe motion that finds ClearBatterBoxWait
        // set, for example, doesn't give the bat back.
        bool isClaimed = (!bSafeMotion && call.animator.GetBool(AniParam::ClearBatterBoxSafe)) ||
                         (!bWaitMotion && call.animator.GetBool(AniParam::ClearBatterBoxWait));
        if (isClaimed) return;
        Instance::CALLBACK_MANAGER().Bat_To_MainHand();
        // Reached only when the bat goes back to the main hand; a batter without a runner keeps
        // his parts.
        if (call.aiRunner() && call.aiRunner()->currState() == RunnerState::MoveDugOut)
            call.actor.SwitchBatter2RunnerParts();
    }
};
HOOK(PlayerBatterState_BatOtherHand)

// One leg of the trot, which begins at its base wherever the last one ended.
struct PlayerBatterStateHR : PlayerStateMachineBase {
    MBaseType base = MBaseType::BaseH;
    MCameraType camera = MCameraType::HomeRun_Score1;

    void Read(HookSettings& settings) override { READ_SETTINGS(base, camera); }
    // Forced entries don't come here, so starting this state with Play neither moves him to the
    // base nor changes the camera.
    void OnMachineEnter(HookCall& call) const override {
        StandOnBase(call.model, base);
        Instance::CALLBACK_MANAGER().OnActiveCamera(camera);
    }
};
HOOK(PlayerBatterStateHR)

// Those who wait for him at the plate.
struct PlayerRunnerStateHR : PlayerStateMachineBase {
    // Unlike the trot above, this also places him when the state is forced.
    void OnEnter(HookCall& call) const override { StandOnBase(call.model, MBaseType::BaseH); }
};
HOOK(PlayerRunnerStateHR)

struct PlayerRunnerStateSteal : PlayerStateMachineBase {
    void OnMachineEnter(HookCall& call) const override {
        RunDirection state = call.aiRunner() ? call.aiRunner()->runState() : RunDirection::None;
        // On second he faces home and on third he faces first, across the diamond. In any other
        // case, or without a runner, he keeps his place, but the event and the draw below still
        // follow.
        if (state == RunDirection::OnBase2B || state == RunDirection::OnBase3B) {
            bool isThird = state == RunDirection::OnBase3B;
            call.model.SetPosition(Utility::GetBasePos(isThird ? MBaseType::Base3 : MBaseType::Base2));
            call.model.LookAt(Utility::GetBasePos(isThird ? MBaseType::Base1 : MBaseType::BaseH));
        }
        call.Raise(AnimatorEvent::Type::StealBase);
        int draw = Chance::look().Int(0, 100);
        // A draw of 20 gives 2, 50 gives 3 and 80 gives 1. It is set on entry, so that the next
        // search for a transition can already go by it.
        call.animator.SetInt(AniParam::nEventDetailType, draw < 34 ? 2 : draw < 67 ? 3 : 1);
    }
};
HOOK(PlayerRunnerStateSteal)
}  // namespace
}  // namespace Tavo::Mechanism
