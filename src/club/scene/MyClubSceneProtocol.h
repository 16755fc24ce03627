#pragma once
#include "net/Result.h"

// What the answers to the club's requests share. Each is received in the room of its topic:
//
//     RECEIVE(A_MYCLUB_PATCH_EQUIP) { return OrTellFailure(OnRecv_A_MYCLUB_EQUIP(packet, EquipType::Patch)); }
namespace MyClubSceneProtocol {
// The service's reason in a plain notice: at home in the club a refusal is no accident.
Net::Result OrTellFailure(const Net::Result& result);
}  // namespace MyClubSceneProtocol
