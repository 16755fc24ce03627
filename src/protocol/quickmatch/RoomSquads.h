#pragma once
#include "cards/PlayerBaseList.h"
#include "facts/quickmatch/QuickMatchInfo.h"
#include "protocol/packets/MatchRoomPackets.h"

// The teams of a room as its server describes them. Both games build both sides in the same way, so that they play the
// same match.
namespace Net::GProtocol {
struct QUICKMATCH_SQUAD {
    const std::vector<MATCH_PLAYER>& players;
    const std::vector<MATCH_STAFF>& staff;
    const std::vector<MATCH_TEAMDECK>& decks;
    int uniformEffect = 0, patchEffect = 0;
};

// Fields that lineup. Cards that the side has keep who they are; the others are made.
void OnRead_QUICKMATCH_PLIST(const QUICKMATCH_SQUAD& squad, QuickMatch::Team& side);
// How tired a later or earlier start makes its players.
void OnRead_QUICKMATCH_STAMINA(const std::vector<MATCH_PLAYER>& players, const QuickMatch::Team& side);

ROOM_LINEUP PackRoomLineup(const PlayerList& players);
}  // namespace Net::GProtocol
