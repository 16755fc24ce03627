#include "lobby/shop/screens/ShopListUI.h"

#include "lobby/shop/screens/ShopCommonSlotUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/RollingScrollTrigger.h"
#include "ui/widgets/UnitLoopScrollUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ShopListUI)

void ShopListUI::Apply(const std::vector<GoodsData>& goods) {
    SetActive(!goods.empty());
    MakePages(CalcMaxPage(goods.size()));
    Fill(goods);
}

void ShopListUI::Refresh(const std::vector<GoodsData>& goods) {
    if (CalcMaxPage(goods.size()) != CalcMaxPage(slots.size())) return Apply(goods);
    Fill(goods);
}

void ShopListUI::MakePages(int pages) {
    slots.clear();
    uiScrollRect->RemoveAll();
    uiRollingPage->ClearPage();
    uiRollingPage->Init_Add(pages);
    for (int i = 0; i < pages; ++i) {
        auto page = uiScrollRect->AddItem();
        if (auto several = page->Get<ShopSubSlotListUI>())
            slots.insert(slots.end(), several->uiSlots.begin(), several->uiSlots.end());
        else
            slots.push_back(page->Get<ShopCommonSlotUI>());
        uiRollingPage->Add(i, page->Get<UnitLoopScrollItem>());
    }
    uiRollingPage->Init();
    uiRollingPage->Apply();
    uiScrollRect->SetEnable(pages > 1);
    UIUtil::SetActive(go_Pagination, pages > 1);
}

void ShopListUI::Fill(const std::vector<GoodsData>& goods) {
    for (size_t i = 0; i < slots.size(); ++i) {
        slots[i]->onClickBuy = onClickBuy;
        slots[i]->onExpireItem = onExpireItem;
        slots[i]->Apply(i < goods.size() ? &goods[i] : nullptr);
    }
}

void ShopListUI::OnClickPrevious() { uiLoopScroll->PreviousScreen(); }
void ShopListUI::OnClickNext() { uiLoopScroll->NextScreen(); }
