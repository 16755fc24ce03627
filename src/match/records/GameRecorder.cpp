#include "match/records/GameRecorder.h"

#include "engine/offense/AIFunc.h"
#include "facts/match/DataManager.h"
#include "facts/match/FlowTables.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
template <class... Parameters, class... Values>
void TellRecorder(const Player* player, void (PlayerRecorder::*event)(Parameters...), Values... values) {
    if (player && player->recorder) (player->recorder->*event)(values...);
}

void OnHit(Player* batter, BatterRecordType kind) {
    GameRecorder::OnAtBat(batter);
    TellRecorder(batter, &PlayerRecorder::OnHit, kind);
}

void ReadStaff(const TeamRecorder& team, PitcherDecisionRules::Staff& staff) {
    using enum PitcherRecordType;
    staff.holdCondition = team.holdCondition;
    staff.pitchers.clear();
    for (const PlayerRecorder* pitcher : team.pitchers)
        staff.pitchers.push_back({pitcher->cardTID, pitcher->GetRecord(Outs), pitcher->GetRecord(ER),
                                  pitcher->GetRecord(Hold), pitcher->newRuns});
}

void WriteStaff(const PitcherDecisionRules::Staff& staff, TeamRecorder& team) {
    team.holdCondition = staff.holdCondition;
    for (size_t i = 0; i < staff.pitchers.size(); ++i)
        if (const int holds = staff.pitchers[i].holds; holds != team.pitchers[i]->GetRecord(PitcherRecordType::Hold))
            team.pitchers[i]->SetRecord(PitcherRecordType::Hold, holds, true);
}

GameEndRules::Standing StandingOf(const GameInfo& info) {
    return {info.inning(), info.inningType() == InningType::Bottom, info.outCount(), info.awayScore(),
            info.homeScore()};
}

// Nobody can pitch five innings of a quick match that has only three.
bool IsShortQuickMatch(const DataManager& data) {
    return data.gameMode == GameMode::QuickMatch && data.gameSubMode == GameSubMode::Quick_AI &&
           data.setInfo.startInning > 1;
}
}  // namespace

GameRecorder::GameRecorder(GameManager& gameMgr)
    : awayTeam(*gameMgr.awayTeam, gameMgr.gameInfo->gameScore.awayRecord),
      homeTeam(*gameMgr.homeTeam, gameMgr.gameInfo->gameScore.homeRecord),
      gameMgr(gameMgr) {
    running = this;
}

GameRecorder::~GameRecorder() {
    if (running == this) running = nullptr;
}

void GameRecorder::Reset() {
    decisions = {};
    isStarted = false;
    awayTeam.Reset();
    homeTeam.Reset();
}

GameKeeper* GameRecorder::keeper() { return running ? running->gameMgr.gameKeeper.get() : nullptr; }

// Only once: a game that was taken up again has its relievers and its pitchers of record by then.
void GameRecorder::OnGameStart() {
    if (!running || running->isStarted) return;
    running->isStarted = true;
    running->awayTeam.GameStart(*running->gameMgr.awayTeam);
    running->homeTeam.GameStart(*running->gameMgr.homeTeam);
}

void GameRecorder::OnGameEnd() {
    if (running) running->GameEnd();
}

void GameRecorder::OnChangePlayer(Player* inPlayer, Player* outPlayer, bool isBatter) {
    if (!inPlayer || !outPlayer || !inPlayer->recorder || !outPlayer->recorder) return;
    if (isBatter) return outPlayer->recorder->OnChangePlayer(*inPlayer->recorder);
    inPlayer->recorder->OnStartPitcher();
    if (running) running->ChangePitcher(*inPlayer->recorder);
}

void GameRecorder::OnEnterAtBat(Player* batter, Player* pitcher) {
    if (pitcher) TellRecorder(batter, &PlayerRecorder::OnEnterAtBat, pitcher->recorder);
}

void GameRecorder::OnSingleHit(Player* batter) { OnHit(batter, BatterRecordType::Hit1); }
void GameRecorder::OnDoubleHit(Player* batter) { OnHit(batter, BatterRecordType::Hit2); }
void GameRecorder::OnTripleHit(Player* batter) { OnHit(batter, BatterRecordType::Hit3); }
void GameRecorder::OnHomeRun(Player* batter) { OnHit(batter, BatterRecordType::Homerun); }
void GameRecorder::OnBaseOnBalls(Player* batter) { TellRecorder(batter, &PlayerRecorder::OnBaseOnBalls); }
void GameRecorder::OnHitByPitchedBall(Player* batter) { TellRecorder(batter, &PlayerRecorder::OnHitByPitchedBall); }
void GameRecorder::OnSacrificeHit(Player* batter) { TellRecorder(batter, &PlayerRecorder::OnSacrificeHit); }
void GameRecorder::OnBaseByError(Player* batter) {
    OnAtBat(batter);
    TellRecorder(batter, &PlayerRecorder::OnBaseByError);
}
void GameRecorder::OnStrikeOut(Player* batter, bool isOut) {
    TellRecorder(batter, &PlayerRecorder::OnStrikeOut, isOut);
}
void GameRecorder::OnHitOut(Player* batter) { TellRecorder(batter, &PlayerRecorder::OnHitOut); }
void GameRecorder::OnAtBat(Player* batter) { TellRecorder(batter, &PlayerRecorder::OnAtBat); }
void GameRecorder::OnRunnerOut(Player* pitcher) { TellRecorder(pitcher, &PlayerRecorder::OnRunnerOut); }
void GameRecorder::OnRunsScored(Player* runner) { TellRecorder(runner, &PlayerRecorder::OnRunsScored); }

