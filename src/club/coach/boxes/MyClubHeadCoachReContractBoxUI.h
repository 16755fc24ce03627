#pragma once
#include "ui/UIBase.h"

class DropdownEx;
class HeadCoachPriceUI;
class Text;

// Asks for how long the head coach stays on, and how that is paid.
class MyClubHeadCoachReContractBoxUI : public UIBase {
public:
    static void Open(Action<int, int> onAction);  // with the row of the price and the number of the tickets, or 0
    static void Close();

    void OnBackKey() override { SetActive(false); }

private:
    void SetPayments();
    void Refresh();
    void OnClickReContract();
    void OnClickClose() { SetActive(false); }

    std::vector<Ref<HeadCoachPriceUI>> ui_ReContracts;
    Ref<DropdownEx> dropdown_Select_Cost;
    Ref<Text> text_Desc;
    Action<int, int> onAction;

    FIELDS(UIBase, ui_ReContracts, dropdown_Select_Cost, text_Desc)
    METHODS(Refresh, OnClickReContract, OnClickClose)
};
