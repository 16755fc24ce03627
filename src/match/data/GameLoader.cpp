#include "match/data/GameLoader.h"

#include "engine/core/EventManager.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameEndRules.h"
#include "match/data/ClosedBooks.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/GameRecorder.h"
#include "match/replay/ReplayManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/simulator/MatchSimulator.h"

namespace Match {
namespace {
PlayerRecorder* RecorderOfLoaded(Player* player) { return player ? player->recorder : nullptr; }

void ApplyTeamPlayer(Team& team, const xTeamLoadInfo& form) {
    for (auto& change : form.changeDatas) team.ChangePlayer(change.outCardTID, change.inCardTID);
    team.pitcher()->pitchCount = form.pitchCount;
    team.SetBattingOrder(form.batterIndex);
}

void ApplySeasonRecord(Team& team, const xTeamLoadInfo& form) {
    for (auto& record : form.seasonRecords)
        if (auto recorder = record ? RecorderOfLoaded(team.FindPlayer(record->cardTID)) : nullptr)
            recorder->SetSeasonRecord(record);
}

void ApplyTeamRecord(Team& team, const xTeamLoadInfo& form) {
    for (auto& entry : form.batterRecords)
        if (auto recorder = RecorderOfLoaded(team.FindBatter(entry.cardTID)))
            recorder->SetRecord(BatterRecord::Type(entry.recordType), entry.recordValue);
    for (auto& entry : form.pitcherRecords)
        if (auto recorder = RecorderOfLoaded(team.FindPitcher(entry.cardTID)))
            recorder->SetRecord(PitcherRecord::Type(entry.recordType), entry.recordValue, false);
    for (auto& entry : form.streakRecords)
        if (auto recorder = RecorderOfLoaded(team.FindPlayer(entry.cardTID)))
            recorder->SetRecord(StreakRecord::Type(entry.recordType), entry.recordValue, false);
}

void TakeTheField(PlayerManager& playerMgr) {
    auto& events = Engine::Instance::EVENT_MANAGER();
    events.OnEvent_Defense(DEFENSE_EVENT_TYPE::Clear);
    events.OnEvent_Offense(OFFENSE_EVENT_TYPE::ClearRunner);
    playerMgr.CreateBatter();
    Engine::Instance::SetAllActorActive(false, false);
    playerMgr.CreatePitcher();
    playerMgr.CreateDefender();
    events.OnEvent_Defense(DEFENSE_EVENT_TYPE::Setup);
}

void ApplyGameRunner(GameManager& gameMgr, const xRunnerData& form, E_PLAYER_POSITION role, bool isSimulation) {
    Player* runner = gameMgr.attackTeam().FindBatter(form.cardTID);
    if (!runner) return;
    if (isSimulation)
        MatchSimulator::InitActor(*runner, role);
    else
        gameMgr.playerMgr->CreateRunner(role, form.cardTID);
    GameRecorder::OnEnterAtBat(runner, gameMgr.defenseTeam().FindPitcher(form.pitcherTID));
}
}  // namespace

int xTeamLoadInfo::score() const {
    int sum = 0;
    for (auto& box : inningScore) sum += box.score;
    return sum;
}

bool GameLoader::IsGameEnd() const {
    return GameEndRules::IsDecided(
        {playInning, playInningType == InningType::Bottom, outCount, awayTeamInfo.score(), homeTeamInfo.score()});
}

void GameLoader::ApplyMatchGame(GameManager& gameMgr, bool isSimulation) const {
    Team &away = *gameMgr.awayTeam, &home = *gameMgr.homeTeam;
    GameRecorder::OnGameStart();
    ApplyTeamPlayer(away, awayTeamInfo);
    ApplyTeamPlayer(home, homeTeamInfo);
    gameMgr.gameAct->change.Clear();  // those were shown when they were made
    ApplySeasonRecord(away, awayTeamInfo);
    ApplySeasonRecord(home, homeTeamInfo);
    if (!isNetMode) {
        ApplyTeamRecord(away, awayTeamInfo);
        ApplyTeamRecord(home, homeTeamInfo);
        ApplyGameInning(gameMgr, isSimulation);
        ApplyGameRunner(gameMgr, runner_01base, ePP_RUNNER_1B, isSimulation);
        ApplyGameRunner(gameMgr, runner_02base, ePP_RUNNER_2B, isSimulation);
        ApplyGameRunner(gameMgr, runner_03base, ePP_RUNNER_3B, isSimulation);
        if (gameSituation)
            for (auto& info : gameSituation->lstInfo) gameMgr.gameSituation->Happend(info);
        if (!isSimulation && playType != PlayType::Quick && userPlayPattern)
            *gameMgr.userPlayPattern = *userPlayPattern;
        ApplyGameRecord(gameMgr);
        ApplyGameState(gameMgr);
        const auto& replays = DataCenter::Inst::replayMgr;
        if (replays && gameMgr.isHighlightGame()) replays->BeginMatch(gameMgr, isContinue);
    }
    Instance::dataMgr->UpdateInGameMission(gameMgr, false);
}

void GameLoader::ApplyGameScore(GameScoreboard& board) const {
    auto write = [&](const xTeamLoadInfo& side, InningType half) {
        for (auto& box : side.inningScore)
            if (box.score > 0)
                board.SetInningScore(box.inning, half, board.GetInningScore(box.inning, half) + box.score);
    };
    write(awayTeamInfo, InningType::Top);
    write(homeTeamInfo, InningType::Bottom);
    board.SetInning(playInning);
    board.SetInningType(playInningType);
}

void GameLoader::ApplyGameInning(GameManager& gameMgr, bool isSimulation) const {
    GameInfo& info = *gameMgr.gameInfo;
    ApplyGameScore(info.gameScore);
    info.SetInning(playInning);  // and now the ball game knows the score too
    info.SetOutCount(outCount);
    info.SetBallCount(ballCount);
    info.SetStrikeCount(strikeCount);
    gameMgr.ChangeInning(playInningType, isSimulation, true);
    if (!isSimulation) TakeTheField(*gameMgr.playerMgr);
}

void GameLoader::ApplyGameRecord(GameManager& gameMgr) const {
    GameRecorder& recorder = *gameMgr.gameRecorder;
    recorder.awayTeam.RefreshRecords();
    recorder.homeTeam.RefreshRecords();
    recorder.ApplyPitchers(winPitcherID, losePitcherID, savePitcherID, homeTeamInfo.holdCondition,
                           awayTeamInfo.holdCondition);
    if (gameMgr.gameKeeper) gameMgr.gameKeeper->Reset();  // the service knows all of this
}

void GameLoader::ApplyGameState(GameManager& gameMgr) const {
    using enum GameStateType;
    const bool isSimulated = playType == PlayType::Simulation;
    const bool playsEveryHalf = gameMgr.gameInfo->playStyle == PlayStyle::All;
    if (isSimulated && AreBooksClosed(*this, gameMgr.gameInfo->inningLimit()))
        gameMgr.SetGameState(SimulatingEnd);  // nothing is left but to see its best plays
    else if (gameMgr.gameInfo->IsGameEnd())
        gameMgr.SetGameState(GameEnd, false, true);  // its books are still to be closed; nobody saw what to celebrate
    else if (outCount >= GameEndRules::outsOfAHalf)
        gameMgr.SetGameState(ChangeInning);
    else if (isContinue)
        gameMgr.SetGameState(isSimulated ? SimulatingIntro : playsEveryHalf ? BatterAdmission : ChangeModule);
    else
        gameMgr.SetGameState(AirView);
}
}  // namespace Match
