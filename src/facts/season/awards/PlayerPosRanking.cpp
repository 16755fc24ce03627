/*
 * Turns season records into points and keeps the players of each position sorted by them. The
 * constructor files the records of all teams first and sorts afterwards, and GetTopPlayer relies
 * on that order. The pointers it returns lead into the lists, so they live no longer than the
 * ranking. The MVP functions are static: they work on the records of a team or a match alone and
 * need no lists.
 */
#include "facts/season/awards/PlayerPosRanking.h"

#include "cards/Roster.h"
#include "cards/records/RecordUtility.h"
#include "facts/match/GameResult.h"
#include "facts/season/awards/AwardPointTables.h"
#include "facts/season/league/SeasonTeam.h"

namespace MyClub::Season {
namespace {
// Where he plays now; off the field, where he is at home. Max for a card that has left the team.
PlayerPosition PositionOf(const Team& team, const IRecord& record) {
    auto card = team.teamRoster->FindCard(record.uniqueID);
    if (!card) return PlayerPosition::Max;
    return card->position() == PlayerPosition::Max ? card->mainPosition() : card->position();
}

PlayerPoint EntryOf(const Team& team, const Shared<IRecord>& record, int point) {
    return {record, point, Manage::Record::Utility::IsRegulation(*record, team.rankInfo->gameCount()), team.isUserTeam};
}

bool IsPitchersRole(PlayerPosition position) {
    return position >= PlayerPosition::SP && position <= PlayerPosition::CP;
}
}  // namespace

bool PlayerPoint::Compare(const PlayerPoint& a, const PlayerPoint& b) {
    auto order = [](const PlayerPoint& of) {
        // The smallest tuple is the best, hence the negations: a man who has played enough with 40
        // points stands before one who hasn't with 90. The two IDs at the end settle what is still
        // equal, so the order doesn't hang on how the records came in.
        return std::tuple(!of.satisfy, -of.point, !of.userTeam, of.record->teamTID, of.record->uniqueID);
    };
    return order(a) < order(b);
}

PlayerPosRanking::PlayerPosRanking(std::span<const Shared<Team>> teams) {
    for (auto& team : teams) AddBatters(*team), AddPitchers(*team);
    for (auto& list : lists) std::ranges::sort(list, PlayerPoint::Compare);
}

// Only positions up to RF, other than P, take batters. That also keeps Max, which has no list,
// from being used as an index.
void PlayerPosRanking::AddBatters(const Team& team) {
    for (auto& record : team.recordInfo.batterRecords)
        if (PlayerPosition at = PositionOf(team, *record); at <= PlayerPosition::RF && at != PlayerPosition::P)
            lists[+at].push_back(EntryOf(team, record, SeasonAwardPointFielderTBL::GetPoint(*record)));
}

void PlayerPosRanking::AddPitchers(const Team& team) {
    for (auto& record : team.recordInfo.pitcherRecords) {
        PlayerPosition role = PositionOf(team, *record);
        if (!IsPitchersRole(role)) continue;
        auto pointsOf =
            role == PlayerPosition::SP ? SeasonAwardPointStarterTBL::GetPoint : SeasonAwardPointRelieferTBL::GetPoint;
        // Each pitcher is filed twice, under his role and under P. Starters and relievers get
        // their points from different tables but compete with each other in P.
        lists[+PlayerPosition::P].push_back(lists[+role].emplace_back(EntryOf(team, record, pointsOf(*record))));
    }
}

// Looks through those level with the first for a man of the given team, and otherwise takes the
// first. With 50 for team 3, 50 for team 7 and 40 for team 4, team 7 gets its own man, while team
// 4 gets the one of team 3.
const PlayerPoint* PlayerPosRanking::GetTopPlayer(PlayerPosition position, int userTeamID) const {
    auto& list = FindPlayerPosInfo(position);
    for (const PlayerPoint& player : list) {
        if (player.point < list.front().point) break;
        if (player.record->teamTID == userTeamID) return &player;
    }
    return list.empty() ? nullptr : &list.front();
}

const PlayerPoint* PlayerPosRanking::GetTopPlayer(Group group, int userTeamID) const {
    using enum PlayerPosition;
    // Points decide and the team only breaks ties: 60 for the user's man beats 60 elsewhere but
    // not 61. Of those still equal the position that comes earlier in the loop stays, as only a
    // greater worth replaces it.
    auto worth = [=](const PlayerPoint* player) {
        return std::pair(player->point, player->record->teamTID == userTeamID);
    };
    const PlayerPoint* best = nullptr;
    for (PlayerPosition position : {C, FB, SB, TB, SS, LF, CF, RF, DH, P}) {
        if (group != Group::All && (group == Group::Pitchers) != (position == P)) continue;
        const PlayerPoint* top = GetTopPlayer(position, userTeamID);
        if (top && (!best || worth(top) > worth(best))) best = top;
    }
    return best;
}

std::optional<PlayerPoint> PlayerPosRanking::GetTeamMVP(const TeamRecord& record) {
    std::vector<PlayerPoint> players;
    for (auto& batter : record.batterRecords)
        players.push_back({batter, SeasonGameMvpPointTBL::GetGamePlayPoint(*batter)});
    for (auto& pitcher : record.pitcherRecords) {
        int point = SeasonGameMvpPointTBL::GetGamePlayPoint(*pitcher);
        auto atBat = std::ranges::find(players, pitcher->uniqueID, [](auto& each) { return each.record->uniqueID; });
        if (atBat == players.end()) {
            players.push_back({pitcher, point});
            continue;
        }
        // This must come before the points are added up. With 3 for batting and 5 for pitching he
        // is shown as a pitcher with 8; after the sum, 5 against 8 would leave him a batter.
        if (point > atBat->point) atBat->record = pitcher;  // he is shown with what he did better
        atBat->point += point;
    }
    if (players.empty()) return {};
    // Compare puts the better man first, so the minimum is the best.
    return std::ranges::min(players, PlayerPoint::Compare);
}

std::optional<PlayerPoint> PlayerPosRanking::GetMatchMVP(const Match::GameResult& result) {
    if (!result.awayTeamRecord || !result.homeTeamRecord) return {};
    auto away = GetTeamMVP(*result.awayTeamRecord), home = GetTeamMVP(*result.homeTeamRecord);
    return away && (!home || away->point > home->point) ? away : home;
}
}  // namespace MyClub::Season
