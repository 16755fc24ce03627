#pragma once
#include "missions/box/MissionUI.h"

class Button;
class RepeatMissionSlotGroupUI;
class UnitTabListUI;

// The mission box's tab for the day, the week and the month.
class RepeatMissionUI : public MissionUI {
public:
    void Init() override;
    void Apply(int subTab) override;
    void Refresh() override;

    void OnTouchMissionTab(int index);
    int currTopindex() const;  // the term that shows, counted from 0

protected:
    void OnFrame() override;

private:
    void AskForMissions();
    void TellOfLapsedRewards();
    void OnClickReceiveAllRewards();
    void OnClickBeginAnew();

    Ref<RepeatMissionSlotGroupUI> missionSlotGroupUI;
    Ref<Button> button_Reward, button_BeginAnew;
    Ref<UnitTabListUI> tabListUI;
    bool isExpireMissions = false;  // those of the new day were asked for, and haven't come yet

    FIELDS(MissionUI, missionSlotGroupUI, button_Reward, button_BeginAnew, tabListUI)
    METHODS(OnClickReceiveAllRewards, OnClickBeginAnew)
};
