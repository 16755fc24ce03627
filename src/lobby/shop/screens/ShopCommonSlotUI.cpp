#include "lobby/shop/screens/ShopCommonSlotUI.h"

#include "cards/items/ItemRules.h"
#include "cards/items/ItemUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/shop/ShopTables.h"
#include "lobby/shop/screens/ShopPriceUI.h"
#include "lobby/shop/screens/ShopTagUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ShopScreens.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ShopCommonSlotUI)
COMPONENT(ShopSubSlotListUI)

void ShopCommonSlotUI::Apply(const GoodsData* shown) {
    goods = shown ? *shown : GoodsData();
    UIUtil::SetActive(go_Item, shown);
    UIUtil::SetActive(go_Empty, !shown);
    if (!shown) return;
    go_Item->name = Format("Goods{0}", goods.shopUID);
    UIUtil::SetActive(go_SoldOut, goods.GetActiveTag(ShopTag::LIMITE) && goods.isSoldOut());
    SetItem();
    SetPrice(0);
    SetTags();
    SetLimit();
    SetBonus();
}

void ShopCommonSlotUI::SetItem() {
    // The odds follow in further lines, for which only the detail box has room.
    uiItem->Apply(goods.itemTID, goods.goodsTitle, goods.goodsDescript.substr(0, goods.goodsDescript.find('\n')));
    UIUtil::SetText(label_Title, goods.mainTitle);
    if (auto category = ShopCategoryTBL::GetData(goods.subCategory)) UIUtil::SetColor(image_Stage, category->colorID);
}

void ShopCommonSlotUI::ShowOption(size_t index) {
    SetPrice(index);
    Refresh_Bonus(index < goods.buyOptions.size() ? goods.buyOptions[index].bonusItem : ItemUnitEx());
}

void ShopCommonSlotUI::SetPrice(size_t index) {
    uiPrice->SetActive(index < goods.buyOptions.size());
    UIUtil::SetText(label_Amount, "");
    if (index >= goods.buyOptions.size()) return;
    auto& option = goods.buyOptions[index];
    uiPrice->Apply(goods.moneyType, option);
    if (option.itemCount > 1)
        UIUtil::SetText(label_Amount, Items::Utility::GetItemCountByEffectType(goods.ItemOf(option), option.itemCount));
}

void ShopCommonSlotUI::SetTags() {
    for (int tag = 0; auto& badge : uiTags) {
        badge->Apply(goods.GetActiveTag(ShopTag(tag)) ? tag + 1 : 0);
        ++tag;
    }
}

void ShopCommonSlotUI::SetLimit() {
    const bool isPersonal = goods.personalLimit > 0;
    UIUtil::SetActive(label_LimiteCount, goods.GetActiveTag(ShopTag::LIMITE) && (isPersonal || goods.dailyLimit > 0));
    UIUtil::SetText(label_LimiteCount, Texts::boughtOfAll, isPersonal ? goods.personalBuy : goods.dailyBuy,
                    isPersonal ? goods.personalLimit : goods.dailyLimit);
    UIUtil::SetActive(label_LimiteTime, isCountingDown());
    shownSeconds = -1;
    if (isCountingDown()) SetTimer();
}

// The price is that of the first option. A bonus that only a later one has tells how many to buy for it.
void ShopCommonSlotUI::SetBonus() {
    auto option = std::ranges::find_if(goods.buyOptions, [](auto& each) { return each.bonusItem.isValid(); });
    const bool hasBonus = goods.GetActiveTag(ShopTag::BONUSE) && option != goods.buyOptions.end();
    Refresh_Bonus(hasBonus ? option->bonusItem : ItemUnitEx());
    if (!hasBonus || option == goods.buyOptions.begin()) return;
    UIUtil::SetText(label_Bonus, Texts::bonusForMore, option->itemCount,
                    Items::Utility::GetItemNameWithCount(option->bonusItem.itemTID, option->bonusItem.itemCount));
}

void ShopCommonSlotUI::Refresh_Bonus(const ItemUnitEx& bonus) {
    UIUtil::SetActive(go_Bonus, bonus.isValid());
    if (bonus.isValid())
        UIUtil::SetText(label_Bonus, Texts::bonusOf,
                        Items::Utility::GetItemNameWithCount(bonus.itemTID, bonus.itemCount));
}

void ShopCommonSlotUI::SetTimer() {
    const int seconds = int(goods.remainTimer.totalSeconds());
    if (shownSeconds == seconds) return;
    shownSeconds = seconds;
    UIUtil::SetText(label_LimiteTime, goods.dailyLimit < 1 ? Texts::goodsLeft : Texts::goodsLeftToday,
                    Manage::Utility::ToExpireTimerString(goods.remainTimer));
}

void ShopCommonSlotUI::OnFrame() {
    if (!isCountingDown()) return;
    SetTimer();
    if (!goods.remainTimer.isExpire()) return;
    goods.SetActiveTag(ShopTag::LIMITE, false);
    if (onExpireItem) onExpireItem(goods);
}

void ShopCommonSlotUI::OnClickBuy() {
    if (!onClickBuy) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickBuy(goods);
}
