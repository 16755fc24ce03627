#include "protocol/championship/Officials.h"

#include "account/UserInfo.h"
#include "foundation/settings/GameSetting.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "protocol/championship/Matches.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_OFFICIAL_INFO() { return Request(R_CHAMP_OFFICIAL_INFO()); }
Result OnSend_R_CHAMP_OFFICIAL_JOIN(int officialID, int teamTID, const Shared<Roster>& roster) {
    return Request(R_CHAMP_OFFICIAL_JOIN{officialID, teamTID, LineupOf(roster)});
}
Result OnSend_R_CHAMP_OFFICIAL_ENTER() { return Request(R_CHAMP_OFFICIAL_ENTER()); }

Result OnSend_R_CHAMP_PRELIMINARY_INFO(int count) { return Request(R_CHAMP_PRELIMINARY_INFO{count}); }
Result OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_TOP(int officialID, int count) {
    return Request(R_CHAMP_PRELIMINARY_INFO_RANK_TOP{.officialID = officialID, .count = count});
}
Result OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_MY(int officialID, int count) {
    return Request(R_CHAMP_PRELIMINARY_INFO_RANK_MY{officialID, count});
}
Result OnSend_R_CHAMP_PRELIMINARY_RESULT() { return Request(R_CHAMP_PRELIMINARY_RESULT()); }
Result OnSend_R_CHAMP_PRELIMINARY_Q_CANCEL() { return Request(R_CHAMP_PRELIMINARY_Q_CANCEL()); }
Result OnSend_R_CHAMP_PRELIMINARY_MATCH_CONTINUE() { return Request(R_CHAMP_PRELIMINARY_MATCH_CONTINUE()); }
Result OnSend_R_CHAMP_PRELIMINARY_MATCH_COUNT() { return Request(R_CHAMP_PRELIMINARY_MATCH_COUNT()); }

namespace {
void ReadHead(const CHAMP_OFFICIAL_HEAD& told, Championship::RoomInfo& room) {
    room.tryout.UID = told.officialID;
    room.roomID = told.roomID;
    room.champType = Championship::ChampMode(int(told.champType));
    room.champState = Championship::ChampState(int(told.champState));
    room.roomName = told.roomName;
    room.roundNo = told.roundNo;
    room.memberCount = 0;
    room.tryout.memberCount = told.memberCount;
    room.tryout.maxMemberCount = told.maxMemberCount;
    room.SetInning(told.inningTID);
    room.SetEntry(told.entryTID);
    room.SetPlayerType(told.playerTypeTID);
    ReadLimits(told.limits, room.limits);
    room.isJoinRoom = ChangedCups().joinInfo.officialID == told.officialID;
}

// Both ways of telling of one end alike. The room changes a little later than the service says, so that it has.
template <class Told>
void ReadTerms(const Told& told, Championship::RoomInfo& room) {
    constexpr int grace = 5;
    room.joinFeeType = MoneyType(told.joinFeeType);
    room.joinFee = told.joinFee;
    room.rewards.Add(Championship::RankType::Winner, {told.winnerItemTID, told.winnerItemCount});
    room.SetRemainSec(told.remainSec + grace);
    room.UpdateRoomState();
}

Shared<Championship::RoomInfo> ToOfficial(const A_CHAMP_OFFICIAL_INFO::Room& told) {
    auto room = MakeShared<Championship::RoomInfo>();
    ReadHead(told.head, *room);
    ReadTerms(told, *room);
    room->joinLimitName = told.joinLimitName;
    for (int i = 0; auto& date : told.dates) room->timeTables.Add(i++, date);
    return room;
}

void ReadRanking(const CHAMP_RANKING& told) {
    ChangedCups().memberList.Clear();
    for (auto& rank : told.ranks) {
        auto user = std::ranges::find(told.users, rank.accountID, &CHAMP_USER::accountID);
        auto member = user != told.users.end() ? ToUser(*user) : Championship::User();
        member.accountID = rank.accountID;
        member.tryoutPoint = rank.tryoutPoint;
        member.tryoutRank = rank.tryoutRank;
        member.winCount = rank.winCount;
        member.drawCount = rank.drawCount;
        member.loseCount = rank.loseCount;
        ChangedCups().AddMember(member);
    }
}

template <class Told>
void ReadStanding(const Told& told) {
    auto& user = *ChangedCups().userInfo;
    user.winCount = told.winCount;
    user.drawCount = told.drawCount;
    user.loseCount = told.loseCount;
    user.tryoutPoint = told.tryoutPoint;
    user.tryoutRank = told.tryoutRank;
}

template <class Told>
void ReadRanks(const Told& told) {
    ReadRanking(told.ranking);
    ReadStanding(told);
    ChangedCups().userInfo->tryoutPointDiff = told.basePoint - told.tryoutPoint;
}

Championship::TryoutReward ToReward(const CHAMP_TRYOUT_REWARD& told) {
    return {.isTournament = told.isTournament != 0,
            .roomName = told.roomName,
            .rank = told.rank,
            .rankPoint = told.rankPoint,
            .winCount = told.winCount,
            .loseCount = told.loseCount,
            .drawCount = told.drawCount,
            .rewardItem = {told.itemTID, told.itemCount}};
}
}  // namespace

