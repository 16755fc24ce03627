#include "lobby/shop/offers/ShopConditionListItemUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "texts/Offers.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(ShopConditionListItemUI)

void ShopConditionListItemUI::Apply(const DirectChargeData& offer, Action<> newOnChosen) {
    remainTimer = offer.remainTimer;
    onChosen = std::move(newOnChosen);
    UIUtil::SetText(uiTxt_Name, offer.name);
}

void ShopConditionListItemUI::Select(bool on) {
    UIUtil::SetActive(go_Chosen, on);
    uiTxt_Name->SetColorOption(on ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    UIUtil::SetText(uiTxt_Desc, on ? Texts::chosenOfferTimeLeft : Texts::offerTimeLeft,
                    Manage::Utility::ToExpireTimerString(remainTimer));
}
