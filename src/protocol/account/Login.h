#pragma once
#include "net/Result.h"
#include "protocol/packets/LoginPackets.h"

namespace Net::GProtocol {
LoginAuth OnSend_Login_Auth(const std::string& deviceID, int provider);

Result OnSend_R_ACCOUNT_LOGIN(const LoginAuth& auth, const std::string& accessToken, const std::string& appCookie);
Result OnSend_R_ACCOUNT_CREATE();

Result OnRecv_A_ACCOUNT_LOGIN(PacketRead& packet, LoginResult& login);
Result OnRecv_A_ACCOUNT_CREATE(PacketRead& packet);
}  // namespace Net::GProtocol
