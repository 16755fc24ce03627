#pragma once
#include "club/versus/Versus.h"
#include "net/Result.h"

// What clubs did on the ladders. The answers are kept by the club's manager.
namespace Net::GProtocol {
Result OnSend_R_VERSUS_RECORD_MATCH_HISTORY(MyClub::VersusType type, int page);
Result OnSend_R_VERSUS_RECORD_TOTAL(MyClub::VersusType type);
Result OnSend_R_VERSUS_USER_LINEUP(int gameIndex);
Result OnSend_R_VERSUS_USER_TOP_RANK(int rankType, MyClub::VersusType type, int page);
Result OnSend_R_VERSUS_PLAYER_PITCHER_TOP_RANK(MyClub::VersusType type, int recordType, int page);
Result OnSend_R_VERSUS_PLAYER_BATTER_TOP_RANK(MyClub::VersusType type, int recordType, int page);
Result OnSend_R_MYCLUB_CARD_RECORD_VERSUS(int cardUID, bool isPitcher);
}  // namespace Net::GProtocol
