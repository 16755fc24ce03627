#include "protocol/lobby/Notices.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/TextUtility.h"
#include "facts/notification/BroadCastManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/NoticePackets.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/ShowItems.h"
#include "ui/notification/NoticeUI.h"
#include "ui/tags/BusinessEventTagUIManager.h"
#include "ui/topbar/MainTopUI.h"

namespace Net::GProtocol {
Result OnSend_N_GAMENOTI_UPDATE(Notification::Type type) { return Send(N_GAMENOTI_UPDATE{uint8_t(+type)}); }

Result OnRecv_E_BROADCAST_MESSAGE(PacketRead& packet) {
    auto message = ReadFields<E_BROADCAST_MESSAGE>(packet);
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
    return Result::OK();
}

Result OnRecv_E_MANAGE_FORCE_NICKNAME_CHANGE(PacketRead& packet) {
    UserInfo::Inst().account.accountName = ReadFields<E_MANAGE_FORCE_NICKNAME_CHANGE>(packet).accountName;
    MainTopUI::Refresh();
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
RECEIVE(E_BROADCAST_NOTICE) {
    std::string notice;
    auto result = Net::GProtocol::OnRecv_E_BROADCAST_NOTICE(packet, notice);
    NoticeUI::Open(notice);
    return result;
}
RECEIVE(E_GAMENOTI_UPDATE) { return Net::GProtocol::OnRecv_E_GAMENOTI_UPDATE(packet); }
RECEIVE(E_HOTTIME_EVENT_UPDATE) {
    auto result = Net::GProtocol::OnRecv_E_HOTTIME_EVENT_UPDATE(packet);
    BusinessEventTagUIManager::Refresh();
    return result;
}
RECEIVE(E_MANAGE_FORCE_NICKNAME_CHANGE) {
    constexpr int renamed = 981005;
    auto result = Net::GProtocol::OnRecv_E_MANAGE_FORCE_NICKNAME_CHANGE(packet);
    MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(renamed, UserInfo::Inst().accountName()));
    return result;
}

static Net::Result TellLoss(Net::Result (*read)(PacketRead&, ItemUnits&), PacketRead& packet) {
    constexpr int takenBack = 986107;
    ItemUnits taken;
    auto result = read(packet, taken);
    if (!taken.empty()) ShowItems(takenBack, taken, false);
    return result;
}
RECEIVE(E_MANAGE_FORCE_DEDUCT_MONEY) { return TellLoss(Net::GProtocol::OnRecv_E_MANAGE_FORCE_DEDUCT_MONEY, packet); }
RECEIVE(E_MANAGE_FORCE_DELETE_INVEN_ITEM) {
    return TellLoss(Net::GProtocol::OnRecv_E_MANAGE_FORCE_DELETE_INVEN_ITEM, packet);
}
