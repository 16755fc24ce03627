#pragma once
#include "net/Result.h"

// What the answers to the club's requests share. Each is received in the room of its topic:
//
//     RECEIVE(A_MYCLUB_PATCH_EQUIP) {
//         auto result = Net::GProtocol::OnRecv_A_MYCLUB_PATCH_EQUIP(packet);
//         if (result.isOK()) MyClubScene::RefreshSubScene(MyClubSubScene::Type::TeamManageOption);
//         return MyClubSceneProtocol::OrTellFailure(result);
//     }
namespace MyClubSceneProtocol {
// The service's reason in a plain notice: at home in the club a refusal is no accident.
Net::Result OrTellFailure(const Net::Result& result);
}  // namespace MyClubSceneProtocol
