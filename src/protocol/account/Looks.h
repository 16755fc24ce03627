#pragma once
#include "net/Result.h"

namespace Net::GProtocol {
Result OnSend_R_ACCOUNT_EQUIP_EMBLEM(int emblemTID);
Result OnSend_R_ACCOUNT_EQUIP_SKIN(int uiSKinTID);

Result OnRecv_A_ACCOUNT_EQUIP_EMBLEM(PacketRead& packet);
Result OnRecv_A_ACCOUNT_EQUIP_SKIN(PacketRead& packet);
}  // namespace Net::GProtocol
