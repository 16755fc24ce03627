#include "protocol/account/Looks.h"

#include "account/UserInfo.h"
#include "foundation/settings/GameSetting.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/LookPackets.h"

namespace Net::GProtocol {
Result OnSend_R_ACCOUNT_EQUIP_EMBLEM(int emblemTID) { return Request(R_ACCOUNT_EQUIP_EMBLEM{emblemTID}); }
Result OnSend_R_ACCOUNT_EQUIP_SKIN(int uiSKinTID) { return Request(R_ACCOUNT_EQUIP_SKIN{uiSKinTID}); }

Result OnRecv_A_ACCOUNT_EQUIP_EMBLEM(PacketRead& packet) {
    A_ACCOUNT_EQUIP_EMBLEM worn;
    auto result = Answer(packet, worn);
    if (result.isOK()) UserInfo::Inst().emblemMgr.Equip(worn.TID, worn.expireHour, worn.remainSecond);
    return result;
}
Result OnRecv_A_ACCOUNT_EQUIP_SKIN(PacketRead& packet) {
    A_ACCOUNT_EQUIP_SKIN worn;
    auto result = Answer(packet, worn);
    if (!result.isOK()) return result;
    UserInfo::Inst().skinMgr.Equip(worn.TID, worn.expireHour, worn.remainSecond);
    // The next start loads its colours before the service has told what is worn.
    GameSetting::UpdateSetting(SettingType::SkinID, worn.TID);
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_ACCOUNT_EQUIP_EMBLEM) { return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_EQUIP_EMBLEM(packet)); }

RECEIVE(A_ACCOUNT_EQUIP_SKIN) { return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_EQUIP_SKIN(packet)); }
