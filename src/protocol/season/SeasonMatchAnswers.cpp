// The season's screens listen for these, and tell the player of a refusal in their own words.
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "protocol/season/SeasonMatch.h"

RECEIVE(A_SEASON_ACTION_PLAY) { return Net::GProtocol::OnRecv_A_SEASON_ACTION_PLAY(packet); }
RECEIVE(A_SEASON_HIGHLIGHT_PLAY) { return Net::GProtocol::OnRecv_A_SEASON_HIGHLIGHT_PLAY(packet); }
RECEIVE(A_SEASON_MATCH_START) { return Net::GProtocol::OnRecv_A_SEASON_MATCH_START(packet); }
RECEIVE(A_SEASON_MATCH_CONTINUE) { return Net::GProtocol::OnRecv_A_SEASON_MATCH_CONTINUE(packet); }
RECEIVE(A_SEASON_MATCH_END) { return Net::GProtocol::OnRecv_A_SEASON_MATCH_END(packet); }
