#include "modes/championship/team/ChampionshipSystemTeamSettingUI.h"

#include "club/lineup/UserLineupViewUI.h"
#include "facts/championship/PresetTeam.h"
#include "modes/championship/team/ChampionshipSystemTeamItemUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipTeamPanelUI)
COMPONENT(ChampionshipSystemTeamSettingUI)

void ChampionshipSystemTeamSettingUI::Init() {
    NewBases(1);
    ui_Teams->onSelect = Bind(this, &ChampionshipSystemTeamSettingUI::OnSelectTeam);
}

void ChampionshipSystemTeamSettingUI::Apply(const Shared<LineupUI::SetInfo>& info,
                                            const Championship::LineupSetting& setting) {
    mSetInfo = info;
    rosterGroupTID = setting.rosterGroupTID;
    ShowStep(0);
}

void ChampionshipSystemTeamSettingUI::ShowStep(int) { ui_Teams->Apply(rosterGroupTID); }

void ChampionshipSystemTeamSettingUI::OnSelectTeam(Row<ChampionshipSetUpTeamData> team) {
    mSetInfo->teamTID = team->teamTID;
    mSetInfo->teamRoster = Championship::BuildPresetRoster(*team, hasOthers());
    mSetInfo->Pick(nullptr);
    ShowTeam();
}

void ChampionshipSystemTeamSettingUI::ShowTeam() { UserLineupViewListUI::Active(this, 0, go_Lineup)->Apply(mSetInfo); }
