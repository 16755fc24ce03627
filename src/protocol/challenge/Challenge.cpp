#include "protocol/challenge/Challenge.h"

#include "cards/utility/TeamUtility.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/ladder/UserLineupInfo.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/LadderRecordPackets.h"

namespace Net::GProtocol {
using Challenge::Season, Challenge::WeekDay;

namespace {
Challenge::Weeks& State() {
    ChallengeManager::changed.Raise();
    return ChallengeManager::Inst().weeks;
}

// Who a ranker is never changes while his season runs.
void ReadRanker(Season& season, const A_RANKBREAKER_LIST::Ranker& told) {
    bool isNew;
    auto ranker = season.GetRanker(told.rankerUID, isNew);
    if (!isNew) return;
    ranker->rankType = told.user.rankType;
    ranker->rankValue = told.user.rankValue;
    ranker->accountName = told.user.accountName;
    ranker->accountID = told.user.accountID;
    ranker->weekDay = WeekDay(told.day.weekDay);
    ranker->rosterUID = told.rosterUID;
    ranker->teamTID = Manage::Utility::GetTeamTIDFromTeamGroupTID(told.teamGroupTID);
}

// Nor does his goal, nor what it pays.
void ReadMission(Season& season, const A_RANKBREAKER_LIST::Ranker& told) {
    bool isNew;
    auto mission = season.GetMission(told.rankerUID, isNew);
    if (isNew) {
        mission->goalType = told.day.goalType;
        mission->goalClearPoint = told.day.clearPoint;
        mission->goalClearReward = {told.clearReward.itemTID, told.clearReward.count};
        mission->goalFailedReward = {told.failedReward.itemTID, told.failedReward.count};
        mission->breakerRewardTID = told.breakerRewardTID;
        mission->rankerRewardTID = told.rankerRewardTID;
    }
    mission->remainTimer.Active(told.day.remainSeconds);
    mission->totalPlayPoint = told.day.totalPoint;
    mission->totalPlayCount = told.day.totalCount;
}
}  // namespace

Result OnSend_R_RANKBREAKER_LIST() { return Request(R_RANKBREAKER_LIST()); }

Result OnRecv_A_RANKBREAKER_LIST(PacketRead& packet) {
    A_RANKBREAKER_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& state = State();
    state.todayWeekDay = WeekDay(answer.todayWeekDay);
    state.freeCount = answer.freeCount;
    state.matchRankerUID = answer.matchRankerUID;
    if (state.season.no != answer.seasonNo) state.season.Reset(answer.seasonNo);
    state.season.SetStartTime(answer.remainStartSecond);
    for (auto& told : answer.rankers) {
        ReadRanker(state.season, told);
        ReadMission(state.season, told);
    }
    for (auto& own : answer.own)
        if (auto mission = state.season.GetMission(own.rankerUID)) {
            mission->myPlayPoint = own.point;
            mission->myPlayCount = own.count;
            mission->myRank = own.rank;
        }
    state.season.Sort();
    return result;
}

// His cards have no numbers of their own: a design is there once.
UserLineupInfo ToLineup(const A_RANKBREAKER_ROSTERINFO& answer) {
    A_VERSUS_USER_LINEUP lineup{.accountID = answer.accountID,
                                .teamGroupTID = uint8_t(answer.teamGroupTID),
                                .accountName = answer.accountName,
                                .emblemTID = answer.emblemTID,
                                .uniformTID = answer.uniformTID,
                                .uniformEffTID = answer.uniformEffTID,
                                .patchTID = answer.patchTID,
                                .patchEffTID = answer.patchEffTID};
    for (auto& card : answer.cards)
        lineup.cards.push_back({card.cardTID, card.cardTID, card.conditionTID, 0, card.trainingCount, card.enhanceCount,
                                card.trainingStats, card.skillTIDs});
    for (auto& place : answer.lineup) lineup.lineup.push_back({place.cardTID, place.position, place.index});
    for (auto& member : answer.staff) lineup.staff.push_back({member.kind, member.TID, member.grade});
    for (auto& deck : answer.teamDecks)
        lineup.teamDecks.push_back({deck.slotNumber, deck.isRequirementMet, deck.deckTID});
    return ToLineup(lineup);
}

Result OnRecv_E_RANKBREAKER_REWARD(PacketRead& packet) {
    const auto told = ReadFields<E_RANKBREAKER_REWARD>(packet);
    Challenge::DayReward day{.isRanker = told.isRanker,
                             .myRanking = told.myRanking,
                             .seasonNo = told.seasonNo,
                             .goalType = told.goalType,
                             .clearPoint = told.clearPoint,
                             .totalPoint = told.totalPoint,
                             .totalCount = told.totalCount};
    for (auto& reward : told.rewards)
        day.lstReward.push_back({Challenge::DayReward::Type(reward.type), {reward.item.itemTID, reward.item.count}});
    State().dayRewards.push_back(std::move(day));
    return Result::OK();
}
}  // namespace Net::GProtocol

using namespace Net::GProtocol;
using DataGlobalProtocol::OrShowFailure;

RECEIVE(A_RANKBREAKER_RANKINGLIST) {
    constexpr uint16_t rankerUnknown = 1;
    Net::A_RANKBREAKER_RANKINGLIST answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto mission = State().season.GetMission(answer.rankerUID);
    if (!mission) return OrShowFailure({0, rankerUnknown});
    auto& rows = mission->GetRankers(answer.list == Net::A_RANKBREAKER_RANKINGLIST::top);
    rows.clear();
    for (auto& row : answer.rows)
        rows.push_back({row.accountID, row.accountName, row.emblemTID, row.ranking, row.point});
    std::ranges::sort(rows, MainMenu::Ranker::CompareByRank);
    return result;
}
