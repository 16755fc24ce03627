#pragma once
#include "modes/championship/custom/room/ChampionshipCustomMemberItemUI.h"

// An entrant in the ranking of the tryouts.
class ChampionshipOfficialMemberItemUI : public ChampionshipCustomMemberItemUI {
public:
    void ApplyRank(const Shared<Championship::User>& user);

private:
    Ref<Text> label_Ranking, label_Record, label_Point;

    FIELDS(ChampionshipCustomMemberItemUI, label_Ranking, label_Record, label_Point)
};
