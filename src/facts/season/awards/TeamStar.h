#pragma once
#include <string>

class TeamRecord;

namespace MyClub::Season {
class Team;

// Who has done the most in these games of the club, with his figures. Empty when nobody has played who is still there.
std::string NameTeamStar(const Team& club, const TeamRecord& games);
}  // namespace MyClub::Season
