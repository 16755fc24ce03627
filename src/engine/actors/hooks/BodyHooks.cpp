// Hooks that any body may have: which part of a state's travel and turn reaches it.
#include "engine/actors/ActorGraphic.h"
#include "engine/actors/hooks/HookSettings.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"

namespace Tavo::Mechanism {
namespace {
// With neither, he is locked in place.
struct MoveByAnimation : PlayerStateMachineBase {
    bool move = true, rotate = true;

    void Read(HookSettings& settings) override { READ_SETTINGS(move, rotate); }
    void OnUpdate(HookCall& call) const override {
        if (move) call.FollowRootPosition();
        if (rotate) call.FollowRootRotation();
    }
};
HOOK(MoveByAnimation)

struct RepositionFootStepStateMachine : PlayerStateMachineBase {
    void OnUpdate(HookCall& call) const override {
        if (call.actor.actorGraphic) call.actor.actorGraphic->RepositionFootStep(false);
        call.FollowRootPosition();
    }
};
HOOK(RepositionFootStepStateMachine)
}  // namespace
}  // namespace Tavo::Mechanism
