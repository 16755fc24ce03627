#pragma once
#include "cards/PlayerBaseList.h"
#include "facts/match/DataManager.h"

class Roster;

namespace MyClub::Season {
struct AllStarTeam;
struct SeasonCalendar;
}  // namespace MyClub::Season

// Makes the teams that enter a match, and puts them into its description. False when a team can't be built.
namespace TeamFactory {
// Whose team it is, and how it shows itself.
struct Side {
    int uniqueCode = 0;  // no two of a match may be the same
    FieldType fieldType{};
    int teamTID = 0;
    int emblemTID = 0;
    int uniformTID = 0;  // 0 for what the team wears anyway
    std::string name;    // the club's when it is empty
    int starter = 0;     // the place of the pitcher who begins
    bool bPlay = false;  // the player plays it
};

Shared<Match::TeamInfo> NewTeam(const Side& side);  // without players; none for a team that the game doesn't have

// A lineup as any mode hands it over: placement, quick and today's matches, the tutorial.
bool BuildMatchTeam(Match::DataManager& dataMgr, const PlayerList& lineups, const Side& side);
// Teams that stand in the tables of quick matches, by the last two digits of their number, and of the tutorial
bool BuildQuickMatchTeam(Match::DataManager& dataMgr, const Side& side);
bool BuildTutorialTeam(Match::DataManager& dataMgr, const Side& side);
// The player's club: its own cards as they are now, with their numbers.
bool BuildMyClubMatchTeam(Match::DataManager& dataMgr, const PlayerList& lineups, const Side& side);

bool BuildMyClubSeasonMatchTeam(Match::DataManager& dataMgr, FieldType fieldType,
                                const MyClub::Season::SeasonCalendar& season, int teamTID, int starter, bool bPlay);
bool BuildMyClubSeasonAllStarTeam(Match::DataManager& dataMgr, FieldType fieldType, const Roster& userRoster,
                                  const MyClub::Season::AllStarTeam& team, bool bPlay);
// The player at bat against a pitcher of the derby, in a team of his own.
bool BuildMyClubSeasonHRDerby(Match::DataManager& dataMgr, FieldType fieldType, int teamTID, const Roster& userRoster,
                              const Shared<PlayerBase>& player, bool bPlay, int pitcherID);

PlayerPosition GetPitcherPositionByLineup(int index);  // who starts, who relieves, who closes
}  // namespace TeamFactory
