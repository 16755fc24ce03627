/*
 * Runs one fielder through his actor: stance, place, animation and acts. Update has to be given
 * the play's time, not a step, because the end times of catches are compared with it and the
 * dugout and rounding times are counted from it. On each call it puts him back inside the walls if
 * that watch is on, then sets his height on or off the mound, then steps his acts. Without an
 * actor or a model the getters for his role and body give neutral values.
 */
#include "engine/fielders/DPlayer.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/core/DInvokeManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/fielders/DPlayerFunc.h"

namespace Tavo::Mechanism {
namespace {
std::optional<AniState> StateOfStance(int stance, bool isLeftHand) {
    switch (stance) {
        case Stance::Catcher: return AniState("DEFENDER.CATCHER.C_DEFENSE.HD_defense_ready_1");
        case Stance::FoulFlyCatcher: return AniState("DEFENDER.CATCHER.C_DEFENSE.Catcher_FoulFly_StandUp");
        case Stance::Infielder: return AniState("DEFENDER.DEFENSE.READY.INFIELDER_READY1");
        case Stance::ThirdBase: return AniState("DEFENDER.DEFENSE.READY.INFIELDER_READY2");
        case Stance::Outfielder: return AniState("DEFENDER.DEFENSE.READY.OUTFIELDER_READY1");
        case Stance::HoldRunner:
            return isLeftHand ? AniState("DEFENDER.DEFENSE.READY.1B_BaseDefense_Left_Wait")
                              : AniState("DEFENDER.DEFENSE.READY.1B_BaseDefense_Wait");
        case Stance::LeaveRunner:
            return isLeftHand ? AniState("DEFENDER.DEFENSE.READY.1B_BaseDefense_Left_Wait_Start")
                              : AniState("DEFENDER.DEFENSE.READY.1B_Move_Run_Defense_Wait_start");
        default: return {};
    }
}
}  // namespace

void DPlayer::SetPlayer(Actor* owner) {
    actor = owner;
    if (!actor) return;
    if (model()) acts.reserve(actsOfLongPlay);
    LoadAbilities();
}

E_PLAYER_POSITION DPlayer::DefenseRole() const { return actor ? actor->playerRole : ePP_NONE; }
bool DPlayer::isHomeTeam() const { return actor && actor->isHomeTeam; }
bool DPlayer::isInfielder() const { return actor && actor->isInfielder(); }
bool DPlayer::isLeftHand() const { return actor && actor->isLeftHand; }
ActorObject* DPlayer::model() const { return actor ? actor->model.get() : nullptr; }

void DPlayer::Update(float fTime, const BallPhysics* ball) {
    if (!actor) return;
    CurTime = fTime;
    if (fTime > ThrowCatchToThrowMotionEndTime) IsThrowCatchState = false;
    if (fTime > CatchDelayEndTime) IsHitCatchState = false;
    if (CheckOutSide) KeepOnField();
    // After the wall check, because that may move him, and the mound height has to fit the place
    // he ends up at.
    KeepOnMound();
    StepActs(ball);
}

void DPlayer::Reset(bool fullReset) {
    State = DEFENSE_STATE_TYPE::None;
    StateParameter = 0;
    BestHustleTime = BestBackupTime = never;
    NoHustleFlag = false;
    StopHeadLookAt();
    acts.clear();
    // A short reset stops here and keeps the wall and mound checks, the fumble flags and the
    // dugout and rounding plans.
    if (!fullReset) return;

    ActivateMoundCheck = MoundCheckException = false;
    MoundCheckYModify = 0;
    SetParameterBool(AniParam::ShouldRotate_OnExit, false);
    Fumbled = Juggled = OriginalFeetBaseCover = false;
    CheckOutSide = false;
    CatchDelayEndTime = EndMotionTime = 0;
    goDugoutType = DEFENSE_GO_DUGOUT_TYPE::Unset;
    goDugoutTime = roundingStartTime = -1;
    RoundingType = {};
}

int DPlayer::OwnStance() const {
    if (DefenseRole() == ePP_C) {
        bool chasesFoul =
            Instance::INFO_CONTAINER().isFoul && Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().CatchPlayer() == this;
        return chasesFoul ? Stance::FoulFlyCatcher : Stance::Catcher;
    }
    if (DefenseRole() == ePP_3B) return Stance::ThirdBase;
    return isInfielder() ? Stance::Infielder : Stance::Outfielder;
}

// A forceID of 0 or less means his own stance. The parameters go in first, so they are in place
// when the trigger is set; bForce jumps straight to the state instead and plays nothing for a
// stance StateOfStance doesn't know.
void DPlayer::SetReady(int forceID, bool bForce) {
    int stance = forceID > 0 ? forceID : OwnStance();
    SetParameter(AniParam::DefenseReadyType, stance);
    SetParameterBool(AniParam::LeftHand, isLeftHand());
    SetParameterBool(AniParam::Infielder, isInfielder());
    if (!bForce)
        SetTrigger(AniParam::DefenseReady);
    else if (auto state = StateOfStance(stance, isLeftHand()))
        PlayAnimation(*state);
    CheckOutSide = false;
}

void DPlayer::SetupGoDugoutType(DEFENSE_GO_DUGOUT_TYPE type, float delay) {
    goDugoutType = type;
    // An absolute time: at CurTime 12.5 a delay of 1.5 gives 14. A full Reset writes -1 here.
    goDugoutTime = CurTime + delay;
}

void DPlayer::SetupRoundingStartTime(float delay, ROUNDING_TYPE type) {
    RoundingType = type;
    roundingStartTime = CurTime + delay;
}

Vec3 DPlayer::FootStepPos() const { return Flat(FootStepPosY()); }
Vec3 DPlayer::FootStepPosY() const { return model() ? model()->GetFootStepPos() : Vec3(0); }
Vec3 DPlayer::GetPlayerPosNoY() const { return model() ? model()->GetPlayerPos_YZero() : Vec3(0); }
// Without a model he looks to centre field, so that callers get a direction of length 1 and not a
// zero vector.
Vec3 DPlayer::forwardVector() const { return model() ? model()->forward() : Vec3(0, 0, 1); }

Vec3 DPlayer::ThrowHandPos() const {
    return model() && model()->throwHand() ? model()->throwHand()->WorldPosition() : FootStepPosY();
}

Vec3 DPlayer::GlovePos() const {
    return model() && model()->glove() ? model()->glove()->WorldPosition() : FootStepPosY();
}

// While the mound check is on, the mound decides the height. Otherwise a pitcher keeps the given
// height plus MoundCheckYModify, and everybody else is put on the ground whatever y was passed;
// SetPosition_Force keeps it.
void DPlayer::SetPosition(Vec3 position) {
    if (ActivateMoundCheck)
        position = DPlayerFunc::GetMoundCheckPosition(position, MoundCheckYModify);
    else
        position.y = DefenseRole() == ePP_P ? position.y + MoundCheckYModify : 0;
    SetPosition_Force(position);
}

void DPlayer::SetPosition_Force(Vec3 position) {
    if (model()) model()->SetPosition(position);
}

void DPlayer::SetRotation(Quat rotation) {
    if (model()) model()->SetRotation(rotation);
}

void DPlayer::RecordPosition(DEFENSE_REWIND_TIMING timing) {
    if (model()) recorded[int(timing)] = {model()->GetPosition(), model()->GetRotation()};
}

// Call it while he is on the field, as the spot he has now is the one KeepOnField puts him back
// to. The delayed call holds `this`, so the player must outlive it; SetReady can end the watch
// earlier.
void DPlayer::GuardAgainstWalls() {
    constexpr float longestCatch = 10;
    CheckOutSide = true;
    CheckOutSideBeforePos = FootStepPos();
    DInvokeManager::Invoke(
        "DeactiveCheckOutSide", [this] { CheckOutSide = false; }, longestCatch);
}

void DPlayer::KeepOnField() {
    Vec3 foot = FootStepPos();
    // A player who hasn't moved gives no direction to look ahead in, so there is nothing to test.
    if (foot == CheckOutSideBeforePos) return;
    if (Utility::Move_PlayerPos_Check_Outside(CheckOutSideBeforePos, foot))
        SetPosition(CheckOutSideBeforePos);
    else
        CheckOutSideBeforePos = foot;
}

void DPlayer::SetMoundCheckException(bool isOn) {
    MoundCheckYModify = 0;
    MoundCheckException = isOn;
    // KeepOnMound goes on as long as ActivateMoundCheck is set, even with the exception, so it has
    // to be cleared here too.
    if (isOn) ActivateMoundCheck = false;
}

void DPlayer::KeepOnMound() {
    if (MoundCheckException && !ActivateMoundCheck) return;
    Vec3 foot = FootStepPos();
    float distance = FlatDistance(foot, Utility::MoundPos);
    if (!ActivateMoundCheck && distance >= DDefine::Mound_Radius) return;
    // Set before SetPosition, which reads it. On the first step outside it turns false, so
    // SetPosition takes its branch for flat ground once; after that the line above returns early.
    // At exactly the radius he stays in whichever state he was.
    ActivateMoundCheck = distance <= DDefine::Mound_Radius;
    SetPosition(foot);
}

void DPlayer::SetTrigger(AniParam trigger) { AniParamFunc::SetTrigger(actor, trigger); }
void DPlayer::ResetTrigger(AniParam trigger) { AniParamFunc::ResetTrigger(actor, trigger); }
void DPlayer::SetParameter(AniParam name, int value) { AniParamFunc::SetInt(actor, name, value); }
void DPlayer::SetParameterBool(AniParam name, bool value) { AniParamFunc::SetBool(actor, name, value); }
void DPlayer::SetParameterFloat(AniParam name, float value) { AniParamFunc::SetFloat(actor, name, value); }
int DPlayer::GetParameter(AniParam name) const { return AniParamFunc::GetInt(actor, name); }
bool DPlayer::GetParameterBool(AniParam name) const { return AniParamFunc::GetBool(actor, name); }
float DPlayer::GetParameterFloat(AniParam name) const { return AniParamFunc::GetFloat(actor, name); }

void DPlayer::CrossFadeInFixedTime(AniState state, float seconds) {
    AniParamFunc::CrossFadeInFixedTime(actor, state, seconds);
}

void DPlayer::PlayAnimation(AniState state) {
    if (actor && actor->actorAnim) actor->actorAnim->ForcePlayAnimation(state);
}
}  // namespace Tavo::Mechanism
