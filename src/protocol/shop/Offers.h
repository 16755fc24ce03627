#pragma once
#include "facts/shop/DirectChargeData.h"
#include "net/Result.h"

// Offers of the shop that the lobby shows by itself.
namespace Net::GProtocol {
Result OnSend_R_SHOP_POPUP_CONDITION_CLEAR_LIST();
Result OnSend_R_SHOP_TIME_LIMIT_EXISTS_CHECK();
Result OnSend_R_SHOP_TIME_LIMIT();

Result OnRecv_A_SHOP_TIME_LIMIT(PacketRead& packet);
DirectChargeData OnRead_SHOP_CONDITION_Result(PacketRead& packet);  // kept among the offers when it has an end
}  // namespace Net::GProtocol
