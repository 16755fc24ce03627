#pragma once
#include "facts/season/SeriesType.h"
#include "facts/season/schedule/MatchSchedule.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class LeagueSeasonScheduleMatchUI;
class LeagueSeasonTournamentUI;
class Text;
class UnitTeamUI;

namespace MyClub::Season {
class ScheduleManager;
}

// One of the club's games in the row of rounds: against whom, where, and how it ended.
class LeagueSeasonScheduleItemUI : public UIBase {
public:
    void Apply(const MyClub::Season::MatchInfo& game, int userTeamTID, bool isSelected);

    Action<int> onAction;  // gets its round

private:
    void OnClickItem();

    Ref<UnitTeamUI> unit_Team;
    Ref<Text> text_Round;
    Ref<SceneObject> go_Current, go_Ended, go_Away, go_Home, go_Win, go_Lose, go_Draw;
    int roundNo = 0;

    FIELDS(UIBase, unit_Team, text_Round, go_Current, go_Ended, go_Away, go_Home, go_Win, go_Lose, go_Draw)
    METHODS(OnClickItem)
};

// A page of rounds, and all games of the one that is chosen.
class LeagueSeasonPennantRaceScheduleUI : public UIBase {
public:
    void Apply(const MyClub::Season::ScheduleManager& league);

private:
    int PageOf(int round) const { return std::max(round - 1, 0) / int(ui_Items.size()); }
    void Refresh();
    void OnItemSelect(int round);
    void OnClickStep(int step);

    Ref<Button> button_Prev, button_Next;
    std::vector<Ref<LeagueSeasonScheduleItemUI>> ui_Items;
    Ref<LeagueSeasonScheduleMatchUI> ui_UserMatch;
    std::vector<Ref<LeagueSeasonScheduleMatchUI>> ui_MatchInfos;
    const MyClub::Season::ScheduleManager* scheduleMgr = nullptr;
    int selRound = 0, curItemPage = 0, maxItemPage = 0;

    FIELDS(UIBase, button_Prev, button_Next, ui_Items, ui_UserMatch, ui_MatchInfos)
    METHODS(OnClickStep)
};

// The bracket, and the games of the series that is chosen in it.
class LeagueSeasonPostSeasonScheduleUI : public UIBase {
public:
    void Apply(MyClub::Season::ScheduleManager& league);

private:
    int maxPage() const { return std::max(int(games.size()) - 1, 0) / int(matchItems.size()); }
    void OnItemSelect(MyClub::Season::SeriesType series);
    void ShowPage(int page);
    void OnClickStep(int step);

    Ref<LeagueSeasonTournamentUI> uiTournament;
    std::vector<Ref<LeagueSeasonScheduleMatchUI>> matchItems;
    Ref<Text> text_Title;
    Ref<Button> button_Prev, button_Next;
    MyClub::Season::ScheduleManager* scheduleMgr = nullptr;
    MyClub::Season::MatchInfos games;
    int curPage = 0;

    FIELDS(UIBase, uiTournament, matchItems, text_Title, button_Prev, button_Next)
    METHODS(OnClickStep)
};

// Whichever of the two the season is in.
class LeagueSeasonScheduleUI : public UIBase {
public:
    void Apply(MyClub::Season::ScheduleManager& league);

private:
    Ref<LeagueSeasonPennantRaceScheduleUI> uiPennantRace;
    Ref<LeagueSeasonPostSeasonScheduleUI> uiPostSeason;

    FIELDS(UIBase, uiPennantRace, uiPostSeason)
};
