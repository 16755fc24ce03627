#include "protocol/challenge/Challenge.h"

#include "cards/utility/TeamUtility.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/ladder/UserLineupInfo.h"
#include "net/Request.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/LadderRecordPackets.h"

namespace Net::GProtocol {
using Challenge::Season, Challenge::Ranker, Challenge::Mission, Challenge::WeekDay;

namespace {
Challenge::Weeks& State() {
    ChallengeManager::changed.Raise();
    return ChallengeManager::Inst().weeks;
}

void SetUser(Ranker& ranker, const RANKBREAKER_USER& told) {
    ranker.rankType = told.rankType;
    ranker.rankValue = told.rankValue;
    ranker.accountName = told.accountName;
    ranker.accountID = told.accountID;
}

// Who a ranker is never changes while his season runs.
void ReadRanker(Season& season, int rankerUID, const RANKBREAKER_USER& user, int weekDay, int rosterUID, int teamTID) {
    bool isNew;
    auto ranker = season.GetRanker(rankerUID, isNew);
    if (!isNew) return;
    SetUser(*ranker, user);
    ranker->weekDay = WeekDay(weekDay);
    ranker->rosterUID = rosterUID;
    ranker->teamTID = teamTID;
}

Shared<Mission> ReadMission(Season& season, int rankerUID, const RANKBREAKER_DAY& day, bool& isNew) {
    auto mission = season.GetMission(rankerUID, isNew);
    if (isNew) {
        mission->goalType = day.goalType;
        mission->goalClearPoint = day.clearPoint;
    }
    mission->remainTimer.Active(day.remainSeconds);
    mission->totalPlayPoint = day.totalPoint;
    mission->totalPlayCount = day.totalCount;
    return mission;
}

void ReadSeason(Season& season, int no) {
    if (season.no != no) season.Reset(no);
}
}  // namespace

Result OnSend_R_RANKBREAKER_LIST() { return Request(R_RANKBREAKER_LIST()); }
Result OnSend_R_RANKBREAKER_INVITE() { return Request(R_RANKBREAKER_INVITE()); }
Result OnSend_R_RANKBREAKER_HISTORY(int pageIdx) { return Request(R_RANKBREAKER_HISTORY{pageIdx}); }
Result OnSend_R_RANKBREAKER_RANKINGLIST(bool isTopRank, int rankerUID) {
    return Request(R_RANKBREAKER_RANKINGLIST{rankerUID, isTopRank});
}
Result OnSend_R_RANKBREAKER_ROSTERINFO(int rankerUID, int rankerRosterUID) {
    return Request(R_RANKBREAKER_ROSTERINFO{rankerUID, rankerRosterUID});
}

Result OnRecv_A_RANKBREAKER_LIST(PacketRead& packet) {
    A_RANKBREAKER_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& state = State();
    state.todayWeekDay = WeekDay(answer.todayWeekDay);
    state.freeCount = answer.freeCount;
    state.matchRankerUID = answer.matchRankerUID;
    ReadSeason(state.season, answer.seasonNo);
    state.season.SetStartTime(answer.remainStartSecond);
    for (auto& told : answer.rankers) {
        ReadRanker(state.season, told.rankerUID, told.user, told.day.weekDay, told.rosterUID,
                   Manage::Utility::GetTeamTIDFromTeamGroupTID(told.teamGroupTID));
        bool isNew;
        auto mission = ReadMission(state.season, told.rankerUID, told.day, isNew);
        if (!isNew) continue;
        mission->goalClearReward = {told.clearReward.itemTID, told.clearReward.count};
        mission->goalFailedReward = {told.failedReward.itemTID, told.failedReward.count};
        mission->breakerRewardTID = told.breakerRewardTID;
        mission->rankerRewardTID = told.rankerRewardTID;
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

Result OnRecv_A_RANKBREAKER_INVITE(PacketRead& packet) {
    constexpr int noTeam = -1;
    A_RANKBREAKER_INVITE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& invite = State().invite;
    invite.state = Challenge::Weeks::Invite::State(answer.state);
    ReadSeason(invite.thisSeason, answer.thisSeasonNo);
    ReadSeason(invite.nextSeason, answer.nextSeasonNo);
    invite.thisSeason.desc = answer.thisDesc;
    invite.nextSeason.desc = answer.nextDesc;
    for (auto& told : answer.thisWeek) {
        bool isNew;
        ReadRanker(invite.thisSeason, told.rankerUID, told.user, told.day.weekDay, told.rosterUID, noTeam);
        ReadMission(invite.thisSeason, told.rankerUID, told.day, isNew);
    }
    for (auto& told : answer.nextWeek) ReadRanker(invite.nextSeason, told.rankerUID, told.user, 0, 0, noTeam);
    invite.thisSeason.Sort();
    return result;
}

Result OnRecv_A_RANKBREAKER_HISTORY(PacketRead& packet) {
    A_RANKBREAKER_HISTORY answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& history = State().history;
    history.pageIdx = answer.page;
    for (auto& told : answer.seasons) {
        bool isNew;
        auto season = history.GetSeason(told.seasonNo, isNew);
        if (isNew) {
            season->start = told.start;
            season->end = told.end;
            season->desc = told.desc;
        }
    }
    for (auto& told : answer.rankers)
        if (auto season = history.GetSeason(told.seasonNo))
            ReadRanker(*season, told.rankerUID, told.user, told.weekDay, 0, 0);
    history.Sort();
    auto& best = State().topRankers;
    if (!best.empty()) return result;
    for (auto& told : answer.topRankers)
        best.push_back({told.accountID, told.accountName, told.emblemTID, told.rankNo, told.inviteCount});
    std::ranges::sort(best, {}, &Challenge::Weeks::TopRanker::rankNo);
    return result;
}

Result OnRead_A_RANKBREAKER_RANKINGLIST(PacketRead& packet) {
    constexpr uint16_t rankerUnknown = 1;
    A_RANKBREAKER_RANKINGLIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto mission = State().season.GetMission(answer.rankerUID);
    if (!mission) return {0, rankerUnknown};
    auto& rows = mission->GetRankers(answer.list == A_RANKBREAKER_RANKINGLIST::top);
    rows.clear();
    for (auto& row : answer.rows)
        rows.push_back({row.accountID, row.accountName, row.emblemTID, row.ranking, row.point});
    std::ranges::sort(rows, MainMenu::Ranker::CompareByRank);
    return result;
}

// His cards have no numbers of their own: a design is there once.
Result OnRead_A_RANKBREAKER_ROSTERINFO(PacketRead& packet, UserLineupInfo& team) {
    A_RANKBREAKER_ROSTERINFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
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
    team = ToLineup(lineup);
    return result;
}

Result OnRecv_E_RANKBREAKER_REWARD(PacketRead& packet) {
    const auto told = ReadFields<E_RANKBREAKER_REWARD>(packet);
    Challenge::DayReward day{.isRanker = told.isRanker,
                             .myRanking = told.myRanking,
                             .seasonNo = told.seasonNo,
                             .rankerUID = told.rankerUID,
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
