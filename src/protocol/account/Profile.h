#pragma once
#include "net/Result.h"

// What the dashboard shows of an account. `gameIndex` is the account's id.
namespace Net::GProtocol {
Result OnSend_R_ACCOUNT_GAMEINFO(int gameIndex);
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
