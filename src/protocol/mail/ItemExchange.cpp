#include "protocol/mail/ItemExchange.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "facts/mail/ItemExchange.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"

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
Result OnSend_R_ITEM_EXCHANGE_DEAL(const DealRequestParam& requestParam) {
    return Request(R_ITEM_EXCHANGE_DEAL{requestParam});
}

Result OnRecv_A_ITEM_EXCHANGE_LIST(PacketRead& packet) {
    ListAnswerParam offers;
    auto result = Answer(packet, offers);
    if (!result.isOK()) return result;
    auto& slots = Exchange().slots;
    slots.clear();
    for (auto& offer : offers.list) slots.push_back(ToSlot(offer));
    return result;
}

Result OnRecv_A_ITEM_EXCHANGE_DEAL(PacketRead& packet, DealAnswerParam& deal) {
    auto result = Answer(packet, deal);
    if (!result.isOK()) return result;
    Pay(deal.srcItemTID, deal.srcItemCount);
    if (auto* slot = Exchange().Find(deal.seqNo)) slot->takenCount += deal.requestCount;
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
RECEIVE(A_ITEM_EXCHANGE_LIST) { return OrShowFailure(Net::GProtocol::OnRecv_A_ITEM_EXCHANGE_LIST(packet)); }
