#pragma once
#include "cards/RosterType.h"
#include "facts/match/GameReward.h"
#include "match/results/boxes/ResultBoxUI.h"

class Toggle;
class UnitScrollRectUI;

// What each card has learned in a match.
class MatchExpBoxUI : public ResultBoxUI {
public:
    using Gains = std::vector<Match::GameReward::EXP>;

    static void Open(const Match::GameReward& reward);
    static void Close();
    static bool IsActive();
    static void SetSeasonRewardText();

    // Those who can train now come first, then those who gained more, then those who have more.
    static Gains Listed(Gains gains, RosterType roster, bool isPitchers);

    void Init() override;

private:
    void Refresh();
    void OnMainTab(bool isOn);
    void OnSubTab(bool isOn);

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<Toggle> toggle_Lineup, toggle_Batter;  // the first of their tabs
    Ref<SceneObject> go_SeasonText, go_Empty;
    Gains gains;

    FIELDS(ResultBoxUI, unit_Scroll, toggle_Lineup, toggle_Batter, go_SeasonText, go_Empty)
    METHODS(OnMainTab, OnSubTab)
};
