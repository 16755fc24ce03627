/*
 * Declares the box that shows the coach's bonuses card by card, for pitchers or batters.
 */
#pragma once
#include "cards/PlayerStat.h"
#include "ui/UIBase.h"

class BuffStatTableUI;
class Text;
class Toggle;
class UISprite;

namespace MyClub {
class TeamHeadCoach;
}

// What the head coach adds to each card of the lineup.
class MyClubHeadCoachDetailBoxUI : public UIBase {
public:
    static void Open(const MyClub::TeamHeadCoach& coach);

    void OnBackKey() override { SetActive(false); }

private:
    // Rebuilds the table from the current toggle and roster, so it must run again after either
    // changes.
    void Refresh();
    void OnClickClose() { SetActive(false); }

    Ref<Toggle> toggle_Pitcher;
    Ref<BuffStatTableUI> tableUI;
    Ref<Text> text_AppliedTeams;
    Ref<UISprite> image_Prefer_Color, image_Nonprefer_Color;
    // Columns of the table for each group; they come from the object's stored fields.
    std::vector<PlayerStat> pitcherStats, batterStats;

    FIELDS(UIBase, toggle_Pitcher, tableUI, text_AppliedTeams, image_Prefer_Color, image_Nonprefer_Color, pitcherStats,
           batterStats)
    METHODS(Refresh, OnClickClose)
};
