/*
 * Ranks the records of all teams for one kind at a time. Rank gathers and sorts them, BoardOf
 * gives out the places and cuts the list, and GetTopRankers joins the two and keeps the result. A
 * board once made isn't made again, so records that change later don't reorder it; that takes a
 * new ranking.
 */
#include "facts/season/awards/PlayerRecRanking.h"

#include "cards/Roster.h"
#include "cards/records/RecordOrder.h"
#include "cards/records/RecordUtility.h"
#include "facts/season/league/SeasonTeam.h"

namespace MyClub::Season {
namespace {
using Kind = UnitEnum::PlayerRecord;
using Manage::Record::Utility::GetRecordValue;
using RecordOrder::CompareBy;

// A few lucky games can make a rate look splendid, so the boards of these five ask for enough
// play, while counts don't.
bool IsRate(Kind kind) {
    using enum Kind;
    return kind == B_AVG || kind == B_OBP || kind == B_SLG || kind == P_WHIP || kind == P_ERA;
}

// What he must have at least one of to be listed there; None where nobody is.
Kind EntryOf(Kind kind) {
    using enum Kind;
    // A batter with B_Bat but no B_RBI is still listed for B_RBI, with nothing. A kind that
    // reaches the last line asks for itself, so zero keeps him off. The ranges rest on the order
    // of the enum: a kind put inside one takes on its condition.
    if (kind == B_RBI || (kind >= B_AVG && kind <= B_OPS)) return B_Bat;
    if ((kind >= P_SacrificeHit && kind <= P_BallD) || (kind >= P_Inning && kind <= P_WHIP)) return P_Outs;
    return kind == B_StealSuccess || kind == B_Error || kind >= P_WinRate ? None : kind;
}

bool IsListed(Kind kind, const IRecord& record) {
    Kind games = record.recordType() == RecordType::Batter ? Kind::B_Game : Kind::P_Game;
    return GetRecordValue(games, &record) > 0 && GetRecordValue(EntryOf(kind), &record) > 0;
}

// The service neither tells of a card that has left the club nor pays for its titles.
bool HasLeft(const Team& team, const IRecord& record) {
    return team.isUserTeam && !team.teamRoster->FindCard(record.uniqueID);
}

// The pointer to member lets one body serve batters and pitchers. Neither flag brings back a card
// that has left the user's team.
template <class Record>
auto Rank(std::span<const Shared<Team>> teams, std::vector<Shared<Record>> TeamRecord::*list, Kind kind, bool isRequire,
          bool isSkipValidCheck) {
    std::vector<Shared<Record>> ranked;
    for (auto& team : teams)
        for (auto& record : team->recordInfo.*list)
            if ((!isRequire || Manage::Record::Utility::IsRegulation(*record, team->rankInfo->gameCount())) &&
                (isSkipValidCheck || IsListed(kind, *record)) && !HasLeft(*team, *record))
                ranked.push_back(record);
    // Equals stand the same way after a restart, when the records come in another order.
    std::ranges::sort(ranked, [kind](auto& a, auto& b) {
        if (CompareBy(kind, *a, *b)) return true;
        return !CompareBy(kind, *b, *a) && std::pair(a->teamTID, a->uniqueID) < std::pair(b->teamTID, b->uniqueID);
    });
    return ranked;
}

template <class Record>
TopRankers BoardOf(Kind kind, const std::vector<Shared<Record>>& ranked, int userTeamID) {
    TopRankers board;
    for (size_t i = 0; i < ranked.size(); ++i) {
        // The list is sorted, so a man whom the one before doesn't beat is his equal and shares
        // his place; the next gets his own index plus one. Values of 30, 30, 28 take places 1, 1,
        // 3. The cut goes by place and not by count: with three men level at fifth the board has
        // seven entries.
        int place = i > 0 && !CompareBy(kind, *ranked[i - 1], *ranked[i]) ? board.back().ranking : int(i) + 1;
        if (place > PlayerRecRanking::topRanking) break;
        board.push_back({kind, ranked[i], place, ranked[i]->teamTID == userTeamID});
    }
    // This matters when GetTopPlayers cuts through a tie: the user's man is kept before his
    // equals. The stable sort leaves the others as they were.
    std::ranges::stable_sort(board, {}, [](auto& entry) { return std::pair(entry.ranking, !entry.isUserTeam); });
    return board;
}
}  // namespace

std::vector<Shared<BatterRecord>> PlayerRecRanking::GetBatterRecordRanking(Kind kind, bool isRequire,
                                                                           bool isSkipValidCheck) const {
    return Rank(teams, &TeamRecord::batterRecords, kind, isRequire, isSkipValidCheck);
}

std::vector<Shared<PitcherRecord>> PlayerRecRanking::GetPitcherRecordRanking(Kind kind, bool isRequire,
                                                                             bool isSkipValidCheck) const {
    return Rank(teams, &TeamRecord::pitcherRecords, kind, isRequire, isSkipValidCheck);
}

const TopRankers& PlayerRecRanking::GetTopRankers(Kind kind) const {
    // Adding to a std::map doesn't move its other entries, so a board handed out earlier stays
    // valid when another is made.
    if (auto known = boards.find(kind); known != boards.end()) return known->second;
    auto own = std::ranges::find_if(teams, [](auto& team) { return team->isUserTeam; });
    int userTeamID = own == teams.end() ? 0 : (*own)->teamTID;
    return boards[kind] = Manage::Record::Utility::IsBatterRecord(kind)
                              ? BoardOf(kind, GetBatterRecordRanking(kind, IsRate(kind)), userTeamID)
                              : BoardOf(kind, GetPitcherRecordRanking(kind, IsRate(kind)), userTeamID);
}

// The span looks into the kept board and must not outlive this ranking. It is shorter than count
// when the board is.
std::span<const TopRankerInfo> PlayerRecRanking::GetTopPlayers(Kind kind, size_t count) const {
    std::span board(GetTopRankers(kind));
    return board.first(std::min(count, board.size()));
}
}  // namespace MyClub::Season
