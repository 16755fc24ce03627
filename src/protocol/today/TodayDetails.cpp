#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/packets/TodayDetailPackets.h"
#include "protocol/today/Today.h"

using namespace TodayModeUtility;
using Today::TodayModeLiveRoster;
using Today::TodayModePlayerData;

namespace Net::GProtocol {
namespace {
Today::TeamDetailInfo OnRead_TodayTeamDetailInfo(const A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO::Team& from, int teamTID) {
    Today::TeamDetailInfo team{.teamTID = teamTID,
                               .rank = from.rank,
                               .win = from.win,
                               .draw = from.draw,
                               .lose = from.lose,
                               .AVG = from.AVG,
                               .ERA = from.ERA};
    for (auto& meeting : from.meetings) {
        auto& record = team.nearestRecords[meeting.gameKey];
        record.homeTeamGroupTID = meeting.homeTeamGroupTID;
        record.awayTeamGroupTID = meeting.awayTeamGroupTID;
    }
    for (auto& runs : from.runs) {
        auto& record = team.nearestRecords[runs.gameKey];
        (runs.isHome ? record.homeTeamScore : record.awayTeamScore) = runs.run;
    }
    return team;
}

TodayModeLiveRoster ToRoster(const std::vector<A_TODAY_LIVE_ROSTER::Player>& from) {
    TodayModeLiveRoster roster;
    for (auto& player : from)
        if (player.turn <= TodayModePlayerData::lastTurn)
            roster.Add({GetTeamTIDByTeamGroupTID(player.teamGroupTID), player.turn, player.playerTID,
                        TodayModePlayerData::ToPosition(player.position)});
    return roster;
}

void Set(TodayModePlayerData& player, std::initializer_list<std::pair<PlayerBaseRecord, float>> records) {
    for (auto& [record, value] : records) player.liveRecord[size_t(record)] = value;
}

void SetRecords(TodayModeLiveRoster& roster, const std::vector<A_TODAY_LIVE_ROSTER::Batter>& batters) {
    using enum PlayerBaseRecord;
    for (auto& from : batters)
        if (auto* player = roster.GetPlayerByTID(from.playerTID))
            Set(*player, {{AB, from.AB},
                          {AVG, from.AVG},
                          {HIT, from.HIT},
                          {RBI, from.RBI},
                          {HOMERUN, from.HR},
                          {SB, from.SB},
                          {Balls, from.BB},
                          {Runs, from.RUN},
                          {OBP, from.OBP},
                          {SLG, from.SLG}});
}

void SetRecords(TodayModeLiveRoster& roster, const std::vector<A_TODAY_LIVE_ROSTER::Pitcher>& pitchers) {
    using enum PlayerBaseRecord;
    for (auto& from : pitchers)
        if (auto* player = roster.GetPlayerByTID(from.playerTID))
            Set(*player, {{ERA, from.ERA},
                          {OUT, from.P_OUT},
                          {WIN, from.WIN},
                          {LOSE, from.LOSE},
                          {SAVE, from.SAVE},
                          {SO, from.P_KK},
                          {HOLD, from.HOLD},
                          {P_Balls, from.P_BB},
                          {WHIP, from.WHIP},
                          {GAME, from.GAME},
                          {BSD, from.P_BB + from.hitByPitch},
                          {OBA, from.OBA}});
}
}  // namespace

Result OnSend_R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(const Today::MatchInfo& match) {
    return Request(R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO{match.matchDate, match.matchNumber, match.home.teamGroupID,
                                                         match.away.teamGroupID});
}
Result OnSend_R_TODAY_LIVE_ROSTER(const std::string& gameKey, int homeTeamGroupTID, int awayTeamGroupTID) {
    return Request(R_TODAY_LIVE_ROSTER{gameKey, homeTeamGroupTID, awayTeamGroupTID});
}

Result OnRecv_A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(PacketRead& packet, std::string& gameKey, int& matchNumber) {
    A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    gameKey = answer.gameKey;
    matchNumber = answer.matchNumber;
    auto& live = DataCenter::Inst::todayMgr->live;
    auto* match = live.matchMgr.Get(gameKey);
    if (!match) return result;  // of a day that is over
    Today::MatchDetailInfo detail{gameKey, matchNumber, OnRead_TodayTeamDetailInfo(answer.away, match->away.teamTID),
                                  OnRead_TodayTeamDetailInfo(answer.home, match->home.teamTID)};
    for (auto& inning : answer.innings)
        (inning.isHome ? detail.home : detail.away).liveScore[inning.inning] = inning.score;
    for (auto& line : answer.lines)
        (line.isHome ? detail.home : detail.away).liveRHEB = {line.runs, line.hits, line.errors, line.ballfours};
    live.matchDetailInfoMgr.dic[gameKey] = std::move(detail);
    return result;
}

Result OnRecv_A_TODAY_LIVE_ROSTER(PacketRead& packet, std::string& gameKey) {
    constexpr int noSuchGame = 1;
    A_TODAY_LIVE_ROSTER answer;
    auto result = Answer(packet, answer);
    gameKey = answer.gameKey;
    if (!result.isOK()) return result;
    auto* match = DataCenter::Inst::todayMgr->live.matchDetailInfoMgr.Get(gameKey);
    if (!match) return Result("OnRecv_A_TODAY_LIVE_ROSTER", noSuchGame);
    match->home.roster = ToRoster(answer.home);
    match->away.roster = ToRoster(answer.away);
    SetRecords(match->home.roster, answer.homeBatters);
    SetRecords(match->home.roster, answer.homePitchers);
    SetRecords(match->away.roster, answer.awayBatters);
    SetRecords(match->away.roster, answer.awayPitchers);
    VerifyLiveLineup(gameKey);
    return result;
}
}  // namespace Net::GProtocol
