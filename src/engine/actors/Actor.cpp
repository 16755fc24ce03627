/*
 * Fits a person with a body, an animation, a fielding brain and a running brain, and passes role
 * changes and resets on to them. SetPlayerDefault comes first, since the body and animation are
 * made there; without a scene object only the identity is filled in, and null checks let such an
 * actor take part unseen. The two AI setters then make their part when the current role first
 * needs it, and later calls keep it. Remove drops these parts but leaves identity and role.
 */
#include "engine/actors/Actor.h"

#include "engine/actors/ActorGraphic.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/actors/Animator.h"
#include "engine/core/Instance.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
Actor::Actor() = default;

Actor::~Actor() = default;

void Actor::SetPlayerDefault(const ActorEntry& entry) {
    playerUniqueTID = entry.uniqueID;
    cardTID = entry.cardTID;
    uniformTID = entry.uniformTID;
    pitcherHand = entry.pitchHand;
    isHomeTeam = entry.isHomeTeam;
    isLeftHand = entry.isLeft;
    if (!entry.goPlayer) return;
    // The body must be set before the animation is made, because the constructor of ActorAnimation
    // fetches the animator from the body's scene object.
    if (!model) model = std::make_unique<ActorObject>();
    model->Setting(entry.goPlayer, isLeftHand);
    if (!actorAnim) actorAnim = std::make_unique<ActorAnimation>(*this);
}

void Actor::SetDefenseAI() {
    if (!isDefender()) return;
    // One who has a body reads his abilities anew by himself, when they change.
    bool isBound = dPlayer && model;
    // isBound is taken before this line, so a new DPlayer is always bound, while one whose actor
    // has no body is bound again at every call.
    if (!dPlayer) dPlayer = std::make_unique<DPlayer>();
    if (!isBound) dPlayer->SetPlayer(this);
    AniParamFunc::SetBool(this, AniParam::LeftHand, isLeftHand && !isCatcher());
    AniParamFunc::SetBool(this, AniParam::Infielder, isInfielder());
}

void Actor::SetRunnerAI() {
    if (!isBatter() && !isRunner()) return;
    if (!aiRunner) aiRunner = std::make_unique<RunnerAI>();
    aiRunner->Initialize(this);
    AniParamFunc::SetBool(this, AniParam::bLeft, isLeftHand);
}

void Actor::Remove() {
    actorAnim.reset();
    actorGraphic = nullptr;
    model.reset();
    aiRunner.reset();
    dPlayer.reset();
}

void Actor::Update() {
    if (!isActive()) return;
    if (dPlayer) dPlayer->RefreshAbilities();
    if (Animator* moving = animator()) moving->Step();
}

void Actor::Reset() {
    if (actorAnim) actorAnim->Reset();
    if (model) model->RepositionFootStep();
    if (actorGraphic) actorGraphic->RepositionFootStep(true);
    HelmetDrop = false;
    ReActiveCapAndHelmet();
}

void Actor::SetActive(bool active) {
    if (!model || !model->gameObject) return;
    // Switching on comes before the reset, which clears triggers through AniParamFunc and would be
    // ignored for a body that is not active.
    model->gameObject->SetActive(active);
    if (active)
        actorAnim->ResetStateMachine();
    else if (Animator* moving = animator())
        moving->Rest();  // he mustn't come back in the middle of an old play
}

void Actor::Pause() {
    if (actorAnim) actorAnim->Pause();
}

void Actor::UnPause() {
    if (actorAnim) actorAnim->UnPause();
}

void Actor::ReActiveCapAndHelmet() {
    if (!actorGraphic || isCatcher()) return;
    if (isDefender())
        actorGraphic->ActiveDefenderCap(true);
    else
        actorGraphic->ActiveRunnerHelmet(true);
}

void Actor::SwitchPartsRole() {
    if (actorGraphic) actorGraphic->SwitchPartsRole(playerRole);
}

void Actor::SwitchBatter2RunnerParts() {
    if (actorGraphic) actorGraphic->SwitchBatter2RunnerParts();
}

void Actor::ExceptActiveParts_Camera(bool active) {
    if (actorGraphic && isCatcher()) actorGraphic->ActiveCacherParts_Camera(active);
}
}  // namespace Tavo::Mechanism
