#pragma once
#include <string>

#include "runtime/object/Shared.h"

class PlayerBase;
class TeamRecord;

namespace MyClub::Season {
class Team;

// Who has done the most in these games of the club.
struct TeamStar {
    Shared<PlayerBase> player;  // none when nobody has played who is still there
    std::string figures;
};

TeamStar FindTeamStar(const Team& club, const TeamRecord& games);
}  // namespace MyClub::Season
