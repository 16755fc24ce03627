#pragma once
#include "cards/Roster.h"
#include "cards/items/ItemUnit.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "facts/decks/TeamDeckManager.h"

namespace Championship {
// The team that a member enters with.
struct Team {
    void SetTeamGroupTID(int groupTID);
    void SetTeamTID(int TID);
    // What coach, equipment and decks add to its players.
    bool SetBuffs();
    bool ResetBuffs();
    void Renew(Team told);  // all but its decks was told anew

    int teamGroupTID = 0, teamTID = 0;
    Shared<Roster> teamRoster = MakeShared<Roster>();
    MyClub::TeamHeadCoach headCoach;
    ItemUnitEx uniform, patch;
    Shared<TeamDeckManager> teamDeckManager;
};
}  // namespace Championship
