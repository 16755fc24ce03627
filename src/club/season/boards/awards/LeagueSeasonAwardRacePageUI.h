#pragma once
#include "facts/season/awards/AwardRace.h"
#include "ui/UIBase.h"

class Button;
class LeaderListUI;
class Text;

// The award race to leaf through: one board at a time, between buttons that name its neighbours.
class LeagueSeasonAwardRacePageUI : public UIBase {
public:
    void Apply(MyClub::Season::ScheduleManager& league, MyClub::Season::AwardPage state);

private:
    int BoardOf(int page) const;
    void ShowName(const Ref<Text>& text, int page) const;
    void Refresh();
    void OnClickStep(int step);

    Ref<Text> text_CurrTitle, text_PrevTitle, text_NextTitle;
    Ref<Button> button_Prev, button_Next;
    Ref<LeaderListUI> rankUI;
    MyClub::Season::ScheduleManager* scheduleMgr = nullptr;
    MyClub::Season::AwardPage curState{};
    int curPage = 0;

    FIELDS(UIBase, text_CurrTitle, text_PrevTitle, text_NextTitle, button_Prev, button_Next, rankUI)
    METHODS(OnClickStep)
};
