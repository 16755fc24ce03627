#include "match/flow/GameInterface.h"

#include "engine/core/EventManager.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/rulings/ActState.h"
#include "match/replay/ReplayCommand.h"
#include "match/rules/GameAct.h"
#include "match/rules/PlayerAttribute.h"

namespace Match {
namespace {
bool IsPitchOnItsWay() { return Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::PitchBall; }

// Everybody has stopped, but a daring runner could still go.
bool IsBallStillInTheOutfield() {
    using namespace Engine;
    const E_PLAYER_POSITION holder = Engine::Instance::DEFENSE_MANAGER().BallHavePlayer;
    if (holder != ePP_NONE) return Utility::IsOutFielder(holder);
    const bool isThrowInTheAir =
        Plans::Catch().SetupDone && Plans::Catch().PlayDone && Plans::Receive().isRunning() && Plans::Throw().SetupDone;
    return isThrowInTheAir && !Plans::Throw().Player()->isInfielder();
}
}  // namespace

void GameInterface::OnPitchStart() { gameMgr.gameInfo->isPitchStart = true; }

void GameInterface::OnPitch(Vec2 aim, PitchType slot, PitchRelease release, bool toRelease) {
    Pitching& pitching = gameMgr.gameAct->pitching;
    pitching.SelectPitch(gameMgr.defenseTeam().pitcher()->playerAttribute->GetPitchTID(slot), aim, release);
    pitching.OnPitchInfo();
    gameMgr.SetGameState(toRelease ? GameStateType::ThrowRelease : GameStateType::ThrowWait, true);
}

void GameInterface::OnPitchRelease() { gameMgr.SetGameState(GameStateType::ThrowRelease, true); }

void GameInterface::OnHold(BaseType base) {
    if (base == BaseType::Max) return;
    gameMgr.gameAct->hold.holdBase = base;
    gameMgr.SetGameState(GameStateType::ThrowWait, true);
}

void GameInterface::OnIBBThrow() {
    constexpr Vec2 wideOfALefty{-1.63f, 1.37f}, wideOfARighty{1.47f, 1.32f};
    GameInfo& info = *gameMgr.gameInfo;
    while (info.ballCount() < 4) info.IncBallCount();
    Pitching& pitching = gameMgr.gameAct->pitching;
    pitching.SelectPitch(gameMgr.defenseTeam().pitcher()->playerAttribute->GetFirstPitchTID(),
                         gameMgr.attackTeam().curBatter()->isLeftHand ? wideOfALefty : wideOfARighty,
                         PitchRelease::Max);
    pitching.OnPitchInfoAtIBB();
    info.SetHitResult(HitResult::Balls);
    Instance::matchProtocol->OnSend_N_MATCH_BALL_COUNT();
    gameMgr.SetGameState(GameStateType::ThrowWait, true);
}

void GameInterface::OnBatterReady() {
    gameMgr.gameAct->pitching.OnPitchInfo();
    gameMgr.SetGameState(GameStateType::ThrowWait, true);
}

void GameInterface::OnSwing(Vec2 hitIndicatorPos, bool force) {
    if (gameMgr.GetGameState() != GameStateType::Throw) return;
    gameMgr.gameAct->batting.hitIndicatorPos = hitIndicatorPos;
    OnSwing(force);
}

void GameInterface::OnSwing(bool force, std::optional<float> pitchTime) {
    const GameInfo& info = *gameMgr.gameInfo;
    const bool isBeingWalked = info.hitResult() == HitResult::Balls;
    const GameStateType state = gameMgr.GetGameState();
    const bool isWindUp = state == GameStateType::ThrowWait || state == GameStateType::ThrowStart;
    if (isWindUp && !isBeingWalked) gameMgr.gameAct->batting.lastPress = Batting::beforeRelease;
    if (state == GameStateType::ThrowEnd && !info.isSwing) gameMgr.gameAct->batting.lastPress = pitchTime;
    if (!IsPitchOnItsWay() || isBeingWalked || (info.isSwing && !force)) return;
    ActState::SetErrorChance();
    if (!gameMgr.isReplayGame()) {  // a replay brings the outcome along
        const float now = Engine::Instance::BALL_MANAGER().pitchTiming;
        gameMgr.gameAct->batting.OnSwing(std::max(pitchTime.value_or(now), 0.0f));
        gameMgr.gameAct->batting.OnSwingMotion(false);
    }
    FollowSwing(false);
}

void GameInterface::OnBunt(bool force) {
    if (!IsPitchOnItsWay() || (gameMgr.gameInfo->isSwing && !force)) return;
    ActState::SetErrorChance();
    gameMgr.gameAct->batting.OnBunt(Engine::Instance::BALL_MANAGER().pitchTiming);
    gameMgr.gameAct->batting.OnSwingMotion(true);
    FollowSwing(true);
}

void GameInterface::FollowSwing(bool isBunt) {
    GameInfo& info = *gameMgr.gameInfo;
    if (info.isHit()) {
        info.isAttackThrowEnd = true;
        gameMgr.gameAct->batting.OnPreDefense();
        Engine::Instance::BALL_MANAGER().ResetPhysics();  // it stays a pitch until the bat is there
    } else if (!isBunt && !info.isHitByPitch()) {
        Instance::PlaySound(EffectSoundType::HitMiss1);
    }
    ReplayCommand::Type(ReplayCommandType::Insert_Swing);
    ReplayCommand::Type(ReplayCommandType::Insert_SwingDef);
    Instance::matchProtocol->OnSend_N_MATCH_SWING();
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::BatterHit);
}

