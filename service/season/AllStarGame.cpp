// The all-star game with which a marked round begins. It is open and reported like a game of the club, but costs
// nothing, pays nothing, and leaves nothing behind except that it is over.
#include "cards/PlayerFactory.h"
#include "cards/tables/TeamDivisionTBL.h"
#include "protocol/packets/AllStarPackets.h"
#include "service/matches/Entries.h"
#include "service/season/OpenGames.h"
#include "service/server/Handler.h"

namespace Service::Season {
namespace {
using Star = Net::R_SEASON_ALLSTAR_START::Star;

// The cards of the computer's clubs, by design.
std::map<int, const SeasonLineupData*> ComputersCards(const State& state) {
    std::map<int, const SeasonLineupData*> cards;
    const auto season = state.seasonCalendar();
    for (int teamTID : season.teams())
        if (teamTID != state.teamTID)
            for (auto& row : season.lineup(teamTID)) cards[row.cardTID] = &row;
    return cards;
}

// Everybody comes fresh. The game says who was chosen, and only such a lineup is taken as could play.
std::vector<Net::MATCH_PLAYER> Field(Session& player, const State& state, const std::vector<Star>& stars) {
    const auto computers = ComputersCards(state);
    std::vector<Net::MATCH_PLAYER> side;
    PlayerList lineup;
    for (auto& star : stars) {
        const auto row = computers.find(star.cardTID);
        const bool isThere = star.cardUID || row != computers.end();
        if (!isThere || star.position >= +PlayerPosition::Max) throw Refusal{E_PLAYER_IS_INVALID};
        auto& entry = side.emplace_back(star.cardUID ? Matches::Enter(Cards::Find(player, star.cardUID))
                                                     : OpenGames::EnterComputers(*row->second));
        auto card = PlayerFactory::BuildNewCard(entry.cardTID, PlayerPosition(star.position), star.slot);
        if (!card) throw Refusal{E_PLAYER_IS_INVALID};
        entry.places = Matches::Enter(*card).places;
        entry.condition = uint8_t(ConditionState::Normal);
        entry.usedStamina = entry.fatigue = 0;
        lineup.push_back(card);
    }
    if (!Matches::IsLineup(lineup)) throw Refusal{E_PLAYER_IS_INVALID};
    return side;
}

const Handler startAllStars([](Session& player, const Net::R_SEASON_ALLSTAR_START& asked,
                               Net::A_SEASON_ALLSTAR_START& answer) {
    const State state = Require(player);
    const Events due = EventsDue(state);
    if (!due.allStar || due.hrDerby) return E_MATCHROOM_NOT_FOUND_MATCH;
    const auto divisions = TeamDivisionTBL::GetDatas();
    auto match = OpenGames::Prepare(state, {asked.playType, asked.playStyle, 0, asked.isSkip},
                                    {divisions.front().teamTID, divisions.back().teamTID},
                                    TeamDivisionTBL::GetAllStarTeamTID(state.teamTID));
    for (size_t side = 0; side < asked.stars.size(); ++side)
        match.sides.players[side] = Field(player, state, asked.stars[side]);
    OpenGames::Begin(player, state, match, true);
    answer = {match.terms, match.sides};
    return S_SUCCESS;
});

const Handler endAllStars([](Session& player, const Net::R_SEASON_ALLSTAR_END&, Net::A_SEASON_ALLSTAR_END& answer) {
    State state = Require(player);
    OpenGames::TakeAway(player, true);
    state.allStarIndex = EventsDue(state).allStar;
    state.isMatchOpen = false;
    Save(player, state);
    answer.allStarIndex = uint8_t(state.allStarIndex);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Season
