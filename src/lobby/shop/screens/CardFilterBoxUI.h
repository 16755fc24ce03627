#pragma once
#include "cards/rules/FilterManager.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Dropdown;
class PriceTagUI;
class Text;
class UnitItemUI;

// Lets the player narrow what a pack may hold before he opens it.
class CardFilterBoxUI : public UIBase {
public:
    // One thing to choose, and its price.
    class FilterUI : public Record {
    public:
        // Offers only what there are cards of; -1 is any.
        void Apply(const FilterManager& filter, const FilterData* data, const Action<FilterKind, int>& onChoose);

        Ref<SceneObject> obj_this;
        Ref<Dropdown> obj_Dropdown;
        Ref<PriceTagUI> price;

        FIELDS(Record, obj_this, obj_Dropdown, price)
    };

    static bool HasChoices(int itemTID);  // of a pack
    static Ref<CardFilterBoxUI> Open(int itemUID, int useCount, bool isShopOpen);
    static void Close();

    void OnBackKey() override { Close(); }

    Action<> onAnswer;  // by one of its buttons, whatever it is. Each opening forgets it

private:
    void Apply(int uid, int count, bool isFromShop);
    void ApplyItem();
    void ApplyTotal();
    void ApplyChoices(std::optional<FilterKind> except = {});
    void OnChoose(FilterKind kind, int choice);
    void OnClickOK();
    void OnClickClose();

    Ref<UnitItemUI> ui_Item;
    Ref<Text> txt_Count, txt_Check;
    std::vector<FilterUI> obj_Filters;
    std::vector<Ref<PriceTagUI>> totals;  // one for each kind of money that the choices cost
    FilterManager filter;
    int itemUID = 0, useCount = 0;
    bool isShopOpen = false;

    FIELDS(UIBase, ui_Item, txt_Count, txt_Check, obj_Filters, totals)
    METHODS(OnClickOK, OnClickClose)
};
