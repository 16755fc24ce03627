#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "net/Result.h"

// What the profile and the dashboard show of an account. `gameIndex` is the account's id.
namespace Net::GProtocol {
DashBoardManager& ChangedDashBoard();  // to write into

Result VisitProfile(int accountID);  // the dashboard opens with its answer, on its first page
Result OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(int gameIndex);
Result OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(int gameIndex);
Result OnSend_R_ACCOUNT_PLAYPATTERN_MYCLUB(int gameIndex);
Result OnSend_R_ACCOUNT_PLAYPATTERN_QUICKMATCH(int gameIndex);

Result OnRecv_A_ACCOUNT_GAMEINFO(PacketRead& packet);
Result OnRecv_A_ACCOUNT_PLAYBOARD_MYCLUB(PacketRead& packet);
Result OnRecv_A_ACCOUNT_PLAYBOARD_QUICKMATCH(PacketRead& packet);
Result OnRecv_A_ACCOUNT_PLAYPATTERN_MYCLUB(PacketRead& packet);
Result OnRecv_A_ACCOUNT_PLAYPATTERN_QUICKMATCH(PacketRead& packet);
}  // namespace Net::GProtocol
