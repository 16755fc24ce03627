#include "lobby/shop/offers/ShopConditionListBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/shop/ShopManager.h"
#include "lobby/shop/offers/ShopConditionListItemUI.h"
#include "protocol/shop/Shop.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Offers.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/offers/ShopConditionBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ShopConditionListBoxUI)
POPUP(ShopConditionListBoxUI, 71, Popup::Page, 940, UIResc(1050))

Ref<ShopConditionListBoxUI> ShopConditionListBoxUI::Open() {
    auto box = MainUI::Open<ShopConditionListBoxUI>(UI::ShopConditionListBoxUI);
    if (!box) return {};
    box->Apply();
    box->scroll_Shop->ResetPosition();
    return box;
}

void ShopConditionListBoxUI::Init() { Follow(this, &ShopConditionListBoxUI::Refresh, ShopConditionManager::changed); }

void ShopConditionListBoxUI::Refresh() {
    const int chosen = shopConditionList[size_t(selected)].tID;
    Apply();
    auto same = std::ranges::find(shopConditionList, chosen, &DirectChargeData::tID);
    if (same != shopConditionList.end()) Select(int(same - shopConditionList.begin()));
}

void ShopConditionListBoxUI::Apply() {
    constexpr int inSight = 4;
    shopConditionList = ShopManager::Inst().conditionMgr.lst;
    if (shopConditionList.empty()) return SetActive(false);
    scroll_Shop->RemoveAll();
    for (int index = 0; auto& offer : shopConditionList) {
        auto item = scroll_Shop->AddItem<ShopConditionListItemUI>();
        item->object().name = Format("Offer{0}", index);
        item->Apply(offer, Bind(this, [this, index] { Select(index); }));
        ++index;
    }
    scroll_Shop->SetEnable(scroll_Shop->count() > inSight);
    Select(0);
}

void ShopConditionListBoxUI::Select(int index) {
    selected = index;
    for (int i = 0; i < scroll_Shop->count(); ++i)
        scroll_Shop->FindItem<ShopConditionListItemUI>(i)->Select(i == index);
    auto& offer = shopConditionList[size_t(index)];
    if (auto picture = PictureOf(offer)) UIUtil::SetImage(uiImg_SellBG, picture);
    UIUtil::SetText(uiTxt_Time, Texts::endsIn, Manage::Utility::ToExpireTimerString(offer.remainTimer));
}

void ShopConditionListBoxUI::OnClickGoods() {
    Net::GProtocol::OnSend_R_SHOP_ELEMENT(shopConditionList[size_t(selected)].shopLinkTID);
}
