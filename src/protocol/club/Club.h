#pragma once
#include "net/Result.h"

// Founding the club, and loading it.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_CREATE(int teamGroupTID);
Result OnRecv_A_MYCLUB_CREATE(PacketRead& packet);
Result OnSend_R_MYCLUB_INFO();
Result OnRecv_A_MYCLUB_INFO(PacketRead& packet);  // E_MYCLUB_NEED_CREATE says that there is none yet
}  // namespace Net::GProtocol