void GameInterface::OnPressBunt() {
    GameInfo& info = *gameMgr.gameInfo;
    if (info.isSwing) return;
    if (info.hitResult() == HitResult::Balls)
        info.SetBuntReady(false);
    else
        SetBuntStance(true);
    Instance::matchProtocol->OnSend_N_MATCH_BUNT();
}

void GameInterface::OnReleaseBunt() {
    if (gameMgr.gameInfo->isSwing) return;
    SetBuntStance(false);
    Instance::matchProtocol->OnSend_N_MATCH_BUNT();
}

void GameInterface::SetBuntStance(bool isOn) {
    gameMgr.gameInfo->SetBuntReady(isOn);
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(isOn ? OFFENSE_EVENT_TYPE::PressBunt
                                                           : OFFENSE_EVENT_TYPE::ReleaseBunt);
    ReplayCommand::Type(ReplayCommandType::Insert_Bunt);
}

void GameInterface::OnAutoContact() { GameSetting::IsPlayOptionAutoTracking = !GameSetting::IsPlayOptionAutoTracking; }

void GameInterface::OnSteal(E_PLAYER_POSITION runner, bool isOn) {
    gameMgr.gameAct->steal.SetStealRunner(runner, isOn);
}

void GameInterface::OnOverLead(E_PLAYER_POSITION runner) { gameMgr.gameAct->overLead.SetOverLeadRunner(runner, true); }

bool GameInterface::IsRunningOver() const {
    if (gameMgr.GetGameState() == GameStateType::TurnEnd) return true;
    if (Engine::Utility::IsEnableTurnEnd(true) && !IsBallStillInTheOutfield()) return true;
    const HitResult result = gameMgr.gameInfo->hitResult();
    return result == HitResult::GroundDouble || result == HitResult::Homerun;
}

bool GameInterface::MayRun(BaseType base, bool isAdvance) const {
    return !IsRunningOver() && AIFunc::WouldRunManual(MBaseType(base), isAdvance);
}

const Engine::RunnerAI* GameInterface::WhoIsNextTo(BaseType base) const {
    return IsRunningOver() ? nullptr : AIFunc::WhoIsNextTo(MBaseType(base));
}

void GameInterface::OnRun(BaseType base, bool isAdvance) {
    if (MayRun(base, isAdvance)) AIFunc::IsEnableRunManual(MBaseType(base), isAdvance);
}

void GameInterface::OnThrow(MBaseType base) {
    Engine::Instance::EVENT_MANAGER().OnEvent_Defense(DEFENSE_EVENT_TYPE::DefenseBase, +base);
}

// After the lead runner.
void GameInterface::OnStealThrow() {
    const GameInfo& info = *gameMgr.gameInfo;
    if (info.steal3BtoHB() && Instance::GetPlayer(ePP_RUNNER_3B)) return OnThrow(MBaseType::BaseH);
    if (info.steal2Bto3B() && Instance::GetPlayer(ePP_RUNNER_2B)) return OnThrow(MBaseType::Base3);
    if (info.steal1Bto2B() && Instance::GetPlayer(ePP_RUNNER_1B)) return OnThrow(MBaseType::Base2);
}

void GameInterface::OnSwitchDefenseFormation(int TID) {
    Shift& shift = gameMgr.gameAct->shift;
    shift.SetShiftFormationTID(TID);
    shift.OnDefenseFormation();
    Engine::Instance::EVENT_MANAGER().OnEvent_Defense(DEFENSE_EVENT_TYPE::Ready2Hit);  // who holds a runner, holds him
    gameMgr.isNetworkGame() ? Instance::matchProtocol->OnSend_N_MATCH_SWITCH_DEFFORM() : OnRefreshFormShift();
}
}  // namespace Match
