#include "protocol/championship/Tournament.h"

#include "facts/championship/ChampionshipManager.h"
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

ChampionshipManager& Champ() {
    ChampionshipManager::changed.Raise();
    return ChampionshipManager::Inst();
}

// What a custom room and an official tournament each remember, until the player has seen it.
void Remember(SettingType ofCustom, SettingType ofOfficial, bool isNew) {
    if (Champ().isJoinRoom()) GameSetting::UpdateSetting(Champ().isCustomJoin() ? ofCustom : ofOfficial, isNew);
}

Championship::User ToMember(const A_CHAMP_INFO::Member& told) {
    auto member = ToUser(told.member);
    member.seedNo = told.seedNo;
    member.roundNo = told.roundNo;
    member.tryoutPoint = told.tryoutPoint;
    member.tryoutRank = told.tryoutRank;
    member.isReady = told.isReady != 0;
    member.isManager = Champ().roomInfo->IsManager(member.accountID);
    return member;
}

void ReadMatches(const std::vector<CHAMP_MATCH>& told) {
    namespace Utility = Championship::Utility;
    const auto& room = *Champ().roomInfo;
    for (auto& one : told) {
        auto match = ToMatch(one);
        match.roundOf = Utility::GetCurrRoundof(match.roundNo, room.totalRoundNo);
        match.isUserMatch = match.Has(Champ().userInfo->seedNo);
        if (room.isDivision()) {
            match.groupRoundOf =
                Utility::GetCurrGroupRoundOf(match.roundNo, room.totalRoundNo, Championship::Constants::DIVISION_COUNT);
            match.groupNo = Utility::GetGroupNo(match.matchNo, match.roundOf);
            match.groupMatchNo = Utility::GetGroupMatchNo(match.matchNo, match.groupRoundOf);
        }
        Champ().schedule.AddMatch(match);
    }
    Champ().schedule.Sort();
}

// Whose match of his latest round is over.
void MarkFinished() {
    const int lastRound = std::min(Champ().roomInfo->totalRoundNo, Champ().roomInfo->roundNo);
    for (auto& round : Champ().schedule.rounds) {
        if (round->roundNo > lastRound) break;
        for (auto& match : round->matches)
            for (int seedNo : {match->topSeedNo, match->botSeedNo})
                if (auto member = Champ().memberList.FindBySeedNo(seedNo)) member->isMatchEnd = match->isMatchEnd();
    }
    auto& user = *Champ().userInfo;
    if (auto match = Champ().schedule.FindUserMatch(user.seedNo, user.roundNo)) user.isMatchEnd = match->isMatchEnd();
}

void ReadSeeds(const std::vector<CHAMP_SEED>& seeds) {
    for (auto& told : seeds)
        if (auto member = Champ().memberList.Find(told.accountID)) {
            member->roundNo = told.roundNo;
            member->seedNo = told.seedNo;
            member->isMatchEnd = false;
        }
}

template <class Told>  // a round that begins
void ReadRound(const Told& told) {
    auto& room = *Champ().roomInfo;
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
    const auto& room = *Champ().roomInfo;
    const auto& user = Champ().userInfo;
    Championship::ChampionshipQuit quit{
        .champMode = room.champType,
        .roomName = room.roomName,
        .isDivision = room.isDivision(),
        .userMatch = Champ().schedule.FindUserMatch(user->seedNo, user->roundNo),
        .userInfo = user,
        .roundOf = Championship::Utility::GetCurrRoundof(user->roundNo, room.totalRoundNo)};
    if (quit.userMatch) quit.enemyInfo = Champ().memberList.FindBySeedNo(quit.userMatch->Rival(user->seedNo));
    if (told.itemTID > 0) quit.rewardItem = {told.itemTID, told.itemCount};
    return quit;
}

template <class Goodbye>
Result Leave(PacketRead& packet, Championship::ChampionshipQuit& quit) {
    Goodbye answer;
    auto result = AnswerIfAsked(packet, answer);
    if (!result.isOK()) return result;
    quit = SumUp(answer);
    Champ().Clear();
    return result;
}
}  // namespace

