#pragma once
#include "club/season/boards/records/PlayerRecordTableUI.h"

class Dropdown;
class Toggle;
class ToolTipUI;

// The seasons of all batters, or all pitchers: of the whole league or of the player's club.
class LeagueSeasonPlayerRecordUI : public PlayerRecordTableUI {
public:
    void Apply(const MyClub::Season::ScheduleManager& league, RecordType kind);

protected:
    void Refresh() override { Show(isQualifiedOnly()); }

private:
    bool isQualifiedOnly() const;
    void OnChangeDropDown(int index);
    void OnChangeRegulation(bool isOn);

    Ref<ToolTipUI> ui_ToolTip;
    Ref<Dropdown> dropDown_Filter;
    Ref<Toggle> toggle_Regulation;

    FIELDS(PlayerRecordTableUI, ui_ToolTip, dropDown_Filter, toggle_Regulation)
    METHODS(OnChangeDropDown, OnChangeRegulation)
};
