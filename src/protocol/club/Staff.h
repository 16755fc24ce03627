#pragma once
#include "facts/club/equipment/EquipType.h"
#include "net/Result.h"

// The head coach, the staff, the uniform and the patch. Readers leave what they read in the club's manager.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_HEADCOACH_RECRUIT(int costTID, int ticketUID);
Result OnSend_R_MYCLUB_HEADCOACH_RECRUIT_DECIDE(bool decide, int costTID, int staffTID);
Result OnSend_R_MYCLUB_HEADCOACH_RENEWAL(int costTID, int ticketUID);
Result OnRecv_A_MYCLUB_HEADCOACH_RECRUIT(PacketRead& packet);
Result OnRecv_E_MYCLUB_HEADCOACH_RECRUIT(PacketRead& packet);
Result OnRecv_A_MYCLUB_HEADCOACH_RECRUIT_DECIDE(PacketRead& packet, bool& isSigned);
Result OnRecv_A_MYCLUB_HEADCOACH_RENEWAL(PacketRead& packet);

Result OnSend_R_MYCLUB_FARM_COACH_RECRUIT(int grade);
Result OnSend_R_MYCLUB_SCOUTER_RECRUIT(int grade);
Result OnSend_R_MYCLUB_TRAINER_COACH_RECRUIT(int grade);
Result OnRecv_A_MYCLUB_STAFF_RECRUIT(PacketRead& packet);  // of any of the three

Result OnSend_R_MYCLUB_PATCH_EQUIP(int invenUID);
Result OnSend_R_MYCLUB_UNIFORM_EQUIP(int invenUID);
Result OnSend_R_MYCLUB_PATCH_UNEQUIP();
Result OnSend_R_MYCLUB_UNIFORM_UNEQUIP();
Result OnRecv_A_MYCLUB_EQUIP(PacketRead& packet, MyClub::EquipType type);
Result OnRecv_A_MYCLUB_UNEQUIP(PacketRead& packet, MyClub::EquipType type);
}  // namespace Net::GProtocol
