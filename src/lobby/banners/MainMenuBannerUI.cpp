#include "lobby/banners/MainMenuBannerUI.h"

#include "foundation/resources/AssetManager.h"
#include "platform/banners/BannerManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"
#include "ui/widgets/PaginationParentUI.h"
#include "ui/widgets/UnitLoopScrollUI.h"

COMPONENT(MainMenuBannerUI)
COMPONENT(MainMenuBannerItemUI)

void MainMenuBannerUI::Init() {
    if (!unitLoopScroll) return;
    unitLoopScroll->onChangingItem.RemoveAll();
    unitLoopScroll->onChangingItem.Add(Bind(this, &MainMenuBannerUI::OnChangeItem));
}

void MainMenuBannerUI::Apply() {
    int count = BannerManager::Inst().Count();
    SetActive(count > 0);
    if (count == 0 || !unitLoopScroll) return;
    marks = count > 1 ? PaginationParentUI::Make(paginationPool, paginationGroup, count) : nullptr;
    unitLoopScroll->SetAnimation(count > 1);
    unitLoopScroll->Apply(count);
    curBannerIdx = 0;
}

void MainMenuBannerUI::OnChangeItem(int index) {
    const bool isOther = index != curBannerIdx;
    curBannerIdx = index;
    if (isOther && marks) marks->Select(index);
}

void MainMenuBannerItemUI::Apply(int index) {
    UnitLoopScrollItem::Apply(index);
    auto* banner = BannerManager::Inst().Get(index);
    auto picture = banner && !banner->rescName.empty() ? AssetManager::LoadAssetRes<Sprite>("Banner", banner->rescName)
                                                       : Shared<Sprite>();
    SetActive(bool(picture));
    UIUtil::SetImage(image_Banner, picture);
}
