#pragma once
#include "net/Result.h"

// The slots of the game change only with the answer to the first of these, which follows each of the others.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_TEAMDECK_INFO();
Result OnSend_R_MYCLUB_TEAMDECK_EQUIP(int slotNumber, int teamDeckTID);
Result OnSend_R_MYCLUB_TEAMDECK_UNEQUIP(int slotNumber);
Result OnSend_R_MYCLUB_TEAMDECK_SLOT_EXTEND(int slotNumber);
Result OnRecv_A_MYCLUB_TEAMDECK_INFO(PacketRead& packet);
Result OnRecv_A_MYCLUB_TEAMDECK_EQUIP(PacketRead& packet);
Result OnRecv_A_MYCLUB_TEAMDECK_UNEQUIP(PacketRead& packet);
Result OnRecv_A_MYCLUB_TEAMDECK_SLOT_EXTEND(PacketRead& packet);
}  // namespace Net::GProtocol
