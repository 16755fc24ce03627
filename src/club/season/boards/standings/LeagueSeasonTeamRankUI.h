#pragma once
#include "ui/UIBase.h"

class Text;
class UnitItemUI;
class UnitScrollRectUI;
class UnitTeamUI;

namespace MyClub::Season {
class ScheduleManager;
class TeamRankInfo;
}  // namespace MyClub::Season

class LeagueSeasonTeamRankItemUI : public UIBase {
public:
    void Apply(const MyClub::Season::TeamRankInfo& standing, bool isStriped, bool isMyTeam);

private:
    void OnClickClub();

    int teamTID = 0;
    Ref<SceneObject> go_Stripe, go_MyTeam;
    Ref<UnitTeamUI> unit_Team;
    Ref<Text> text_Rank, text_Win, text_Lose, text_Draw, text_WinRate, text_GameBehind;

    FIELDS(UIBase, go_Stripe, go_MyTeam, unit_Team, text_Rank, text_Win, text_Lose, text_Draw, text_WinRate,
           text_GameBehind)
    METHODS(OnClickClub)
};

// The standings, and what the club's place is worth.
class LeagueSeasonTeamRankUI : public UIBase {
public:
    void Apply(const MyClub::Season::ScheduleManager& league);

private:
    void SetMyTeamInfo(const MyClub::Season::TeamRankInfo& standing, bool isPennantRace);
    void ApplyReward(int seasonLevel, int ranking);
    void OnClickOwnClub();

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<UnitTeamUI> unit_MyTeam;
    Ref<Text> text_RankTitle, text_MyRank, text_RewardTitle;
    Ref<UnitItemUI> unit_RewardItem;
    int ownTeamTID = 0;

    FIELDS(UIBase, unit_Scroll, unit_MyTeam, text_RankTitle, text_MyRank, text_RewardTitle, unit_RewardItem)
    METHODS(OnClickOwnClub)
};
