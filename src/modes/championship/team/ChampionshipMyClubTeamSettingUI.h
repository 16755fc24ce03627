#pragma once
#include "modes/championship/team/ChampionshipTeamPanelUI.h"

class ChampionshipMyClubLimitUI;

// He plays with a copy of his club, and changes it until it keeps the room's limits.
class ChampionshipMyClubTeamSettingUI : public ChampionshipTeamPanelUI {
public:
    void Init() override { NewBases(1); }
    void Apply(const Shared<LineupUI::SetInfo>& info, const Championship::LineupSetting& setting) override;
    void OnRosterChanged() override;

private:
    Ref<SceneObject> go_Lineup;
    Ref<ChampionshipMyClubLimitUI> ui_Limit;
    Championship::Limit mLimits;

    FIELDS(ChampionshipTeamPanelUI, go_Lineup, ui_Limit)
};
