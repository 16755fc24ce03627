#pragma once
#include "protocol/packets/OnePickPackets.h"
#include "ui/UIBase.h"

class Image;
class Text;
class Toggle;
class UnitItemUI;
class UnitScrollRectUI;
struct TodayModePickRewardData;

// What a range of ranks gets when the week ends.
class Today1PickRankRewardItemUI : public UIBase {
public:
    void Apply(int index, const TodayModePickRewardData& reward);

private:
    Ref<UnitItemUI> itemUI;
    Ref<Text> txt_rank;
    Ref<SceneObject> go_Stripe;

    FIELDS(UIBase, itemUI, txt_rank, go_Stripe)
};

// How the user stands this week, everybody else, and what the ranks are worth.
class Today1PickRankUI : public UIBase {
public:
    using Users = std::vector<Net::A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING::Row>;

    static void Open(int tab, Users users);  // 0 the ranking, 1 the rewards
    void OnBackKey() override { OnClickClose(); }

private:
    void ApplyInfo();
    void ApplyRanking(Users users);
    void ApplyRewards();
    void OnClickTab(bool isOn);
    void ShowTab();
    void OnClickClose();

    std::vector<Ref<Toggle>> tabs;
    Ref<Image> img_emblem;
    Ref<Text> txt_name, txt_point, txt_rank;
    Ref<UnitItemUI> itemUI;
    Ref<SceneObject> go_NoReward, txt_Desc, listUI, rewardUI;
    Ref<UnitScrollRectUI> scroll_Ranking, scroll_Rewards;

    FIELDS(UIBase, tabs, img_emblem, txt_name, txt_point, txt_rank, itemUI, go_NoReward, txt_Desc, listUI, rewardUI,
           scroll_Ranking, scroll_Rewards)
    METHODS(OnClickTab, OnClickClose)
};
