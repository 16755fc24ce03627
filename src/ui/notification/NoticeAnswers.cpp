// What an operator does reaches the player wherever he is.
#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Notices.h"
#include "protocol/packets/NoticePackets.h"
#include "texts/Gifts.h"
#include "texts/Names.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/ShowItems.h"
#include "ui/notification/NoticeUI.h"

RECEIVE(E_BROADCAST_NOTICE) {
    std::string notice;
    auto result = Net::GProtocol::OnRecv_E_BROADCAST_NOTICE(packet, notice);
    NoticeUI::Open(notice);
    return result;
}
RECEIVE(E_MANAGE_FORCE_NICKNAME_CHANGE) {
    auto result = Net::GProtocol::OnRecv_E_MANAGE_FORCE_NICKNAME_CHANGE(packet);
    MessageBoxUI::Open(MsgType::Ok,
                       Manage::Utility::GetStringFormat(Texts::yourNameIsNow, UserInfo::Inst().accountName()));
    return result;
}

static Net::Result TellLoss(Net::Result (*read)(PacketRead&, ItemUnits&), PacketRead& packet) {
    ItemUnits taken;
    auto result = read(packet, taken);
    if (!taken.empty()) ShowItems(Texts::leagueHasTakenBack, taken);
    return result;
}
RECEIVE(E_MANAGE_FORCE_DEDUCT_MONEY) { return TellLoss(Net::GProtocol::OnRecv_E_MANAGE_FORCE_DEDUCT_MONEY, packet); }
RECEIVE(E_MANAGE_FORCE_DELETE_INVEN_ITEM) {
    return TellLoss(Net::GProtocol::OnRecv_E_MANAGE_FORCE_DELETE_INVEN_ITEM, packet);
}
