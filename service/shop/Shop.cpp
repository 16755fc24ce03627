#include "service/shop/Shop.h"

#include "service/account/Experience.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Shop {
static const Schema purchases(
    "purchases", {"CREATE TABLE IF NOT EXISTS purchase (account INTEGER, goods INTEGER, total INTEGER NOT NULL,"
                  " day INTEGER NOT NULL, today INTEGER NOT NULL, PRIMARY KEY (account, goods)) WITHOUT ROWID"});

std::optional<Sale> SaleOf(const ShopGoodsData& goods) {
    constexpr int week = 7, day = 24 * 3600;
    int passed = (Day::Now().dayOfWeek() - goods.firstDay + week) % week;
    if (passed >= goods.days) return {};
    return Sale{Day::Today() - passed, (goods.days - passed - 1) * day + Day::SecondsLeft()};
}

Purchases PurchasesOf(Session& player, int shopUID) {
    auto rows = player.store().Rows<int, int>(
        "SELECT total, CASE WHEN day = ? THEN today ELSE 0 END FROM purchase WHERE account = ? AND goods = ?",
        Day::Today(), player.account, shopUID);
    return rows.empty() ? Purchases() : Purchases{std::get<0>(rows[0]), std::get<1>(rows[0])};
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
