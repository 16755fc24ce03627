/*
 * Puts together a club as it enters a match: its team, its cards with their stamina, its staff and
 * its decks. The overload with a ladder picks the starter from the games played, lets the other
 * overload gather the club, and adds points and rank afterwards. That other one reads a
 * neighbour's club from Neighbours and a player's through a session of his own account.
 */
#include "service/ladder/Entrant.h"

#include "cards/PlayerBase.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/LineupRules.h"
#include "service/ladder/Rankings.h"
#include "service/matches/Entries.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Server.h"

namespace Service::Ladder {
namespace {
Net::MATCH_PLAYER Enter(const Cards::Owned& owned, int starter, int pitchCount) {
    Net::MATCH_PLAYER entry = Matches::Enter(owned);
    const auto card = owned.ToPlayer();
    // Fatigue is cleared before the stamina is worked out. With starter 2 and a pitchCount of 60,
    // the pitcher in slot 2 is reckoned with 60 pitches and everybody else with 0.
    card->fatigue = 0;
    Manage::Utility::CalcStamina(card, entry.places.pitcherSlot == starter ? pitchCount : 0);
    entry.usedStamina = uint8_t(card->useStamina);
    entry.fatigue = uint8_t(card->fatigue);
    return entry;
}
}  // namespace

Entrant Entrant::Of(Session& player, int64_t account, LadderType ladder, const Season& season, int pitchCount) {
    constexpr int rotation = 5;
    const Standing standing = StandingOf(player, account, ladder, season);
    // The starters take turns by games played: after 12 games it is slot 2, after 13 slot 3, and
    // after 15 slot 0 again.
    Entrant entrant = Of(player, account, standing.games() % rotation, pitchCount);
    entrant.team.winPoint = standing.points;
    entrant.team.ladderRank = RankingOf(player, ladder, LadderRankType::Point, season).RankOf(account);
    return entrant;
}

Entrant Entrant::Of(Session& player, int64_t account, int starter, int pitchCount) {
    const Face face = FaceOf(player, int(account));
    Entrant entrant;
    Net::VERSUS_TEAM& team = entrant.team;
    team.userID = int(account);
    team.teamName = face.name;
    team.emblemTID = face.emblemTID;
    team.teamTID = face.teamTID;
    team.starter = uint8_t(starter);
    std::vector<Cards::Owned> lineup;
    if (Neighbours::isOne(account)) {
        const auto club = Neighbours::ClubOf(player.store(), int(account));
        lineup = club.lineup;
        entrant.staff = club.staff;
        entrant.decks = club.decks;
    } else {
        // The session is only at hand inside the callback, so lineup and gear are carried out
        // through the captured variables. A neighbour's `wear` keeps its defaults.
        player.server.As(account, [&](Session& his) {
            lineup = Cards::In(his, RosterType::Lineup);
            auto gear = Matches::GearOf(his);
            entrant.staff = std::move(gear.staff);
            entrant.decks = std::move(gear.decks);
            team.wear = {
                .uniformTID = gear.uniformTID, .uniformEffectTID = gear.uniformTID, .patchEffectTID = gear.patchTID};
        });
    }
    for (auto& card : lineup) entrant.players.push_back(Enter(card, team.starter, pitchCount));
    return entrant;
}

// Only the number of cards is compared, and it must fit exactly: one too many fails like one too
// few.
bool Entrant::isComplete() const { return players.size() == LineupRules::batters + LineupRules::pitchers; }

void Entrant::TakeSide(size_t side, Net::MATCH_SIDES& sides) const {
    sides.players[side] = players;
    sides.staff[side] = staff;
    sides.decks[side] = decks;
}
}  // namespace Service::Ladder
