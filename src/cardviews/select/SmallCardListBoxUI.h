#pragma once
#include <array>
#include <functional>

#include "cards/PlayerBaseList.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Dropdown;
class PlayerCard_Normal;
class PopupFrameUI;
class Text;
class UnitScrollRectUI;

// A row of the list.
class SmallCardListBoxItemUI : public UIBase {
public:
    static constexpr size_t cardsInRow = 8;

    std::array<Ref<PlayerCard_Normal>, cardsInRow> cardUIs;
    int index = 0;  // of the row that it shows now

    FIELDS(UIBase, cardUIs)
};

// Lets the player pick one or more of the cards that its opener offers.
class SmallCardListBoxUI : public UIBase {
public:
    static constexpr int sortByCondition = 9;  // the other sorts are those of every list of cards

    // Why a card can't be taken, as string ids: the word across it, and what is said to who takes it nevertheless.
    struct Obstacle {
        int wordNo = 0, msgNo = 0;
    };

    struct SetInfo {
        int titleNo = 0, okNo = 0, errorTitleNo = 0, errorMsgNo = 0, countMsgNo = 0, emptyMsgNo = 0;  // string ids
        int selectCount = 0;                                                                          // at most
        int currentFilter = 0;  // a LineupUI::InvenFilter
        int currentSort = 0;
        std::string okMgs;     // without an okNo
        std::string errorMsg;  // when the pick is full, in place of errorMsgNo
        std::string descMsg;   // stands where filter and sort would
        bool isCountView = true;
        bool isSortDesc = false;
        bool isSelMove = false;  // when the pick is full, a new card takes the place of the last one
        bool isUseFilter = true;
        bool isMyPlayer = false;     // else the filter also keeps out what can't be traded
        bool isLessCounting = true;  // counts what is still to pick
        PlayerList lstPlayerBase;
        PlayerList selectList;  // as they were picked
        Action<const PlayerList&> onOk;
        std::function<bool(const Shared<PlayerBase>&)> onIsSelectable;
        std::function<Obstacle(const PlayerBase&)> whatForbids;  // what can't be handed over is refused on OK
        Action<> onClose;

        enum class Pick { Taken, PutBack, Vetoed, Full };
        Pick Tap(const Shared<PlayerBase>& card);
        bool IsPicked(const PlayerBase& card) const;
        Obstacle ObstacleTo(const PlayerBase& card) const { return whatForbids ? whatForbids(card) : Obstacle(); }
        PlayerList Listed() const;  // filtered and in order
    };

    static Ref<SmallCardListBoxUI> Open(SetInfo setInfo);
    static void Close();

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void Apply();
    void ApplySort();
    void ApplyScroll();
    void FillRow(SmallCardListBoxItemUI& row, int index);
    void RefreshRows();
    void ApplyCount();

    void OnLifted(const Shared<PlayerBase>& card);
    void OnCardSelect(const Shared<PlayerBase>& card);
    void OnLongClickCard(const Shared<PlayerBase>& card);
    void OnClickFilter(int index);
    void OnClickSort(int index);
    void OnClickOK();
    void ClosePopup();

    SetInfo setInfo;
    PlayerList scrollList;
    std::vector<int> sortKeys;  // of the dropdown's options
    bool isFilling = false;     // what the dropdowns say then isn't the player's choice

    Ref<PopupFrameUI> frameUI;
    Ref<UnitScrollRectUI> unitScroll;
    Ref<SceneObject> go_FilterAndSort, go_Empty;
    Ref<Dropdown> dropdown_Filter, dropdown_Srot;
    Ref<Text> txtCount, txtEmpty, txtDesc;
    Ref<Button> button_Select;

    FIELDS(UIBase, frameUI, unitScroll, go_FilterAndSort, go_Empty, dropdown_Filter, dropdown_Srot, txtCount, txtEmpty,
           txtDesc, button_Select)
    METHODS(OnClickFilter, OnClickSort, OnClickOK, ClosePopup)
};
