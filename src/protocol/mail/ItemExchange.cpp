#include "protocol/mail/ItemExchange.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "facts/mail/ItemExchange.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/ItemExchangePackets.h"

using namespace ItemExchange;

namespace Net::GProtocol {
namespace {
Manager& Exchange() {
    Manager::changed.Raise();
    return *DataCenter::Inst::itemExchangeMgr;
}

Slot ToSlot(const ListAnswerParam::Item& from) {
    return {.SlotNum = from.seqNo,
            .sourTID = from.srcItemTID,
            .sourCount = from.srcItemCount,
            .destTID = from.tgtItemTID,
            .takenCount = from.tgtExchangeCount,
            .totalExchangeCount = from.totalExchangeCount,
            .IsEvent = from.fEventExist != 0,
            .eventEndDate = ExpireTimer::FromOleDate(from.eventEndDate.toOle())};
}

void Pay(int itemTID, int count) {
    if (auto owned = ItemManager::Inst().GetItemByTID(itemTID)) {
        ItemManager::Inst().UseItem(owned->itemUID, count);
    } else if (auto item = ItemTBL::GetData(itemTID)) {
        UserInfo::Inst().accountMoney.AddValue(ItemTBL::GetMoneyType(item->itemEffectType), -count);
        UserInfo::moneyChanged.Raise();
    }
}
}  // namespace

Result OnSend_R_ITEM_EXCHANGE_LIST() { return Request(R_ITEM_EXCHANGE_LIST()); }
}  // namespace Net::GProtocol

using namespace Net::GProtocol;
using DataGlobalProtocol::OrShowFailure;

RECEIVE(A_ITEM_EXCHANGE_LIST) {
    Net::A_ITEM_EXCHANGE_LIST offers;
    auto result = Net::Answer(packet, offers);
    if (!result.isOK()) return OrShowFailure(result);
    auto& slots = Exchange().slots;
    slots.clear();
    for (auto& offer : offers.list) slots.push_back(ToSlot(offer));
    return result;
}

// The price is gone at once; what it bought is in the mail.
RECEIVE(A_ITEM_EXCHANGE_DEAL) {
    Net::A_ITEM_EXCHANGE_DEAL deal;
    auto result = Net::Answer(packet, deal);
    if (!result.isOK()) return OrShowFailure(result);
    Pay(deal.srcItemTID, deal.srcItemCount);
    if (auto* slot = Exchange().Find(deal.seqNo)) slot->takenCount += deal.requestCount;
    return result;
}
