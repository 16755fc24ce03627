#pragma once
#include "net/Result.h"
#include "protocol/packets/LoginPackets.h"

namespace Net::GProtocol {
LoginAuth OnSend_Login_Auth(const std::string& deviceID, int provider);

Result OnSend_R_ACCOUNT_LOGIN(const LoginAuth& auth, const std::string& accessToken, const std::string& appCookie);
Result OnSend_R_ACCOUNT_CREATE();
Result OnSend_R_ACCOUNT_LINK_LOGIN(int providerType);
Result OnSend_R_ACCOUNT_LINK_LOGOUT();
Result OnSend_N_LOGIN_EVENT();  // the player stands in the lobby
Result OnSend_N_COMMAND_CHEAT(const std::string& msg);

Result OnRecv_A_ACCOUNT_LOGIN(PacketRead& packet, LoginResult& login);
Result OnRecv_A_ACCOUNT_CREATE(PacketRead& packet);
Result OnRecv_A_ACCOUNT_LINK_LOGIN(PacketRead& packet);
Result OnRecv_A_ACCOUNT_LINK_LOGOUT(PacketRead& packet);
Result OnRecv_E_ACCOUNT_LOGOUT(PacketRead& packet, E_ACCOUNT_LOGOUT& logout);  // leaves all servers
}  // namespace Net::GProtocol
