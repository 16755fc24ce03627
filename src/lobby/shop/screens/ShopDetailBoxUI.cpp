#include "lobby/shop/screens/ShopDetailBoxUI.h"

#include "cards/items/ItemRules.h"
#include "cards/items/ItemUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/shop/ShopManager.h"
#include "lobby/shop/screens/ShopCommonSlotUI.h"
#include "lobby/shop/screens/ShopPriceUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/shop/Shop.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ShopScreens.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(ShopBuyUI)
COMPONENT(ShopDetailBoxUI)
POPUP(ShopDetailBoxUI, 21, Popup::Question, 970, UIResc(1012))

void ShopBuyUI::Apply(const GoodsData& goods, size_t index) {
    using namespace Items::Utility;
    SetActive(index < goods.buyOptions.size());
    if (index >= goods.buyOptions.size()) return;
    auto& option = goods.buyOptions[index];
    auto& bonus = option.bonusItem;
    UIUtil::SetText(txtCount, GetItemCountByEffectType(goods.ItemOf(option), option.itemCount));
    uiPrice->Apply(goods.moneyType, option);
    UIUtil::SetActive(txtBonus, bonus.isValid());
    if (bonus.isValid())
        UIUtil::SetText(txtBonus, Texts::plusBonus, GetItemNameWithCount(bonus.itemTID, bonus.itemCount));
}

void ShopBuyUI::SetSelect(bool isSelected) {
    UIUtil::SetButtonEnabled(button, !isSelected);
    UIUtil::SetActive(go_Chosen, isSelected);
}

void ShopDetailBoxUI::Open(const GoodsData& goods) {
    if (auto box = MainUI::Open<ShopDetailBoxUI>(UI::ShopDetailBoxUI)) box->Apply(goods);
}

void ShopDetailBoxUI::Close() { MainUI::InactiveUI(UI::ShopDetailBoxUI); }

void ShopDetailBoxUI::Init() { uiItem->onExpireItem = Bind(this, &ShopDetailBoxUI::OnExpireItem); }

void ShopDetailBoxUI::Apply(const GoodsData& shown) {
    constexpr float doubleTap = 0.3f;
    goods = shown;
    uiItem->Apply(&goods);
    for (size_t i = 0; i < uiBuys.size(); ++i) uiBuys[i]->Apply(goods, i);
    ApplyItemDesc();
    ApplyBuyText();
    RefreshBuys(0);
    UIUtil::SetActive(button_NoticeProb, Shop::Utility::HasOdds(goods.itemTID));
    UIUtil::SetButtonEnabled(button_Buy, !goods.isSoldOut() && !goods.buyOptions.empty());
    UIUtil::SetActive(go_Shield, true);
    CallLater(&ShopDetailBoxUI::Unshield, doubleTap);
}

void ShopDetailBoxUI::Unshield() { UIUtil::SetActive(go_Shield, false); }

void ShopDetailBoxUI::ApplyItemDesc() {
    auto item = ItemTBL::GetData(goods.itemTID);
    if (item && item->storageType == ItemStorageType::Period)
        UIUtil::SetText(txtItemDesc, Texts::timeBeginsWhenWorn, goods.goodsDescript);
    else
        UIUtil::SetText(txtItemDesc, goods.goodsDescript);
}

void ShopDetailBoxUI::ApplyBuyText() {
    const auto question = Manage::Utility::GetStringFormat(Texts::askToBuy, goods.goodsTitle);
    if (goods.isSoldOut())
        UIUtil::SetText(txt_Desc, Texts::noMoreOfIt);
    else if (goods.GetActiveTag(ShopTag::BONUSE))
        UIUtil::SetText(txt_Desc, Texts::lookOutForBonus, question);
    else
        UIUtil::SetText(txt_Desc, question);
}

void ShopDetailBoxUI::RefreshBuys(int index) {
    selectedBuyIndex = index;
    for (int i = 0; auto& buy : uiBuys) buy->SetSelect(i++ == index);
    uiItem->ShowOption(size_t(index));
}

void ShopDetailBoxUI::OnBuyOption(int index) {
    RefreshBuys(index);
    AppSound::PlayUISound(UIEffectSound::Select);
}

void ShopDetailBoxUI::OnClickBuy() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_R_SHOP_BUY(goods, selectedBuyIndex);
}

void ShopDetailBoxUI::OnClickProb() { Shop::Utility::ShowOdds(goods.itemTID); }

void ShopDetailBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Close();
}

void ShopDetailBoxUI::OnExpireItem(const GoodsData& expired) {
    MessageBoxUI::Open(MsgType::Ok, expired.dailyLimit > 0 ? Texts::shopHasNewDay : Texts::offerIsOver,
                       [](MsgID) { Close(); });
}
