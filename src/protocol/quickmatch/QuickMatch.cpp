#include "protocol/quickmatch/QuickMatch.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/records/TeamRecord.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "protocol/quickmatch/MatchReport.h"

using DataCenter::QuickMatchManagerX;

namespace Net::GProtocol {
namespace {
int StateOf(int lead) {
    constexpr int won = 0, lost = 1, drawn = 2;
    return lead > 0 ? won : lead < 0 ? lost : drawn;
}

int InningsOf(const Match::SetInfo& rules) {
    auto row = rules.isTieBreaking ? PlayTypeSettingTBL::GetData(PlayRuleType::TieBreaking)
                                   : PlayTypeSettingTBL::GetDataByStartInning(rules.startInning);
    return row ? PlayTypeSettingTBL::ConvertInning(row->playRuleType()) : 0;
}

R_QUICKMATCH_AI_MATCH_END ReportOf(const Match::DataManager& match) {
    const Match::GameResult& game = match.gameResult;
    const Match::GameContents& teams = match.gameContents;
    const bool isHome = match.teamMgr.homeTeam()->myTeam;
    const TeamRecord& own = isHome ? *game.homeTeamRecord : *game.awayTeamRecord;
    return {.innings = uint8_t(InningsOf(match.setInfo)),
            .isHome = isHome,
            .quickTeamTID = isHome ? teams.homeQuickTeamTID : teams.awayQuickTeamTID,
            .opQuickTeamTID = isHome ? teams.awayQuickTeamTID : teams.homeQuickTeamTID,
            .homeScore = int16_t(game.homeScore()),
            .awayScore = int16_t(game.awayScore()),
            .result = uint8_t(StateOf(isHome ? game.homeDeltaScore() : game.awayDeltaScore())),
            .winPitcherTID = game.winPitcherTID,
            .losePitcherTID = game.losePitcherTID,
            .savePitcherTID = game.savePitcherTID,
            .batters = PackRecords(own.batterRecords),
            .pitchers = PackRecords(own.pitcherRecords),
            .playPattern = game.userPlayPattern ? PackPlayPattern(*game.userPlayPattern) : MATCH_PLAYPATTERN()};
}

QuickMatch::RecordData HistoryOf(const A_QUICKMATCH_RECORDS::Game& game) {
    const int own = QuickMatch::Utility::GetTeamListTID(game.quickTeamTID);
    const int other = game.opTeamTID ? game.opTeamTID : QuickMatch::Utility::GetTeamListTID(game.opQuickTeamTID);
    return {.awayTeamTID = game.isHome ? other : own,
            .homeTeamTID = game.isHome ? own : other,
            .year = game.date.year(),
            .month = game.date.month(),
            .day = game.date.day(),
            .awayScore = game.isHome ? game.otherScore : game.ownScore,
            .homeScore = game.isHome ? game.ownScore : game.otherScore,
            .state = StateOf(game.hasLeft      ? -1
                             : game.isWalkover ? 1
                                               : game.ownScore - game.otherScore),
            .winPitcherTID = game.winPitcherTID,
            .losePitcherTID = game.losePitcherTID,
            .name = game.opponent,
            .isHome = game.isHome,
            .hasLeft = game.hasLeft,
            .isWalkover = game.isWalkover};
}

QuickMatch::Statistic StatisticOf(const std::vector<A_QUICKMATCH_RECORDS::Team>& teams) {
    QuickMatch::Statistic statistic;
    for (auto& [quickTeamTID, tally] : teams) {
        auto& team = statistic.statistics.emplace_back();
        team = {quickTeamTID, QuickMatch::Utility::GetTeamListTID(quickTeamTID), tally.win, tally.draw, tally.lose};
        team.pitcherRec.record = tally.pitcher;
        team.batterRec.record = tally.batter;
    }
    return statistic;
}
}  // namespace

Result OnSend_N_QUICKMATCH_AI_MATCH_START() {
    auto& match = QuickMatchManagerX::Get().matchInfo;
    return Send(
        N_QUICKMATCH_AI_MATCH_START{+match.myTeam.fieldType, match.myTeam.quickTeamTID, match.opTeam.quickTeamTID});
}

Result OnSend_R_QUICKMATCH_AI_MATCH_END() {
    const Match::DataManager& match = *QuickMatchManagerX::Get().matchInfo.matchDataMgr;
    if (!match.gameResult.isValid()) return Result::Failed();
    Packet::Unlock(R_QUICKMATCH_AI_MATCH_END::id);  // a result never waits behind one that got no answer
    return Request(ReportOf(match), Waiting::Hidden);
}

void ReportQuickMatch() {
    const Result sent = OnSend_R_QUICKMATCH_AI_MATCH_END();
    if (!sent.isOK()) QuickMatchManagerX::Get().matchInfo.matchDataMgr->gameReward.Complete(sent);
}

Result OnRecv_A_QUICKMATCH_AI_MATCH_END(PacketRead& packet, Match::GameReward& reward) {
    A_QUICKMATCH_AI_MATCH_END answer;
    auto result = Answer(packet, answer, Waiting::Hidden);
    if (result.isOK()) {
        OnRead_MATCH_EXP(answer.accountExp, reward);
        OnRead_E_MATCH_REWARD(answer.rewards, reward);
        OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    }
    reward.Complete(result);
    return result;
}

Result OnRecv_E_NETWORKMATCH_MATCH_END_QUICKMATCH(PacketRead& packet, Match::GameReward& reward) {
    auto event = ReadFields<E_NETWORKMATCH_MATCH_END_QUICKMATCH>(packet);
    reward.Clear();
    OnRead_E_MATCH_REWARD(event.rewards, reward);
    OnRead_MATCH_EXP(event.accountExp, reward);
    reward.Complete();
    return Result::OK();
}

Result OnSend_R_QUICKMATCH_RANDOM_Q_JOIN(int quickTeamTID, int playTypeSettingTID, int uniformTID,
                                         const PlayerList& players, int pitcherOrder) {
    R_QUICKMATCH_RANDOM_Q_JOIN request{quickTeamTID, playTypeSettingTID, uniformTID, 0, uint8_t(pitcherOrder)};
    for (auto& card : players)
        request.cards.push_back({card->cardTID(), uint8_t(card->position()), uint8_t(card->slotIndex())});
    return Request(request);
}

Result OnSend_R_QUICKMATCH_RANDOM_Q_CANCEL() { return Request(R_QUICKMATCH_RANDOM_Q_CANCEL()); }

Result OnRecv_A_QUICKMATCH_RANDOM_Q_JOIN(PacketRead& packet) {
    A_QUICKMATCH_RANDOM_Q_JOIN answer;
    return Answer(packet, answer);
}

Result OnRecv_A_QUICKMATCH_RANDOM_Q_CANCEL(PacketRead& packet) {
    Packet::Unlock(R_QUICKMATCH_RANDOM_Q_JOIN::id);
    A_QUICKMATCH_RANDOM_Q_CANCEL answer;
    return Answer(packet, answer);
}

Result OnRecv_E_QUICKMATCH_RANDOM_Q_CANCEL(PacketRead&) {
    Packet::Unlock(R_QUICKMATCH_RANDOM_Q_JOIN::id);
    Packet::Unlock(R_QUICKMATCH_RANDOM_Q_CANCEL::id);
    ShowWaiting(false);
    return Result::OK();
}

Result OnSend_R_QUICKMATCH_RECORDS() { return Send(R_QUICKMATCH_RECORDS()); }

Result OnRecv_A_QUICKMATCH_RECORDS(PacketRead& packet) {
    Result result(packet);
    if (!result.isOK()) return result;
    const auto answer = ReadFields<A_QUICKMATCH_RECORDS>(packet);
    auto& quickMatch = QuickMatchManagerX::Get();
    auto& records = quickMatch.recordInfo;
    for (size_t mode = 0; mode < answer.modes.size(); ++mode) {
        auto& [tally, games] = answer.modes[mode];
        records.record[mode] = {tally.win, tally.lose, tally.draw};
        for (auto& game : games) records.record[mode].lstHistory.push_back(HistoryOf(game));
        records.pitcherRecord[mode].record = tally.pitcher;
        records.batterRecord[mode].record = tally.batter;
    }
    quickMatch.statisticInfo = {StatisticOf(answer.everybody), StatisticOf(answer.mine), answer.now};
    quickMatch.mainMenuInfo.Calculate(*quickMatch.statisticInfo.my);
    quickMatch.recordsChanged.Raise();
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

static Match::GameReward& QuickMatchReward() { return QuickMatchManagerX::Get().matchInfo.matchDataMgr->gameReward; }

RECEIVE(A_QUICKMATCH_AI_MATCH_END) {
    return Net::GProtocol::OnRecv_A_QUICKMATCH_AI_MATCH_END(packet, QuickMatchReward());
}
RECEIVE(E_NETWORKMATCH_MATCH_END_QUICKMATCH) {
    return Net::GProtocol::OnRecv_E_NETWORKMATCH_MATCH_END_QUICKMATCH(packet, QuickMatchReward());
}
RECEIVE(A_QUICKMATCH_RANDOM_Q_JOIN) { return OrShowFailure(Net::GProtocol::OnRecv_A_QUICKMATCH_RANDOM_Q_JOIN(packet)); }
RECEIVE(A_QUICKMATCH_RANDOM_Q_CANCEL) {
    return OrShowFailure(Net::GProtocol::OnRecv_A_QUICKMATCH_RANDOM_Q_CANCEL(packet));
}
RECEIVE(E_QUICKMATCH_RANDOM_Q_CANCEL) { return Net::GProtocol::OnRecv_E_QUICKMATCH_RANDOM_Q_CANCEL(packet); }
RECEIVE(A_QUICKMATCH_RECORDS) { return OrShowFailure(Net::GProtocol::OnRecv_A_QUICKMATCH_RECORDS(packet)); }
