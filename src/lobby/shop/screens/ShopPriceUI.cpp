#include "lobby/shop/screens/ShopPriceUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/shop/GoodsData.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ShopPriceUI)

void ShopPriceUI::Apply(MoneyType type, const Shop::BuyOption& option) {
    PriceTagUI::Apply(type, option.isDiscount() ? option.priceDiscount : option.priceOriginal);
    UIUtil::SetActive(label_OriginalPrice, option.isDiscount());
    UIUtil::SetText(label_OriginalPrice, Manage::Utility::GetNumberString(option.priceOriginal));
}
