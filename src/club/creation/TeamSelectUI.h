#pragma once
#include "club/creation/TeamSelect.h"
#include "ui/UIBase.h"

class TeamSelectInfoUI;
class TeamSelectListUI;

// The teams as a carousel of emblems. The one in the middle is the chosen one, and fills the screen.
class TeamSelectUI : public UIBase {
public:
    static constexpr int RESC_ID = 1013;

    void Apply(const TeamSelect::SetInfo& setInfo);
    int selectTeamTID() const { return selectedTeam.teamTID; }
    int selectGroupTID() const { return selectedTeam.teamGroupTID; }

private:
    void OnCentered(const TeamSelect::TeamBase& team);

    Ref<TeamSelectInfoUI> infoUI;
    Ref<TeamSelectListUI> listUI;
    TeamSelect::TeamBase selectedTeam;

    FIELDS(UIBase, infoUI, listUI)
};
