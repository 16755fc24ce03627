#include "club/creation/TeamSelectUI.h"

#include "club/creation/TeamSelectInfoUI.h"
#include "club/creation/TeamSelectListUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(TeamSelectUI)

void TeamSelectUI::Apply(const TeamSelect::SetInfo& setInfo) {
    listUI->onPageChanged = Bind(this, &TeamSelectUI::OnCentered);
    listUI->Apply(setInfo);
}

void TeamSelectUI::OnCentered(const TeamSelect::TeamBase& team) {
    selectedTeam = team;
    infoUI->Apply(team);
}
