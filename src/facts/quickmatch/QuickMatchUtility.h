#pragma once
#include "cards/PlayerBaseList.h"
#include "facts/quickmatch/QuickMatchInfo.h"

// From a choice of teams to a match.
namespace QuickMatch::Utility {
// Of a row of QuickMatchTeamTBL; 0 without one. The club's row answers for the player's club as it is now.
int GetTeamListTID(int quickTeamTID);
int GetTeamUniformTID(int quickTeamTID);
int GetTeamPatchTID(int quickTeamTID);
bool IsMyClubRoster(int quickTeamTID);
bool MakeRoster(int quickTeamTID, Shared<Roster>& roster);
void ChooseTeam(TeamSetInfo& side, int quickTeamTID);  // who plays it stays

PlayerList GetStarters(const Team& team);  // its rotation, in order

// Describes the prepared match and makes it the next one. False, and it isn't, when a side can't play.
[[nodiscard]] bool OnGameStart(Match::GameSubMode subMode, Match::PlayModuleType moduleType);

std::string GetInningName(PlayRuleType playRuleType);
}  // namespace QuickMatch::Utility
