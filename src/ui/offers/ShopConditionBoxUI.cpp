/*
 * Shows one offer with its picture and, if it has a period, the time left. Open stores the
 * callback and applies the data; OnFrame then follows the countdown and hides the box when it is
 * over. Choosing the goods sends the shop request and closes the box by the same path as the close
 * button.
 */
#include "ui/offers/ShopConditionBoxUI.h"

#include "protocol/shop/Shop.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Offers.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(ShopConditionBoxUI)
POPUP(ShopConditionBoxUI, 22, Popup::Question, 970, UIResc(1017))

Shared<Sprite> PictureOf(const DirectChargeData& offer) {
    return Assets::Load<Sprite>("ShopDirect/" + offer.imageName);
}

Ref<ShopConditionBoxUI> ShopConditionBoxUI::Open(const DirectChargeData& data, Action<> onClose) {
    auto box = MainUI::Open<ShopConditionBoxUI>(UI::ShopConditionBoxUI);
    if (!box) return box;
    box->onClose = std::move(onClose);
    box->Apply(data);
    return box;
}

void ShopConditionBoxUI::Apply(const DirectChargeData& data) {
    shopLinkTID = data.shopLinkTID;
    // If the picture can't be loaded, the image keeps what it had.
    if (auto picture = PictureOf(data)) UIUtil::SetImage(sprite_SellBg, picture);
    UIUtil::SetActive(go_Period, data.isPeriod());
    UIUtil::SetActive(go_Once, !data.isPeriod());
    countdown.Watch(data.remainTimer);
    // Comes after Watch, so an offer that is invalid or has no period doesn't count down and close
    // the box.
    if (!data.isValid() || !data.isPeriod()) countdown.Stop();
    ShowTimeLeft();
}

void ShopConditionBoxUI::ShowTimeLeft() { UIUtil::SetText(label_PeriodTime, Texts::endsIn, countdown.text()); }

void ShopConditionBoxUI::OnFrame() {
    auto tick = countdown.Update();
    if (tick == Countdown::Tick::Changed) ShowTimeLeft();
    if (tick == Countdown::Tick::Over) SetActive(false);
}

void ShopConditionBoxUI::OnClickGoods() {
    Net::GProtocol::OnSend_R_SHOP_ELEMENT(shopLinkTID);
    OnClickClose();
}

void ShopConditionBoxUI::OnClickClose() {
    // The box is hidden before the callback runs, so what the callback opens doesn't meet it still
    // on screen.
    SetActive(false);
    onClose.Take()();
}