void OnCHXConnectResult_Champ(const NetworkResult& connected) {
    constexpr uint16_t serviceProblem = 60000;
    if (connected.bResult) return void(OnSend_R_USER_JOIN_CHAMP(Champ().joinInfo.roomID));
    const Result failed(serviceProblem, 0);
    DataGlobalProtocol::Received(A_USER_JOIN_CHAMP::id)(DataGlobalProtocol::OrShowFailure(failed));
}

Result OnRecv_A_USER_JOIN_CHAMP(PacketRead& packet) {
    A_USER_JOIN_CHAMP answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    Remember(SettingType::ChampUnearnedWin, SettingType::OfficialUnearnedWin, false);
    Champ().joinInfo.roomID = answer.roomID;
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
    Champ().teamInfo->Renew(std::move(team));  // a box may show it

    auto room = MakeShared<Championship::RoomInfo>(ToRoom(answer.room));
    Champ().roomInfo = room;
    room->isJoinRoom = true;
    room->tryout.UID = answer.officialID;
    room->tryout.memberCount = answer.tryoutMemberCount;
    room->tryout.maxMemberCount = answer.tryoutMaxMemberCount;
    ReadLimits(answer.limits, room->limits);
    for (auto& round : answer.rounds) room->timeTables.Add(round.roundNo, round.date);
    for (auto& reward : answer.rewards)
        room->rewards.Add(Championship::RankType(int(reward.rank)), {reward.itemTID, reward.itemCount});

    Champ().memberList.Clear();
    for (auto& member : answer.members) Champ().AddMember(ToMember(member));
    Champ().memberList.Sort();
    Champ().schedule.Clear();
    ReadMatches(answer.matches);
    MarkFinished();
    return result;
}

Result OnRecv_E_CHAMP_JOIN(PacketRead& packet) {
    Champ().AddMember(ToUser(ReadFields<E_CHAMP_JOIN>(packet).member));
    Champ().memberList.Sort();
    Champ().roomInfo->memberCount = Champ().memberList.Count();
    return Result::OK();
}

Result OnRecv_E_CHAMP_JOIN_CANCEL(PacketRead& packet) {
    Champ().memberList.Remove(ReadFields<E_CHAMP_JOIN_CANCEL>(packet).accountID);
    Champ().roomInfo->memberCount = Champ().memberList.Count();
    return Result::OK();
}

Result OnRecv_E_CHAMP_CANCEL(PacketRead& packet) {
    ReadFields<E_CHAMP_CANCEL>(packet);
    Champ().Reset();
    return Result::OK();
}

Result OnRecv_E_CHAMP_STARTTIME_REDUCTION(PacketRead& packet) {
    Champ().roomInfo->SetRemainSec(ReadFields<E_CHAMP_STARTTIME_REDUCTION>(packet).remainSec);
    Champ().roomInfo->UpdateRoomState();
    return Result::OK();
}

Result OnRecv_E_CHAMP_TOURNAMENT_START(PacketRead& packet) {
    const auto told = ReadFields<E_CHAMP_TOURNAMENT_START>(packet);
    Champ().roomInfo->champState = Championship::ChampState(int(told.champState));
    Champ().roomInfo->EntryOptionDownGrade(told.entryTID);
    Champ().schedule.Clear();
    ReadRound(told);
    return Result::OK();
}

Result OnRecv_E_CHAMP_TOURNAMENT_UPDATE(PacketRead& packet) {
    const auto told = ReadFields<E_CHAMP_TOURNAMENT_UPDATE>(packet);
    if (told.roundNo != Champ().roomInfo->roundNo)
        Remember(SettingType::ChampRoundUpdate, SettingType::OfficialUpdate, true);
    ReadRound(told);
    return Result::OK();
}

Result OnRecv_A_CHAMP_TOURNAMENT_REWARD(PacketRead& packet, Championship::TournamentReward& end) {
    A_CHAMP_TOURNAMENT_REWARD answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    end = ToReward(answer);
    Champ().joinInfo = {};  // he is free: there is nothing more to ask
    return result;
}

Result OnRecv_A_CHAMP_QUIT(PacketRead& packet, Championship::ChampionshipQuit& quit) {
    return Leave<A_CHAMP_QUIT>(packet, quit);
}
Result OnRecv_A_CHAMP_JOIN_CANCEL(PacketRead& packet, Championship::ChampionshipQuit& quit) {
    return Leave<A_CHAMP_JOIN_CANCEL>(packet, quit);
}
}  // namespace Net::GProtocol
