// What the game tells of the club's open game while it is played.
#include "service/matches/KeptMatches.h"
#include "service/season/OpenGames.h"
#include "service/server/Handler.h"

namespace Service::Season::OpenGames {
namespace {
template <class Change>
void Amend(Session& player, Change change) {
    Kept game = Require(player);
    change(game);
    Save(player, game);
}

const Handler endTurn([](Session& player, const Net::N_SEASON_INGAME_TURNEND& told) {
    Amend(player, [&](Kept& game) { KeptMatches::EndTurn(game, game.terms.userSide, told); });
});

const Handler skipTurns([](Session& player, const Net::N_SEASON_HIGHLIGHT_INGAME_SKIPPED& told) {
    Amend(player, [&](Kept& game) { KeptMatches::SkipTurns(game, game.terms.userSide, told); });
});

const Handler changePlayers([](Session& player, const Net::R_SEASON_INGAME_PLAYER_CHANGE& asked,
                               Net::A_SEASON_INGAME_PLAYER_CHANGE& answer) {
    Amend(player, [&](Kept& game) { KeptMatches::ChangePlayers(game, asked); });
    answer = {asked};
    return S_SUCCESS;
});

const Handler changeSides([](Session& player, const Net::R_SEASON_INGAME_INNING_CHANGE& asked,
                             Net::A_SEASON_INGAME_INNING_CHANGE& answer) {
    Amend(player, [&](Kept& game) { KeptMatches::ChangeSides(game, asked); });
    answer = {asked};
    return S_SUCCESS;
});

const Handler holdLead([](Session& player, const Net::N_SEASON_INGAME_HOLDCONDITION& told) {
    Amend(player, [&](Kept& game) { KeptMatches::HoldLead(game, told); });
});

// Only a ticket makes a game a quick one.
const Handler changePlayType([](Session& player, const Net::N_SEASON_INGAME_PLAYTYPE_CHANGE& told) {
    if (told.playType >= Net::playedQuickly) throw Refusal{E_UNKNOWN};
    Amend(player, [&](Kept& game) { game.playType = told.playType; });
});
}  // namespace
}  // namespace Service::Season::OpenGames
