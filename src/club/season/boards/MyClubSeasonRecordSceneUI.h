#pragma once
#include "club/season/boards/SeasonBoardUI.h"

// The figures of the club, and of all pitchers and batters.
class MyClubSeasonRecordSceneUI : public SeasonBoardUI {
public:
    void Init() override;
    void Apply() { tabFrameUI->SelectTab(0); }

private:
    enum Slot { teamSlot, playersSlot, slotCount };

    void ShowTeam();
    void ShowPlayers(int recordType);

    FIELDS(SeasonBoardUI)
};
