#include "service/championship/Describe.h"
#include "service/server/Handler.h"

// The teams of members, which anybody may look at.
namespace Service::Cups {
namespace {
Cup OwnCup(Session& player) {
    auto cup = Cup::Of(player.store(), player.account);
    if (!cup) throw Refusal{E_CHAMP_NOT_FOUND_CHAMP};
    return *cup;
}

// Who has left the room that is looked at is still known there.
Cup CupWith(Session& player, int64_t account) {
    if (auto own = Cup::Of(player.store(), player.account); own && own->MemberOf(account)) return *own;
    auto his = Cup::Of(player.store(), account);
    if (!his) throw Refusal{E_CHAMP_NOT_FOUND_USER_LINEUP};
    return *his;
}

const Handler tellLineup([](Session& player, const Net::R_CHAMP_USER_LINEUP_INFO& asked,
                            Net::A_CHAMP_USER_LINEUP_INFO& answer) {
    const Team team = CupWith(player, asked.accountID).TeamOf(player.store(), asked.accountID);
    answer.member = ProfileOf(player, asked.accountID);
    answer.team = team.told;
    answer.teamDecks = team.decks;
    return S_SUCCESS;
});

const Handler changeTeam([](Session& player, const Net::R_CHAMP_LINEUP_UPDATE& asked,
                            Net::A_CHAMP_LINEUP_UPDATE& answer) {
    const Cup cup = OwnCup(player);
    const Team team = cup.Build(player, asked.teamTID, asked.lineup);
    cup.Keep(player.store(), player.account, team);
    answer.team = team.told;
    return S_SUCCESS;
});

Net::CHAMP_SWAP Trade(Session& player, const Net::CHAMP_SWAP& asked, Team::Trade trade) {
    const Cup cup = OwnCup(player);
    Team team = cup.TeamOf(player.store(), player.account);
    const Net::CHAMP_SWAP places = team.Swap(asked, trade);
    cup.Keep(player.store(), player.account, team);
    return places;
}
const Handler swapPositions([](Session& player, const Net::R_CHAMP_LINEUP_POSITION_SWAP& asked,
                               Net::A_CHAMP_LINEUP_POSITION_SWAP& answer) {
    static_cast<Net::CHAMP_SWAP&>(answer) = Trade(player, asked, Team::Trade::Positions);
    return S_SUCCESS;
});
const Handler swapPlaces([](Session& player, const Net::R_CHAMP_LINEUP_SWAP& asked, Net::A_CHAMP_LINEUP_SWAP& answer) {
    static_cast<Net::CHAMP_SWAP&>(answer) = Trade(player, asked, Team::Trade::Places);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Cups
