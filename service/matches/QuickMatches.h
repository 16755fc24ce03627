#pragma once
#include "service/matches/Matches.h"

namespace Service::QuickMatches {
// What his list of quick matches tells besides the report.
struct Game {
    bool isHome = false;
    int otherTeam = 0, winPitcherTID = 0, losePitcherTID = 0;
    int otherClub = 0;         // a person's, who may have brought his own; 0 for the computer
    std::string opponentName;  // none for the computer
};
bool DropOpen(Session& player);  // the match against the computer that he has begun; false when there is none
void Keep(Session& player, const Matches::Report& report, const Game& game);
void TellRecords(Session& player);  // unasked: he may be reading them
}  // namespace Service::QuickMatches
