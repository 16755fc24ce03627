#pragma once
#include "club/season/boards/SeasonBoardUI.h"

class LeagueSeasonScheduleTeamUI;

// The standings, the schedule, and who leads the race for the awards. Whoever taps a club there learns more about it.
class MyClubSeasonInfoSceneUI : public SeasonBoardUI {
public:
    void Init() override;
    void Apply();
    void ShowClub(int teamTID);  // over the page
    bool Shuts() override;

private:
    enum Tab { standingsTab, scheduleTab, awardsTab, tabCount };

    void ShowStandings();
    void ShowSchedule();
    void ShowAwardRace(int page);
    void OnClickCloseClub();

    Ref<SceneObject> go_Club;
    Ref<LeagueSeasonScheduleTeamUI> clubUI;

    FIELDS(SeasonBoardUI, go_Club, clubUI)
    METHODS(OnClickCloseClub)
};
