#pragma once
#include "ui/widgets/PriceTagUI.h"

namespace Shop {
struct BuyOption;
}

// What an option costs. In a sale the old price stands before it, struck out.
class ShopPriceUI : public PriceTagUI {
public:
    void Apply(MoneyType type, const Shop::BuyOption& option);

private:
    Ref<Text> label_OriginalPrice;

    FIELDS(PriceTagUI, label_OriginalPrice)
};
