#include "facts/lobby/AdvertisingManager.h"

#include "facts/lobby/AdvertisingTables.h"
#include "foundation/app/DataCenter.h"

static const bool advertisingFilled =
    DataCenter::Inst::Fill<AdvertisingManager, &DataCenter::Inst::advertisingMgr>("advertisingMgr");

Advertising::AdvertisingState AdvertisingBase::adState() const {
    if (viewCount >= viewCountMax) return Advertising::AdvertisingState::None;
    return flowTimer.isExpire() ? Advertising::AdvertisingState::Default : Advertising::AdvertisingState::Waiting;
}

void AdvertisingBase::FlowExpireTime(int seconds) {
    flowTime = seconds;
    flowTimer.Active(seconds);
}

void AdvertisingManager::SetData(AdvertisingBase offer) {
    auto setting = AdvertisingSettingTBL::GetData(offer.contentsTID);
    if (!setting) return;
    offer.viewCountMax = setting->numberAdsViewed;
    offer.FlowExpireTime(offer.flowTime);
    updateTime = 0.3f;
    changed.Raise();
    adBaseList[offer.contentsTID] = offer;
}

const AdvertisingBase* AdvertisingManager::Find(Advertising::AdvertisingType contents) const {
    auto found = adBaseList.find(+contents);
    return found == adBaseList.end() ? nullptr : &found->second;
}

std::optional<AdvertisingBase> AdvertisingManager::RemoveAt(Advertising::AdvertisingType contents) {
    auto taken = adBaseList.extract(+contents);
    return taken ? std::optional(taken.mapped()) : std::nullopt;
}
