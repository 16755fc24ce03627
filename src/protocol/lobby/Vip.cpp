#include "protocol/lobby/Vip.h"

#include "facts/lobby/VIP.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"

namespace Net::GProtocol {
Result OnSend_R_VIP_INFO(int vipTID) { return Request(R_VIP_INFO{vipTID}); }

Result OnRecv_A_VIP_INFO(PacketRead& packet, VIPInfo& info) { return Answer(packet, info); }

Result OnRecv_E_VIP_REWARD_RECV(PacketRead& packet, VIPReward& reward) {
    reward = ReadFields<VIPReward>(packet);
    return Result::OK();
}

Result OnRecv_E_MANAGE_GIVE_VIP(PacketRead& packet, VIPBuyResult& given) {
    auto pass = ReadFields<E_MANAGE_GIVE_VIP>(packet);
    DataCenter::Inst::vip->Set(pass.vipTID, 0, 1, pass.remainSec);
    given = {pass.vipTID, {pass.baseItemTID, pass.baseItemCount}, {pass.dayItemTID, pass.dayItemCount}};
    return Result::OK();
}
}  // namespace Net::GProtocol

