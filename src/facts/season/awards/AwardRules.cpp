/*
 * Rebuilds a league in memory from the bare numbers of a season and asks the ranking classes who
 * wins. Teams and rosters come first, because a player's figures are taken in only once his card
 * is found in his team. WonByOwnTeam and Sluggers each build a league of their own, so nothing is
 * shared between calls and the race stays unchanged.
 */
#include "facts/season/awards/AwardRules.h"

#include "cards/Roster.h"
#include "facts/match/RosterFactory.h"
#include "facts/season/awards/PlayerAwardManager.h"
#include "facts/season/awards/PlayerPosRanking.h"
#include "facts/season/awards/PlayerRecRanking.h"
#include "facts/season/events/HRDerbyManager.h"
#include "facts/season/league/SeasonTeam.h"

namespace MyClub::Season::AwardRules {
namespace {
Shared<Roster> RosterOf(const std::vector<OwnCard>& cards) {
    auto roster = MakeShared<Roster>();
    roster->ResetInvenMaxCount(int(cards.size()));
    // A negative slot, as OwnCard has by default, means off the lineup; 0 is already a place in
    // it.
    for (auto& card : cards)
        card.slot < 0 ? roster->BuildToInven(card.uid, card.tid)
                      : roster->BuildToLineup(card.uid, card.tid, card.slot, card.position);
    return roster;
}

TeamManager TeamsOf(const PennantRace& race) {
    TeamManager league;
    for (int teamTID : race.season.teams()) {
        const bool isOwn = teamTID == race.season.ownTeamTID;
        auto roster =
            isOwn ? RosterOf(race.ownCards) : RosterFactory::BuildRoster_MyClubSeasonAITeam(race.season, teamTID);
        auto team = MakeShared<Team>(teamTID, roster, isOwn, race.season.level);
        team->rankInfo->drawCount = race.games;  // awards ask only how many there were
        league.AddTeam(team);
    }
    return league;
}

// The record's own size sets how many counters are copied, so the span must hold at least that
// many, in the order the record keeps them.
void AddFigures(const TeamManager& league, const Figures& player) {
    auto card = league.FindPlayer(player.teamTID, player.cardUID);
    if (!card) return;
    auto fill = [&](auto record) {
        std::copy_n(player.counters.begin(), record->record.size(), record->record.begin());
    };
    TeamRecord& team = league.FindTeam(player.teamTID)->recordInfo;
    player.isPitcher ? fill(team.MakePitcherRecord(player.cardUID, card->cardTID(), player.teamTID))
                     : fill(team.MakeBatterRecord(player.cardUID, card->cardTID(), player.teamTID));
}

TeamManager LeagueOf(const PennantRace& race) {
    TeamManager league = TeamsOf(race);
    for (auto& player : race.players) AddFigures(league, player);
    return league;
}
}  // namespace

// Only first places count: a second place in a title adds nothing to the list. Both Apply calls
// must come before the gathering, which sees just what has been given. The Series MVP is never
// among them, as it isn't applied here.
std::vector<PlayerAwardType> WonByOwnTeam(const PennantRace& race) {
    const TeamManager league = LeagueOf(race);
    PlayerAwardManager awards;
    awards.ApplyPlayerPosAwards(PlayerPosRanking(league.teams), race.season.ownTeamTID);
    awards.ApplyPlayerRecAwards(PlayerRecRanking(league.teams));
    std::vector<PlayerAwardType> won;
    for (auto& award : awards.GatherAwardPlayers(1, race.season.ownTeamTID)) won.push_back(award.type);
    return won;
}

std::vector<HRDerbyEntrant> Sluggers(const PennantRace& race) {
    const TeamManager league = LeagueOf(race);
    // This needs ownTeamTID to be one of the season's teams, for only that team is made as the
    // user's.
    TeamRecord& own = league.GetUserTeam()->recordInfo;
    for (auto& card : race.ownCards)  // a new lineup sends somebody too
        if (card.slot >= 0 && PlayerDefinePositionIdTBL::IsBatter(card.position))
            own.MakeBatterRecord(card.uid, card.tid, race.season.ownTeamTID);
    HomerunRankers entrants;
    if (!entrants.Apply(PlayerRecRanking(league.teams), race.season.ownTeamTID)) return {};
    std::vector<HRDerbyEntrant> sluggers;
    for (auto& record : entrants.rankers)
        sluggers.push_back(
            {record->teamTID, record->uniqueID, record->cardTID, record->GetRecord(BatterRecord::Type::Homerun)});
    return sluggers;
}
}  // namespace MyClub::Season::AwardRules
