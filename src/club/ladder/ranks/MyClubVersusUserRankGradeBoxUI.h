#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Text;
class Toggle;
class ToolTipUI;
class UnitItemUI;
class UnitScrollRectUI;

// A ladder's week: who leads it, who is near the player, and what each grade pays.
class MyClubVersusUserRankGradeBoxUI : public UIBase {
public:
    // The answers on both rankings must be there.
    static void OpenMyRank(MyClub::LadderInfo& ladder, const MyClub::LadderUserRank& best);
    static void OpenGrade(MyClub::LadderInfo& ladder);

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    enum class Page { Top, Near, Grades };

    static void Open(MyClub::LadderInfo& ladder, Page page, const MyClub::LadderUserRank& best);
    void TurnTo(Page next);
    void Refresh();
    void ShowOwn();
    void ShowTop();
    void ShowNear();
    void ShowRanks(const std::vector<MyClub::LadderUserRank::User>& users);
    void ShowGrades();

    void OnTabRank(bool on);
    void OnTabGrade(bool on);
    void OnTabTop(bool on);
    void OnTabMy(bool on);
    void OnClickStep(int step);
    void OnClickClose();
    void AskForPage(int page);

    MyClub::LadderInfo* ladderInfo = nullptr;  // the club's, so it outlives the box
    MyClub::LadderUserRank best;               // the page that was asked for last
    Page page = Page::Top;
    bool hasTurned = false;  // and sees the page from its start; news leave him where he reads

    Ref<Text> label_Title, label_Grade, label_Title_Value, label_Value, label_Page, label_Note;
    Ref<Image> sprite_Grade;
    Ref<UnitItemUI> uiReward;
    Ref<ToolTipUI> toolTipRc;
    Ref<SceneObject> go_RewardEmtpy, go_Info, go_Placement, uiRank, uiGrade, go_Pages, case_Empty, case_NoRank;
    Ref<Toggle> tab_Rank, tab_Grade, button_Top, button_My;
    Ref<Button> button_Prev, button_Next;
    Ref<UnitScrollRectUI> scroll_Rank, scroll_Grade;

    FIELDS(UIBase, label_Title, label_Grade, label_Title_Value, label_Value, label_Page, label_Note, sprite_Grade,
           uiReward, toolTipRc, go_RewardEmtpy, go_Info, go_Placement, uiRank, uiGrade, go_Pages, case_Empty,
           case_NoRank, tab_Rank, tab_Grade, button_Top, button_My, button_Prev, button_Next, scroll_Rank, scroll_Grade)
    METHODS(OnTabRank, OnTabGrade, OnTabTop, OnTabMy, OnClickStep, OnClickClose)
};
