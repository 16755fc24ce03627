#include "match/rules/simulator/MatchSimulatorHighlight.h"

#include "engine/core/EventManager.h"
#include "facts/match/GameEndRules.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/GameRecorder.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/simulator/SimulatorTables.h"

namespace Match {
namespace {
using enum SimulationTurnResult;

bool IsOn(HighlightDefineType rule) { return HighlightDefineTBL::GetData(rule) == 1; }

int OutsOf(const SimulatedTurn& turn) {
    return int(std::ranges::count(turn.runners, true, &SimulatedTurn::Runner::isOut));
}

// Each is told once. The service would else bring back who has left.
void TellChanges(const Team& team, std::vector<ChangeInfo>& changes) {
    std::vector<ChangeData> made;
    for (const ChangeInfo& change : std::exchange(changes, {}))
        made.push_back({.inCardTID = change.inPlayer->cardTID(), .outCardTID = change.outPlayer->cardTID()});
    if (!made.empty()) GameKeeper::TellPlayerChange(team.fieldType(), made);
}

// Nobody is at bat in these.
bool IsOnTheBases(GameSituationType situation) {
    using enum GameSituationType;
    return situation == E || situation == SB || situation == CS || situation == OOB || situation == PKO;
}
}  // namespace

SimulationTurnResult MatchSimulatorHighlight::GameUpdate() {
    const GameInfo& info = *gameMgr.gameInfo;
    if (!lstHighlightData.empty()) {  // the first of them has just been played
        lstHighlightData.pop_front();
        if (info.outCount() >= GameEndRules::outsOfAHalf) lstHighlightData.clear();
        if (!lstHighlightData.empty()) return _HIGHLIGHT;
    }
    if (!playingHighlight) inningScore = info.inningScore();
    const auto result = MatchSimulator::GameUpdate();
    if (result == _HIGHLIGHT) PlayHighlight();
    return result;
}

const HighlightSimulData* MatchSimulatorHighlight::GetSimulationData() const {
    return lstHighlightData.empty() ? nullptr : &lstHighlightData.front();
}

SimulationTurnResult MatchSimulatorHighlight::CalcOffence() {
    const int outs = gameMgr.gameInfo->outCount();
    if (outs >= GameEndRules::outsOfAHalf || IsDecidedAfter(outs)) {
        if (playableHighlight) return _HIGHLIGHT;
        RecordingSituationData();
        return MatchSimulator::CalcOffence();
    }
    PlayTurn(!playingHighlight);
    TakeDownTurn();
    return playingHighlight ? _HIGHLIGHT : CalcAITurnEnd();
}

void MatchSimulatorHighlight::TakeDownTurn() {
    const GameSituationType type = turn.situation();
    const int pitches = CalcPitchCount(type);
    if (!playingHighlight && !playableHighlight) playableHighlight = OnHighlight(type);
    lstHighlightData.push_back({.turn = turn,
                                .situation = type,
                                .pitcher = gameMgr.defenseTeam().pitcher(),
                                .batterIndex = gameMgr.attackTeam().curBattingOrder,
                                .pitchingCount = pitches,
                                .strikeCount = gameMgr.gameInfo->strikeCount(),
                                .ballCount = gameMgr.gameInfo->ballCount()});
}

// Whether the half inning is worth seeing, now that this has happened in it.
bool MatchSimulatorHighlight::OnHighlight(GameSituationType type) {
    using enum HighlightDefineType;
    const GameInfo& info = *gameMgr.gameInfo;
    const bool isInScoringPosition = turn.runners[2].player || turn.runners[3].player;
    consecutiveSO += type == GameSituationType::SO;
    if (IsOn(Scoring) && (turn.GetScore() > 0 || info.inningScore() > 0)) return true;
    if (IsOn(ScoringPosition) && isInScoringPosition) return true;
    if (IsOn(MatchEndInning) && IsDecidedAfter(GameEndRules::outsOfAHalf)) return true;
    if (float(consecutiveSO) >= HighlightDefineTBL::GetData(ConsecutiveSO)) return true;
    if (type == GameSituationType::GDP) {
        const auto battersLead = float(-info.defenseLead());
        if (battersLead >= HighlightDefineTBL::GetData(DoublePlayWinningScore) ||
            -battersLead >= HighlightDefineTBL::GetData(DoublePlayLosingScore))
            return true;
    }
    return info.outCount() + OutsOf(turn) >= GameEndRules::outsOfAHalf &&
           MatchUtility::CheckRandomPer100(gameMgr.attackTeam().Overall() / 100 *
                                           HighlightDefineTBL::GetData(DefaultHighlightPer));
}

// With the runs that only this half's turns know of.
bool MatchSimulatorHighlight::IsDecidedAfter(int outCount) const {
    GameScoreboard board = gameMgr.gameInfo->gameScore;
    if (!playingHighlight) board.SetInningScore(board.inning(), board.inningType(), inningScore);
    return board.IsGameEnd(outCount);
}

// The half inning begins again, on the field.
void MatchSimulatorHighlight::PlayHighlight() {
    if (playingHighlight) return;
    playingHighlight = true;
    playableHighlight = false;
    consecutiveSO = 0;
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::ClearRunner);
    gameMgr.gameInfo->SetOutCount(0);
    gameMgr.gameInfo->SetStrikeCount(0);
    gameMgr.gameInfo->SetBallCount(0);
    ExceptHighLightScene();
}

