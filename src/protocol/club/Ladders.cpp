/*
 * Keeps the club's standing on both ladders in step with the server and sends the requests of the
 * search for an opponent. The two info answers share OnInfo, which replaces the season, rank,
 * record and placements of one ladder and reports through LadderNews what the caller has to do
 * next. A season reward comes as an event of its own and sets the rank again. The search answers
 * change no ladder and pass on just their result.
 */
#include "protocol/club/Ladders.h"

#include "net/Request.h"
#include "protocol/club/ClubRecords.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/LadderPackets.h"

using MyClub::LadderType;

namespace Net::GProtocol {
namespace {
// Every number but that of Action means Highlight, so an unknown one cannot give a third type.
LadderType LadderOf(int type) { return type == +LadderType::Action ? LadderType::Action : LadderType::Highlight; }

void SetRecord(MyClub::LadderRecord& record, const VERSUS_INFO& from) {
    record.winCount = from.winCount;
    record.drawCount = from.drawCount;
    record.loseCount = from.loseCount;
    record.forfeit = from.forfeit;
    record.rowWinCount = from.rowWinCount;
    record.rowLoseCount = from.rowLoseCount;
    // Emptied first, so that cards missing from this answer do not linger from the last one.
    record.playerSeasonRecord.Reset();
    for (auto& card : from.pitchers) AddClubRecord<PitcherRecord>(record.playerSeasonRecord, card.cardUID, card.values);
    for (auto& card : from.batters) AddClubRecord<BatterRecord>(record.playerSeasonRecord, card.cardUID, card.values);
    record.teamRecentRecords = from.matches;
    // Sorted newest first before the cut, so that the cut drops the oldest: with a limit of 10 and
    // 12 matches told, the two earliest go. Matches of the same time keep the order they were told
    // in.
    std::ranges::stable_sort(record.teamRecentRecords, std::greater(), &MyClub::LadderRecentRecord::matchTime);
    if (record.teamRecentRecords.size() > MyClub::LadderInfo::recentMatches)
        record.teamRecentRecords.resize(MyClub::LadderInfo::recentMatches);
}

// An empty list clears the ladder's placements. Otherwise each told match is set on its own, and
// nothing is cleared beforehand.
void SetPlacements(LadderType type, const std::vector<VERSUS_BRIEF::Placement>& matches) {
    if (matches.empty()) Club().placementMatchRec.Reset(type);
    for (auto& match : matches)
        Club().placementMatchRec.Set(type,
                                     {match.matchNo, match.result, match.opTeamTID, match.awayScore, match.homeScore});
}

// Body is the answer of either ladder; both need the same field names. On a failure neither `news`
// nor the club is touched.
template <class Body>
Result OnInfo(PacketRead& packet, LadderNews& news) {
    Body answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    news = {LadderOf(answer.ladderType), answer.isSeasonUpdate == 1, answer.isContinue == 1};
    Club().ladders.seasonNo = answer.seasonNo;
    // Looked up by the type LadderOf has settled, not by the raw number of the answer.
    auto& ladder = ChangedClub().ladders.GetLadder(+news.type);
    ladder.expireSeason.Active(answer.remainSec);
    ladder.SetCurrRank(answer.rank, answer.winPoint);
    ladder.isContinue = news.isContinue;
    // Pages and totals read earlier are dropped here and have to be asked for again.
    ladder.history = {};
    SetRecord(ladder.record, answer);
    SetPlacements(news.type, answer.placements);
    return result;
}
}  // namespace

Result OnSend_R_VERSUS_ACTION_INFO() { return Request(R_VERSUS_ACTION_INFO()); }
Result OnSend_R_VERSUS_HIGHLIGHT_INFO() { return Request(R_VERSUS_HIGHLIGHT_INFO()); }

// The results of the three sends are not looked at. The rank asked for is always the one by
// points.
void OnSend_R_VERSUS_LOBBY_INFO(LadderType type) {
    if (type == LadderType::Action) {
        OnSend_R_VERSUS_ACTION_INFO();
        OnSend_R_VERSUS_ACTION_BRIEF_INFO();
    } else {
        OnSend_R_VERSUS_HIGHLIGHT_INFO();
        OnSend_R_VERSUS_HIGHLIGHT_BRIEF_INFO();
    }
    OnSend_R_VERSUS_USER_MY_RANK(MyClub::LadderRankType::Point, type);
}

Result OnRecv_A_VERSUS_ACTION_INFO(PacketRead& packet, LadderNews& news) {
    return OnInfo<A_VERSUS_ACTION_INFO>(packet, news);
}
Result OnRecv_A_VERSUS_HIGHLIGHT_INFO(PacketRead& packet, LadderNews& news) {
    return OnInfo<A_VERSUS_HIGHLIGHT_INFO>(packet, news);
}

// An event carries no answer to check, so its fields are read directly and the result is always
// OK.
Result OnRecv_E_VERSUS_SEASON_REWARD(PacketRead& packet, LadderType& type) {
    const auto told = ReadFields<E_VERSUS_SEASON_REWARD>(packet);
    type = LadderOf(told.ladderType);
    auto& ladder = ChangedClub().ladders.GetLadder(+type);
    // The reward keeps the rank of the season that ended (`rank`), while `newRank` below becomes
    // the current one.
    ladder.seasonReward = {ladder.type,          told.seasonIdx,      told.gradePoint,   told.rank,
                           told.successiveCount, told.successiveRank, told.homerunCount, told.homerunRank,
                           told.strikeOutCount,  told.strikeOutRank};
    ladder.isStartSeason = true;
    ladder.SetCurrRank(told.newRank, told.newRankPoint);
    return Result::OK();
}

Result OnSend_R_VERSUS_ACTION_Q_JOIN(const std::vector<uint8_t>& kindInningTIDs, int tryCount) {
    // The count travels as one byte, so it must stay within 0 to 255; 256 would arrive as 0.
    return Request(R_VERSUS_ACTION_Q_JOIN{kindInningTIDs, uint8_t(tryCount)});
}
Result OnRecv_A_VERSUS_ACTION_Q_JOIN(PacketRead& packet) {
    A_VERSUS_ACTION_Q_JOIN answer;
    return Answer(packet, answer);
}

Result OnSend_R_VERSUS_ACTION_Q_EXTEND() { return Request(R_VERSUS_ACTION_Q_EXTEND()); }
Result OnRecv_A_VERSUS_ACTION_Q_EXTEND(PacketRead& packet) {
    A_VERSUS_ACTION_Q_EXTEND answer;
    return Answer(packet, answer);
}

Result OnSend_R_VERSUS_HIGHLIGHT_Q_JOIN(bool isRetry, bool useSkip, int skipItemUID) {
    // The body takes the item before the flag, the other way round from the parameters.
    return Request(R_VERSUS_HIGHLIGHT_Q_JOIN{isRetry, skipItemUID, useSkip});
}
Result OnSend_R_VERSUS_HIGHLIGHT_Q_EXTEND() { return Request(R_VERSUS_HIGHLIGHT_Q_EXTEND()); }
Result OnRecv_A_VERSUS_HIGHLIGHT_Q_EXTEND(PacketRead& packet) {
    A_VERSUS_HIGHLIGHT_Q_EXTEND answer;
    return Answer(packet, answer);
}

Result OnSend_R_VERSUS_ACTION_MATCH_CONTINUE() { return Request(R_VERSUS_ACTION_MATCH_CONTINUE()); }
Result OnSend_R_VERSUS_HIGHLIGHT_MATCH_CONTINUE() { return Request(R_VERSUS_HIGHLIGHT_MATCH_CONTINUE()); }

Result OnSend_R_VERSUS_Q_CANCEL(LadderType type) { return Request(R_VERSUS_Q_CANCEL{{uint8_t(type)}}); }
Result OnRecv_A_VERSUS_Q_CANCEL(PacketRead& packet, LadderType& type) {
    A_VERSUS_Q_CANCEL answer;
    auto result = Answer(packet, answer);
    // A refused cancel leaves the caller's `type` as it was.
    if (result.isOK()) type = LadderOf(answer.ladderType);
    return result;
}
}  // namespace Net::GProtocol
