#pragma once
#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "protocol/packets/KeptMatchPackets.h"
#include "service/server/Session.h"

namespace Service::Cups {
// What somebody plays a championship with. It is a copy, so whatever becomes of his club changes nothing. A card is
// known by its design.
struct Team {
    using Wish = std::vector<Net::CHAMP_PLACED_CARD>;

    // Made from the service's own cards and tables: the game only says which of them, and where they stand. Without
    // places they stand as the tables have them. Refused for what he can't have there.
    static Team Build(Session& player, const ChampionshipPlayerTypeOptionData& type, int teamTID, const Wish& lineup);
    static Team OfNeighbour(const ChampionshipPlayerTypeOptionData& type, int account, int64_t when);
    bool Keeps(const ChampionshipLineupConditionData& limit) const;

    // Two cards trade their positions in the field, or their places. Gives where both stand afterwards.
    enum class Trade { Positions, Places };
    Net::CHAMP_SWAP Swap(const Net::CHAMP_SWAP& asked, Trade trade);
    // As its match is told of it. The pitcher who begins has thrown that often, since a short match begins late.
    std::vector<Net::MATCH_PLAYER> Enter(int starter, int pitchCount) const;

    Net::CHAMP_TEAM told;
    std::vector<Net::A_TEAM_DECK> decks;
    WIRE(told, decks)
};
}  // namespace Service::Cups
