#pragma once
#include "service/server/Session.h"
#include "service/shop/ShopGoodsTBL.h"

// What the shop sells to whom, and when.
namespace Service::Shop {
// Of a sale that lasts some days: its first, counted as Day::Today, and what is left of it.
struct Sale {
    int firstDay = 0;
    int secondsLeft = 0;
};
std::optional<Sale> SaleOf(const ShopGoodsData& goods);  // none for goods of every day, and between two sales

struct Purchases {
    int all = 0, today = 0;
};
Purchases PurchasesOf(Session& player, int shopUID);

// Why the player can't buy it now; S_SUCCESS when he can.
Net::ReturnCode Check(Session& player, const ShopGoodsData& goods);

// Tells a player what he has unlocked by leaving that level behind.
void AnnounceOffers(Session& player, int levelBefore);
}  // namespace Service::Shop
