#pragma once
#include "facts/shop/GoodsData.h"
#include "ui/UIBase.h"

class Button;
class ShopCommonSlotUI;
class ShopPriceUI;
class Text;

// The button of one option.
class ShopBuyUI : public UIBase {
public:
    void Apply(const GoodsData& goods, size_t index);
    void SetSelect(bool isSelected);

private:
    Ref<Button> button;
    Ref<SceneObject> go_Chosen;
    Ref<ShopPriceUI> uiPrice;
    Ref<Text> txtCount, txtBonus;

    FIELDS(UIBase, button, go_Chosen, uiPrice, txtCount, txtBonus)
};

// Where goods are bought: the player chooses how many, and pays.
class ShopDetailBoxUI : public UIBase {
public:
    static void Open(const GoodsData& goods);
    static void Close();

    void Init() override;
    void OnBackKey() override { Close(); }

private:
    void Apply(const GoodsData& shown);
    void ApplyItemDesc();
    void ApplyBuyText();
    void RefreshBuys(int index);
    void Unshield();
    void OnBuyOption(int index);
    void OnClickBuy();
    void OnClickProb();
    void OnClickClose();
    void OnExpireItem(const GoodsData&);

    Ref<ShopCommonSlotUI> uiItem;
    std::vector<Ref<ShopBuyUI>> uiBuys;
    Ref<Text> txtItemDesc, txt_Desc;
    Ref<Button> button_NoticeProb, button_Buy;
    Ref<SceneObject> go_Shield;  // takes the second half of a double tap on a tile, which might fall on Buy
    GoodsData goods;
    int selectedBuyIndex = 0;

    FIELDS(UIBase, uiItem, uiBuys, txtItemDesc, txt_Desc, button_NoticeProb, button_Buy, go_Shield)
    METHODS(OnBuyOption, OnClickBuy, OnClickProb, OnClickClose)
};
