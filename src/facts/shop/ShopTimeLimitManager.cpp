/*
 * Holds a single offer and a single timer action that lets it go when its time ends; selling out
 * does the same. The shopUID shown last is kept in the settings store.
 */
#include "facts/shop/ShopTimeLimitManager.h"

#include "foundation/timers/EventTimer.h"
#include "runtime/device/KeyValueStore.h"

void ShopTimeLimitManager::Destroy() {
    changed.Raise();
    goods = {};
    EventTimer::Inst().RemoveAction(EventTimer::EVENTID_SHOP_TIMELIMIT);
}

void ShopTimeLimitManager::Setting(const DirectChargeData& offer) {
    // Takes away the earlier offer's timer action, which would otherwise end the new offer too
    // soon.
    Destroy();
    goods = offer;
    if (goods.isSoldOut()) return;
    EventTimer::Inst().AddAction(
        EventTimer::EVENTID_SHOP_TIMELIMIT, goods.remainTime, [this] { Destroy(); }, false);
}

void ShopTimeLimitManager::OnBought(int tID) {
    if (goods.tID != tID) return;
    ++goods.buyCount;
    if (goods.isSoldOut()) Destroy();
}

bool ShopTimeLimitManager::OnCheckFirst() const {
    constexpr auto shownLast = "ShopTimeLimitCheck";
    auto& settings = KeyValueStore::Settings();
    // With 7 stored, offer 7 gives false; offer 8 gives true and is stored.
    if (goods.shopUID <= 0 || settings.GetInt(shownLast) == goods.shopUID) return false;
    settings.SetInt(shownLast, goods.shopUID);
    return true;
}
