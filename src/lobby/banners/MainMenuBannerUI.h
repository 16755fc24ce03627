#pragma once
#include "ui/UIBase.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Image;
class PaginationParentUI;
class UnitLoopScrollUI;

// The platform's banners. They take the place of the shop's when it has none.
class MainMenuBannerUI : public UIBase {
public:
    void Init() override;
    void Apply();

private:
    void OnChangeItem(int index);

    Ref<UnitLoopScrollUI> unitLoopScroll;
    Ref<PaginationParentUI> paginationPool, marks;
    Ref<SceneObject> paginationGroup;
    int curBannerIdx = -1;

    FIELDS(UIBase, unitLoopScroll, paginationPool, paginationGroup)
};

// One of them. Without its picture it isn't there.
class MainMenuBannerItemUI : public UnitLoopScrollItem {
public:
    void Apply(int index) override;

private:
    Ref<Image> image_Banner;

    FIELDS(UnitLoopScrollItem, image_Banner)
};
