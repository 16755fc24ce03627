#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class Slider;
class Text;
class Toggle;

// Batters or pitchers, the way to the formation, and the team's overall.
class LineupManageTopUI : public UIBase {
public:
    void Apply(const Shared<Roster>& roster, LineupUI::MainTab tab, LineupUI::Top top);
    void SetTab(LineupUI::MainTab tab);  // tells nobody
    void SetTeam(const Shared<Roster>& roster, LineupUI::Top top);

    Action<LineupUI::MainTab> onTabChange;
    Action<> onClickFormation;

private:
    void OnBatterTab(bool isOn);
    void OnPitcherTab(bool isOn);
    void Choose(LineupUI::MainTab tab);
    void OnClickFormation() { onClickFormation(); }

    Ref<Toggle> togBatter, togPitcher;
    Ref<SceneObject> go_Formation, go_Overall;
    Ref<Text> label_Overall;
    Ref<Slider> slider;
    LineupUI::MainTab curTab = LineupUI::MainTab::Pitcher;

    FIELDS(UIBase, togBatter, togPitcher, go_Formation, go_Overall, label_Overall, slider)
    METHODS(OnBatterTab, OnPitcherTab, OnClickFormation)
};

// Chooses what the lower half of the lineup screen shows.
class LineupManageTabUI : public UIBase {
public:
    void Apply(const LineupUI::SetInfo& info);  // tells nobody

    Action<LineupUI::SubTab> onTabChange;

protected:
    void OnCreated() override;

private:
    std::vector<Ref<Toggle>> tabs;  // by SubTab
    Ref<SceneObject> imgNewTeamDeck;
    bool isApplying = false;

    FIELDS(UIBase, tabs, imgNewTeamDeck)
};
