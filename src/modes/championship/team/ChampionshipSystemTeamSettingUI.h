#pragma once
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "modes/championship/team/ChampionshipTeamPanelUI.h"

class ChampionshipSystemTeamListUI;

// He takes one of the room's teams, and may change its lineup.
class ChampionshipSystemTeamSettingUI : public ChampionshipTeamPanelUI {
public:
    void Init() override;
    void Apply(const Shared<LineupUI::SetInfo>& info, const Championship::LineupSetting& setting) override;
    void ShowStep(int step) override;  // the first one begins with the first team again

protected:
    virtual bool hasOthers() const { return false; }  // cards that may come in
    virtual void ShowTeam();

    Ref<SceneObject> go_Lineup;

private:
    void OnSelectTeam(Row<ChampionshipSetUpTeamData> team);

    Ref<ChampionshipSystemTeamListUI> ui_Teams;
    int rosterGroupTID = 0;

    FIELDS(ChampionshipTeamPanelUI, go_Lineup, ui_Teams)
};
