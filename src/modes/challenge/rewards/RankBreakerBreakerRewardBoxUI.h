#pragma once
#include "facts/challenge/Season.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
class Toggle;
class UnitItemUI;
class UnitScrollRectUI;

// The challengers of a day: who has done most for its goal, where the player stands, and what each rank pays.
class RankBreakerBreakerRewardBoxUI : public UIBase {
public:
    void OnBackKey() override { OnClickClose(); }
    void Apply(const Shared<Challenge::Mission>& mission);  // the ranks around the player first
    void Refresh();                                         // the ranking that was asked for is there

    Action<int> onClickLineup;         // gets the account
    Action<int, bool> onClickRanking;  // wants a mission's best, or those around the player

private:
    enum class Page { Top, Near, Rewards };

    void ShowPage(Page shown);
    void ShowRanks(Page shown);
    void ShowOwn();
    void ShowRewards();
    void OnTabRank(bool on);
    void OnTabReward(bool on);
    void OnTabTop(bool on);
    void OnTabMy(bool on);
    void OnClickClose();

    Shared<Challenge::Mission> mission;
    Page page = Page::Near;

    Ref<Text> label_Rank, label_Point, label_Title_Score;
    Ref<SceneObject> go_RewardEmpty, label_Empty, uiRank, uiReward;
    Ref<UnitItemUI> unit_Item;
    Ref<Toggle> tab_Rank, tab_Reward, button_Top, button_My;
    Ref<UnitScrollRectUI> scroll_Rank, scroll_Reward;

    FIELDS(UIBase, label_Rank, label_Point, label_Title_Score, go_RewardEmpty, label_Empty, uiRank, uiReward, unit_Item,
           tab_Rank, tab_Reward, button_Top, button_My, scroll_Rank, scroll_Reward)
    METHODS(OnTabRank, OnTabReward, OnTabTop, OnTabMy, OnClickClose)
};
