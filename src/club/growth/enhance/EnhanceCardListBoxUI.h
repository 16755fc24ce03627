#pragma once
#include "cards/PlayerBaseList.h"
#include "ui/UIBase.h"

class Button;
class Dropdown;
class InvenLineupCardSetUI;
class PopupFrameUI;
class Roster;
class Text;
class UILabel;
class UnitScrollRectUI;

// Lets the player pick one of some cards of his club.
class EnhanceCardListBoxUI : public UIBase {
public:
    struct SetInfo {
        PlayerList GetShownCards() const;  // filtered, the best first

        int titleNo = 0, okNo = 0, countMsgNo = 0, emptyMsgNo = 0, tooltipMsgNo = 0;
        int selectCount = 1;
        int currentFilter = 0, maxFilterCount = 0;  // all, inventory, lineup, farm
        std::string okMgs;                          // without an okNo
        std::string descMsg;                        // in place of the filter
        bool isCountView = true, isUseFilter = true;
        bool isLessCounting = true;   // the count says how many are still to pick
        bool isExpectFilter = false;  // only the first two filters are known
        PlayerList lstPlayerBase;
        Shared<PlayerBase> selectPlayer;
        Shared<Roster> roster;
        Action<Shared<PlayerBase>> onOk;
        Action<> onClose;
    };

    static Ref<EnhanceCardListBoxUI> Open(SetInfo setInfo);
    static void Close();

    void OnBackKey() override { ClosePopup(); }

private:
    void Apply();
    void ApplyList();
    void ApplyPick();
    PlayerList picked() const;
    std::string GetFilterName(int index) const;
    void UpdateItems(InvenLineupCardSetUI& row, int index);
    void OnCardSelect(const Shared<PlayerBase>& card);
    void OnClickFilter(int index);
    void OnClickOK();
    void ClosePopup();

    SetInfo setInfo;
    PlayerList scrollList;
    Ref<PopupFrameUI> frameUI;
    Ref<UnitScrollRectUI> unitScroll;
    Ref<Dropdown> dropdown_Filter;
    Ref<SceneObject> go_Empty;
    Ref<UILabel> txtCount;
    Ref<Text> txtEmpty, txtDesc, txtTooltip;
    Ref<Button> button_Select;

    FIELDS(UIBase, frameUI, unitScroll, dropdown_Filter, go_Empty, txtCount, txtEmpty, txtDesc, txtTooltip,
           button_Select)
    METHODS(OnClickFilter, OnClickOK, ClosePopup)
};
