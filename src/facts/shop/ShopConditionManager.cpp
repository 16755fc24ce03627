/*
 * Keeps the unlocked offers in a list, with a timer action for each under its tID. An offer that
 * runs out or sells out loses both in OnExpire, and listeners hear of each change through the
 * signal.
 */
#include "facts/shop/ShopConditionManager.h"

#include <algorithm>

#include "foundation/timers/EventTimer.h"

void ShopConditionManager::Destroy() {
    EventTimer::Inst().RemoveAction(EventTimer::EVENTID_SHOP_CONDITION);
    lst.clear();
    changed.Raise();
}

bool ShopConditionManager::IsContain(int tID) const {
    return std::ranges::find(lst, tID, &DirectChargeData::tID) != lst.end();
}

void ShopConditionManager::Add(const DirectChargeData& offer) {
    if (IsContain(offer.tID) || offer.isSoldOut() || !offer.isPeriod() || offer.remainTimer.isExpire()) return;
    EventTimer::Inst().AddAction(
        EventTimer::EVENTID_SHOP_CONDITION, offer.remainTime, offer.tID, [this](int tID) { OnExpire(tID); }, false);
    lst.push_back(offer);
    changed.Raise();
}

void ShopConditionManager::OnBought(int tID) {
    auto offer = std::ranges::find(lst, tID, &DirectChargeData::tID);
    if (offer == lst.end()) return;
    ++offer->buyCount;
    changed.Raise();
    // Must stay last: OnExpire erases the element that offer points to.
    if (offer->isSoldOut()) OnExpire(tID);
}

void ShopConditionManager::OnExpire(int tID) {
    // Needed for an offer that sold out early, whose action is still waiting.
    EventTimer::Inst().RemoveAction(EventTimer::EVENTID_SHOP_CONDITION, tID);
    std::erase_if(lst, [=](auto& offer) { return offer.tID == tID; });
    changed.Raise();
}
