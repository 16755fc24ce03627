#pragma once
#include "net/Result.h"

// Videos that pay a reward.
namespace Net::GProtocol {
Result OnSend_R_ADVERTISEMENT_LIST();
Result OnSend_R_ADVERTISEMENT_REWARD(int contentsID);  // AdvertisingType, once he has seen the whole video

Result OnRecv_E_ADVERTISEMENT_REWARD_TYPE_2(PacketRead& packet);
Result OnRecv_E_ADVERTISEMENT_REWARD_TYPE_3(PacketRead& packet);
}  // namespace Net::GProtocol
