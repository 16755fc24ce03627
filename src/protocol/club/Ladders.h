#pragma once
#include "facts/ladder/Ladders.h"
#include "net/Result.h"

// How the player stands on a ladder, and his search for an opponent there.
namespace Net::GProtocol {
// What a ladder's lobby shows: three answers, which ENTER_SCENE_VERSUS_LOBBY counts.
void OnSend_R_VERSUS_LOBBY_INFO(MyClub::LadderType type);
Result OnSend_R_VERSUS_ACTION_INFO();
Result OnSend_R_VERSUS_HIGHLIGHT_INFO();

struct LadderNews {
    MyClub::LadderType type = MyClub::LadderType::Action;
    bool isSeasonUpdate = false;  // E_VERSUS_SEASON_REWARD follows
    bool isContinue = false;      // a match waits to be finished
};
Result OnRecv_A_VERSUS_ACTION_INFO(PacketRead& packet, LadderNews& news);
Result OnRecv_A_VERSUS_HIGHLIGHT_INFO(PacketRead& packet, LadderNews& news);
Result OnRecv_E_VERSUS_SEASON_REWARD(PacketRead& packet, MyClub::LadderType& type);

Result OnSend_R_VERSUS_ACTION_Q_JOIN(const std::vector<uint8_t>& kindInningTIDs, int tryCount);
Result OnRecv_A_VERSUS_ACTION_Q_JOIN(PacketRead& packet);
Result OnSend_R_VERSUS_ACTION_Q_EXTEND();
Result OnRecv_A_VERSUS_ACTION_Q_EXTEND(PacketRead& packet);
Result OnSend_R_VERSUS_HIGHLIGHT_Q_JOIN(bool isRetry, bool useSkip, int skipItemUID);
Result OnSend_R_VERSUS_HIGHLIGHT_Q_EXTEND();
Result OnRecv_A_VERSUS_HIGHLIGHT_Q_EXTEND(PacketRead& packet);
// A match that waits to be finished: that of two people on its match server, the other in the game.
Result OnSend_R_VERSUS_ACTION_MATCH_CONTINUE();
Result OnSend_R_VERSUS_HIGHLIGHT_MATCH_CONTINUE();
Result OnSend_R_VERSUS_Q_CANCEL(MyClub::LadderType type);
Result OnRecv_A_VERSUS_Q_CANCEL(PacketRead& packet, MyClub::LadderType& type);
}  // namespace Net::GProtocol
