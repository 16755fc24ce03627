#pragma once
#include "cards/PlayerPosition.h"
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class LineupManageCardUI;
class LineupManageGraphItemUI;
class Slider;
class UnitScrollRectUI;

// What a pitcher has left, or how tired he is once that is used up.
class LineupManageStaminaItemUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);

private:
    Ref<Slider> slider_Stamina, slider_Fatigue;

    FIELDS(UIBase, slider_Stamina, slider_Fatigue)
};

// A place of the lineup: its card, and below that its column of the graph.
class LineupManageListItemUI : public UIBase {
public:
    Ref<LineupManageCardUI> cardUI;
    Ref<LineupManageGraphItemUI> graphUI;
    Ref<LineupManageStaminaItemUI> staminaUI;

    // With `showsChange` a card that is new in this place, or has a new position, lands on it.
    void Apply(const LineupUI::SetInfo& info, const Shared<PlayerBase>& card, bool showsChange);
    bool Shows(const Shared<PlayerBase>& card) const;  // where he plays now

private:
    PlayerPosition shownPosition = PlayerPosition::Max;

    FIELDS(UIBase, cardUI, graphUI, staminaUI)
};

// The batters or the pitchers of a lineup, side by side in the order of their slots.
class LineupManageListUI : public UIBase {
public:
    void Apply(const LineupUI::SetInfo& info, bool isAnimated);  // changes nothing without a roster
    bool ShowsWhoPlays(const LineupUI::SetInfo& info) const;
    void RefreshGraph(const LineupUI::SetInfo& info, bool isAnimated = true);
    void SetSelectCard(int srcUID, int dstUID);
    void SetActiveGraph(bool value);
    void SetActiveTeamDeck(bool value);
    void SetValidLimit(int overall, int kind);  // cards that aren't above both are marked

    const std::vector<Ref<LineupManageListItemUI>>& items() const { return rows; }

    Action<Shared<PlayerBase>> onSelectPlayer, onLongPress;

private:
    void SetRowCount(size_t count);
    void OnClickFirst();
    void OnClickLast();

    Ref<UnitScrollRectUI> unitScroll;
    std::vector<Ref<LineupManageListItemUI>> rows;
    Shared<Roster> shownRoster;
    LineupUI::MainTab shownTab{};
    int limitOVR = 0, limitKind = 0;

    FIELDS(UIBase, unitScroll)
    METHODS(OnClickFirst, OnClickLast)
};
