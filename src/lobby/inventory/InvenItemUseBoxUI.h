#pragma once
#include "cards/items/ItemManager.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Button;
class Text;
class UnitItemUI;

// Asks how many of an item to use: one, up to five, or up to ten.
class InvenItemUseBoxUI : public UIBase {
public:
    using OnUse = Action<const Shared<ItemBase>&, int>;

    class CountItem : public Record {
    public:
        void Apply(int64_t owned);

        Ref<Button> button_Object;
        Ref<SceneObject> go_Selected;
        int minCount = 0, maxCount = 0;  // what he must own for it, and the most that it uses
        int count = 0;

        FIELDS(Record, button_Object, go_Selected, minCount, maxCount)
    };

    // It stays open for `onUse` to close. A pack that can be narrowed goes on to the filter box instead.
    static void Open(const Shared<ItemBase>& item, OnUse onUse);
    static void Close();

    void OnBackKey() override { SetActive(false); }

private:
    void Apply();
    void SelectUseCount(int no);
    void OnClickSelectUseCount(int no);
    void OnClickItemUse();
    void OnClickCancel();

    Ref<UnitItemUI> unit_Item;
    Ref<Text> label_ItemCount;
    std::vector<CountItem> ui_CountItems;
    Shared<ItemBase> itemBase;
    int useCount = 0;
    OnUse onUse;

    FIELDS(UIBase, unit_Item, label_ItemCount, ui_CountItems)
    METHODS(OnClickSelectUseCount, OnClickItemUse, OnClickCancel)
};
