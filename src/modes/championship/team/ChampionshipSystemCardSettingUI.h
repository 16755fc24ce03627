#pragma once
#include "modes/championship/team/ChampionshipSystemTeamSettingUI.h"

class ChampionshipSystemTeamGraphUI;

// He takes one of the room's teams by its ratings, and then changes it: there are more cards than it needs.
class ChampionshipSystemCardSettingUI : public ChampionshipSystemTeamSettingUI {
public:
    int stepCount() const override { return 2; }
    void ShowStep(int step) override;

protected:
    bool hasOthers() const override { return true; }
    void ShowTeam() override;

private:
    Ref<SceneObject> go_Teams;
    Ref<ChampionshipSystemTeamGraphUI> ui_Graph;

    FIELDS(ChampionshipSystemTeamSettingUI, go_Teams, ui_Graph)
};
