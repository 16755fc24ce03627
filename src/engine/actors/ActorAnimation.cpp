/*
 * Ties an actor to the animator on his body and brings it into the right states. Setting takes a
 * setter, whose controller Refresh loads before the setter replaces single motions; Reset then
 * puts the animator back to waiting between plays, by role. Parameters and triggers go through
 * AniParamFunc and are lost on an inactive body, while forced states, speed and controller reach
 * the animator directly.
 */
#include "engine/actors/ActorAnimation.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/actors/Animator.h"
#include "engine/core/EventManager.h"
#include "engine/core/Instance.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism {
ActorAnimation::ActorAnimation(Actor& actor) : actor(actor), animator_(actor.model->gameObject->GetOrAdd<Animator>()) {}

// The animator belongs to the body and may outlast this object, so it must let go of the actor
// here.
ActorAnimation::~ActorAnimation() {
    if (animator_) animator_->SetActor(nullptr);
}

AnimatorEvent& ActorAnimation::AnimEvent() {
    static AnimatorEvent events;
    return events;
}

void ActorAnimation::Setting(ISetter* setter) {
    setter_ = setter;
    if (!setter) return;
    setter->SetActor(&actor);
    Refresh(setter->isRefresh());
}

// False means that there was no animator or controller to use, or that the setter's
// ReplaceAnimation said so. With the same controller already loaded and no force it returns true
// and leaves the running state alone.
bool ActorAnimation::Refresh(bool force) {
    AnimatorController controller = setter_ ? setter_->FindSrcAnimator() : AnimatorController::None;
    if (!animator_ || controller == AnimatorController::None) return false;
    if (!force && animator_->controller() == controller) return true;
    ResetStateMachine();
    animator_->SetController(controller);
    return setter_->ReplaceAnimation();
}

void ActorAnimation::ResetStateMachine() {
    AniParamFunc::ClearTriggers(&actor);
    if (animator_) animator_->SetActor(&actor);
}

void ActorAnimation::Reset() {
    if (actor.isDefender()) ResetDefence();
    if (actor.isBatter() || actor.isRunner()) ResetOffense();
}

void ActorAnimation::ResetDefence() {
    using enum AniParam;
    if (actor.dPlayer) actor.dPlayer->Reset(true);
    if (!actor.isPitcher() && !actor.isCatcher()) return AniParamFunc::SetTrigger(&actor, Idle);

    // Booleans can be cleared with SetInt too, as AniParamFunc hands both kinds on as floats.
    for (AniParam param : {SituationType, SituationDetailType, CatcherCatchType, CatcherCatchDetailType,
                           nPitcherThrowType, bPitcherThrow, bHit, bCatcherCatch, bCatcherCatchEnd})
        AniParamFunc::SetInt(&actor, param, 0);
    AniParamFunc::ResetTrigger_Defense(actor.playerRole);
    if (actor.isCatcher()) return ForcePlayAnimation("DEFENDER.CATCHER.C_WAIT.HD_wait");

    // With no runner counted the pitcher winds up; from one runner on he pitches from the set
    // position.
    bool areBasesEmpty = AIFunc::GetRunnerCount(RunnerCountType::normal) < 1;
    auto form = areBasesEmpty ? pitcher_pitchform::wind_up : pitcher_pitchform::set_position;
    AniParamFunc::SetInt(&actor, nPitcherThrowType, +form);
    AniParamFunc::SetTrigger(&actor, PitcherWait);
}

void ActorAnimation::ResetOffense() {
    using enum AniParam;
    AniParamFunc::ResetTrigger_Offense(actor.playerRole);
    if (actor.isBatter()) Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::BatterWait);
    for (AniParam param : {bOut, bBunt, bReady, bHit, NotOut, nEventType, nEventDetailType, nHitStep, nSwing,
                           nBatterValue, fHitBlendX, fHitBlendY})
        AniParamFunc::SetInt(&actor, param, 0);
    AniParamFunc::SetInt(&actor, nStrikeZone, +strikezoneArea::mid_center);
}

void ActorAnimation::ForcePlayAnimation(AniState state, float normalizedTime) {
    if (animator_) animator_->Play(state, normalizedTime);
}

void ActorAnimation::Pause() {
    if (animator_) animator_->speed = 0;
}

void ActorAnimation::UnPause() {
    // Speed goes back to 1 whatever it was before the pause.
    if (animator_) animator_->speed = 1;
}

AniParam ActorAnimation::GetNoPlayedTrigger() const { return animator_ ? animator_->pendingTrigger() : AniParam::none; }
}  // namespace Tavo::Mechanism
