#include "lobby/shop/screens/ShopBoxUI.h"

#include "facts/club/MyClubManager.h"
#include "facts/shop/ShopKindTBL.h"
#include "facts/shop/ShopManager.h"
#include "facts/shop/ShopTables.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "lobby/shop/screens/ShopDetailBoxUI.h"
#include "lobby/shop/screens/ShopPageUI.h"
#include "platform/sdk/TPSDK.h"
#include "protocol/shop/Shop.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ShopScreens.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/frames/TabFrameUI.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(ShopBoxUI)
POPUP(ShopBoxUI, 150, Popup::Page, 899, UIResc(1011))

static const bool shopMoves = AppMove::AddPopup(UI::ShopBoxUI, ShopBoxUI::Open);

void ShopBox::SetInfo::Set(int kind, int category) {
    constexpr int firstOfAll = 11;
    prevKind = std::exchange(shopKind, std::max(kind, 1));
    auto first = ShopCategoryTBL::GetFirstData(shopKind);
    prevCategory = std::exchange(shopCategory, category ? category : first ? first->TID : firstOfAll);
}

bool ShopBox::SetInfo::OnCheckRefresh(size_t count) {
    const bool isOther = count != shownCount || shopKind != prevKind || shopCategory != prevCategory;
    shownCount = count;
    return isOther;
}

Ref<ShopBoxUI> ShopBoxUI::Box() { return MainUI::GetUI<ShopBoxUI>(UI::ShopBoxUI); }

void ShopBoxUI::Open(int kind, int category) {
    if (MainUI::IsActiveUI(UI::ShopBoxUI)) return;
    auto box = MainUI::Open<ShopBoxUI>(UI::ShopBoxUI, false);
    if (!box) return;
    box->setInfo.Set(kind, category);
    box->isOpening = true;
    Net::GProtocol::OnSend_R_SHOP_LIST(box->setInfo.shopKind);
}

void ShopBoxUI::Active() {
    if (auto box = Box(); box && !box->isActive() && box->isOpening) box->Apply();
}

void ShopBoxUI::RefreshList() {
    if (auto box = Box(); box && box->isActive()) box->OnRefreshList();
}

void ShopBoxUI::Init() {
    Follow(this, &ShopBoxUI::Refresh, ShopManager::changed);
    uiPage->Connect(ShopDetailBoxUI::Open, Bind(this, [this](const GoodsData&) { isSendRefresh = true; }));
    auto icon = [](const std::string& name) { return Assets::Load<Sprite>("Shop/" + name); };
    std::vector kinds(ShopKindTBL::GetDatas().begin(), ShopKindTBL::GetDatas().end());
    std::ranges::stable_sort(kinds, {}, &ShopKindData::orderNo);
    tabFrameUI->Init();
    for (int main = 0; const ShopKindData& kind : kinds) {
        tabFrameUI->SetTab(main, {.title = kind.name,
                                  .icon = icon(kind.rescName),
                                  .index = kind.kindTID,
                                  .onClickIndex = Bind(this, &ShopBoxUI::OnChangeMainCategory)});
        for (int sub = 0; const ShopCategoryData& category : ShopCategoryTBL::GetDatas(kind.kindTID))
            tabFrameUI->SetTab(main, sub++,
                               {.title = category.name,
                                .icon = icon(category.rescName),
                                .index = category.TID,
                                .onClickIndex = Bind(this, &ShopBoxUI::OnChangeSubCategory)});
        ++main;
    }
    tabFrameUI->Apply();
}

void ShopBoxUI::Apply() {
    TPSDK::ShowBanner("shop");
    SetActive(true);
    MainTopUI::SavePrevInfo();
    MainTopUI::Active(Texts::titleShop, Bind(this, &ShopBoxUI::ClosePopup), Bind(this, &ShopBoxUI::ClosePopup));
    MainTopUI::DisableShop();
    tabFrameUI->SelectTabByIndex(setInfo.shopKind, setInfo.shopCategory);
    isOpening = false;
}

void ShopBoxUI::Refresh() {
    ApplyScroll();
    tabFrameUI->Refresh();
}

std::vector<GoodsData> ShopBoxUI::GoodsOfShelf() const {
    auto goods = ShopManager::Inst().goodsList[setInfo.shopKind];
    if (auto kind = ShopKindTBL::GetData(setInfo.shopKind); kind && kind->isHotKind) return goods;
    std::erase_if(goods, [&](auto& each) { return !each.isMainGoods && each.subCategory != setInfo.shopCategory; });
    return goods;
}

void ShopBoxUI::ApplyScroll() {
    constexpr int forClubs = 3;
    const bool lacksClub = setInfo.shopKind == forClubs && !DataCenter::Inst::myClubMgr->isCreate();
    const auto goods = lacksClub ? std::vector<GoodsData>() : GoodsOfShelf();
    UIUtil::SetActive(go_EmptyGroup, goods.empty());
    UIUtil::SetText(text_Empty, lacksClub ? Texts::shopNeedsClub : Texts::thisShelfIsEmptyToday);
    uiPage->SetActive(!goods.empty());
    if (goods.empty()) return;
    if (setInfo.OnCheckRefresh(goods.size()))
        uiPage->Apply(goods, setInfo.shopKind, setInfo.shopCategory);
    else
        uiPage->Refresh(goods, setInfo.shopKind, setInfo.shopCategory);
}

void ShopBoxUI::OnChangeMainCategory(int shopKind) {
    if (isOpening) return;
    setInfo.Set(shopKind, 0);
    Net::GProtocol::OnSend_R_SHOP_LIST(shopKind);
}

void ShopBoxUI::OnChangeSubCategory(int shopCategory) {
    setInfo.Set(setInfo.shopKind, shopCategory);
    if (!isOpening) Refresh();
}

void ShopBoxUI::OnRefreshList() {
    setInfo.Set(setInfo.shopKind, setInfo.shopCategory);
    Net::GProtocol::OnSend_R_SHOP_LIST(setInfo.shopKind);
}

void ShopBoxUI::OnLateFrame() {
    if (isSendRefresh) {
        isSendRefresh = false;
        OnRefreshList();
    }
}

void ShopBoxUI::ClosePopup() {
    if (!isActive()) return;
    MainTopUI::LoadPrevInfo();
    RefreshUI::Refresh(RefreshKey::UserInfo);
    RefreshUI::Refresh(RefreshKey::GetMyClubPoint);
    SetActive(false);
    setInfo.shownCount = 0;
}
