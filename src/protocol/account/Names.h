#pragma once
#include "net/Result.h"

// How the player changes his name.
namespace Net::GProtocol {
Result OnSend_R_ACCOUNT_NAMECHECK(const std::string& accountName);
Result OnSend_R_ACCOUNT_CHANGE_NAME(const std::string& accountName);
Result OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME(const std::string& code, const std::string& accountName);

Result OnRecv_A_ACCOUNT_NAMECHECK(PacketRead& packet);
Result OnRecv_A_ACCOUNT_CHANGE_NAME(PacketRead& packet);
Result OnRecv_A_ACCOUNT_RESERVED_CHANGE_NAME(PacketRead& packet);
}  // namespace Net::GProtocol

namespace DataGlobalProtocol {
// Takes both as they were typed: "ABCD EFGH-…" is "abcd-efgh-…" on its way.
Net::Result OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME(const std::string& code, const std::string& accountName);
}  // namespace DataGlobalProtocol
