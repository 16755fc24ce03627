#include "match/flow/modules/MatchParts.h"

#include "match/missions/GameMission.h"
#include "match/records/GatherResult.h"

namespace Match {
// The runs of a play are on the board only after it.
bool BasePlayModule::isDecided() const {
    using enum GameStateType;
    const GameStateType state = gameMgr->GetGameState();
    const bool isInPlay = state >= ThrowStart && state <= ControlEnd;
    if (isInPlay && gameInfo().outCount() < 3) return ActState::IsWinningRunHome();
    GameScoreboard board = gameInfo().gameScore;
    if (isInPlay) board.AddScore(AIFunc::GetRunnerCount(Engine::RunnerCountType::score), board.inningType());
    return board.IsGameEnd(gameInfo().outCount()) || state == GoodBye_HomeRun;
}

void BasePlayModule::OnEnterCeremony(GameStateType state) {
    switch (state) {
        case GameStateType::WinningDefense: ActState::OnDirectionWinOnDefense(); break;
        case GameStateType::GoodBye_Hit: ActState::OnDirectionGoodbyeHit(); break;
        case GameStateType::GoodBye_HomeRun: ActState::OnDirectionGoodbyeHomerun(); break;
        case GameStateType::GoodBye_BaseRunning: ActState::OnDirectionGoodbyeBaseRunning(); break;
        default: ActState::OnDirectionDraw();
    }
    OnPlayMatchEndSound(state == GameStateType::GoodBye_HomeRun);
}

// The runs of a walk-off home run are still to be counted.
void BasePlayModule::OnUpdateCeremony(GameStateType state) {
    if (!IsTimeUp(state)) return;
    if (state == GameStateType::GoodBye_HomeRun)
        gameMgr->SetGameState(GameStateType::Score, true);
    else
        gameMgr->SetGameState(GameStateType::GameEnd, true, true);
}

void BasePlayModule::OnPlayMatchEndSound(bool endHR) {
    const bool isUnbeaten = endHR ? gameMgr->homeTeam->isMyTeam() : gameMgr->myLead() >= 0;
    AppSound::PlayBGMSound(isUnbeaten ? BGMSoundType::InGame_Win : BGMSoundType::InGame_Lose);
    gameSound().PlayCommentary(CommentarySituation::Closing);
}

void BasePlayModule::OnEnterGameEnd() {
    CloseTheBooks();
    gameMgr->gameMission->Update(*gameMgr, true);  // only now do pitchers have their wins and saves
    Direct(IngameDirectionType::GameEnd);
    Tell(JUDGE_EVENT_TYPE::Reset);
    Tell(JUDGE_EVENT_TYPE::DeActive);  // the field belongs to the winners
}

void BasePlayModule::CloseTheBooks() {
    GameRecorder::OnGameEnd();
    GatherResult(*gameMgr, Instance::dataMgr->gameResult);
    GameKeeper::OnSend_INGAME_GAMEEND();
    Instance::dataMgr->reportEnd.Take()();
}

void BasePlayModule::OnUpdateGameEnd() {
    if (IsTimeUp(GameStateType::GameEnd)) MoveOn(GameStateType::GameExit);
}

void BasePlayModule::OnEnterGameExit() {
    gameInterface().OnGameEnd({gameMgr->gameMode(), gameMgr->gameSubMode(), GetModuleType()});
}

void BasePlayModule::OnEnterReplaySkipEnd() {
    GatherResult(*gameMgr, Instance::dataMgr->gameResult);
    gameMgr->SetGameState(GameStateType::GameExit);
}
}  // namespace Match
