#include "platform/ads/AdvertisingPanel.h"

#include "foundation/app/DataCenter.h"
#include "platform/ads/AdvertisingManager.h"
#include "platform/ads/AdvertisingTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

RECORD(AdvertisingPanel)

using namespace Advertising;

namespace {
const AdvertisingBase* Offer() {
    auto& manager = DataCenter::Inst::advertisingMgr;
    return manager ? manager->Find(AdvertisingType::Reward) : nullptr;
}
}  // namespace

void AdvertisingPanel::SettingAd() {
    auto* offer = Offer();
    auto contents = AdvertisingContentsTBL::GetData(+AdvertisingType::Reward);
    UIUtil::SetActive(objAd, offer && contents && contents->onOff && offer->adState() != AdvertisingState::None);
    UpdateAd();
}

void AdvertisingPanel::UpdateAd() {
    constexpr int nextIn = 994013, tomorrow = 994018;
    auto* offer = Offer();
    auto state = offer ? offer->adState() : AdvertisingState::None;
    bool isReady = state == AdvertisingState::Default;
    UIUtil::SetButtonEnabled(btnAdvertising, isReady);
    UIUtil::SetActive(aniObjAdvertising, isReady);
    UIUtil::SetActive(labelAd, !isReady);
    if (isReady || !offer) return;
    auto& timer = offer->flowTimer;
    if (state == AdvertisingState::Waiting)
        UIUtil::SetText(labelAd, nextIn, timer.hours() * 60 + timer.minutes(), timer.seconds());
    else
        UIUtil::SetText(labelAd, tomorrow, timer.hours(), timer.minutes(), timer.seconds());
}
