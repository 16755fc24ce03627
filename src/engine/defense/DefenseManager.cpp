#include "engine/defense/DefenseManager.h"

#include "engine/actors/ActorObject.h"
#include "engine/ball/BallManager.h"
#include "engine/core/DInvokeManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DPlayReserveInfo.h"
#include "engine/defense/DefenseTables.h"
#include "engine/defense/bases/DCatchIdleManager.h"
#include "engine/defense/bases/DErrorJudgeManager.h"
#include "engine/defense/bases/DRunToBaseManager.h"
#include "engine/defense/bases/DTagManager.h"
#include "engine/defense/bases/DUserControlManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/defense/throwing/DThrowCatchManager.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "runtime/base/Clock.h"

namespace Tavo::Mechanism {
DefenseManager::DefenseManager()
    : timeExpect(std::make_unique<DTimeExpectManager>(*this)),
      act(std::make_unique<DActManager>(*this)),
      hitCatch(std::make_unique<DHitCatchManager>(*this)),
      formation(std::make_unique<DFieldFormationManager>(*this)),
      throwing(std::make_unique<DThrowManager>(*this)),
      throwCatch(std::make_unique<DThrowCatchManager>(*this)),
      runToBase(std::make_unique<DRunToBaseManager>(*this)),
      userControl(std::make_unique<DUserControlManager>(*this)),
      tag(std::make_unique<DTagManager>(*this)),
      catchIdle(std::make_unique<DCatchIdleManager>(*this)),
      loseBall(std::make_unique<DLoseBallCatchManager>(*this)),
      errorJudge(std::make_unique<DErrorJudgeManager>(*this)) {}

DefenseManager::~DefenseManager() = default;

const BallPhysics& DefenseManager::Ball() const { return Instance::BALL_MANAGER().ballPhysics; }

void DefenseManager::SetupDefensePlayer() {
    for (int slot = 0; slot < +ePP_DEF_MAX; ++slot) DefensePlayer[slot] = Instance::GetDPlayer(slot);
}

void DefenseManager::SetFormationShift(int formationGroupTID, bool bHomerunFormation) {
    auto data =
        DefenseFormationTBL::GetFormationData_ByGroupTID(Instance::INFO_CONTAINER().stadiumTID, formationGroupTID);
    if (!data) return;
    formation->Reset(false, false);
    formation->OnFormationShift(*data, bHomerunFormation, Instance::GetRunner(ePP_RUNNER_1B),
                                Instance::GetRunner(ePP_RUNNER_3B));
}

void DefenseManager::SetPlay(bool bPlay) {
    Play = bPlay;
    if (Play) CurTime = std::max(CurTime, 0.0f);
}

void DefenseManager::CallAt(float time, std::string_view key, void (DefenseManager::*call)()) {
    // Capturing `this` as well would make every call allocate.
    DInvokeManager::Invoke(
        key, [call] { (Instance::DEFENSE_MANAGER().*call)(); }, time - CurTime);
}

// What the fielders were about to do keeps its place in time.
void DefenseManager::RestartClock() {
    formation->ReCalcCurTime(CurTime);
    for (DPlayer* player : DefensePlayer)
        if (player) player->ReCalcCurTime(CurTime);
    CurTime = 0;
}

void DefenseManager::DUpdate() {
    if (!Play) return;
    CurTime += Clock::step;
    DInvokeManager::Update();
    if (InvokedThrowStartTIme < CurTime && DInvokeManager::IsInvoking("OnThrowBallStart")) {
        DInvokeManager::RemoveInvoke("OnThrowBallStart");
        OnThrowBallStart();
    }
    for (DPlayer* player : DefensePlayer)
        if (player) player->Update(CurTime, &Ball());
    WatchHolder();
    WatchTag();
    formation->Update(CurTime);
}

// One who holds the ball with nothing to do keeps an eye on the runners.
void DefenseManager::WatchHolder() {
    if (!catchIdle->SetupDone || !catchIdle->Update()) return;
    BaseDefense();
    if (!IsPlayDone()) catchIdle->Reset();
}

void DefenseManager::WatchTag() {
    if (!tag->isRunning() || tag->Update()) return;
    CancelTag();
    catchIdle->Setup(holder(), DDefine::Idle_Check_Time_After_Tag);
}

void DefenseManager::Reset() {
    for (DPlayer* player : DefensePlayer) {
        if (!player) continue;
        player->Reset(true);
        player->RenewPlayKey();
        player->ErrorCount = 0;
    }
    hitCatch->Reset();
    throwing->Reset();
    throwCatch->Reset();
    tag->Reset();
    runToBase->Reset();
    timeExpect->Reset();
    userControl->ReservedBase = MBaseType::None;
    catchIdle->Reset();
    formation->Reset(true, true);
    loseBall->Reset();
    errorJudge->Reset();
    DInvokeManager::Reset();
    ClearReserve();
    InvokedThrowStartTIme = 0;
    isAfterRewind = FirstDefenseAfterCatchDone = EndSituationOneMoreThrow = false;

    InfoContainer& info = Instance::INFO_CONTAINER();
    info.SetHitBallCatchType(HITBALL_CATCH_TYPE::None);
    info.StealOrHoldOrWildPitch = info.NotOutSituation = false;
    info.RunnerHoldDelay = 0;
    info.HoldBase = MBaseType::None;
    info.hitEndsAt = MBaseType::BaseH;
}

void DefenseManager::SetBallHavePlayer(E_PLAYER_POSITION role) {
    BallHavePlayer = role;
    if (role == ePP_NONE) CurrentBallAttachPlayer = ePP_NONE;
}

void DefenseManager::AttachBall(E_PLAYER_POSITION playerPosition, BallAttachType type) {
    if (playerPosition == ePP_NONE) playerPosition = CurrentBallAttachPlayer;
    DPlayer* player = GetDPlayer(playerPosition);
    if (!player) return;
    CurrentBallAttachPlayer = playerPosition;
    ActorObject* body = player->model();
    if (!body || type == BallAttachType::None) return;
    Instance::BALL_MANAGER().CatchTheBall(type == BallAttachType::Hand ? body->throwHand() : body->glove(),
                                          body->gameObject);
}

Vec3 DefenseManager::BallPos() const {
    if (formation->CurEvent == FIELD_FORMATION_EVENT::Pitcher_Hold ||
        formation->CurEvent == FIELD_FORMATION_EVENT::Runner_Steal)
        return BallHavePlayer == ePP_P ? Utility::MoundPos : Vec3(0);
    bool isOnItsWay = throwing->SetupDone && throwing->PlayDone && throwCatch->isRunning();
    if (isOnItsWay && throwCatch->Info.Player) return throwCatch->Info.Player->FootStepPos();
    if (hitCatch->isRunning()) return hitCatch->CatchPlayer()->FootStepPos();
    return holder() ? holder()->FootStepPos() : Flat(Ball().GetPosition());
}

Vec3 DefenseManager::GetBallPos_For_Camera() const {
    const BallManager& ball = Instance::BALL_MANAGER();
    if (loseBall->SetupDone)
        return Flat(ball.ballType == BallType::LoseBall && loseBall->PlayDone ? ball.GetBallPos()
                                                                              : loseBall->CatchPos());
    return hitCatch->SetupDone && hitCatch->MotionData() ? Flat(hitCatch->CatchPos()) : ball.GetBallPos();
}

bool DefenseManager::IsPlayDone(bool tagException, MBaseType UserControl) const {
    if (IsBallFree() || IsBasePlayOn()) return false;
    return !tag->isRunning() || (tagException && (UserControl == MBaseType::None || UserControl != tag->Info.Base));
}

bool DefenseManager::IsEnableTurnEnd() const {
    return !IsBallFree() && !tag->isRunning() && (FirstDefenseAfterCatchDone || !IsBasePlayOn());
}

bool DefenseManager::IsBallFree() const { return hitCatch->isRunning() || loseBall->isRunning() || loseBall->OnJuggle; }

bool DefenseManager::IsBasePlayOn() const {
    return throwing->isRunning() || throwCatch->isRunning() || runToBase->isRunning();
}

// Below 0 when nobody plans a catch, as under a home run.
float DefenseManager::GetCatchRemainTime() const {
    if (!hitCatch->SetupDone && !loseBall->SetupDone) return -1;
    if (hitCatch->isRunning()) return hitCatch->Time() - CurTime;
    return loseBall->isRunning() ? loseBall->Time() - CurTime : 0;
}

// Below 0 when nobody has tried to tag him.
float DefenseManager::GetTagWaitTime() const { return tag->SetupDone ? CurTime - tag->Info.StartTime : -1; }

bool DefenseManager::IsPlayerControl() const {
    return Instance::INFO_CONTAINER().DefenseControlType == MControlType::Player;
}
bool DefenseManager::IsAIControl() const { return Instance::INFO_CONTAINER().DefenseControlType == MControlType::AI; }
bool DefenseManager::IsReplayRecording() const {
    return Instance::INFO_CONTAINER().DefenseControlType == MControlType::Replay_Recording;
}
bool DefenseManager::IsReplayPlaying() const {
    return Instance::INFO_CONTAINER().DefenseControlType == MControlType::Replay_Playing;
}
bool DefenseManager::IsMyClientControl() const { return IsAIControl() || IsPlayerControl() || IsReplayRecording(); }
}  // namespace Tavo::Mechanism
