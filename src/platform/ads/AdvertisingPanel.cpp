/*
 * Shows the lobby's reward offer by joining the service's offer with its table row. SettingAd
 * decides whether the whole object is visible, and UpdateAd refreshes the button and the label
 * from the offer's state.
 */
#include "platform/ads/AdvertisingPanel.h"

#include "facts/lobby/AdvertisingManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Ads.h"
#include "ui/UIUtil.h"

RECORD(AdvertisingPanel)

using namespace Advertising;

const AdvertisingBase* AdvertisingPanel::baseData() const {
    auto& manager = DataCenter::Inst::advertisingMgr;
    return manager ? manager->Find(AdvertisingType::Reward) : nullptr;
}

Row<AdvertisingContentsData> AdvertisingPanel::contentsData() const {
    // A row comes back only if there is an offer too, so callers that have checked it may
    // dereference baseData.
    return baseData() ? AdvertisingContentsTBL::GetData(+AdvertisingType::Reward) : Row<AdvertisingContentsData>();
}

void AdvertisingPanel::SettingAd() {
    bool isOffered = contentsData() && contentsData()->onOff && baseData()->adState() != AdvertisingState::None;
    UIUtil::SetActive(objAd, isOffered);
    if (isOffered) UpdateAd();
}

void AdvertisingPanel::UpdateAd() {
    bool isKnown = bool(contentsData());
    UIUtil::SetActive(btnAdvertising, isKnown);
    if (isKnown) RefreshAdUI(*baseData());
}

void AdvertisingPanel::RefreshAdUI(const AdvertisingBase& offer) {
    auto state = offer.adState();
    bool isReady = state == AdvertisingState::Default;
    UIUtil::SetButtonEnabled(btnAdvertising, isReady);
    UIUtil::SetActive(aniObjAdvertising, isReady);
    UIUtil::SetActive(labelAd, !isReady);
    auto& timer = offer.flowTimer;
    // Hours are folded into minutes here: 1 hour and 5 minutes reads as 65. None still needs a
    // text, since UpdateAd doesn't hide objAd when the views run out.
    if (state == AdvertisingState::Waiting)
        UIUtil::SetText(labelAd, Texts::nextVideoInMinutes, timer.hours() * 60 + timer.minutes(), timer.seconds());
    else if (state == AdvertisingState::None)
        UIUtil::SetText(labelAd, Texts::moreVideosInHours, timer.hours(), timer.minutes(), timer.seconds());
}