void MatchSimulatorHighlight::ExceptHighLightScene() {
    std::erase_if(lstHighlightData, [](const HighlightSimulData& data) { return IsOnTheBases(data.situation); });
}

void MatchSimulatorHighlight::OnSimulationTurnResult_InningChange() {
    playingHighlight = false;
    consecutiveSO = 0;
    MatchSimulator::OnSimulationTurnResult_InningChange();
}

// A half inning that nobody saw. One that was played on the field has booked itself, and left no turns.
void MatchSimulatorHighlight::RecordingSituationData() {
    if (lstHighlightData.empty()) return;
    GameInfo& info = *gameMgr.gameInfo;
    info.AddScore(inningScore - info.inningScore());
    for (const HighlightSimulData& data : std::exchange(lstHighlightData, {})) {
        const int pitches = data.strikeCount + data.ballCount;
        turn = data.turn;
        GameRecorder::OnEnterAtBat(turn.runners[0].player, data.pitcher);
        Recording();
        for (int outs = OutsOf(turn) - turn.runners[0].isOut; outs > 0; --outs) GameRecorder::OnRunnerOut(data.pitcher);
        data.pitcher->IncPitchCount(pitches);
        data.pitcher->CalcStamina(pitches);
    }
}

void MatchSimulatorHighlight::OnSituation(GameSituationType type, Player* player, int extraValue) {
    if (gameMgr.awayTeam->isMyTeam() || gameMgr.homeTeam->isMyTeam())
        GameRecorder::OnSituation(type, player, extraValue);
}

// They have bodies here, which may be on the field in the next moment.

void MatchSimulatorHighlight::InitBatter() { gameMgr.playerMgr->CreateBatter(); }

void MatchSimulatorHighlight::InitRunner(Player& player, E_PLAYER_POSITION role) {
    gameMgr.playerMgr->CreateRunner(role, player.cardTID());
}

void MatchSimulatorHighlight::OnPlayerChange() {
    Change& desk = gameMgr.gameAct->change;
    TellChanges(gameMgr.attackTeam(), desk.offenseTeamChangeList);
    TellChanges(gameMgr.defenseTeam(), desk.defenseTeamChangeList);
    Engine::Instance::SetAllActorActive(false, true);
    gameMgr.playerMgr->CreatePitcher();
    gameMgr.playerMgr->CreateBatter();
    gameMgr.playerMgr->CreateDefender();
    Engine::Instance::EVENT_MANAGER().OnEvent_Defense(DEFENSE_EVENT_TYPE::Setup);
    gameMgr.OnReset();
}
}  // namespace Match
