#pragma once
#include "facts/shop/GoodsData.h"
#include "ui/UIBase.h"

class RollingScrollTrigger;
class ShopCommonSlotUI;
class UnitLoopScrollUI;
class UnitScrollRectUI;

// Pages of tiles in a ring. A page is one large tile or several small ones, as its template says.
class ShopListUI : public UIBase {
public:
    void Apply(const std::vector<GoodsData>& goods);    // from the first page
    void Refresh(const std::vector<GoodsData>& goods);  // on the page where it stands

    Action<const GoodsData&> onClickBuy, onExpireItem;

private:
    int CalcMaxPage(size_t count) const { return (int(count) + pageSize - 1) / pageSize; }
    void MakePages(int pages);
    void Fill(const std::vector<GoodsData>& goods);
    void OnClickPrevious();
    void OnClickNext();

    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<RollingScrollTrigger> uiRollingPage;
    Ref<UnitLoopScrollUI> uiLoopScroll;
    Ref<SceneObject> go_Pagination;
    int pageSize = 1;
    std::vector<Ref<ShopCommonSlotUI>> slots;

    FIELDS(UIBase, uiScrollRect, uiRollingPage, uiLoopScroll, go_Pagination, pageSize)
    METHODS(OnClickPrevious, OnClickNext)
};
