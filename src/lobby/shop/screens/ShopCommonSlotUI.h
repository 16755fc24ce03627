#pragma once
#include "facts/shop/GoodsData.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Graphic;
class ShopPriceUI;
class ShopTagUI;
class Text;
class UnitItemUI;

// A tile of the shop, large or small. It counts down while its goods are on a timer.
class ShopCommonSlotUI : public UnitLoopScrollItem {
public:
    using UnitLoopScrollItem::Apply;
    void Apply(const GoodsData* shown);  // none: an empty shelf
    void ShowOption(size_t index);       // its price and its bonus

    Action<const GoodsData&> onClickBuy, onExpireItem;

protected:
    void OnFrame() override;

private:
    void SetItem();
    void SetPrice(size_t index);
    void SetTags();
    void SetLimit();
    void SetBonus();
    void Refresh_Bonus(const ItemUnitEx& bonus);
    void SetTimer();
    bool isCountingDown() const { return goods.GetActiveTag(ShopTag::LIMITE) && goods.isOnTimer; }
    void OnClickBuy();

    Ref<SceneObject> go_Item, go_Empty, go_Bonus, go_SoldOut;
    Ref<UnitItemUI> uiItem;
    Ref<Graphic> image_Stage;
    Ref<ShopPriceUI> uiPrice;
    std::vector<Ref<ShopTagUI>> uiTags;  // by ShopTag
    Ref<Text> label_Title, label_Amount, label_LimiteTime, label_LimiteCount, label_Bonus;
    GoodsData goods;
    int shownSeconds = -1;

    FIELDS(UnitLoopScrollItem, go_Item, go_Empty, go_Bonus, go_SoldOut, uiItem, image_Stage, uiPrice, uiTags,
           label_Title, label_Amount, label_LimiteTime, label_LimiteCount, label_Bonus)
    METHODS(OnClickBuy)
};

// A page of small tiles.
class ShopSubSlotListUI : public UnitLoopScrollItem {
public:
    std::vector<Ref<ShopCommonSlotUI>> uiSlots;

    FIELDS(UnitLoopScrollItem, uiSlots)
};
