/*
 * Builds the shop's banner strip. Apply collects the banners, hides the strip if there are none,
 * and otherwise lets SetLoop prepare the pages and SetList fill them. Clicks on shop banners come
 * back through OnClickBanner to the strip's own onClick.
 */
#include "ui/offers/MainBannerUI.h"

#include "facts/shop/ShopEntryTables.h"
#include "facts/shop/ShopManager.h"
#include "facts/shop/ShopPopUpTBL.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/offers/ShopBannerUI.h"
#include "ui/widgets/RollingScrollTrigger.h"
#include "ui/widgets/UnitLoopScrollUI.h"

COMPONENT(MainBannerUI)

void MainBannerUI::Init() {
    if (uiScrollRect) uiScrollRect->Init();
}

std::vector<MainBannerUI::SetBannerInfo> MainBannerUI::GetBannerDatas() {
    constexpr int offerBanner = 99;
    std::vector<SetBannerInfo> banners;
    if (auto& offers = ShopManager::Inst().timeLimitMgr; !offers.isShow()) {
        auto pictures = ShopPopUpTBL::GetData(offers.goods.shopLinkTID);
        // No click handler is given here, because ShopBannerUI opens the offer's box itself for
        // the ShopTime type.
        banners.push_back({offerBanner, BannerType::ShopTime, pictures ? pictures->bannerName : ""});
    }
    // Counts the shop's banners alone. With an offer in front and two shop rows, the IDs are 99, 0
    // and 1, while the pages are 0, 1 and 2.
    int place = 0;
    for (auto& row : ShopBannerTBL::GetDatas())
        banners.push_back({place++, BannerType::Shop, row.bannerName, Bind(this, &MainBannerUI::OnClickBanner)});
    return banners;
}

void MainBannerUI::Apply() {
    auto banners = GetBannerDatas();
    SetActive(!banners.empty());
    // SetList reads the first banner, so it must not be reached with an empty list.
    if (banners.empty()) return;
    SetLoop(int(banners.size()));
    SetList(banners);
    UIUtil::SetActive(obj_Piviot, banners.size() > 1);
}

void MainBannerUI::SetLoop(int count) {
    if (!uiRollingPage) return;
    // A single banner has nowhere to scroll to, so scrolling is off for it.
    if (uiScrollRect) uiScrollRect->SetEnable(count > 1);
    // The old pages go before the new count is set; SetList then adds the items and finishes with
    // Init and Apply.
    uiRollingPage->ClearPage();
    uiRollingPage->Init_Add(count);
}

void MainBannerUI::SetList(const std::vector<SetBannerInfo>& banners) {
    if (!uiScrollRect) return;
    uiScrollRect->RemoveAll();
    for (int index = 0; index < int(banners.size()); ++index) {
        auto& banner = banners[size_t(index)];
        auto item = uiScrollRect->AddItem<ShopBannerUI>();
        if (!item) continue;
        item->Init();
        item->Apply(banner);
        item->object().name = "ShopBannerUI_" + std::to_string(index);
        if (uiRollingPage) uiRollingPage->Add(index, item);
    }
    // An offer stays in sight for as long as it runs.
    if (uiLoopScrollUnit) uiLoopScrollUnit->SetAnimation(banners.front().type != BannerType::ShopTime);
    if (!uiRollingPage) return;
    uiRollingPage->Init();
    uiRollingPage->Apply();
}
