#pragma once
#include "club/season/boards/SeasonBoardUI.h"

// The standings, the schedule, and who leads the race for the awards.
class MyClubSeasonInfoSceneUI : public SeasonBoardUI {
public:
    void Init() override;
    void Apply();

private:
    enum Tab { standingsTab, scheduleTab, awardsTab, tabCount };

    void ShowStandings();
    void ShowSchedule();
    void ShowAwardRace(int page);

    FIELDS(SeasonBoardUI)
};
