#include "protocol/championship/Tournament.h"

#include "facts/championship/ChampionshipUtility.h"
#include "foundation/app/PlatformLink.h"
#include "foundation/settings/GameSetting.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Login.h"
#include "protocol/championship/ChampionshipRecords.h"

namespace Net::GProtocol {
Result OnSend_R_USER_JOIN_CHAMP(int roomID) {
    return Request(R_USER_JOIN_CHAMP{OnSend_Login_Auth(PlatformLink::playerID(), 0), roomID});
}
Result OnSend_R_CHAMP_INFO() { return Request(R_CHAMP_INFO()); }
Result OnSend_R_CHAMP_STARTTIME_REDUCTION() { return Request(R_CHAMP_STARTTIME_REDUCTION()); }
Result OnSend_R_CHAMP_TOURNAMENT_REWARD() { return Request(R_CHAMP_TOURNAMENT_REWARD()); }
Result OnSend_R_CHAMP_INVITE(int accountID) { return Request(R_CHAMP_INVITE{accountID}, Waiting::Hidden); }
Result OnSend_R_CHAMP_JOIN_CANCEL() { return Request(R_CHAMP_JOIN_CANCEL()); }
Result OnSend_R_CHAMP_QUIT() { return Request(R_CHAMP_QUIT()); }

Result OnSend_R_CHAMP_TEST(R_CHAMP_TEST::Wish wish) { return Send(R_CHAMP_TEST{wish}); }
Result OnSend_N_CHAMP_TEST_FORCE_REGIST() { return Send(N_CHAMP_TEST_FORCE_REGIST()); }

namespace {
constexpr uint16_t ownTeamBroken = 1004;

// What a custom room and an official tournament each remember, until the player has seen it.
void Remember(SettingType ofCustom, SettingType ofOfficial, bool isNew) {
    if (ChangedCups().isJoinRoom())
        GameSetting::UpdateSetting(ChangedCups().isCustomJoin() ? ofCustom : ofOfficial, isNew);
}

Championship::User ToMember(const A_CHAMP_INFO::Member& told) {
    auto member = ToUser(told.member);
    member.seedNo = told.seedNo;
    member.roundNo = told.roundNo;
    member.tryoutPoint = told.tryoutPoint;
    member.tryoutRank = told.tryoutRank;
    member.isReady = told.isReady != 0;
    member.isManager = ChangedCups().roomInfo->IsManager(member.accountID);
    return member;
}

void ReadMatches(const std::vector<CHAMP_MATCH>& told) {
    namespace Utility = Championship::Utility;
    const auto& room = *ChangedCups().roomInfo;
    for (auto& one : told) {
        auto match = ToMatch(one);
        match.roundOf = Utility::GetCurrRoundof(match.roundNo, room.totalRoundNo);
        match.isUserMatch = match.Has(ChangedCups().userInfo->seedNo);
        if (room.isDivision()) {
            match.groupRoundOf =
                Utility::GetCurrGroupRoundOf(match.roundNo, room.totalRoundNo, Championship::Constants::DIVISION_COUNT);
            match.groupNo = Utility::GetGroupNo(match.matchNo, match.roundOf);
            match.groupMatchNo = Utility::GetGroupMatchNo(match.matchNo, match.groupRoundOf);
        }
        ChangedCups().schedule.AddMatch(match);
    }
    ChangedCups().schedule.Sort();
}

// Whose match of his latest round is over.
void MarkFinished() {
    const int lastRound = std::min(ChangedCups().roomInfo->totalRoundNo, ChangedCups().roomInfo->roundNo);
    for (auto& round : ChangedCups().schedule.rounds) {
        if (round->roundNo > lastRound) break;
        for (auto& match : round->matches)
            for (int seedNo : {match->topSeedNo, match->botSeedNo})
                if (auto member = ChangedCups().memberList.FindBySeedNo(seedNo))
                    member->isMatchEnd = match->isMatchEnd();
    }
    auto& user = *ChangedCups().userInfo;
    if (auto match = ChangedCups().schedule.FindUserMatch(user.seedNo, user.roundNo))
        user.isMatchEnd = match->isMatchEnd();
}

void ReadSeeds(const std::vector<CHAMP_SEED>& seeds) {
    for (auto& told : seeds)
        if (auto member = ChangedCups().memberList.Find(told.accountID)) {
            member->roundNo = told.roundNo;
            member->seedNo = told.seedNo;
            member->isMatchEnd = false;
        }
}

template <class Told>  // a round that begins
void ReadRound(const Told& told) {
    auto& room = *ChangedCups().roomInfo;
    room.roundNo = told.roundNo;
    room.roundOf = Championship::Utility::GetCurrRoundof(room.roundNo, room.totalRoundNo);
    room.SetRemainSec(told.remainSec);
    ReadSeeds(told.seeds);
    ReadMatches(told.matches);
    MarkFinished();
    room.timeTables.Begin(room.roundNo, told.startDate);
    room.UpdateRoomState();
}

Championship::ChampionshipQuit SumUp(const CHAMP_GOODBYE& told) {
    const auto& room = *ChangedCups().roomInfo;
    const auto& user = ChangedCups().userInfo;
    Championship::ChampionshipQuit quit{
        .champMode = room.champType,
        .roomName = room.roomName,
        .isDivision = room.isDivision(),
        .userMatch = ChangedCups().schedule.FindUserMatch(user->seedNo, user->roundNo),
        .userInfo = user,
        .roundOf = Championship::Utility::GetCurrRoundof(user->roundNo, room.totalRoundNo)};
    if (quit.userMatch) quit.enemyInfo = ChangedCups().memberList.FindBySeedNo(quit.userMatch->Rival(user->seedNo));
    if (told.itemTID > 0) quit.rewardItem = {told.itemTID, told.itemCount};
    return quit;
}

template <class Goodbye>
Result Leave(PacketRead& packet, Championship::ChampionshipQuit& quit) {
    Goodbye answer;
    auto result = AnswerIfAsked(packet, answer);
    if (!result.isOK()) return result;
    quit = SumUp(answer);
    ChangedCups().Clear();
    return result;
}
}  // namespace

void OnCHXConnectResult_Champ(const NetworkResult& connected) {
    constexpr uint16_t serviceProblem = 60000;
    if (connected.bResult) return void(OnSend_R_USER_JOIN_CHAMP(ChangedCups().joinInfo.roomID));
    const Result failed(serviceProblem, 0);
    DataGlobalProtocol::Received(A_USER_JOIN_CHAMP::id)(DataGlobalProtocol::OrShowFailure(failed));
}

Result OnRecv_A_USER_JOIN_CHAMP(PacketRead& packet) {
    A_USER_JOIN_CHAMP answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    Remember(SettingType::ChampUnearnedWin, SettingType::OfficialUnearnedWin, false);
    ChangedCups().joinInfo.roomID = answer.roomID;
    return result;
}

Result OnRecv_A_CHAMP_INFO(PacketRead& packet) {
    A_CHAMP_INFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    Championship::Team team;
    if (!ReadTeam(
            {answer.teamTID, answer.uniform, answer.patch, {answer.cards.begin(), answer.cards.end()}, answer.staff},
            team))
        return {"R_CHAMP_INFO", ownTeamBroken};
    ChangedCups().teamInfo->Renew(std::move(team));  // a box may show it

    auto room = MakeShared<Championship::RoomInfo>(ToRoom(answer.room));
    ChangedCups().roomInfo = room;
    room->isJoinRoom = true;
    room->tryout.UID = answer.officialID;
    room->tryout.memberCount = answer.tryoutMemberCount;
    room->tryout.maxMemberCount = answer.tryoutMaxMemberCount;
    ReadLimits(answer.limits, room->limits);
    for (auto& round : answer.rounds) room->timeTables.Add(round.roundNo, round.date);
    for (auto& reward : answer.rewards)
        room->rewards.Add(Championship::RankType(int(reward.rank)), {reward.itemTID, reward.itemCount});

    ChangedCups().memberList.Clear();
    for (auto& member : answer.members) ChangedCups().AddMember(ToMember(member));
    ChangedCups().memberList.Sort();
    ChangedCups().schedule.Clear();
    ReadMatches(answer.matches);
    MarkFinished();
    return result;
}

Result OnRecv_E_CHAMP_JOIN(PacketRead& packet) {
    ChangedCups().AddMember(ToUser(ReadFields<E_CHAMP_JOIN>(packet).member));
    ChangedCups().memberList.Sort();
    ChangedCups().roomInfo->memberCount = ChangedCups().memberList.Count();
    return Result::OK();
}

Result OnRecv_E_CHAMP_JOIN_CANCEL(PacketRead& packet) {
    ChangedCups().memberList.Remove(ReadFields<E_CHAMP_JOIN_CANCEL>(packet).accountID);
    ChangedCups().roomInfo->memberCount = ChangedCups().memberList.Count();
    return Result::OK();
}

Result OnRecv_E_CHAMP_CANCEL(PacketRead& packet) {
    ReadFields<E_CHAMP_CANCEL>(packet);
    ChangedCups().Reset();
    return Result::OK();
}

Result OnRecv_E_CHAMP_STARTTIME_REDUCTION(PacketRead& packet) {
    ChangedCups().roomInfo->SetRemainSec(ReadFields<E_CHAMP_STARTTIME_REDUCTION>(packet).remainSec);
    ChangedCups().roomInfo->UpdateRoomState();
    return Result::OK();
}

Result OnRecv_E_CHAMP_TOURNAMENT_START(PacketRead& packet) {
    const auto told = ReadFields<E_CHAMP_TOURNAMENT_START>(packet);
    ChangedCups().roomInfo->champState = Championship::ChampState(int(told.champState));
    ChangedCups().roomInfo->EntryOptionDownGrade(told.entryTID);
    ChangedCups().schedule.Clear();
    ReadRound(told);
    return Result::OK();
}

Result OnRecv_E_CHAMP_TOURNAMENT_UPDATE(PacketRead& packet) {
    const auto told = ReadFields<E_CHAMP_TOURNAMENT_UPDATE>(packet);
    if (told.roundNo != ChangedCups().roomInfo->roundNo)
        Remember(SettingType::ChampRoundUpdate, SettingType::OfficialUpdate, true);
    ReadRound(told);
    return Result::OK();
}

Result OnRecv_A_CHAMP_TOURNAMENT_REWARD(PacketRead& packet, Championship::TournamentReward& end) {
    A_CHAMP_TOURNAMENT_REWARD answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    end = ToReward(answer);
    ChangedCups().joinInfo = {};  // he is free: there is nothing more to ask
    return result;
}

Result OnRecv_A_CHAMP_QUIT(PacketRead& packet, Championship::ChampionshipQuit& quit) {
    return Leave<A_CHAMP_QUIT>(packet, quit);
}
Result OnRecv_A_CHAMP_JOIN_CANCEL(PacketRead& packet, Championship::ChampionshipQuit& quit) {
    return Leave<A_CHAMP_JOIN_CANCEL>(packet, quit);
}
}  // namespace Net::GProtocol
