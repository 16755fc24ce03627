#pragma once
#include "lobby/panels/MainMenuPanelUI.h"

class Text;

// The rank challenge: whom there is to beat this week.
class MainMenuPanelUI::ChallengePanel : public MainMenuPanelUI::Panel {
public:
    void Apply();

private:
    Ref<SceneObject> group_Empty, group_Day;
    Ref<Text> label_Day, label_DayDefault;  // while there is nobody yet
    Ref<Text> label_Week, label_WeekRank, label_DayRanker;

    FIELDS(MainMenuPanelUI::Panel, group_Empty, group_Day, label_Day, label_DayDefault, label_Week, label_WeekRank,
           label_DayRanker)
};
