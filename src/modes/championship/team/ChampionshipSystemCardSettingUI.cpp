#include "modes/championship/team/ChampionshipSystemCardSettingUI.h"

#include "cardviews/lineup/manage/LineupManageUI.h"
#include "modes/championship/team/ChampionshipSystemTeamGraphUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipSystemCardSettingUI)

void ChampionshipSystemCardSettingUI::ShowStep(int step) {
    const bool isChoosing = step == 0;
    go_Teams->SetActive(isChoosing);
    go_Lineup->SetActive(!isChoosing);
    if (isChoosing)
        ChampionshipSystemTeamSettingUI::ShowStep(step);
    else
        LineupManageUI::Active(this, 0, go_Lineup)->Apply(mSetInfo);
}

void ChampionshipSystemCardSettingUI::ShowTeam() { ui_Graph->Apply(mSetInfo->teamRoster, mSetInfo->teamTID); }
