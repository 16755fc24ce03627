#pragma once
#include "ui/UIBase.h"

class HeadCoachPriceUI;
class PopupFrameUI;
class Text;

// Asks how the draw of a candidate is paid.
class MyClubHeadCoachRecruitBoxUI : public UIBase {
public:
    // With the row of the price and the number of the tickets, or 0.
    static void Open(Action<int, int> onClickRecruit, bool useGradeHolding);
    static void ClosePopup();

    void OnBackKey() override { SetActive(false); }

private:
    void Apply(bool useGradeHolding);
    void ShowOdds();
    void OnClickRecruit();
    void OnClickClose() { SetActive(false); }

    Ref<PopupFrameUI> popupFrameUI;
    Ref<HeadCoachPriceUI> payCostUI, holdCostUI, ticketCostUI;
    Ref<Text> text_Desc, text_Odds;
    Action<int, int> onClickRecruit;

    FIELDS(UIBase, popupFrameUI, payCostUI, holdCostUI, ticketCostUI, text_Desc, text_Odds)
    METHODS(OnClickRecruit, OnClickClose)
};
