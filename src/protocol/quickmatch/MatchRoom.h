#pragma once
#include "cards/PlayerBaseList.h"
#include "net/Result.h"

// The room in which two players agree on a quick match. What it tells goes into the quick match's manager, whichever
// scene runs; screens hear of it through DataGlobalProtocol::Received.
namespace Net::GProtocol {
Result OnSend_R_NETWORKMATCH_LOAD_USERLINEUP_DATA(int quickTeamTID, int pitcherOrder, int uniformTID,
                                                  const PlayerList& players);
Result OnSend_R_MATCHROOM_GAME_CHANGE(int innings, int stadiumTID, int weatherOptionTID, int timeOptionTID);
Result OnSend_R_MATCHROOM_USER_CHANGE(int quickTeamTID, int uniformTID, const PlayerList& players, int starter);
Result OnSend_R_MATCHROOM_HOME_AWAY_CHANGE();
Result OnSend_R_MATCHROOM_READY(bool isReady);
Result OnSend_R_MATCHROOM_EXPEL();
Result OnSend_R_MATCHROOM_DESTROY();

Result OnRecv_E_NETWORKMATCH_MATCH_ENTER(PacketRead& packet);
Result OnRecv_E_MATCHROOM_GAME_CHANGE(PacketRead& packet);
Result OnRecv_E_MATCHROOM_USER_CHANGE(PacketRead& packet);  // fails for somebody who isn't in the room
Result OnRecv_E_MATCHROOM_READY(PacketRead& packet);        // likewise
Result OnRecv_E_MATCHROOM_DESTROY(PacketRead& packet);

void LeaveMatchRoom();  // and its server; the player's team is at home again
}  // namespace Net::GProtocol
