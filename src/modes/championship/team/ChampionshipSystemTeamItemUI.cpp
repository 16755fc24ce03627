#include "modes/championship/team/ChampionshipSystemTeamItemUI.h"

#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(ChampionshipSystemTeamItemUI)
COMPONENT(ChampionshipSystemTeamListUI)

void ChampionshipSystemTeamItemUI::Apply(const ChampionshipSetUpTeamData& team) {
    teamData = &team;
    choice->Set(false);
    choice->onChosen = Bind(this, [this] { onAction(teamData); });
    unit_Team->Apply(team.teamTID);
}

void ChampionshipSystemTeamItemUI::SetSelect(int teamTID) { choice->Set(teamData->teamTID == teamTID); }

void ChampionshipSystemTeamListUI::Apply(int rosterGroupTID) {
    auto teams = ChampionshipSetUpTeamTBL::GetTeamList(rosterGroupTID);
    unit_Scroll->RemoveAll();
    for (auto& team : teams) {
        auto item = unit_Scroll->AddItem<ChampionshipSystemTeamItemUI>();
        item->Apply(*team);
        item->onAction = Bind(this, &ChampionshipSystemTeamListUI::Select);
    }
    unit_Scroll->ResetPosition();
    if (!teams.empty()) Select(teams.front());
}

void ChampionshipSystemTeamListUI::Select(Row<ChampionshipSetUpTeamData> team) {
    for (int i = 0; i < unit_Scroll->count(); ++i)
        unit_Scroll->FindItem<ChampionshipSystemTeamItemUI>(i)->SetSelect(team->teamTID);
    onSelect(team);
}
