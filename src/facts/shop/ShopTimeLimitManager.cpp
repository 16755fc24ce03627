#include "facts/shop/ShopTimeLimitManager.h"

#include "foundation/timers/EventTimer.h"
#include "runtime/device/KeyValueStore.h"

void ShopTimeLimitManager::Destroy() {
    goods = {};
    EventTimer::Inst().RemoveAction(EventTimer::EVENTID_SHOP_TIMELIMIT);
}

void ShopTimeLimitManager::Setting(const DirectChargeData& offer) {
    Destroy();
    goods = offer;
    if (goods.isSoldOut()) return;
    EventTimer::Inst().AddAction(
        EventTimer::EVENTID_SHOP_TIMELIMIT, goods.remainTime, [this] { OnExpire(); }, false);
}

void ShopTimeLimitManager::OnBought(int tID) {
    if (goods.tID != tID) return;
    ++goods.buyCount;
    if (goods.isSoldOut()) OnExpire();
}

void ShopTimeLimitManager::OnExpire() {
    Destroy();
    onRefresh();
}

bool ShopTimeLimitManager::OnCheckFirst() const {
    constexpr auto shownLast = "ShopTimeLimitCheck";
    auto& settings = KeyValueStore::Settings();
    if (goods.shopUID <= 0 || settings.GetInt(shownLast) == goods.shopUID) return false;
    settings.SetInt(shownLast, goods.shopUID);
    return true;
}
