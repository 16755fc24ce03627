#pragma once
#include "net/Result.h"
#include "protocol/packets/ClubPackets.h"

// What the service sends after a login. The login is complete once all five have been read, in whatever order.
namespace Net::GProtocol {
Result OnRecv_E_LOAD_GAMEINFO(PacketRead& packet);
Result OnRecv_E_LOAD_ITEMINFO(PacketRead& packet);
Result OnRecv_E_LOAD_MISSION_GROW(PacketRead& packet);
Result OnRecv_E_LOAD_MYCLUB(PacketRead& packet);
Result OnRecv_E_LOAD_CHAMP_SERVER_INFO(PacketRead& packet);

void OnRead_MYCLUB_INFO(const MYCLUB_INFO& block);
}  // namespace Net::GProtocol
