#include "protocol/match/VersusMatch.h"

#include "cards/records/TeamRecord.h"
#include "facts/club/ClubUtility.h"
#include "facts/match/GameData.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/match/KeptMatch.h"

namespace Net::GProtocol {
namespace {
template <class Record>
Shared<IRecord> SeasonRecordOf(const MATCH_SEASON_RECORD& told, int cardTID) {
    auto record = MakeShared<Record>(told.cardUID, cardTID, 0);
    for (int type = 0; int value : told.values) record->SetRecord(typename Record::Type(type++), value);
    return record;
}

Match::xTeamLoadInfo FinishedSide(const E_MATCH_GAME_RESULT& body, const Match::TeamInfo& team) {
    const auto side = size_t(team.fieldType);
    Match::xTeamLoadInfo done{.userID = team.userCode,
                              .teamTID = team.teamTID,
                              .batterRecords = OnRead_E_MATCH_PLAYER_RECORD(body.records.batters[side]),
                              .pitcherRecords = OnRead_E_MATCH_PLAYER_RECORD(body.records.pitchers[side]),
                              .changeDatas = OnRead_E_MATCH_PLAYER_CHANGE_LIST(body.changes[side])};
    for (auto& told : body.players[side]) {
        auto& player = done.players.emplace_back();
        player.uniqueID = player.cardTID = told.cardTID;
        player.exp = told.exp;
        OnRead_MATCH_PLACES(told.places, player);
    }
    return done;
}
}  // namespace

Result OnRecv_A_USER_JOIN(PacketRead& packet) {
    A_USER_JOIN answer;
    return Answer(packet, answer);
}

std::vector<Match::xPlayerData> OnRead_A_USER_JOIN_P_LIST(const std::vector<MATCH_PLAYER>& block, int statKey) {
    std::vector<Match::xPlayerData> players;
    for (auto& told : block) {
        auto& player = players.emplace_back(OnRead_MATCH_PLAYER(told));
        for (int stat = 0; int value : told.trainingStats) player.SetAddStat(statKey, PlayerDetailStat(stat++), value);
    }
    return players;
}

void OnRead_A_SEASON_PLAYER_RECORD_MYCLUB(const std::vector<MATCH_SEASON_RECORD>& block, bool isPitcher,
                                          std::span<const Match::xPlayerData> players, Match::xTeamLoadInfo& side) {
    for (auto& told : block)
        if (const int cardTID = MyClub::Utility::GetPlayerTIDByUIDAtInGameData(told.cardUID, players); cardTID > 0)
            side.seasonRecords.push_back(isPitcher ? SeasonRecordOf<PitcherRecord>(told, cardTID)
                                                   : SeasonRecordOf<BatterRecord>(told, cardTID));
}

std::vector<Match::xTeamRecentRecord> OnRead_A_TEAM_RECENT_RECORD_MYCLUB(
    const std::vector<MATCH_RECENT_RECORD>& block) {
    std::vector<Match::xTeamRecentRecord> games;
    for (auto& game : block)
        games.push_back(
            {{game.isHome ? game.otherTeamTID : game.ownTeamTID, game.isHome ? game.ownTeamTID : game.otherTeamTID,
              game.awayScore, game.homeScore, game.state},
             game.date});
    return games;
}

Match::GameLoader OnRead_E_MATCH_GAME_RESULT(const E_MATCH_GAME_RESULT& body, const Match::DataManager& match) {
    Match::GameLoader game;
    game.isNetMode = true;
    game.playInning = body.inning;
    game.playInningType = Match::InningType(body.inningType);
    game.awayTeamInfo = FinishedSide(body, *match.teamMgr.awayTeam());
    game.homeTeamInfo = FinishedSide(body, *match.teamMgr.homeTeam());
    OnRead_MATCH_INNING_SCORE(body.scores, game);
    OnRead_MATCH_DECISIONS(body.decisions, game);
    game.gameSituation = OnRead_E_MATCH_GAME_RESULT_SITUATION(body.situations);
    return game;
}

// What the service doesn't tell again: who has left, and how many pitches each of them threw.
static void KeepWhatWasSeen(const Match::GameResult& seen, Match::GameResult& told) {
    if (!seen.isValid()) return;
    told.forfeitedBy = seen.forfeitedBy;
    for (auto side : {&Match::GameResult::awayTeamRecord, &Match::GameResult::homeTeamRecord})
        for (auto& pitcher : (told.*side)->pitcherRecords)
            if (auto his = (seen.*side)->FindPitcherRecord(0, pitcher->cardTID)) pitcher->pitchCount = his->pitchCount;
}

Result OnRecv_E_MATCH_GAME_RESULT(PacketRead& packet) {
    const auto body = ReadFields<E_MATCH_GAME_RESULT>(packet);
    LeaveMatchServer();
    Match::DataManager& match = *GameData::matchDataMgr;
    const Match::GameResult seen = match.gameResult;
    OnRead_E_MATCH_GAME_RESULT(body, match).ApplyMatchResult(match);
    KeepWhatWasSeen(seen, match.gameResult);
    return Result::OK();
}

// What it was asked last gets no answer any more.
void LeaveMatchServer() {
    NetworkManager::Inst().Disconnect(SERVER_TYPE::ASERVER);
    Packet::UnlockAllAX();
}
}  // namespace Net::GProtocol

static const DataGlobalProtocol::Receiver hearsOfMatch[] = {
    {Net::A_USER_JOIN::id,
     [](PacketRead& packet) { return DataGlobalProtocol::OrShowFailure(Net::GProtocol::OnRecv_A_USER_JOIN(packet)); }},
    {Net::E_MATCH_GAME_RESULT::id, Net::GProtocol::OnRecv_E_MATCH_GAME_RESULT}};
