#include "protocol/lobby/Vip.h"

#include "facts/lobby/VIP.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"

namespace Net::GProtocol {
Result OnRecv_E_VIP_REWARD_RECV(PacketRead& packet) {
    auto reward = ReadFields<VIPReward>(packet);
    DataCenter::Inst::vip->Refresh(reward.tID, reward.currStep);
    return Result::OK();
}

Result OnRecv_E_MANAGE_GIVE_VIP(PacketRead& packet, VIPBuyResult& given) {
    auto pass = ReadFields<E_MANAGE_GIVE_VIP>(packet);
    DataCenter::Inst::vip->Set(pass.vipTID, 0, 1, pass.remainSec);
    given = {pass.vipTID, {pass.baseItemTID, pass.baseItemCount}, {pass.dayItemTID, pass.dayItemCount}};
    return Result::OK();
}
}  // namespace Net::GProtocol

RECEIVE(E_VIP_REWARD_RECV) { return Net::GProtocol::OnRecv_E_VIP_REWARD_RECV(packet); }
