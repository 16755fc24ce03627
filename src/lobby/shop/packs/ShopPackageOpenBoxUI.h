#pragma once
#include "protocol/shop/Inventory.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// Shows what a package gave.
class ShopPackageOpenBoxUI : public UIBase {
public:
    static Ref<ShopPackageOpenBoxUI> Open(const Net::ItemUseResult& used);
    static void Close();
    // Items as they came; behind them all gold, all gems and all medals as one entry each.
    static ItemUnits Filtering(const ItemUnits& items);

    void OnBackKey() override { OnClickClose(); }

private:
    void SetList(const ItemUnits& items);
    void SetDesc(int useItemTID, const ItemUnits& items);
    void OnClickClose();

    std::vector<Ref<UnitItemUI>> uiItems;
    Ref<Text> label_Desc;
    Ref<SceneObject> rt_ItemLayOut;

    FIELDS(UIBase, uiItems, label_Desc, rt_ItemLayOut)
    METHODS(OnClickClose)
};
