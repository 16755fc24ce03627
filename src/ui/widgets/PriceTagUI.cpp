/*
 * Shows a price as an icon and an amount; below 1, so for zero and negative amounts alike, the
 * icon is hidden and the word for free is shown.
 */
#include "ui/widgets/PriceTagUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"

COMPONENT(PriceTagUI)

void PriceTagUI::Apply(MoneyType type, int64_t amount) {
    using namespace Manage::Utility;
    const bool isFree = amount < 1;
    UIUtil::SetActive(image_MoneyIcon, !isFree);
    if (!isFree) SetMoneyIcon(image_MoneyIcon, type);
    UIUtil::SetText(text_MoneyValue, isFree ? GetString(Texts::priceFree) : GetMoneyText(amount));
}
