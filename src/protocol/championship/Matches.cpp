#include "protocol/championship/Matches.h"

#include "facts/match/DataLoader.h"
#include "net/Request.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "protocol/club/LadderMatches.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/TournamentPackets.h"
#include "protocol/quickmatch/MatchReport.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_MATCH_START(bool isReady) { return Request(R_CHAMP_MATCH_START{isReady}); }
Result OnSend_R_CHAMP_MATCH_CONTINUE() { return Request(R_CHAMP_MATCH_CONTINUE()); }
Result OnSend_N_CHAMP_SCENE_OUT() { return Send(N_CHAMP_SCENE_OUT()); }

namespace {
enum : uint16_t { memberUnknown = 1001, notMember, matchUnknown, unplayable };

template <class Told>  // where it is
Result Join(const Told& told, Shared<Championship::RoundMatch> match, const char* packetName) {
    if (!match) return {packetName, matchUnknown};
    ChangedCups().currMatch = match;
    ConnectToChampionshipMatch(int(told.matchID), told.host, told.port);
    return Result::OK();
}

template <class Told>
Result Resume(const Told& told, const char* packetName) {
    auto user = ChangedCups().memberList.GetUser();
    if (!user) return {packetName, notMember};
    return Join(told, ChangedCups().schedule.FindUserMatch(user->seedNo, ChangedCups().roomInfo->roundNo), packetName);
}

template <class Told>
void ReadPay(const Told& told, Match::GameReward& reward) {
    reward.Clear();
    OnRead_E_MATCH_REWARD(told.rewards, reward);
    OnRead_MATCH_EXP(told.accountExp, reward);
}
}  // namespace

Result OnRecv_A_CHAMP_MATCH_START(PacketRead& packet) {
    A_CHAMP_MATCH_START answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ChangedCups().userInfo->isReady = answer.isReady != 0;
    ChangedCups().matchID = int(answer.matchID);
    return answer.isContinue ? Resume(answer, "A_CHAMP_MATCH_START") : result;
}

Result OnRecv_A_CHAMP_MATCH_CONTINUE(PacketRead& packet) {
    A_CHAMP_MATCH_CONTINUE answer;
    auto result = Answer(packet, answer);
    return result.isOK() ? Resume(answer, "R_CHAMP_MATCH_CONTINUE") : result;
}

Result OnRecv_E_CHAMP_CHANGE_READY_STATE(PacketRead& packet) {
    const auto told = ReadFields<E_CHAMP_CHANGE_READY_STATE>(packet);
    auto member = ChangedCups().memberList.Find(told.accountID);
    if (!member) return {"E_CHAMP_CHANGE_READY_STATE", memberUnknown};
    member->isReady = told.isReady != 0;
    return Result::OK();
}

Result OnRecv_E_MATCH_MATCHING_CHAMP(PacketRead& packet) {
    const auto told = ReadFields<E_MATCH_MATCHING_CHAMP>(packet);
    auto match = ChangedCups().schedule.FindUserMatch(told.seedNo, told.roundNo);
    if (match) match->matchState = Championship::MatchState::Playing;
    return Join(told, match, "E_MATCH_MATCHING_CHAMP");
}

Result OnRecv_E_CHAMP_MATCH_RESULT(PacketRead& packet) {
    const auto told = ReadFields<E_CHAMP_MATCH_RESULT>(packet);
    if (auto match = ChangedCups().schedule.FindMatch(told.roundNo, told.matchNo)) {
        match->ApplyResult(told.winSeedNo, told.topScore, told.botScore);
        match->ApplyDraw(Championship::DrawRecType(int(told.drawType)), told.topRecord, told.botRecord);
    }
    for (int seedNo : {told.winSeedNo, told.otherSeedNo})
        if (auto member = ChangedCups().memberList.FindBySeedNo(seedNo)) member->isMatchEnd = true;
    if (auto next = ChangedCups().schedule.FindMatch(told.nextRoundNo, told.nextMatchNo)) {
        (told.isNextBottom ? next->botSeedNo : next->topSeedNo) = told.winSeedNo;
        next->isUserMatch = next->Has(ChangedCups().userInfo->seedNo);
    }
    if (told.winSeedNo > 0 && told.winSeedNo == ChangedCups().userInfo->seedNo)
        ChangedCups().userInfo->roundNo = told.nextRoundNo;
    return Result::OK();
}

Result OnRecv_E_NETWORKMATCH_MATCH_ENTER_CHAMP(PacketRead& packet) {
    const auto told = ReadFields<E_NETWORKMATCH_MATCH_ENTER_MYCLUB>(packet);
    const auto& room = *ChangedCups().roomInfo;
    Match::DataManager& data = *ChangedCups().matchMgr;
    Match::DataLoader match;
    match.gameNo = room.roundOf;
    match.gameLevel = Match::GameLevel::User;
    auto game = OnRead_MATCH_ENTER(told, match);
    data.Destroy();
    if (!match.ApplyMatchData(data)) return {0, unplayable};
    game->playTypeBegin = game->playType = Match::PlayType(int(told.playType));
    data.ApplyGameLoader(std::move(game));
    data.moduleType = Match::PlayModuleType::NetPlay;
    data.gameContents.isChampPreMatch = room.champState == Championship::ChampState::Tryout;
    if (ChangedCups().isCustomJoin()) ChangedCups().userInfo->isReady = false;
    return Result::OK();
}

Result OnRecv_E_NETWORKMATCH_MATCH_END_CHAMP(PacketRead& packet) {
    Match::GameReward& reward = ChangedCups().matchMgr->gameReward;
    ReadPay(ReadFields<E_NETWORKMATCH_MATCH_END_CHAMP>(packet), reward);
    reward.Complete();
    return Result::OK();
}

Result OnRecv_E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY(PacketRead& packet) {
    const auto told = ReadFields<E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY>(packet);
    Match::GameReward& reward = ChangedCups().matchMgr->gameReward;
    ReadPay(told, reward);
    reward.SetReward(Match::GameReward::Type::ChampPreliminaryPoint_Remain, told.tryoutPoint);
    ChangedCups().userInfo->tryoutPoint = told.tryoutPoint;
    reward.Complete();
    return Result::OK();
}
}  // namespace Net::GProtocol
