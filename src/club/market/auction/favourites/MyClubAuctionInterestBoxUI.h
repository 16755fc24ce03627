#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class MyClubAuctionInterestSlotUI;
class RightSlideFrameUI;
class UnitScrollRectUI;

// The player's favourites by name: he looks for one of them or all, and lets them go.
class MyClubAuctionInterestBoxUI : public UIBase {
public:
    static constexpr int all = 0;

    static void Open(int selectedTID, Action<int> onSearch);  // with the card, or all
    static void Close();

    void Init() override;
    void OnBackKey() override { OnClose(); }

private:
    void Apply(int selected);
    void OnClickSlot(int cardTID);
    void OnClickSearch();
    void OnClose();

    Ref<RightSlideFrameUI> uiFrame;
    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<MyClubAuctionInterestSlotUI> uiAll;
    Ref<Button> button_Search;
    std::vector<Ref<MyClubAuctionInterestSlotUI>> lstItem;
    Action<int> onClickSell;
    int selectedTID = all;

    FIELDS(UIBase, uiFrame, uiScrollRect, uiAll, button_Search)
    METHODS(OnClickSearch, OnClose)
};
