#include "match/rules/simulator/MatchSimulator.h"

#include "engine/actors/Actor.h"
#include "engine/core/Chance.h"
#include "engine/core/EventManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameEndRules.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/missions/GameMission.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/GameRecorder.h"
#include "match/records/GatherResult.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/change/ChangeAI.h"
#include "match/rules/simulator/SimulatorTables.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
constexpr int maxSimulatedSteps = 1000;

void CheckSimulatorTables() {
    using enum AISimulationDataType;
    if (AISimulationDataTBL::rates().size() <= size_t(APM_ERROR_COUNT_MAX))
        throw Error(Format("AutoPlayManager.csv has {0} of its {1} rates", AISimulationDataTBL::rates().size(), +_MAX));
    if (AISimulationDataTBL::GetData(APM_DEFAULT_VALUE_MIN) == AISimulationDataTBL::GetData(APM_DEFAULT_VALUE_MAX))
        throw Error("AutoPlayManager.csv: APM_DEFAULT_VALUE_MIN and APM_DEFAULT_VALUE_MAX must differ");
    if (HighlightDefineTBL::GetData(HighlightDefineType::ConversionConstant) == 0)
        throw Error("HighlightDefine.csv is missing or short, or its ConversionConstant is 0");
}

bool Replace(Team& team, const ChangeAI::Substitution& change) {
    return change && team.ChangePlayer(change.out->cardTID(), change.in->cardTID());
}

bool ReplaceAndTell(Team& team, const ChangeAI::Substitution& change) {
    if (!Replace(team, change)) return false;
    GameRecorder::OnSituation(GameSituationType::CHANGE_OUT, change.out);
    GameRecorder::OnSituation(GameSituationType::CHANGE_IN, change.in);
    return true;
}

void RecordAtBat(GameSituationType type, Player* batter) {
    using enum GameSituationType;
    switch (type) {
        case BB: return GameRecorder::OnBaseOnBalls(batter);
        case SO: return GameRecorder::OnStrikeOut(batter);
        case HIT: return GameRecorder::OnSingleHit(batter);
        case HIT_2B: return GameRecorder::OnDoubleHit(batter);
        case HIT_3B: return GameRecorder::OnTripleHit(batter);
        case HR: return GameRecorder::OnHomeRun(batter);
        case SF: return GameRecorder::OnSacrificeHit(batter);
        default: return GameRecorder::OnHitOut(batter);
    }
}
}  // namespace

MatchSimulator::MatchSimulator(GameManager& gameMgr) : gameMgr(gameMgr) { CheckSimulatorTables(); }

bool MatchSimulator::Play() {
    GameStart();
    for (int i = 0; i < maxSimulatedSteps; ++i) {
        if (Step() != SimulationTurnResult::_GAME_END) continue;
        GameFinish();
        return true;
    }
    Log::Error(Format("the statistical game of seed {0} isn't over after {1} turns: see AutoPlayManager.csv",
                      Chance::seed(), maxSimulatedSteps));
    return false;
}

void MatchSimulator::GameStart() { GameRecorder::OnGameStart(); }

void MatchSimulator::GameFinish() {
    GameRecorder::OnGameEnd();
    GatherResult(gameMgr, Instance::dataMgr->gameResult);
    gameMgr.gameMission->Update(gameMgr, true);
}

SimulationTurnResult MatchSimulator::GameUpdate() {
    auto result = SimulationTurnResult::_NONE;
    for (int i = 0; i < maxSimulatedSteps && result < SimulationTurnResult::_INNING_CHANGE; ++i) result = Step();
    return result;
}

SimulationTurnResult MatchSimulator::Step() {
    using enum SimulationTurnResult;
    const SimulationTurnResult result = CalcOffence();
    if (result == _NEXT_BATTER || result == _SCORE) {
        gameMgr.attackTeam().IncBattingOrder();
        InitBatter();
    } else if (result == _INNING_CHANGE) {
        OnSimulationTurnResult_InningChange();
    }
    gameMgr.gameRecorder->ChangeScore();
    return result;
}

SimulationTurnResult MatchSimulator::CalcOffence() {
    const GameInfo& info = *gameMgr.gameInfo;
    turn = {};
    if (info.IsGameEnd()) {
        CalcError();
        return SimulationTurnResult::_GAME_END;
    }
    if (info.outCount() >= GameEndRules::outsOfAHalf) return SimulationTurnResult::_INNING_CHANGE;

    PlayTurn();
    Recording();
    return CalcAITurnEnd();
}

void MatchSimulator::PlayTurn(bool maySteal) {
    CalcPlayerChange();
    ResetTurn();
    SimulatedTurn::Offense offense;
    for (size_t i = 0; i < offense.size(); ++i) offense[i] = gameMgr.playerMgr->GetPlayer(offenseRoles[i]);
    turn = SimulatedTurn::Decide(offense, gameMgr.defenseTeam(), gameMgr.gameInfo->outCount(), maySteal);
}

void MatchSimulator::OnSimulationTurnResult_InningChange() {
    gameMgr.gameInfo->ChangeInning();
    gameMgr.ChangeInning(gameMgr.gameInfo->inningType(), true, false);
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::ClearRunner);
    InitBatter();
}

void MatchSimulator::CalcPlayerChange() {
    bool isChanged = Replace(gameMgr.defenseTeam(), ChangeAI::DecidePitcher(gameMgr));
    isChanged |= ReplaceAndTell(gameMgr.attackTeam(), ChangeAI::DecideBatter(gameMgr));
    isChanged |= ChangeRunner();
    isChanged |= ChangeDefenders();
    if (isChanged) OnPlayerChange();
}

