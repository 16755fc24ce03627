#include "cards/items/ItemTBL.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "service/account/Wallet.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/shop/ItemExchangeTBL.h"
#include "service/shop/Items.h"
#include "service/social/Mail.h"

namespace Service {
namespace {
const Schema exchanges(
    "exchanges",
    {"CREATE TABLE IF NOT EXISTS exchange (account INTEGER, seqNo INTEGER, month INTEGER, count INTEGER NOT NULL,"
     " PRIMARY KEY (account, seqNo)) WITHOUT ROWID"});

DateTime ThisMonth() { return DateTime::Of(Day::Now().year(), Day::Now().month(), 1); }

bool isOpen(const ItemExchangeData& offer) { return !offer.month || offer.month == Day::Now().month(); }

// Counts begin again each month.
int Taken(Session& player, int seqNo) {
    return player.store()
        .Value<int>("SELECT count FROM exchange WHERE account = ? AND seqNo = ? AND month = ?", player.account, seqNo,
                    ThisMonth().ticks)
        .value_or(0);
}

const Handler exchangeList([](Session& player, const Net::R_ITEM_EXCHANGE_LIST&, Net::A_ITEM_EXCHANGE_LIST& answer) {
    for (auto& offer : ItemExchangeTBL::GetDatas())
        if (isOpen(offer))
            answer.list.push_back({.seqNo = offer.seqNo,
                                   .srcItemTID = offer.srcItemTID,
                                   .srcItemCount = offer.srcItemCount,
                                   .tgtItemTID = offer.tgtItemTID,
                                   .totalExchangeCount = offer.monthlyLimit,
                                   .fEventExist = offer.month > 0,
                                   .eventBeginDate = ThisMonth(),
                                   .eventEndDate = ThisMonth().AddMonths(1),
                                   .tgtExchangeCount = Taken(player, offer.seqNo)});
    return S_SUCCESS;
});

void Pay(Session& player, int itemTID, int64_t count) {
    auto money = ItemTBL::GetMoneyType(ItemTBL::GetData(itemTID)->itemEffectType);
    if (money != MoneyType::Max) {
        Wallet::Pay(player, money, count);
        return;
    }
    auto owned = player.store().Value<int>(
        "SELECT uid FROM item WHERE account = ? AND tid = ? AND count >= ? AND expires IS NULL", player.account,
        itemTID, count);
    if (!owned) throw Refusal{E_ITEM_NOT_ENOUGH};
    Items::Use(player, *owned, int(count));
}

const Handler deal([](Session& player, const Net::R_ITEM_EXCHANGE_DEAL& asked, Net::A_ITEM_EXCHANGE_DEAL& answer) {
    constexpr int mostAtOnce = 1000;
    auto offer = ItemExchangeTBL::GetData(asked.seqNo);
    if (!offer || !isOpen(*offer)) return E_SHOP_ELEMENT_IS_EXPIRED;
    if (asked.count < 1 || asked.count > mostAtOnce) return E_SHOP_BUYCOUNT_IS_OVER;
    int taken = Taken(player, asked.seqNo) + asked.count;
    if (offer->monthlyLimit && taken > offer->monthlyLimit) return E_SHOP_BUYCOUNT_IS_OVER;
    answer = {asked.seqNo,       asked.count, offer->srcItemTID, offer->srcItemCount * asked.count,
              offer->tgtItemTID, asked.count};
    Pay(player, answer.srcItemTID, answer.srcItemCount);
    player.store().Run("INSERT OR REPLACE INTO exchange (account, seqNo, month, count) VALUES (?, ?, ?, ?)",
                       player.account, asked.seqNo, ThisMonth().ticks, taken);
    Mail::Send(player, Mail::From::Exchange, answer.tgtItemTID, answer.tgtItemCount);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
