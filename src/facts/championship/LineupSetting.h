#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipTeam.h"
#include "runtime/object/Action.h"

namespace Championship {
// The team that somebody sets up before he enters a room, or while he is in it.
struct LineupSetting {
    void Reset() { *this = {}; }
    // Begins with his club as it is now, or with nothing. A team that is there already stays, unless it is forced.
    void BuildRoster(const Shared<TeamDeckManager>& decks, bool force);

    Shared<RoomInfo> roomInfo;  // none while he creates one
    Shared<Team> teamInfo;
    RosterType rosterType{};
    int rosterGroupTID = 0;
    bool isRosterOK = false;  // he has confirmed one
    Action<Shared<RoomInfo>, Shared<Team>> onClose;
};
}  // namespace Championship
