#include "protocol/mail/ItemExchange.h"

#include "cards/exchange/ItemExchange.h"
#include "cards/items/ItemManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "lobby/account/UserInfo.h"
#include "lobby/topbar/MainTopUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Net::GProtocol {
namespace {
ItemExchange::Slot ToSlot(const ITEM_EXCHANGE& from) {
    return {.SlotNum = from.seqNo,
            .sourTID = from.srcItemTID,
            .sourCount = from.srcItemCount,
            .destTID = from.tgtItemTID,
            .takenCount = from.tgtExchangeCount,
            .totalExchangeCount = from.totalExchangeCount,
            .IsEvent = from.isEvent != 0,
            .eventEndDate = ExpireTimer::FromOleDate(from.eventEnd.toOle())};
}

void TakeAway(int itemTID, int count) {
    if (auto owned = ItemManager::Inst().GetItemByTID(itemTID)) {
        ItemManager::Inst().UseItem(owned->itemUID, count);
    } else if (auto item = ItemTBL::GetData(itemTID)) {
        UserInfo::Inst().accountMoney.AddValue(ItemTBL::GetMoneyType(item->itemEffectType), -count);
        MainTopUI::Refresh();
    }
}
}  // namespace

Result OnSend_R_ITEM_EXCHANGE_LIST() { return Request(R_ITEM_EXCHANGE_LIST()); }
Result OnSend_R_ITEM_EXCHANGE_DEAL(int seqNo, int count) { return Request(R_ITEM_EXCHANGE_DEAL{seqNo, count}); }

Result OnRecv_A_ITEM_EXCHANGE_LIST(PacketRead& packet) {
    A_ITEM_EXCHANGE_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& slots = DataCenter::Inst::itemaExchangeMgr->slots;
    slots.clear();
    for (auto& offer : answer.list) slots.push_back(ToSlot(offer));
    return result;
}

Result OnRecv_A_ITEM_EXCHANGE_DEAL(PacketRead& packet, A_ITEM_EXCHANGE_DEAL& deal) {
    auto result = Answer(packet, deal);
    if (!result.isOK()) return result;
    TakeAway(deal.srcItemTID, deal.srcItemCount);
    if (auto* slot = DataCenter::Inst::itemaExchangeMgr->Find(deal.seqNo)) slot->takenCount += deal.requestCount;
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_ITEM_EXCHANGE_LIST) { return OrShowFailure(Net::GProtocol::OnRecv_A_ITEM_EXCHANGE_LIST(packet)); }

RECEIVE(A_ITEM_EXCHANGE_DEAL) {
    constexpr int traded = 990764;
    Net::A_ITEM_EXCHANGE_DEAL deal;
    auto result = Net::GProtocol::OnRecv_A_ITEM_EXCHANGE_DEAL(packet, deal);
    if (result.isOK())
        MessageBoxUI::Open(
            {.msg = AppString::GetString(traded), .itemUnits = {ItemUnitEx(deal.tgtItemTID, deal.tgtItemCount)}});
    return OrShowFailure(result);
}
