/*
 * Brings a newly built match to the point that a GameLoader describes. TakeUpGame starts with the
 * players, making the substitutions again and restoring season records; outside net mode it goes
 * on to the records of this game, the inning with score and count, the runners, and last the state
 * from which play continues. Later steps lean on earlier ones: records are looked up by card in
 * the lineup that the substitutions left, and runners are sought in the side at bat, so the half
 * is set before them. With isSimulation, no actors are put on the field.
 */
#include "match/data/ResumedGame.h"

#include "engine/core/EventManager.h"
#include "facts/match/ClosedBooks.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameEndRules.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/missions/GameMission.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/GameRecorder.h"
#include "match/replay/ReplayManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/simulator/MatchSimulator.h"

namespace Match {
namespace {
// Passes null on for a card that isn't in the team, so that the callers skip its record instead of
// failing.
PlayerRecorder* RecorderOfLoaded(Player* player) { return player ? player->recorder : nullptr; }

// A short game begins late, and its starters come with pitches that they have thrown. Once it has been broken off, only
// the most that it can have been is known.
int PitchesBeforeGame(const Player& pitcher, int count) {
    // Only a pitcher whose order is 1 can bring pitches along. With a maxPitchCount of 20, a count
    // of 30 gives 20 and a count of 12 gives 12; without a row for the start inning the answer is
    // 0.
    const auto length = PlayTypeSettingTBL::GetDataByStartInning(Instance::dataMgr->setInfo.startInning);
    return length && pitcher.pitcherRec()->order == 1 ? std::min(count, length->maxPitchCount) : 0;
}

void ApplyTeamPlayer(Team& team, const xTeamLoadInfo& form) {
    // Made in their stored order, since a later change may take out a man whom an earlier one
    // brought in. ChangePlayer refuses a change that it can't make, and the loop goes on with the
    // next.
    for (auto& change : form.changeDatas) team.ChangePlayer(change.outCardTID, change.inCardTID);
    // Read after the changes, so that the pitch count goes to the man who is on the mound now, not
    // to the starter.
    Player& pitcher = *team.pitcher();
    pitcher.TakeUp(form.pitchCount, PitchesBeforeGame(pitcher, form.pitchCount));
    // A slot outside the order becomes 0 in SetBattingOrder.
    team.SetBattingOrder(form.batterIndex);
}

void ApplySeasonRecord(Team& team, const xTeamLoadInfo& form) {
    // An entry may be empty, and its card may be in neither the batting nor the pitching slots;
    // both are passed over.
    for (auto& record : form.seasonRecords)
        if (auto recorder = record ? RecorderOfLoaded(team.FindPlayer(record->cardTID)) : nullptr)
            recorder->SetSeasonRecord(record);
}

void ApplyTeamRecord(Team& team, const xTeamLoadInfo& form) {
    // Sought among all batting slots, the bench included. A starter who was replaced by a bench
    // batter has taken over that man's slot, so his record still finds him.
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

// Clears the old defence and runners before it creates anybody, and sends Setup when pitcher and
// fielders exist. Runners have to be created after this, because ClearRunner goes out here.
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

// A card that isn't among the batters of the side at bat means an empty base, and nothing is done
// for it.
void ApplyGameRunner(GameManager& gameMgr, const xRunnerData& form, E_PLAYER_POSITION role, bool isSimulation) {
    Player* runner = gameMgr.attackTeam().FindBatter(form.cardTID);
    if (!runner) return;
    if (isSimulation)
        MatchSimulator::InitActor(*runner, role);
    else
        gameMgr.playerMgr->CreateRunner(role, form.cardTID);
    // The runner is entered against the pitcher named with him, who may have left the mound since.
    GameRecorder::OnEnterAtBat(runner, gameMgr.defenseTeam().FindPitcher(form.pitcherTID));
}

void ApplyGameInning(const GameLoader& form, GameManager& gameMgr, bool isSimulation) {
    GameInfo& info = *gameMgr.gameInfo;
    // The score has to be in place before SetInning, which passes it on.
    form.ApplyGameScore(info.gameScore);
    info.SetInning(form.playInning);  // and now the ball game knows the score too
    info.SetOutCount(form.outCount);
    info.SetBallCount(form.ballCount);
    info.SetStrikeCount(form.strikeCount);
    gameMgr.ChangeInning(form.playInningType, isSimulation, true);
    if (!isSimulation) TakeTheField(*gameMgr.playerMgr);
}

void ApplyGameRecord(const GameLoader& form, GameManager& gameMgr) {
    GameRecorder& recorder = *gameMgr.gameRecorder;
    // The records were set one by one, so the totals of both teams are refreshed here, after the
    // last of them.
    recorder.awayTeam.RefreshRecords();
    recorder.homeTeam.RefreshRecords();
    // The home side's hold condition goes first here, though the away side leads elsewhere.
    recorder.ApplyPitchers(form.winPitcherID, form.losePitcherID, form.savePitcherID, form.homeTeamInfo.holdCondition,
                           form.awayTeamInfo.holdCondition);
    if (gameMgr.gameKeeper) gameMgr.gameKeeper->Reset();  // the service knows all of this
}

// The first case that fits decides, so their order matters. A game under way with all outs of the
// half made goes to ChangeInning, because the outs are tested before isContinue; a finished one
// never gets that far, because IsGameEnd is tested before the outs.
void ApplyGameState(const GameLoader& form, GameManager& gameMgr) {
    using enum GameStateType;
    const bool isSimulated = form.playType == PlayType::Simulation;
    // A continued game that plays every half goes straight to the next batter; other styles pass
    // through ChangeModule first.
    const bool playsEveryHalf = gameMgr.gameInfo->playStyle == PlayStyle::All;
    if (isSimulated && AreBooksClosed(form, gameMgr.gameInfo->inningLimit()))
        gameMgr.SetGameState(SimulatingEnd);  // nothing is left but to see its best plays
    else if (gameMgr.gameInfo->IsGameEnd())
        gameMgr.SetGameState(GameEnd, false, true);  // its books are still to be closed; nobody saw what to celebrate
    else if (form.outCount >= GameEndRules::outsOfAHalf)
        gameMgr.SetGameState(ChangeInning);
    else if (form.isContinue)
        gameMgr.SetGameState(isSimulated ? SimulatingIntro : playsEveryHalf ? BatterAdmission : ChangeModule);
    else
        gameMgr.SetGameState(AirView);
}
}  // namespace

void TakeUpGame(const GameLoader& form, GameManager& gameMgr, bool isSimulation) {
    Team &away = *gameMgr.awayTeam, &home = *gameMgr.homeTeam;
    // Has to come before the substitutions, which already report to the recorder.
    GameRecorder::OnGameStart();
    ApplyTeamPlayer(away, form.awayTeamInfo);
    ApplyTeamPlayer(home, form.homeTeamInfo);
    // ChangePlayer adds each change to this list, so it is emptied only after both teams are done.
    gameMgr.gameAct->change.Clear();  // those were shown when they were made
    ApplySeasonRecord(away, form.awayTeamInfo);
    ApplySeasonRecord(home, form.homeTeamInfo);
    if (!form.isNetMode) {
        ApplyTeamRecord(away, form.awayTeamInfo);
        ApplyTeamRecord(home, form.homeTeamInfo);
        ApplyGameInning(form, gameMgr, isSimulation);
        ApplyGameRunner(gameMgr, form.runner_01base, ePP_RUNNER_1B, isSimulation);
        ApplyGameRunner(gameMgr, form.runner_02base, ePP_RUNNER_2B, isSimulation);
        ApplyGameRunner(gameMgr, form.runner_03base, ePP_RUNNER_3B, isSimulation);
        if (form.gameSituation)
            for (auto& info : form.gameSituation->lstInfo) gameMgr.gameSituation->Happened(info);
        // Copies the pattern itself, not the pointer. Simulated and quick games keep the one they
        // have.
        if (!isSimulation && form.playType != PlayType::Quick && form.userPlayPattern)
            *gameMgr.userPlayPattern = *form.userPlayPattern;
        ApplyGameRecord(form, gameMgr);
        ApplyGameState(form, gameMgr);
        const auto& replays = DataCenter::Inst::replayMgr;
        if (replays && gameMgr.isHighlightGame()) replays->BeginMatch(gameMgr, form.isContinue);
        // Comes last, when score, runners, records and state are all in place.
        gameMgr.gameMission->Update(gameMgr, false);
    }
}
}  // namespace Match
