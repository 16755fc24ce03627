#pragma once
#include "facts/season/awards/AwardRace.h"
#include "ui/UIBase.h"

class Button;
class LeaderListUI;
class Text;
class Toggle;

// How many of a page's titles the club's players hold, and what those pay.
class LeagueSeasonPlayerRankRewardUI : public UIBase {
public:
    void Apply(MyClub::Season::ScheduleManager& league, MyClub::Season::AwardPage page);

private:
    Ref<Text> text_Caption, text_Count, text_Reward;

    FIELDS(UIBase, text_Caption, text_Count, text_Reward)
};

// One page of the award race, with a tab for each of its boards.
class LeagueSeasonAwardRaceUI : public UIBase {
public:
    void Init() override;
    void Apply(MyClub::Season::ScheduleManager& league, MyClub::Season::AwardPage page);

private:
    void OnTabChange(int tab);
    void OnClickStep(int step);

    Ref<Text> text_Title;
    std::vector<Ref<Toggle>> tabItems;
    Ref<Button> button_Prev, button_Next;
    Ref<LeaderListUI> rankUI;
    Ref<LeagueSeasonPlayerRankRewardUI> rewardUI;
    MyClub::Season::ScheduleManager* scheduleMgr = nullptr;
    MyClub::Season::AwardPage pageType{};
    int curPageNo = 0;

    FIELDS(UIBase, text_Title, tabItems, button_Prev, button_Next, rankUI, rewardUI)
    METHODS(OnClickStep)
};
