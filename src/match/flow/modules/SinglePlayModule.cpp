#include "match/flow/modules/SinglePlayModule.h"

#include "facts/match/FlowTables.h"
#include "match/flow/GameModule.h"
#include "match/flow/modules/MatchParts.h"

namespace Match {
PLAY_MODULE(SinglePlay)

void SinglePlayModule::Initialize(GameManager& gm) {
    BasePlayModule::Initialize(gm);
    for (Team* team : {gm.awayTeam.get(), gm.homeTeam.get()})
        team->controlType = team->isMyTeam() ? ControlType::Player : ControlType::AI;
    if (gm.GetGameState() == GameStateType::None) gm.SetGameState(FirstState());
    gameCamera().isLock = false;
    gameCamera().ActiveCamera(CameraType::SingleAIPlayCamera);
    enableStealCam = true;
    GameKeeper::OnSend_INGAME_PLAYTYPE(PlayType::Play);
}

void SinglePlayModule::HandOverToComputer() {
    gameMgr->awayTeam->controlType = gameMgr->homeTeam->controlType = ControlType::AI;
}

float SinglePlayModule::CalcTimeScale(GameStateType state) const {
    return SpeedOf(GameSpeedType::ManualPlay_Speed, state);
}

GameStateType SinglePlayModule::AfterOpening(GameStateType state) const {
    if (state == GameStateType::TeamDeck && gameMgr->isRankChallenge()) return GameStateType::RankerInfo;
    return state == GameStateType::RankerInfo ? GameStateType::DefenseLineupInfo : BasePlayModule::AfterOpening(state);
}

GameStateType SinglePlayModule::StartOfPlay() const {
    return gameInfo().playStyle == PlayStyle::All ? GameStateType::BatterAdmission : GameStateType::ChangeModule;
}

void SinglePlayModule::OnUpdateBatterAdmission() {
    if (IsTimeUp(GameStateType::BatterAdmission)) MoveOn(GameStateType::Ready2Hit);
}

// As a rule it is the user who says when: by his pitch, or by being ready at the plate.
void SinglePlayModule::OnUpdateReady2Hit() {
    BasePlayModule::OnUpdateReady2Hit();
    const bool isChosen = gameInfo().pitchInfo().pitchTID > 0;
    if (isChosen && !defenseTeam().isControl() && attackTeam().isAI()) MoveOn(GameStateType::ThrowWait);
}

void SinglePlayModule::OnUpdateThrowRelease() {
    if (defenseTeam().isAI() || !defenseTeam().isMyTeam()) MoveOn(GameStateType::ThrowWait, true);
}

void SinglePlayModule::OnUpdateThrowWait() {
    gameAct().steal.OnStealRunner();
    gameAct().overLead.OnOverLeadRunner();
    gameAct().hold.OnHoldBase();
    if (gameAct().hold.IsRunnerSteppingOff()) return;
    gameAct().hold.OnActive() ? MoveOn(GameStateType::Hold, true) : MoveOn(GameStateType::ThrowStart);
}

void SinglePlayModule::OnEnterThrow() {
    BasePlayModule::OnEnterThrow();
    gameInfo().isAttackThrowEnd = true;
}

void SinglePlayModule::OnUpdateThrowEnd() {
    const bool isStealOn = gameInfo().isSteal() && gameInfo().outCount() < 3;
    if (!isStealOn && IsTimeUp(GameStateType::ThrowEnd)) MoveOn(AfterPlay());
}

// Its time counts from the moment at which the play is over.
void SinglePlayModule::OnUpdateControl() {
    if (!IsEnabledTurnEnd()) {
        WatchThePlate();
        timer.time = 0;
        return ActState::EndWithWinningRun();
    }
    CallPlay();
    if (IsTimeUp(GameStateType::Control)) MoveOn(AfterPlay());
}

void SinglePlayModule::OnUpdateHomeRun() {
    if (IsTimeUp(GameStateType::HomeRun)) MoveOn(GameStateType::Score);
}

void SinglePlayModule::OnEnterScore() {
    CountRuns();
    BasePlayModule::OnEnterScore();
}

void SinglePlayModule::CountRuns() { ActState::CountRuns(AIFunc::GetRunnerCount(Engine::RunnerCountType::score)); }

void SinglePlayModule::OnUpdateScore() {
    if (isWalkOff() || IsTimeUp(GameStateType::Score))
        MoveOn(hrDugoutDirection ? GameStateType::HomeRunDugout : GameStateType::TurnEnd);
}

void SinglePlayModule::OnUpdateHomeRunDugout() {
    if (IsTimeUp(GameStateType::HomeRunDugout)) MoveOn(GameStateType::TurnEnd);
}

void SinglePlayModule::OnUpdateTurnEnd() {
    if (IsTimeUp(GameStateType::TurnEnd)) MoveOn(EndTurn());
}

GameStateType SinglePlayModule::EndTurn() {
    const GameInfo& game = gameInfo();
    Tell(OFFENSE_EVENT_TYPE::TurnEnd, game.IsGameEnd());
    if (game.IsNextBatter()) {
        if (!game.IsGameEnd()) attackTeam().OnNextBatter();  // who has won it stays for the party
        attackTeam().IncBattingOrder();
    }
    if (game.IsGameEnd()) return GameStateType::GameEnd;
    if (game.outCount() >= 3) return GameStateType::ChangeInning;
    return game.IsNextBatter() ? GameStateType::BatterAdmission : GameStateType::Ready2Hit;
}

void SinglePlayModule::OnEnterChangeInningEnd() { GameKeeper::OnSend_INGAME_INNING_CHANGE(); }

void SinglePlayModule::OnUpdateChangeInningEnd() {
    if (!GameKeeper::IsPauseInningChange()) MoveOn(StartOfPlay());
}

void SinglePlayModule::OnEnterChangeModule() { gameInterface().OnSimulationModuleChange(); }
void SinglePlayModule::OnUpdateChangeModule() { MoveOn(GameStateType::BatterAdmission); }
}  // namespace Match
