#include "lobby/exchange/Presenter.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "protocol/mail/ItemExchange.h"
#include "texts/Answers.h"
#include "ui/boxes/ShowItems.h"
#include "ui/topbar/MainTopUI.h"

namespace ItemExchange::Presenter {
namespace {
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

void TakeAway(int itemTID, int count) {
    if (auto owned = ItemManager::Inst().GetItemByTID(itemTID)) {
        ItemManager::Inst().UseItem(owned->itemUID, count);
    } else if (auto item = ItemTBL::GetData(itemTID)) {
        UserInfo::Inst().accountMoney.AddValue(ItemTBL::GetMoneyType(item->itemEffectType), -count);
        MainTopUI::Refresh();
    }
}
}  // namespace

bool ExistsExchangeableItems() { return DataCenter::Inst::itemExchangeMgr->ExistsExchangeable(); }

void RequestExchange(const Slot& slot, int count) {
    Net::GProtocol::OnSend_R_ITEM_EXCHANGE_DEAL({slot.SlotNum, count});
}

void OnSucceedReceiveList(const ListAnswerParam& offers) {
    auto& slots = DataCenter::Inst::itemExchangeMgr->slots;
    slots.clear();
    for (auto& offer : offers.list) slots.push_back(ToSlot(offer));
}

void OnSucceedExchange(const DealAnswerParam& deal) {
    TakeAway(deal.srcItemTID, deal.srcItemCount);
    if (auto* slot = DataCenter::Inst::itemExchangeMgr->Find(deal.seqNo)) slot->takenCount += deal.requestCount;
    ShowItems(Texts::tradedLookInMail, {{deal.tgtItemTID, deal.tgtItemCount}});
}
}  // namespace ItemExchange::Presenter
