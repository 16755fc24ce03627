#pragma once
#include "protocol/packets/LadderMatchPackets.h"
#include "service/ladder/Ladder.h"

namespace Service::Ladder {
// A club as it comes to a match, a player's or a neighbour's. Its pitchers are fresh, whatever its season asks of them;
// only the one who begins has so many pitches behind him when the match is a short one.
struct Entrant {
    static Entrant Of(Session& player, int64_t account, int starter, int pitchCount = 0);
    // With where it stands on that ladder.
    static Entrant Of(Session& player, int64_t account, LadderType ladder, const Season& season, int pitchCount = 0);
    bool isComplete() const;
    void TakeSide(size_t side, Net::MATCH_SIDES& sides) const;

    Net::VERSUS_TEAM team;
    std::vector<Net::MATCH_PLAYER> players;
    std::vector<Net::MATCH_STAFF> staff;
    std::vector<Net::MATCH_TEAMDECK> decks;
};
}  // namespace Service::Ladder