// Whoever plays in a custom room keeps his place there.
Result OnRecv_A_CHAMP_OFFICIAL_INFO(PacketRead& packet) {
    using enum Championship::ChampState;
    A_CHAMP_OFFICIAL_INFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ChangedCups().roomList.Clear();
    for (auto& told : answer.rooms) {
        auto room = ToOfficial(told);
        if (room->champState != None && room->champState != End) ChangedCups().roomList.Add(room);
    }
    if (ChangedCups().isCustomJoin()) return result;
    ChangedCups().userInfo = MakeShared<Championship::User>();
    ChangedCups().userInfo->roundNo = answer.roundNo;
    ChangedCups().userInfo->isMatchEnd = answer.isMatchEnd != 0;
    ReadStanding(answer);
    return result;
}

Result OnRecv_A_CHAMP_OFFICIAL_JOIN(PacketRead& packet) {
    A_CHAMP_OFFICIAL_JOIN answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ChangedCups().joinInfo.officialID = answer.officialID;
    ChangedCups().JoinRoom(answer.officialID);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    GameSetting::UpdateSetting(SettingType::ChampPreliminary, true);
    return result;
}

Result OnRecv_A_CHAMP_OFFICIAL_ENTER(PacketRead& packet, Championship::ChampState& state) {
    A_CHAMP_OFFICIAL_ENTER answer;
    auto result = AnswerIfAsked(packet, answer);
    if (!result.isOK()) return result;
    state = Championship::ChampState(int(answer.champState));
    ChangedCups().joinInfo = {.officialID = answer.officialID, .roomID = answer.roomID, .isRoomEnter = true};
    return result;
}

Result OnRecv_E_CHAMP_TOURNAMENT_REWARD_EX(PacketRead& packet, Championship::TournamentReward& end) {
    end = ToReward(ReadFields<E_CHAMP_TOURNAMENT_REWARD_EX>(packet));
    return Result::OK();
}

Result OnRecv_A_CHAMP_PRELIMINARY_INFO(PacketRead& packet) {
    A_CHAMP_PRELIMINARY_INFO answer;
    auto result = AnswerIfAsked(packet, answer);
    if (!result.isOK()) return result;
    auto listed = ChangedCups().roomList.FindOfficial(answer.head.officialID);
    if (listed)
        ChangedCups().roomInfo = listed;
    else if (ChangedCups().roomInfo->tryout.UID != answer.head.officialID)
        ChangedCups().roomInfo = MakeShared<Championship::RoomInfo>();
    auto& room = *ChangedCups().roomInfo;
    ReadHead(answer.head, room);
    ReadTerms(answer, room);
    room.tryout.isMatchPlaying = answer.isMatchPlaying != 0;
    room.tryout.isReward = answer.isReward != 0;
    room.tryout.totalPlayUserCount = answer.totalPlayUserCount;
    ReadRanks(answer);
    return result;
}

Result OnRecv_A_CHAMP_PRELIMINARY_RESULT(PacketRead& packet, Championship::TryoutReward& tryouts) {
    A_CHAMP_PRELIMINARY_RESULT answer;
    auto result = AnswerIfAsked(packet, answer);
    if (!result.isOK()) return result;
    ChangedCups().roomInfo->tryout.isReward = true;
    tryouts = ToReward(answer);
    if (!answer.isTournament) ChangedCups().joinInfo = {};  // he is free: there is nothing more to ask
    return result;
}

Result OnRecv_E_CHAMP_PRELIMINARY_RESULT(PacketRead& packet, Championship::TryoutReward& tryouts) {
    tryouts = ToReward(ReadFields<E_CHAMP_PRELIMINARY_RESULT>(packet));
    return Result::OK();
}

Result OnRecv_A_CHAMP_PRELIMINARY_MATCH_COUNT(PacketRead& packet) {
    A_CHAMP_PRELIMINARY_MATCH_COUNT answer;
    auto result = AnswerIfAsked(packet, answer);
    if (!result.isOK()) return result;
    auto& user = *ChangedCups().userInfo;
    user.winCount = answer.winCount;
    user.drawCount = answer.drawCount;
    user.loseCount = answer.loseCount;
    return result;
}
}  // namespace Net::GProtocol

using DataGlobalProtocol::OrShowFailure;

static Net::Result TakeRanks(PacketRead& packet) {
    Net::CHAMP_RANKS answer;
    auto result = Net::AnswerIfAsked(packet, answer);
    if (result.isOK()) Net::GProtocol::ReadRanks(answer);
    return OrShowFailure(result);
}
RECEIVE(A_CHAMP_PRELIMINARY_INFO_RANK_TOP) { return TakeRanks(packet); }
RECEIVE(A_CHAMP_PRELIMINARY_INFO_RANK_MY) { return TakeRanks(packet); }

RECEIVE(A_CHAMP_PRELIMINARY_Q_CANCEL) { return OrShowFailure(Net::Answer(packet)); }

RECEIVE(A_CHAMP_PRELIMINARY_MATCH_CONTINUE) {
    Net::A_CHAMP_PRELIMINARY_MATCH_CONTINUE answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) Net::GProtocol::ConnectToChampionshipMatch(answer.matchID, answer.host, answer.port);
    return OrShowFailure(result);
}
