#pragma once
#include "facts/shop/GoodsData.h"
#include "ui/UIBase.h"

class ShopListUI;
class Text;

// The goods of one shelf: the main ones in large tiles, beside them pages of small ones.
class ShopPageUI : public UIBase {
public:
    void Connect(const Action<const GoodsData&>& onClickBuy, const Action<const GoodsData&>& onExpireItem);
    void Apply(const std::vector<GoodsData>& lst, int kindTID, int subCategory);    // anew
    void Refresh(const std::vector<GoodsData>& lst, int kindTID, int subCategory);  // in the tiles that are there

private:
    void SetMoney(int kindTID);
    void ShowStamps();

    Ref<ShopListUI> uiMainList, uiSubList;
    Ref<SceneObject> go_Money;
    Ref<Text> label_Money;

    FIELDS(UIBase, uiMainList, uiSubList, go_Money, label_Money)
};