bool MatchSimulator::ChangeRunner() {
    const auto change = ChangeAI::DecideRunner(gameMgr);
    const E_PLAYER_POSITION role = change ? change.out->actorPosition() : ePP_NONE;
    if (!ReplaceAndTell(gameMgr.attackTeam(), change)) return false;
    InitRunner(*change.in, role);
    return true;
}

bool MatchSimulator::ChangeDefenders() {
    const int wanted = std::min(ChangeAI::DecideDefenderCount(gameMgr), 8);
    int made = 0;
    while (made < wanted && Replace(gameMgr.defenseTeam(), ChangeAI::GetDefenderChange(gameMgr))) ++made;
    return made > 0;
}

// After a steal too: a pinch hitter or a reliever may have come in since.
void MatchSimulator::ResetTurn() {
    Player &batter = *gameMgr.attackTeam().curBatter(), &pitcher = *gameMgr.defenseTeam().pitcher();
    if (!batter.isBatter() || Engine::Instance::GetActor(ePP_BATTER) != batter.actor) InitBatter();
    GameRecorder::OnEnterAtBat(&batter, &pitcher);
    batter.playerAttribute->RefreshAttributes();
    pitcher.playerAttribute->RefreshAttributes();
}

void MatchSimulator::Recording() {
    using enum GameSituationType;
    const GameSituationType type = turn.situation();
    const int runs = turn.GetScore(), battedIn = type == GDP || turn.isSteal() ? 0 : runs;
    OnSituation(type, turn.player(), type == GDP ? 0 : runs);

    if (turn.isSteal())
        GameRecorder::OnStolenBase(turn.player(), type == SB);
    else
        RecordAtBat(type, turn.player());
    if (battedIn) GameRecorder::OnRunsBattedIn(turn.player(), battedIn);
    for (auto& runner : turn.runners) {
        if (runner.target == MBaseType::BaseH) GameRecorder::OnRunsScored(runner.player);
        if (type == AO && runner.isOut && runner.player != turn.player()) OnSituation(OOB, runner.player, 0);
    }
}

void MatchSimulator::OnSituation(GameSituationType type, Player* player, int extraValue) {
    const int pitches = CalcPitchCount(type);
    Player& pitcher = *gameMgr.defenseTeam().pitcher();
    pitcher.IncPitchCount(pitches);
    pitcher.CalcStamina(pitches);
    if (gameMgr.awayTeam->isMyTeam() || gameMgr.homeTeam->isMyTeam())
        GameRecorder::OnSituation(type, player, extraValue);
}

// Leaves the count as it was before the last pitch.
int MatchSimulator::CalcPitchCount(GameSituationType type) {
    int pitches = std::max(turn.usualPitches - 1, 1);
    const int inTheZone = Chance::rules().Int(0, pitches);
    int strikes = std::min(inTheZone, 2), balls = std::min(pitches - inTheZone, 3);
    if (type == GameSituationType::SB || type == GameSituationType::CS) strikes = balls = 0;
    if (type == GameSituationType::BB) {
        balls = 3;
        pitches += 3;
    }
    if (type == GameSituationType::SO) {
        strikes = 2;
        pitches += 2;
    }
    gameMgr.gameInfo->SetStrikeCount(strikes);
    gameMgr.gameInfo->SetBallCount(balls);
    return pitches;
}

// The ball game carries the runners from turn to turn. Who is out is sent home too, which takes him off the bases.
void MatchSimulator::SendRunners() {
    for (size_t base = 0; base < turn.runners.size(); ++base) {
        const auto& runner = turn.runners[base];
        const MBaseType reached = runner.isOut                       ? MBaseType::BaseH
                                  : runner.target == MBaseType::None ? MBaseType(base)
                                                                     : runner.target;
        if (auto onField = Engine::Instance::GetRunner(offenseRoles[base])) onField->ClearBaseInfo(reached);
    }
}

SimulationTurnResult MatchSimulator::CalcAITurnEnd() {
    GameInfo& info = *gameMgr.gameInfo;
    for (auto& runner : turn.runners) {
        if (!runner.isOut) continue;
        info.IncOutCount();
        if (&runner != &turn.runners.front()) OnRunnerOut();  // the batter's is booked with his turn at bat
    }
    SendRunners();
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::TurnEnd);

    const int runs = turn.GetScore();
    if (runs) AddScore(runs);
    using enum SimulationTurnResult;
    return turn.isSteal() ? _STEAL_BASE : runs ? _SCORE : _NEXT_BATTER;
}

void MatchSimulator::OnRunnerOut() { GameRecorder::OnRunnerOut(gameMgr.defenseTeam().pitcher()); }
void MatchSimulator::AddScore(int runs) { gameMgr.gameInfo->AddScore(runs); }

void MatchSimulator::CalcError() {
    GameScoreboard& board = gameMgr.gameInfo->gameScore;
    board.awayRecord.errors = SimulatedTurn::DrawErrors(*gameMgr.awayTeam);
    board.homeRecord.errors = SimulatedTurn::DrawErrors(*gameMgr.homeTeam);
}

void MatchSimulator::InitActor(Player& player, E_PLAYER_POSITION role) {
    if (!player.actor)
        player.actor = Engine::Instance::CreateActor(
            {.isHomeTeam = player.isHomeTeam, .playerID = player.uniqueId(), .cardTID = player.cardTID()});
    player.SetActorPosition(role);
    Engine::Instance::SetupAI(player.actor);
}

void MatchSimulator::InitBatter() { InitActor(*gameMgr.attackTeam().curBatter(), ePP_BATTER); }
}  // namespace Match
