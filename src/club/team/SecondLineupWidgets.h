#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class PlayerCard_Normal;

// Chooses between the farm's batters and its pitchers.
class SecondLineupTopUI : public UIBase {
public:
    Action<LineupUI::MainTab> onTabChange;

private:
    void OnBatters(bool on);
    void OnPitchers(bool on);

    FIELDS(UIBase)
    METHODS(OnBatters, OnPitchers)
};

// As many of the farm's cards as fit on one page.
class SecondLineupCardPageUI : public UIBase {
public:
    int Apply(const PlayerList& cards, int start);  // gives the start of the next page

    Action<Shared<PlayerBase>> onPlayerSelect;

private:
    std::vector<Ref<PlayerCard_Normal>> cardUIs;

    FIELDS(UIBase, cardUIs)
};
