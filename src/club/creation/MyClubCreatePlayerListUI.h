#pragma once
#include "cards/PlayerBaseList.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class PlayerCard_Large;
class Roster;
class Text;
class Toggle;
class UnitPlayerUI;
class UnitScrollRectUI;

class MyClubCreatePlayerListItemUI : public UIBase {
public:
    static std::string LineupText(const PlayerBase& card);  // "Bats 4", "First starter", or a reserve's position

    void Apply(const Shared<PlayerBase>& card, bool isOdd, Action<> onChosen);
    void Select();

private:
    void OnChange(bool on);

    Ref<Toggle> toggle;
    Ref<UnitPlayerUI> unitPlayer;
    Ref<Text> text_Lineup, text_Team, text_Kind;
    Ref<SceneObject> go_Stripe;
    Action<> onSelect;

    FIELDS(UIBase, toggle, unitPlayer, text_Lineup, text_Team, text_Kind, go_Stripe)
    METHODS(OnChange)
};

// The pitchers or the batters of a team in a table, and the card of the chosen one.
class MyClubCreatePlayerListUI : public UIBase {
public:
    void Apply(const Roster& roster);

private:
    void ShowList(const PlayerList& cards);
    void OnPitchers(bool on);
    void OnBatters(bool on);

    Ref<PlayerCard_Large> card;
    Ref<Toggle> togPitcher;
    Ref<UnitScrollRectUI> unitScroll;
    PlayerList pitchers, batters;

    FIELDS(UIBase, card, togPitcher, unitScroll)
    METHODS(OnPitchers, OnBatters)
};
