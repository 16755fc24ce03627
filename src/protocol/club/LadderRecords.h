#pragma once
#include "facts/ladder/Ladders.h"
#include "net/Result.h"

namespace Net {
struct A_VERSUS_USER_LINEUP;
}

// What clubs did on the ladders. The answers are kept by the club's manager.
namespace Net::GProtocol {
Result OnSend_R_VERSUS_RECORD_MATCH_HISTORY(MyClub::LadderType type, int page);
Result OnRecv_A_VERSUS_RECORD_MATCH_HISTORY(PacketRead& packet, MyClub::LadderType& type);
Result OnSend_R_VERSUS_RECORD_TEAM(MyClub::LadderType type);
Result OnRecv_A_VERSUS_RECORD_TEAM(PacketRead& packet);
Result OnSend_R_VERSUS_RECORD_PLAYER(MyClub::LadderType type);
Result OnRecv_A_VERSUS_RECORD_PLAYER(PacketRead& packet);
Result OnSend_R_VERSUS_RECORD_TOTAL(MyClub::LadderType type);
Result OnRecv_A_VERSUS_RECORD_TOTAL(PacketRead& packet);
Result OnSend_R_VERSUS_USER_LINEUP(int accountID);
Result OnRecv_A_VERSUS_USER_LINEUP(PacketRead& packet);
void TakeLineup(const A_VERSUS_USER_LINEUP& told);  // somebody's team, to look at
Result OnSend_R_VERSUS_USER_TOP_RANK(MyClub::LadderRankType rankType, MyClub::LadderType type, int page);
Result OnRecv_A_VERSUS_USER_TOP_RANK(PacketRead& packet);
Result OnSend_R_VERSUS_USER_MY_RANK(MyClub::LadderRankType rankType, MyClub::LadderType type);
Result OnRecv_A_VERSUS_USER_MY_RANK(PacketRead& packet);
Result OnSend_R_VERSUS_PLAYER_PITCHER_TOP_RANK(MyClub::LadderType type, int recordType, int page);
Result OnSend_R_VERSUS_PLAYER_BATTER_TOP_RANK(MyClub::LadderType type, int recordType, int page);
Result OnRecv_A_VERSUS_PLAYER_PITCHER_TOP_RANK(PacketRead& packet);
Result OnRecv_A_VERSUS_PLAYER_BATTER_TOP_RANK(PacketRead& packet);
Result OnSend_R_MYCLUB_CARD_RECORD_VERSUS(int cardUID, bool isPitcher);
}  // namespace Net::GProtocol
