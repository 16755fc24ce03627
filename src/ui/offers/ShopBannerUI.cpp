/*
 * Draws one banner page and handles its click. Apply keeps a copy of the banner's data, and for a
 * running offer OnFrame refreshes the countdown through SetTimer until it expires.
 */
#include "ui/offers/ShopBannerUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/shop/ShopManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/offers/ShopConditionBoxUI.h"

COMPONENT(ShopBannerUI)

using BannerType = MainBannerUI::BannerType;

void ShopBannerUI::Apply(const MainBannerUI::SetBannerInfo& info) {
    banner = info;
    UIUtil::SetImage(img_Banner, "Banner", info.imgName);
    bool isOffer = info.type == BannerType::ShopTime && !ShopManager::Inst().timeLimitMgr.isShow();
    UIUtil::SetActive(go_Root, isOffer);
    // No real remaining time is -1, so the first SetTimer writes the label even if the page was
    // used before.
    shownSeconds = -1;
    if (isOffer) SetTimer();
}

void ShopBannerUI::OnFrame() {
    if (banner.type == BannerType::ShopTime && go_Root && go_Root->Active()) SetTimer();
}

void ShopBannerUI::SetTimer() {
    auto& offer = ShopManager::Inst().timeLimitMgr.goods;
    // Hiding go_Root also ends the updates, since OnFrame asks for it to be active.
    if (!offer.isPeriod() || offer.remainTimer.isExpire()) return UIUtil::SetActive(go_Root, false);
    // The label is written only when the whole second changes: if 12 was shown, another 12 is
    // skipped and 11 is written.
    if (int seconds = int(offer.remainTimer.totalSeconds()); std::exchange(shownSeconds, seconds) != seconds)
        UIUtil::SetText(label_RemainTime, Manage::Utility::ToExpireTimerString(offer.remainTimer));
}

void ShopBannerUI::OnClickBanner() {
    AppSound::PlayUISound(UIEffectSound::Select);
    if (banner.type == BannerType::ShopTime)
        ShopConditionBoxUI::Open(ShopManager::Inst().timeLimitMgr.goods);
    else
        banner.onClick(banner.bannerTID);
}
