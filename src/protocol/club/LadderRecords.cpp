/*
 * Sends the requests for a ladder's records and takes in their answers. A sender packs the ladder
 * and any page or rank kind into a body and hands it to Request. History and totals are stored
 * only after an OK result, in the ladder that the answer names, so an answer needs no memory of
 * the question. ToLineup stands apart: it builds a roster of its own from a told lineup, in fixed
 * steps, with the strengthening last because it reads what the earlier steps filled in.
 */
#include "protocol/club/LadderRecords.h"

#include "cards/club/Development.h"
#include "cards/utility/TeamUtility.h"
#include "facts/club/coach/CoachRules.h"
#include "facts/club/equipment/EquipRules.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/ladder/UserLineupInfo.h"
#include "protocol/club/ClubRecords.h"

using MyClub::LadderRankType, MyClub::LadderType;

namespace Net::GProtocol {
Result OnSend_R_VERSUS_RECORD_MATCH_HISTORY(LadderType type, int page) {
    return Request(R_VERSUS_RECORD_MATCH_HISTORY{uint8_t(type), page});
}
Result OnSend_R_VERSUS_RECORD_TEAM(LadderType type) { return Request(R_VERSUS_RECORD_TEAM{{uint8_t(type)}}); }
Result OnSend_R_VERSUS_RECORD_PLAYER(LadderType type) { return Request(R_VERSUS_RECORD_PLAYER{{uint8_t(type)}}); }
Result OnSend_R_VERSUS_RECORD_TOTAL(LadderType type) { return Request(R_VERSUS_RECORD_TOTAL{uint8_t(type)}); }
Result OnSend_R_VERSUS_USER_MY_RANK(LadderRankType rankType, LadderType type) {
    return Request(R_VERSUS_USER_MY_RANK{uint8_t(rankType), uint8_t(type)});
}

namespace {
// Cards enter the inventory first and are then moved to their places, since the lineup is filled
// from the inventory by cardUID.
void BuildRoster(const A_VERSUS_USER_LINEUP& from, Roster& roster) {
    // The limit is set before any card is built, to just the number told: 25 cards make room for
    // 25.
    roster.ResetInvenMaxCount(int(from.cards.size()));
    for (auto& made : from.cards) {
        auto card = roster.BuildToInven(made.cardUID, made.cardTID);
        // A card that cannot be built is left out, and the rest of the roster is still made.
        if (!card) continue;
        MyClub::Develop(*card, {0, made.trainingCount, made.trainingStats, made.skillTIDs, made.enhanceCount, 0});
        card->ApplyCondition(made.conditionTID, made.conditionSteps, DataCenter::GlobalData::dayOfWeek);
    }
    for (auto& place : from.lineup)
        roster.MoveInvenToLineup(place.cardUID, place.slotIndex, PlayerPosition(int(place.position)));
}

// What the club wears, its coach and its decks make of them.
void Strengthen(const UserLineupInfo& club) {
    using MyClub::EquipType;
    // The lineup must be in place by now: uniform, patch, coach and decks all work on this one
    // list.
    const PlayerList lineup = club.teamRoster->GetMainRosterPlayers();
    MyClub::EquipRules::ApplyBuff(EquipType::Uniform, club.uniformEffTID, lineup);
    MyClub::EquipRules::ApplyBuff(EquipType::Patch, club.patchEffTID, lineup);
    // A staffTID without a row in the table, as when no head coach was told, adds nothing.
    if (auto coach = MyClubHeadCoachKindTBL::GetData(club.staffTID)) MyClub::CoachRules::ApplyBuff(*coach, lineup);
    std::vector<TeamDeckData> decks;
    for (auto [slotNumber, deckTID] : club.teamDecks) decks.push_back({slotNumber, deckTID});
    TeamDeckUtility::SetTeamDeck(lineup, decks);
}
}  // namespace

UserLineupInfo ToLineup(const A_VERSUS_USER_LINEUP& from) {
    UserLineupInfo info{.accountID = from.accountID,
                        .accountExp = from.accountExp,
                        .accountName = from.accountName,
                        .teamTID = Manage::Utility::GetTeamTIDFromTeamGroupTID(from.teamGroupTID),
                        .emblemTID = from.emblemTID,
                        .uniformTID = from.uniformTID,
                        .uniformEffTID = from.uniformEffTID,
                        .patchTID = from.patchTID,
                        .patchEffTID = from.patchEffTID};
    BuildRoster(from, *info.teamRoster);
    // Only staff of kind 0 counts here. Should two be told, the later one stays.
    for (auto& staff : from.staff)
        if (staff.kind == 0) {
            info.staffTID = staff.TID;
            info.staffGrade = staff.grade;
        }
    // Closed decks are dropped, so Strengthen sees the open ones alone. A slot told twice keeps
    // its later deck.
    for (auto& deck : from.teamDecks)
        if (deck.isOpen) info.teamDecks[deck.slotNumber] = deck.deckTID;
    // A ladder of neither type is passed over, and a type that was not told keeps its default
    // record.
    for (auto& ladder : from.ladders) {
        UserLineupInfo::Record record{ladder.winPoint,  ladder.winCount,    ladder.loseCount,
                                      ladder.drawCount, ladder.streakCount, ladder.prevRank};
        if (ladder.ladderType == +LadderType::Action) info.actionRec = record;
        if (ladder.ladderType == +LadderType::Highlight) info.highlightRec = record;
    }
    Strengthen(info);
    return info;
}

// `type` is written only on success; after a failure it still holds what the caller put there.
Result OnRecv_A_VERSUS_RECORD_MATCH_HISTORY(PacketRead& packet, LadderType& type) {
    A_VERSUS_RECORD_MATCH_HISTORY answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& ladder = ChangedClub().ladders.GetLadder(answer.ladderType);
    type = ladder.type;
    ladder.history.page = answer.page;
    // The last page is known by the return code alone, so that code has to count as OK to get past
    // the check above.
    ladder.history.isLastPage = result.returnCode() == ReturnCode::S_PAGE_IS_LASTPAGE;
    // An empty page leaves the matches of the page before on show, while the page number still
    // moves on.
    if (!answer.matches.empty()) ladder.history.matches = answer.matches;
    std::ranges::sort(ladder.history.matches, std::greater(), &MyClub::LadderRecentRecord::matchTime);
    return result;
}

Result OnRecv_A_VERSUS_RECORD_TEAM(PacketRead& packet) {
    A_VERSUS_RECORD_TEAM answer;
    return Answer(packet, answer);
}
Result OnRecv_A_VERSUS_RECORD_PLAYER(PacketRead& packet) {
    A_VERSUS_RECORD_PLAYER answer;
    return Answer(packet, answer);
}

Result OnRecv_A_VERSUS_RECORD_TOTAL(PacketRead& packet) {
    A_VERSUS_RECORD_TOTAL answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& ladder = ChangedClub().ladders.GetLadder(answer.ladderType);
    ladder.history.total = answer.total;
    ladder.history.seasons = answer.seasons;
    TeamRecord& cards = ladder.record.playerTotalRecord;
    // Emptied before the loops, which put pitchers and batters into the same record, so no card of
    // an earlier answer stays behind.
    cards.Reset();
    for (auto& card : answer.pitchers) AddClubRecord<PitcherRecord>(cards, card.cardUID, card.record);
    for (auto& card : answer.batters) AddClubRecord<BatterRecord>(cards, card.cardUID, card.record);
    return result;
}

Result OnRecv_A_VERSUS_USER_MY_RANK(PacketRead& packet) {
    A_VERSUS_USER_MY_RANK answer;
    auto result = Answer(packet, answer);  // without one nobody is near, rather than whoever was on the other ladder
    // Best rank first, and within a rank the higher gameIndex: (3, 10), (3, 12), (2, 5) become (2,
    // 5), (3, 12), (3, 10). The index is widened before the minus so that a 32-bit value cannot
    // wrap.
    std::ranges::sort(answer.lstRecordUnits, {},
                      [](auto& unit) { return std::pair(unit.ladderRank, -int64_t(unit.gameIndex)); });
    ChangedClub().ladderNearRecord = answer;
    return result;
}
}  // namespace Net::GProtocol
