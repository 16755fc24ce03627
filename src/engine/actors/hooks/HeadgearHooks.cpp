// Caps and helmets that come off. Where nobody is drawn, none does.
#include "engine/actors/ActorGraphic.h"
#include "engine/actors/AdditionalObjectManager.h"
#include "engine/actors/MovingPartsObject.h"
#include "engine/actors/hooks/HookSettings.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "engine/core/Chance.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "runtime/object/Stage.h"

namespace Tavo::Mechanism {
namespace {
// What all lost headgear shares: TakeOff swaps the worn piece for a loose one, and KeepOff hides
// the worn one in the steps after. The method held in show decides which piece of the body is
// meant.
struct LosesHeadgear : PlayerStateMachineBase {
    using Show = void (ActorGraphic::*)(bool);
    Show show;

    explicit LosesHeadgear(Show show) : show(show) {}

    // The caller must have checked actorGraphic, which is used here without a test, and then tells
    // the returned object how to leave him.
    MovingPartsObject& TakeOff(HookCall& call) const {
        SceneObject& piece = Stage::Create("HelmBounce");
        Instance::ADDITIONAL_OBJECT_MANAGER().AddToList(&piece);
        piece.SetRotation(call.model.GetRotation());
        ActorGraphic& graphic = *call.actor.actorGraphic;
        graphic.DressLooseHeadgear(piece);
        (graphic.*show)(false);
        graphic.ActiveHair(true);
        call.memory.isDone = true;
        return *piece.Add<MovingPartsObject>();
    }
    void KeepOff(HookCall& call) const {
        // Repeated in each step, so that the piece goes again if anything dresses the body anew.
        // After a flush it is left alone.
        if (call.memory.isDone && call.actor.actorGraphic && !Instance::ADDITIONAL_OBJECT_MANAGER().Flushed())
            (call.actor.actorGraphic->*show)(false);
    }
};

struct DropsHeadgear : LosesHeadgear {
    float percent;
    Vec3 DropPos{0};
    float MomentumZ = 0, Delay = 0;

    DropsHeadgear(Show show, float percent) : LosesHeadgear(show), percent(percent) {}

    void Read(HookSettings& settings) override { READ_SETTINGS(DropPos, MomentumZ, Delay); }
    void OnEnter(HookCall& call) const override {
        // The chance is drawn once on entry, not in each step: a percent of 30 gives 0.3. Who has
        // already lost his headgear doesn't draw at all.
        call.memory.hasBegun =
            call.actor.actorGraphic && !call.actor.HelmetDrop && Chance::look().Chance(percent / 100);
    }
    void OnUpdate(HookCall& call) const override {
        if (call.memory.hasBegun && call.actor.actorGraphic && call.Passes(Delay)) {
            call.actor.HelmetDrop = true;
            // DropPos is added along the world's axes, while the push follows his facing; a
            // negative MomentumZ sends the piece backwards.
            TakeOff(call).DirectDetach(call.model.GetFootStepPos_YZero() + DropPos, call.model.forward() * MomentumZ);
        }
        KeepOff(call);
    }
};

struct DropCatcherHelm : DropsHeadgear {
    DropCatcherHelm()
        : DropsHeadgear(&ActorGraphic::ActiveCatcherHelmet, DDefine::Motion_Catcher_Helmet_Drop_Percent) {}

    void OnUpdate(HookCall& call) const override {
        // The shared OnUpdate moves nobody. The catcher's travel comes first, so that the helmet
        // falls from where this step has put him.
        call.FollowRootPosition();
        DropsHeadgear::OnUpdate(call);
    }
};
HOOK(DropCatcherHelm)

struct DropDefenderCap : DropsHeadgear {
    DropDefenderCap() : DropsHeadgear(&ActorGraphic::ActiveDefenderCap, DDefine::Motion_Defender_Cap_Drop_Percent) {}
};
HOOK(DropDefenderCap)

struct DropRunnerHelmet : DropsHeadgear {
    DropRunnerHelmet() : DropsHeadgear(&ActorGraphic::ActiveRunnerHelmet, DDefine::Motion_Runner_Helmet_Drop_Percent) {}
};
HOOK(DropRunnerHelmet)

// The catcher pulls his mask off and flings it behind him.
struct AttchHelmToHand : LosesHeadgear {
    float TakeTime = 0, DropTime = 0.4f, MomentumZ = -0.5f;

    AttchHelmToHand() : LosesHeadgear(&ActorGraphic::ActiveCatcherHelmet) {}

    void Read(HookSettings& settings) override { READ_SETTINGS(TakeTime, DropTime, MomentumZ); }
    void OnEnter(HookCall& call) const override {
        // OnUpdate asks for a TakeTime above 0, so the mask is pulled either here or there, not
        // twice.
        if (TakeTime <= 0) Pull(call);
    }
    void OnUpdate(HookCall& call) const override {
        call.FollowRootPosition();
        if (TakeTime > 0 && call.Passes(TakeTime)) Pull(call);
        KeepOff(call);
    }
    void Pull(HookCall& call) const {
        // No chance is drawn here, and HelmetDrop is neither asked nor set.
        if (call.actor.actorGraphic) TakeOff(call).SetAttachTo(call.model.throwHand(), DropTime, MomentumZ);
    }
};
HOOK(AttchHelmToHand)
}  // namespace
}  // namespace Tavo::Mechanism
