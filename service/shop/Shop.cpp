#include "service/shop/Shop.h"

#include "service/account/Experience.h"
#include "service/server/Daily.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Shop {
static const Schema purchases(
    "purchases", {"CREATE TABLE IF NOT EXISTS purchase (account INTEGER, goods INTEGER, total INTEGER NOT NULL,"
                  " day INTEGER NOT NULL, today INTEGER NOT NULL, PRIMARY KEY (account, goods)) WITHOUT ROWID",
                  "ALTER TABLE purchase DROP COLUMN day; ALTER TABLE purchase DROP COLUMN today"});

std::optional<Sale> SaleOf(const ShopGoodsData& goods) {
    constexpr int week = 7, day = 24 * 3600;
    int passed = (Day::Now().dayOfWeek() - goods.firstDay + week) % week;
    if (passed >= goods.days) return {};
    return Sale{Day::Today() - passed, (goods.days - passed - 1) * day + Day::SecondsLeft()};
}

Purchases PurchasesOf(Session& player, int shopUID) {
    const auto all = player.store().Value<int>("SELECT total FROM purchase WHERE account = ? AND goods = ?",
                                               player.account, shopUID);
    return {all.value_or(0), Daily::Count(player.store(), player.account, Daily::Thing::Purchase, shopUID)};
}

Net::ReturnCode Check(Session& player, const ShopGoodsData& goods) {
    if (goods.days && !SaleOf(goods)) return E_SHOP_ELEMENT_IS_EXPIRED;
    if (Experience::Level(player) < goods.level) return E_SHOP_CONDITION_NOT_CLEAR;
    auto bought = PurchasesOf(player, goods.shopUID);
    bool isOver = (goods.personalLimit && bought.all >= goods.personalLimit) ||
                  (goods.dailyLimit && bought.today >= goods.dailyLimit);
    return isOver ? E_SHOP_BUYCOUNT_IS_OVER : S_SUCCESS;
}
}  // namespace Service::Shop
