#pragma once
#include <vector>

#include "facts/shop/DirectChargeData.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UnitScrollRectUI;

// The offers that the player has unlocked: a strip of all, and the chosen one large. It closes with the last.
class ShopConditionListBoxUI : public UIBase {
public:
    static Ref<ShopConditionListBoxUI> Open();

    void Init() override;
    void OnBackKey() override {}

private:
    void Refresh();  // the chosen one stays chosen
    void Apply();
    void Select(int index);
    void OnClickGoods();
    void OnClickClose() { SetActive(false); }

    Ref<UnitScrollRectUI> scroll_Shop;
    Ref<Image> uiImg_SellBG;
    Ref<Text> uiTxt_Time;
    std::vector<DirectChargeData> shopConditionList;
    int selected = 0;

    FIELDS(UIBase, scroll_Shop, uiImg_SellBG, uiTxt_Time)
    METHODS(OnClickGoods, OnClickClose)
};
