#pragma once
#include <array>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/EngineTypes.h"
#include "engine/defense/DefenseTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class BallPhysics;
class DPlayer;
class DActManager;
class DCatchIdleManager;
class DErrorJudgeManager;
class DFieldFormationManager;
class DHitCatchManager;
class DLoseBallCatchManager;
class DRunToBaseManager;
class DTagManager;
class DThrowCatchManager;
class DThrowManager;
class DTimeExpectManager;
class DUserControlManager;
struct DBaseDefenseTimeInfo;
struct DPlayReserveInfo;
struct DThrowCatchInfo;
struct EventDefenderRunToBase;
struct EventDefenderThrow;
enum class DEFENSE_REWIND_TIMING : int;
enum class FIELD_FORMATION_EVENT : int;

// The nine in the field. A play is a chain of plans, each kept by a manager of its own: a catch, a throw, its catch, a
// tag. This starts them, and carries them out by delayed calls on its play clock.
class DefenseManager {
public:
    DefenseManager();
    ~DefenseManager();

    DTimeExpectManager& TIME_EXPECT_MANAGER() const { return *timeExpect; }
    DActManager& ACT_MANAGER() const { return *act; }
    DHitCatchManager& HIT_CATCH_MANAGER() const { return *hitCatch; }
    DFieldFormationManager& FIELD_FORMATION_MANAGER() const { return *formation; }
    DThrowManager& THROW_MANAGER() const { return *throwing; }
    DThrowCatchManager& THROW_CATCH_MANAGER() const { return *throwCatch; }
    DRunToBaseManager& RUN_TO_BASE_MANAGER() const { return *runToBase; }
    DTagManager& TAG_MANAGER() const { return *tag; }
    DLoseBallCatchManager& LOSE_BALL_CATCH_MANAGER() const { return *loseBall; }
    const BallPhysics& Ball() const;

    void SetupDefensePlayer();
    DPlayer* GetDPlayer(int slot) const { return slot >= 0 && slot < +ePP_DEF_MAX ? DefensePlayer[slot] : nullptr; }
    DPlayer* GetDPlayer(E_PLAYER_POSITION role) const { return GetDPlayer(+role - +ePP_P); }
    void SetFormationShift(int formationGroupTID, bool bHomerunFormation);

    // The play clock. It starts anew with the pitcher's motion, a pick-off, a steal, a hit and its rewind.
    bool Play = false;
    float CurTime = 0;
    bool isAfterRewind = false;
    void SetPlay(bool bPlay);
    void DUpdate();  // one fixed step
    void Reset();    // between plays

    // The ball
    E_PLAYER_POSITION BallHavePlayer = ePP_NONE;           // as the plans see it
    E_PLAYER_POSITION CurrentBallAttachPlayer = ePP_NONE;  // where it hangs
    DPlayer* holder() const { return GetDPlayer(BallHavePlayer); }
    void SetBallHavePlayer(E_PLAYER_POSITION role);
    void AttachBall(E_PLAYER_POSITION playerPosition, BallAttachType type);  // ePP_NONE: it stays with the same man
    Vec3 BallPos() const;                                                    // what the fielders face
    Vec3 GetBallPos_For_Camera() const;

    // The play
    bool FirstDefenseAfterCatchDone = false;  // from then on the turn needn't wait for throws
    bool EndSituationOneMoreThrow = false;    // the user may have one throw after the play is over
    float InvokedThrowStartTIme = 0;
    // Free to decide anew. With tagException a tag is in the way only of an order to its own base.
    bool IsPlayDone(bool tagException = false, MBaseType UserControl = MBaseType::None) const;
    bool IsEnableTurnEnd() const;
    float GetCatchRemainTime() const;
    float GetTagWaitTime() const;

    // Who decides
    bool IsPlayerControl() const;
    bool IsAIControl() const;
    bool IsReplayRecording() const;
    bool IsReplayPlaying() const;
    bool IsMyClientControl() const;  // plans are made here, not received

    // Around the pitch: PitchDefense.cpp
    void OnEnterThrowWait(bool setSign);
    void OnEnterThrowStart(Vec3 pitchTarget);
    void OnCatcherCatchSetup();
    void OnCatcherReturnBall(int returnBase);
    void OnSteal();
    void OnHold_Event();
    void OnHold_Throw(MBaseType base);
    void OnWildPitch();
    void OnNotOut_WildPitch();
    void OnNotOut_Blocked();
    void OnStrikeOut();
    void OnHomeRun();

    // A batted or loose ball, until somebody holds it: catching/HitDefense.cpp
    void OnHit();
    void OnHitDefenseSetup();
    void OnRewind(DEFENSE_REWIND_TIMING timing);
    void OnLoseBallCatch_Action();
    void OnLoseBallCatch();

