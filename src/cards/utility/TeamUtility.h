#pragma once
#include <string>
#include <vector>

#include "cards/tables/TeamListTBL.h"
#include "cards/utility/UnitEnum.h"
#include "runtime/base/Color.h"

// What a team is called, what it wears and where it plays. A teamTID is a club in one of its seasons.
namespace Manage::Utility {
Row<TeamListData> GetTeamListData(int teamTID);
Row<TeamGroupData> GetTeamGroupData(int teamGroupTID);
int GetTeamGroupTIDFromTeamTID(int teamTID);
int GetTeamTIDFromTeamGroupTID(int teamGroupTID);  // its last season
int GetTeamTID(int teamGroupTID, int year);        // 0 when the club didn't play then
int GetStadiumTIDFromTeamTID(int teamTID);
bool IsSameTeamGroup(int teamTID, int otherTeamTID);
bool IsSameTeamName(std::string_view text, int teamTID);
inline bool IsWithDHFromTeamGroupTID(int) { return true; }  // everybody plays with a designated hitter
inline bool IsWithDHFromTeamTID(int) { return true; }

// There are no English names beside those of the game's language: they are empty.
std::string GetTeamName(int teamTID, bool isEnglish, bool isShort);
std::vector<std::string> GetTeamNames(int teamGroupTID, bool isShort);  // all that the club ever had
std::string GetTeamGroupName(int teamGroupTID, bool isEnglish, bool isShort);
std::string GetTeamGroupName(int teamGroupTID, UnitEnum::Language language, UnitEnum::Length length);
std::string GetTeamNameFromTeamTID(int teamTID, bool isEnglish, bool isShort);  // its club's

int GetTeamColorTID(int teamTID);
Color GetTeamColor(int teamTID);
int GetTeamSubColorTID(int teamGroupTID);
Color GetTeamSubColor(int teamGroupTID);
Color GetTeamSymbolColor(int teamGroupTID);
}  // namespace Manage::Utility
