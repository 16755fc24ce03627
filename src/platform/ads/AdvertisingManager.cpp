/*
 * Keeps the latest offer for each contentsTID and derives its state from views and timer.
 */
#include "platform/ads/AdvertisingManager.h"

#include "foundation/app/DataCenter.h"
#include "platform/ads/AdvertisingTables.h"

static const bool filled =
    DataCenter::Inst::Fill<AdvertisingManager, &DataCenter::Inst::advertisingMgr>("advertisingMgr");

Advertising::AdvertisingState AdvertisingBase::adState() const {
    // The view limit goes before the timer: with 5 of 5 views the state is None even if the timer
    // has expired.
    if (viewCount >= viewCountMax) return Advertising::AdvertisingState::None;
    return flowTimer.isExpire() ? Advertising::AdvertisingState::Default : Advertising::AdvertisingState::Waiting;
}

void AdvertisingManager::SetData(AdvertisingBase offer) {
    auto setting = AdvertisingSettingTBL::GetData(offer.contentsTID);
    // An offer without a row in the setting table is dropped, as its view limit would be unknown.
    if (!setting) return;
    offer.viewCountMax = setting->numberAdsViewed;
    offer.flowTimer.Active(offer.flowTime);
    adBaseList[offer.contentsTID] = offer;
}

const AdvertisingBase* AdvertisingManager::Find(Advertising::AdvertisingType contents) const {
    auto found = adBaseList.find(+contents);
    return found == adBaseList.end() ? nullptr : &found->second;
}