    // Plays of the other person for a fielder who hasn't the ball here yet: MPlaySetter.cpp
    void ReserveDefensePacket(const EventDefenderThrow& packet);
    void ReserveDefensePacket(const EventDefenderRunToBase& packet);
    void PlayReserve();
    void ClearReserve();

    // What the holder does with the ball: bases/BaseDefense.cpp. A base that is asked for goes before his own choice.
    void BaseDefense(MBaseType UserControl = MBaseType::None, MBaseType arriveBase = MBaseType::None,
                     bool fromThrowCatch = false);
    void BaseDefenseBeforeCatchDelay();  // a throw straight out of the catch, if he has one
    void OnBaseButton(MBaseType Base);
    void OnRunnerRun(MBaseType targetBase);
    void OnRunnerArrive(MBaseType targetBase);

    // Tags and runs to a base: bases/TagDefense.cpp
    void CancelTag();
    void BreakOffTag(DPlayer& tagger);  // he gets up with the ball
    void RunToBase_Action();

    // A throw, from its motion to its catch: throwing/ThrowDefense.cpp
    void Play_Throw(DBaseDefenseTimeInfo& play);
    void Throw_Action();
    void OnThrowBallStart();

    // Bobbles, and the ball around the horn: throwing/JuggleDefense.cpp, throwing/RoundingDefense.cpp
    void Juggle_Action();
    void Play_Rounding(DPlayer* roundingPlayer, float StartTime);
    void CancelRoundingCatch();

private:
    // A delayed call for that time of the play clock.
    void CallAt(float time, std::string_view key, void (DefenseManager::*call)());
    void RestartClock();
    void WatchHolder();
    void WatchTag();
    bool IsBallFree() const;
    bool IsBasePlayOn() const;

    void ReadyCatcher(DPlayer& catcher, Vec3 pitchTarget);
    void OnCatcherCatch();
    void CatcherCatchFramingStart();
    void CatcherCatchFramingEnd();
    void LetPitchGo();
    void ChasePitch(FIELD_FORMATION_EVENT event);
    void CatcherRises(DPlayer& catcher);

    bool PlanHitCatch();
    void OnHitActionStart(bool InvokeCatchFunction);
    void RewindFielders();
    void SetupHitCommentary();
    void HitCommentary();
    void OnBeforeRewindCatch();
    void OnHitCatch();
    void OnHitCatchEnd();
    void OnCatchMoveDone();
    void OnHitExpectDone();
    void OnHitCatchError();
    void OnHitCatchError_Action();
    void OnHitCatchDivingFail();
    void GoForLoseBall();

    bool MayStartPlay(MBaseType UserControl, bool fromThrowCatch);
    void StartBasePlay();
    void KeepBall();
    void PlayChoice(DBaseDefenseTimeInfo* play);
    bool BaseTagDefense(const DBaseDefenseTimeInfo& play);
    void OnReadyTag();
    void OnTagAction();
    void OnBaseTag();
    void OnBaseReach();
    void OnBaseReachNextDefense();

    void CancelThrowMotion();
    void OnThrowMotionStart();
    void ThrowSound();
    void AimThrow(Vec3 hand);
    void AimAtGlove(Vec3 hand);
    float ScheduleArrival(float reach);
    void ReadyToReceive(float flight);
    void OnAfterThrow();
    void OnThrowCatch();
    bool FinishCatch(const DThrowCatchInfo& caught);
    void OnThrowCatchMiss();
    void ChaseMissedThrow();
    DPlayer* BackUpOf(MBaseType base) const;
    void Play_Throw_Juggle(const DBaseDefenseTimeInfo& play);
    void OnJuggle_Motion();
    void OnJuggle_Ball();
    void OnJuggle_Catch();

    std::array<DPlayer*, +ePP_DEF_MAX> DefensePlayer{};
    std::unique_ptr<DTimeExpectManager> timeExpect;
    std::unique_ptr<DActManager> act;
    std::unique_ptr<DHitCatchManager> hitCatch;
    std::unique_ptr<DFieldFormationManager> formation;
    std::unique_ptr<DThrowManager> throwing;
    std::unique_ptr<DThrowCatchManager> throwCatch;
    std::unique_ptr<DRunToBaseManager> runToBase;
    std::unique_ptr<DUserControlManager> userControl;
    std::unique_ptr<DTagManager> tag;
    std::unique_ptr<DCatchIdleManager> catchIdle;
    std::unique_ptr<DLoseBallCatchManager> loseBall;
    std::unique_ptr<DErrorJudgeManager> errorJudge;
    std::vector<DPlayReserveInfo> reservePlay;
};
}  // namespace Tavo::Mechanism