void GameRecorder::OnStolenBase(Player* runner, bool isSucceeded) {
    TellRecorder(runner, &PlayerRecorder::OnStolenBase, isSucceeded);
}

void GameRecorder::OnRunsBattedIn(Player* batter, int runs) {
    TellRecorder(batter, &PlayerRecorder::OnRunsBattedIn, runs);
}

void GameRecorder::OnError(Player* defender, int count) {
    TellRecorder(defender, defender && defender->isPitcher() ? &PlayerRecorder::OnPError : &PlayerRecorder::OnError,
                 count);
}

void GameRecorder::OnSituation(GameSituationType type, const Player* player, int extraValue) {
    if (!running || !player) return;
    GameManager& match = running->gameMgr;
    match.newSituations().Happened({0, match.gameInfo->inning(), match.gameInfo->inningType(), player->cardTID(), type,
                                    player->position(), player->slotIndex(), Player::realOverall, extraValue});
}

void GameRecorder::ReadGame() {
    static_cast<GameEndRules::Standing&>(game) = StandingOf(*gameMgr.gameInfo);
    game.starterMinimum = IsShortQuickMatch(*Instance::dataMgr) ? 1 : PitcherDecisionRules::starterOuts;
    game.longSaveRuns = int(IngameCommonTBL::GetData(IngameCommonData::Inn3_SaveCondition));
    ReadStaff(awayTeam, game.away);
    ReadStaff(homeTeam, game.home);
}

void GameRecorder::WriteHolds() {
    WriteStaff(game.away, awayTeam);
    WriteStaff(game.home, homeTeam);
}

FieldType GameRecorder::leadTeam() const {
    return decisions.lead > 0 ? FieldType::Home : decisions.lead < 0 ? FieldType::Away : FieldType::Max;
}

PlayerRecorder* GameRecorder::GetPitcherRecorder(int cardTID, bool isOfLeader) const {
    const Team& team = (decisions.lead > 0) == isOfLeader ? *gameMgr.homeTeam : *gameMgr.awayTeam;
    const Player* pitcher = team.FindPlayer(cardTID);
    return pitcher ? pitcher->recorder : nullptr;
}

void GameRecorder::ChangeScore() {
    if (PitcherDecisionRules::MayChangeScore(decisions, StandingOf(*gameMgr.gameInfo))) {
        ReadGame();
        PitcherDecisionRules::ChangeScore(decisions, game);
        WriteHolds();
    }
    for (auto* team : {&awayTeam, &homeTeam})
        for (PlayerRecorder* pitcher : team->pitchers) pitcher->newRuns = 0;
}

void GameRecorder::ChangePitcher(const PlayerRecorder& pitcher) {
    if (!pitcher.pitcherRecord.isGamePlay()) return Log::Error("[INGAME] [RECORDER] pitcher player error");
    ReadGame();
    game.runnerCount = Engine::AIFunc::GetRunnerCount(Engine::RunnerCountType::normal);
    PitcherDecisionRules::ChangePitcher(decisions, game, &pitcher.teamRecorder == &homeTeam);
    WriteHolds();
}

void GameRecorder::GameEnd() {
    ReadGame();
    PitcherDecisionRules::GameEnd(decisions, game);
    WriteHolds();
    if (auto winner = GetPitcherRecorder(decisions.win, true)) winner->AddRecord(PitcherRecordType::Win);
    if (auto loser = GetPitcherRecorder(decisions.lose, false)) loser->AddRecord(PitcherRecordType::Lose);
    if (auto saver = GetPitcherRecorder(decisions.save, true)) saver->AddRecord(PitcherRecordType::Save);
    awayTeam.GameEnd();
    homeTeam.GameEnd();
}

void GameRecorder::ApplyPitchers(int winCardTID, int loseCardTID, int saveCardTID, int homeHoldCondition,
                                 int awayHoldCondition) {
    ReadGame();
    decisions.lead = game.lead();
    if (decisions.lead) {
        decisions.win = GetPitcherRecorder(winCardTID, true) ? winCardTID : 0;
        decisions.lose = GetPitcherRecorder(loseCardTID, false) ? loseCardTID : 0;
        decisions.save = GetPitcherRecorder(saveCardTID, true) ? saveCardTID : 0;
        const Team& leader = decisions.lead > 0 ? *gameMgr.homeTeam : *gameMgr.awayTeam;
        if (!decisions.win) ChangePitcher(*leader.pitcher()->recorder);
    }
    homeTeam.holdCondition = homeHoldCondition;
    awayTeam.holdCondition = awayHoldCondition;
}
}  // namespace Match
