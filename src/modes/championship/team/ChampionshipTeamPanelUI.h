#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "facts/championship/LineupSetting.h"
#include "ui/UIManager.h"

// One of the ways to set up a team, in ChampionshipLineupSettingBoxUI: that has the buttons, and decides who may trade
// places. The roster in the lineup's record is the one that is being set up.
class ChampionshipTeamPanelUI : public UIManager {
public:
    virtual void Apply(const Shared<LineupUI::SetInfo>& info, const Championship::LineupSetting& setting) {}
    virtual int stepCount() const { return 1; }
    virtual void ShowStep(int step) {}
    virtual void OnRosterChanged() {}

protected:
    Shared<LineupUI::SetInfo> mSetInfo;

    FIELDS(UIManager)
};
