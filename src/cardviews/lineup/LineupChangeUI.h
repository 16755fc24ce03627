/*
 * Puts a possible trade before the player and reports how it ended. It keeps its own copy of the
 * ChangeInfo, whose cards and callbacks the buttons use after Open has returned.
 */
#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class Button;
class LineupChangeCardUI;
class LineupChangeCompareUI;

// Two cards side by side, before they trade places. It decides nothing: its owner swaps them or refuses, and closes it.
class LineupChangeUI : public UIBase {
public:
    using SetInfo = LineupUI::ChangeInfo;

    static Ref<LineupChangeUI> Open(const SetInfo& info);
    static void Close(bool isChanged);
    // The back key counts as no change, but the owner's onRefresh still runs.
    void OnBackKey() override { ClosePopup(false); }

private:
    void Apply(const SetInfo& info);
    void ShowDetail(bool value);
    void ClosePopup(bool isChanged);
    void Ask(const LineupUI::OnChangePlayer& swap);
    void OnClickChangePlayer() { Ask(mSetInfo.onSwapPlayer); }
    // Differs from the button above in the owner's callback; the cards and rosters sent are the
    // same.
    void OnClickChangePosition() { Ask(mSetInfo.onSwapPosition); }
    void OnClickDetail();
    void OnClickClose();

    Ref<LineupChangeCardUI> leftPlayer, rightPlayer;
    Ref<LineupChangeCompareUI> compareUI;
    Ref<Button> btnPosChange, btnDetail;
    SetInfo mSetInfo;
    bool isDetail = false;

    FIELDS(UIBase, leftPlayer, rightPlayer, compareUI, btnPosChange, btnDetail)
    METHODS(OnClickChangePlayer, OnClickChangePosition, OnClickDetail, OnClickClose)
};
