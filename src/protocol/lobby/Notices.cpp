#include "protocol/lobby/Notices.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "facts/lobby/BusinessEvent.h"
#include "facts/locks/ContentsLock.h"
#include "facts/notification/BroadCastManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/NoticePackets.h"

namespace Net::GProtocol {
Result OnSend_N_GAMENOTI_UPDATE(Notification::Type type) { return Send(N_GAMENOTI_UPDATE{uint8_t(+type)}); }

Result OnRecv_E_BROADCAST_MESSAGE(PacketRead& packet) {
    auto message = ReadFields<E_BROADCAST_MESSAGE>(packet);
    if (message.broadcastType == E_BROADCAST_MESSAGE::levelsCameNearer) {
        DataCenter::Inst::contentsLockMgr->toldLevel = message.count;
        return Result::OK();
    }
    BroadCastManager::Inst().Push(
        {message.broadcastType, {message.name, message.amount, message.cardTID, message.count}});
    return Result::OK();
}
Result OnRecv_E_BROADCAST_NOTICE(PacketRead& packet, std::string& notice) {
    notice = ReadFields<E_BROADCAST_NOTICE>(packet).notice;
    return Result::OK();
}
Result OnRecv_E_GAMENOTI_UPDATE(PacketRead& packet) {
    OnRead_GAMENOTI(ReadFields<E_GAMENOTI_UPDATE>(packet).notifications);
    return Result::OK();
}
Result OnRecv_E_HOTTIME_EVENT_UPDATE(PacketRead& packet) {
    for (auto& event : ReadFields<E_HOTTIME_EVENT_UPDATE>(packet).events) {
        auto type = BusinessEvent::Type(event.type);
        DataCenter::Inst::eventMgr->Add(type, BusinessEvent::Utility::GetData(type, event.rewardRate), event.remainSec);
    }
    BusinessEvent::Instance::changed.Raise();
    return Result::OK();
}

Result OnRecv_E_MANAGE_FORCE_NICKNAME_CHANGE(PacketRead& packet) {
    UserInfo::Inst().account.accountName = ReadFields<E_MANAGE_FORCE_NICKNAME_CHANGE>(packet).accountName;
    UserInfo::changed.Raise();
    return Result::OK();
}
Result OnRecv_E_MANAGE_FORCE_DEDUCT_MONEY(PacketRead& packet, ItemUnits& taken) {
    auto event = ReadFields<E_MANAGE_FORCE_DEDUCT_MONEY>(packet);
    AddMoney(taken, event.deducted);
    OnRead_GAMEMONEY(event.wallet, UserInfo::Inst().accountMoney);
    return Result::OK();
}
Result OnRecv_E_MANAGE_FORCE_DELETE_INVEN_ITEM(PacketRead& packet, ItemUnits& taken) {
    for (auto [invenUID, count] : ReadFields<E_MANAGE_FORCE_DELETE_INVEN_ITEM>(packet).deleted) {
        auto owned = ItemManager::Inst().GetItemByUID(invenUID);
        if (!owned) continue;
        taken.emplace_back(owned->itemUnit.itemTID, std::min<int64_t>(count, owned->itemCount()));
        ItemManager::Inst().UseItem(invenUID, count);
    }
    return Result::OK();
}
}  // namespace Net::GProtocol

RECEIVE(E_BROADCAST_MESSAGE) { return Net::GProtocol::OnRecv_E_BROADCAST_MESSAGE(packet); }
RECEIVE(E_GAMENOTI_UPDATE) { return Net::GProtocol::OnRecv_E_GAMENOTI_UPDATE(packet); }
RECEIVE(E_HOTTIME_EVENT_UPDATE) { return Net::GProtocol::OnRecv_E_HOTTIME_EVENT_UPDATE(packet); }
