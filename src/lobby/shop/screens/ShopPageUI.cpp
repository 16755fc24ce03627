#include "lobby/shop/screens/ShopPageUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/shop/ShopManager.h"
#include "lobby/shop/screens/ShopListUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ShopPageUI)

static std::vector<GoodsData> InOrder(const std::vector<GoodsData>& lst, int subCategory, bool isMain) {
    auto goods = ShopManager::Filtering(lst, subCategory, isMain);
    std::ranges::stable_sort(goods, {}, isMain ? &GoodsData::mainOrder : &GoodsData::order);
    return goods;
}

void ShopPageUI::Connect(const Action<const GoodsData&>& onClickBuy, const Action<const GoodsData&>& onExpireItem) {
    Follow(this, &ShopPageUI::ShowStamps, UserInfo::moneyChanged);
    for (auto& list : {uiMainList, uiSubList}) {
        list->onClickBuy = onClickBuy;
        list->onExpireItem = onExpireItem;
    }
}

void ShopPageUI::Apply(const std::vector<GoodsData>& lst, int kindTID, int subCategory) {
    uiMainList->Apply(InOrder(lst, subCategory, true));
    uiSubList->Apply(InOrder(lst, subCategory, false));
    SetMoney(kindTID);
}

void ShopPageUI::Refresh(const std::vector<GoodsData>& lst, int kindTID, int subCategory) {
    uiMainList->Refresh(InOrder(lst, subCategory, true));
    uiSubList->Refresh(InOrder(lst, subCategory, false));
    SetMoney(kindTID);
}

// The top bar shows gold and gems, but no stamps.
void ShopPageUI::SetMoney(int kindTID) {
    constexpr int takesStamps = 4;
    UIUtil::SetActive(go_Money, kindTID == takesStamps);
    ShowStamps();
}

void ShopPageUI::ShowStamps() {
    const int64_t stamps = UserInfo::Inst().accountMoney.GetValue(MoneyType::Mileage);
    UIUtil::SetText(label_Money, Manage::Utility::GetMoneyValue(MoneyType::Mileage, stamps));
}
