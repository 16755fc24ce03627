#pragma once
#include "cards/items/ItemUnit.h"
#include "facts/notification/Notification.h"
#include "net/Result.h"

// What the service tells without being asked.
namespace Net::GProtocol {
Result OnSend_N_GAMENOTI_UPDATE(Notification::Type type);  // the player has seen what the badge was about

Result OnRecv_E_BROADCAST_MESSAGE(PacketRead& packet);
Result OnRecv_E_BROADCAST_NOTICE(PacketRead& packet, std::string& notice);
Result OnRecv_E_GAMENOTI_UPDATE(PacketRead& packet);
Result OnRecv_E_HOTTIME_EVENT_UPDATE(PacketRead& packet);
Result OnRecv_E_MANAGE_FORCE_NICKNAME_CHANGE(PacketRead& packet);
Result OnRecv_E_MANAGE_FORCE_DEDUCT_MONEY(PacketRead& packet, ItemUnits& taken);
Result OnRecv_E_MANAGE_FORCE_DELETE_INVEN_ITEM(PacketRead& packet, ItemUnits& taken);
}  // namespace Net::GProtocol
