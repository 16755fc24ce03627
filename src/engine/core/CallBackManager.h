/*
 * Passes what happens in the ball game on to three receivers: one for rulings and cameras, one for
 * sound, one for the plans sent to the other machine. Each starts as a silent default and can be
 * replaced by its setter at any time. Apart from the ruling report, calls go straight through to
 * the receiver bound at that moment.
 */
#pragma once
#include "engine/core/EngineTypes.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace Tavo::Mechanism {
// Declarations are enough here, since the plans are passed on by reference. A receiver that reads
// one needs its full type.
struct ORunnerStateInfo;
struct ORunnerMoveInfo;
struct ORunnerMotionInfo;
struct DRunToBaseInfo;
struct DThrowInfo;
struct DThrowCatchInfo;
struct DThrowRoundingInfo;
struct DTagInfo;
struct DFieldFormationBehaviour;

ENUM(AI_REPORT, eAR_NONE, eAR_FLY_CATCH, eAR_DEFENDER_BASE_CATCH, eAR_ATTACKER_BASE_REACH, eAR_DEFENDER_BASE_REACH,
     eAR_DEFENDER_BASE_TAG, eAR_ERRORBALL_CATCH)
ENUM(MCameraType, HomeRun_Base1, HomeRun_Base2, HomeRun_Base3, HomeRun_Score1)
ENUM(Mechanism_Commentary, None, Error, Hold, Throw, HitCatch, NiceCatch, Hit)
ENUM(Mechanism_Effect_Sound, None, DefenseCatch, CatchMiss, DefenseThrow, RunnerSliding, DefenderSliding)
ENUM(BASE_TAG_TYPE, None, Base_Tag_Cast, Base_Tag_Action, Base_Tag_Cancel)

// The ball game's only way out to the match. Until the match binds its own receivers, nobody listens.
class CallBackManager {
public:
    // The bodies are empty rather than pure, so a receiver overrides just what it cares about, and
    // the class itself can serve as the silent default.
    struct Action {
        virtual ~Action() = default;
        virtual void OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) {}
        virtual void OnSetCamTarget(Ref<SceneObject> target) {}
        virtual void OnActiveCamera(MCameraType type) {}
        virtual void SetupThrowToInfieldCam(float time) {}
        virtual void Bat_To_OtherHand() {}
        virtual void Bat_To_MainHand() {}
    };
    struct SoundPlayAction {
        virtual ~SoundPlayAction() = default;
        virtual void PlayCommentary(Mechanism_Commentary type) {}
        virtual void PlayEffectSound(Mechanism_Effect_Sound type) {}
    };
    // Hears the plans of the sides that are decided on this machine, for the other person of a duel.
    struct Sender {
        virtual ~Sender() = default;
        virtual void OnSend_N_MATCH_ATTACKER_SET_STATE(const ORunnerStateInfo& info) {}
        virtual void OnSend_N_MATCH_ATTACKER_MOVE(const ORunnerMoveInfo& info) {}
        virtual void OnSend_N_MATCH_ATTACKER_MOTION(const ORunnerMotionInfo& info) {}
        virtual void OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(const DRunToBaseInfo& info) {}
        virtual void OnSend_N_MATCH_DEFENDER_THROW(const DThrowInfo& throwInfo, const DThrowCatchInfo& catchInfo) {}
        virtual void OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(const DThrowRoundingInfo& info) {}
        virtual void OnSend_N_MATCH_TAG(const DTagInfo& info, BASE_TAG_TYPE tagType) {}
        virtual void OnSend_N_MATCH_FORMATION_BEHAV(const DFieldFormationBehaviour& behaviour) {}
        virtual void OnSend_N_MATCH_DEFENDER_ERROR(E_PLAYER_POSITION fielder) {}
    };

    // Only the address is kept. The receiver must outlive this manager or be replaced before it
    // goes, and a second call drops the first receiver.
    void SetAction(Action& receiver) { action_ = &receiver; }
    void SetSoundPlayAction(SoundPlayAction& receiver) { soundPlayAction = &receiver; }
    void SetSender(Sender& receiver) { sender_ = &receiver; }

    // A replay carries its own rulings: only its caught flies are reported.
    void OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase);
    void OnSetCamTarget(Ref<SceneObject> target) { action_->OnSetCamTarget(target); }
    void OnActiveCamera(MCameraType type) { action_->OnActiveCamera(type); }
    void SetupThrowToInfieldCam(float time) { action_->SetupThrowToInfieldCam(time); }
    void Bat_To_OtherHand() { action_->Bat_To_OtherHand(); }
    void Bat_To_MainHand() { action_->Bat_To_MainHand(); }
    void PlayCommentary(Mechanism_Commentary type) { soundPlayAction->PlayCommentary(type); }
    void PlayEffectSound(Mechanism_Effect_Sound type) { soundPlayAction->PlayEffectSound(type); }
    // Plans are sent by calling the receiver directly, with no forwarding method for each. A
    // reference kept from here would miss a later SetSender.
    Sender& sender() { return *sender_; }

private:
    // One set for all managers. They hold no data, so sharing them mixes nothing up.
    static Action noAction;
    static SoundPlayAction noSound;
    static Sender noSender;

    // Never null, as the setters take references; that is why the calls above don't check.
    Action* action_ = &noAction;
    SoundPlayAction* soundPlayAction = &noSound;
    Sender* sender_ = &noSender;
};
}  // namespace Tavo::Mechanism
