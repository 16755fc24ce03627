#include "match/records/PlayerRecorder.h"

#include "cards/PlayerBase.h"
#include "match/flow/GameKeeper.h"
#include "match/records/GameRecorder.h"

namespace Match {
namespace {
template <class... Values>
void TellKeeper(const TeamRecorder& team, Values... values) {
    GameKeeper* keeper = GameRecorder::keeper();
    if (TeamKeepData* kept = keeper ? keeper->GetTeam(team.userID) : nullptr) kept->AddRecord(values...);
}

template <class Record>
Shared<Record> SeasonRecordAs(const Shared<IRecord>& record) {
    return std::dynamic_pointer_cast<Record>(record);
}
}  // namespace

PlayerRecorder::PlayerRecorder(TeamRecorder& teamRecorder, const PlayerBase& card)
    : cardUID(card.cardUID),
      cardTID(card.cardTID()),
      teamRecorder(teamRecorder),
      batterRecord(cardUID, cardTID, teamRecorder.teamTID),
      pitcherRecord(cardUID, cardTID, teamRecorder.teamTID),
      totalRecord(cardUID, cardTID, teamRecorder.teamTID) {
    batterRecord.position = pitcherRecord.position = +card.mainPosition();
    if (teamRecorder.isUser) streakRecord = MakeShared<StreakRecord>(cardUID, cardTID, teamRecorder.teamTID);
}

void PlayerRecorder::Reset() {
    isChangeable = true;
    OnEnterAtBat(nullptr);
    batterRecord.Reset();
    pitcherRecord.Reset();
    pitcherRecord.order = 0;
    if (streakRecord) streakRecord->Reset();
    totalRecord.Reset();
}

StreakRecord::Value PlayerRecorder::GetRecord(Streak type) const {
    return streakRecord ? streakRecord->record[size_t(type)] : StreakRecord::Value();
}

BatterRecord PlayerRecorder::BattingAsSeen() const {
    BatterRecord batting = batterRecord;
    if (hitToCome) batting.AddRecord(*hitToCome, 1);
    return batting;
}

void PlayerRecorder::AddRecord(Batting type, int value) {
    batterRecord.AddRecord(type, value);
    TellKeeper(teamRecorder, cardUID, cardTID, type, GetRecord(type));
}

void PlayerRecorder::AddRecord(Pitching type, int value) {
    pitcherRecord.AddRecord(type, value);
    TellKeeper(teamRecorder, cardUID, cardTID, type, GetRecord(type));
}

void PlayerRecorder::SetRecord(Pitching type, int value, bool isSend) {
    pitcherRecord.SetRecord(type, value);
    if (isSend) TellKeeper(teamRecorder, cardUID, cardTID, type, GetRecord(type));
}

void PlayerRecorder::SetRecord(Streak type, StreakRecord::Value value, bool isSend) {
    if (!streakRecord) return;
    streakRecord->SetRecord(type, value);
    if (isSend) TellKeeper(teamRecorder, cardTID, type, value);
}

void PlayerRecorder::OnStreakRecord(Streak type, bool isRenew) {
    StreakRecord::Value streak = GetRecord(type);
    if (isRenew ? streak.Renew() : streak.Break()) SetRecord(type, streak, true);
}

void PlayerRecorder::OnEnterPlayer(int lineup, int order) {
    batterRecord.lineup = lineup;
    batterRecord.order = order;
    SetRecord(Batting::Game, 1);
    TellKeeper(teamRecorder, cardUID, cardTID, Batting::Game, 1);
    isChangeable = false;
}

void PlayerRecorder::OnChangePlayer(PlayerRecorder& in) const {
    in.OnEnterPlayer(batterRecord.lineup, batterRecord.order + 1);
    // A pinch runner's run is still that of the pitcher who let the man on.
    in.isBaseOfError = isBaseOfError;
    in.opponentPitcher = opponentPitcher;
}

void PlayerRecorder::OnStartPitcher() {
    teamRecorder.pitchers.push_back(this);
    pitcherRecord.order = int(teamRecorder.pitchers.size());
    SetRecord(Pitching::Game, 1, true);
    isChangeable = false;
}

void PlayerRecorder::RenewBatting(bool isHit, bool isHomerun) {
    OnStreakRecord(Streak::Bat_Hit, isHit);
    OnStreakRecord(Streak::Bat_Homerun, isHomerun);
}

// The pitcher's side of a plate appearance.
void PlayerRecorder::Charge(std::initializer_list<Pitching> counters, bool isOut, bool isStrikeOut) {
    if (!opponentPitcher) return;
    for (Pitching counter : counters) opponentPitcher->AddRecord(counter);
    if (isOut) opponentPitcher->AddRecord(Pitching::Outs);
    opponentPitcher->OnStreakRecord(Streak::Bat_Out, isOut);
    opponentPitcher->OnStreakRecord(Streak::Bat_Strikeout, isStrikeOut);
}

void PlayerRecorder::OnAtBat() {
    AddRecord(Batting::Bat);
    if (opponentPitcher) opponentPitcher->AddRecord(Pitching::OpponentBat);
}

void PlayerRecorder::OnHit(Batting kind) {
    ++teamRecorder.record.hits;
    AddRecord(kind);
    RenewBatting(true, kind == Batting::Homerun);
    if (kind == Batting::Homerun)
        Charge({Pitching::PHomerun, Pitching::PHit}, false);
    else
        Charge({Pitching::PHit}, false);
}

void PlayerRecorder::OnFreePass(Batting his, Pitching pitchers) {
    ++teamRecorder.record.balls;
    OnAtBat();
    AddRecord(his);
    Charge({pitchers}, false);
}

void PlayerRecorder::OnSacrificeHit() {
    OnAtBat();
    AddRecord(Batting::SacrificeHit);
    Charge({Pitching::SacrificeHit}, true);
}

void PlayerRecorder::OnBaseByError() {
    isBaseOfError = true;
    RenewBatting(false, false);
    Charge({}, false);
}

void PlayerRecorder::OnStrikeOut(bool isOut) {
    OnAtBat();
    AddRecord(Batting::StrikeOut);
    RenewBatting(false, false);
    Charge({Pitching::PStrikeOut}, isOut, true);
}

void PlayerRecorder::OnHitOut() {
    OnAtBat();
    RenewBatting(false, false);
    Charge({}, true);
}

void PlayerRecorder::OnStolenBase(bool isSucceeded) {
    AddRecord(Batting::StealTry);
    if (isSucceeded) AddRecord(Batting::StealSuccess);
}

void PlayerRecorder::OnRunsScored() {
    AddRecord(Batting::Runs);
    if (!opponentPitcher) return;
    ++opponentPitcher->newRuns;
    if (!isBaseOfError) opponentPitcher->AddRecord(Pitching::ER);
}

void PlayerRecorder::OnError(int count) {
    ++teamRecorder.record.errors;
    AddRecord(Batting::BError, count);
}

void PlayerRecorder::OnPError(int count) {
    ++teamRecorder.record.errors;
    AddRecord(Pitching::PError, count);
}

bool PlayerRecorder::IsQualityStart() const {
    return PitcherDecisionRules::IsQualityStart(GetRecord(Pitching::Outs), GetRecord(Pitching::ER));
}

void PlayerRecorder::OnStarterPoint() {
    if (IsQualityStart()) AddRecord(Pitching::QS);
    if (teamRecorder.pitchers.size() > 1) return;
    AddRecord(Pitching::CG);
    if (IsShutoutGame()) AddRecord(Pitching::SHO);
}

void PlayerRecorder::OnGameEnd() {
    if (batterRecord.isGamePlay()) {
        OnStreakRecord(Streak::Game_Hit, batterRecord.HIT() > 0);
        OnStreakRecord(Streak::Game_Homerun, GetRecord(Batting::Homerun) > 0);
        OnStreakRecord(Streak::Game_RBI, GetRecord(Batting::RBI) > 0);
        OnStreakRecord(Streak::Game_Runs, GetRecord(Batting::Runs) > 0);
        OnStreakRecord(Streak::Game_Steal, GetRecord(Batting::StealSuccess) > 0);
    }
    if (pitcherRecord.isGamePlay()) OnStreakRecord(Streak::Game_QS, GetRecord(Pitching::QS) > 0);
}

void PlayerRecorder::SetSeasonRecord(const Shared<IRecord>& record) {
    if (!record) return;
    const RecordType type = record->recordType();
    if (type == RecordType::Batter || type == RecordType::Real) sBatterRecord = record;
    if (type == RecordType::Pitcher || type == RecordType::Real) sPitcherRecord = record;
}

void PlayerRecorder::RefreshTotalRecord() {
    totalRecord.Reset();
    if (auto real = SeasonRecordAs<RealRecord>(sBatterRecord)) return totalRecord.SetRecord(real);
    totalRecord.SetBatterRecord(&batterRecord, SeasonRecordAs<BatterRecord>(sBatterRecord));
    totalRecord.SetRecord(&pitcherRecord, SeasonRecordAs<PitcherRecord>(sPitcherRecord));
}
}  // namespace Match
