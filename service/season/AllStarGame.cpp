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

// Everybody comes fresh, on a new card. The game says who was chosen, and only such a lineup is taken as could play.
std::vector<Net::MATCH_PLAYER> Field(const std::vector<Star>& stars) {
    std::vector<Net::MATCH_PLAYER> side;
    PlayerList lineup;
    for (auto& star : stars) {
        if (star.position >= +PlayerPosition::Max) throw Refusal{E_PLAYER_IS_INVALID};
        auto card = PlayerFactory::BuildNewCard(star.cardTID, PlayerPosition(star.position), star.slot);
        if (!card) throw Refusal{E_PLAYER_IS_INVALID};
        card->SetCondition(ConditionState::Normal);
        side.push_back(Matches::Enter(*card));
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
    for (size_t side = 0; side < asked.stars.size(); ++side) match.sides.players[side] = Field(asked.stars[side]);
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
