/*
 * Looks up rows of the season and club tables and hands out single facts from them. Season ids and
 * club ids are different keys, so a question about a season that only its club's row can answer
 * goes through the season's teamGroupTID first. Nothing is kept between calls. Where a number, a
 * yes or no, or a name is asked for, a missing row gives 0, false or an empty text.
 */
#include "cards/utility/TeamUtility.h"

#include "cards/utility/TextUtility.h"
#include "foundation/tables/ContentsColorTBL.h"

namespace Manage {
Row<TeamListData> Utility::GetTeamListData(int teamTID) { return TeamListTBL::GetData(teamTID); }

Row<TeamGroupData> Utility::GetTeamGroupData(int teamGroupTID) { return TeamGroupTBL::GetData(teamGroupTID); }

int Utility::GetTeamGroupTIDFromTeamTID(int teamTID) {
    auto team = GetTeamListData(teamTID);
    return team ? team->teamGroupTID : 0;
}

int Utility::GetTeamTIDFromTeamGroupTID(int teamGroupTID) {
    auto team = TeamListTBL::GetDataByTeamGroupTID(teamGroupTID);
    return team ? team->teamTID : 0;
}

int Utility::GetTeamTID(int teamGroupTID, int year) {
    // A season's id is its year times 100 plus the club: club 5 in 2017 is 201705. The sum is
    // looked up and not returned directly, so that a season without a row gives 0.
    auto team = GetTeamListData(teamGroupTID + year * 100);
    return team ? team->teamTID : 0;
}

int Utility::GetStadiumTIDFromTeamTID(int teamTID) {
    auto team = GetTeamListData(teamTID);
    return team ? team->teamGround : 0;
}

bool Utility::IsSameTeamGroup(int teamTID, int otherTeamTID) {
    auto team = GetTeamListData(teamTID), other = GetTeamListData(otherTeamTID);
    // Two ids without rows don't count as the same club.
    return team && other && team->teamGroupTID == other->teamGroupTID;
}

bool Utility::IsSameTeamName(std::string_view text, int teamTID) {
    auto team = GetTeamListData(teamTID);
    return team && GetString(team->teamListFullNameTID) == text;
}

std::string Utility::GetTeamName(int teamTID, bool, bool isShort) {
    auto team = GetTeamListData(teamTID);
    return team ? GetString(isShort ? team->teamListShortNameTID : team->teamListFullNameTID) : "";
}

std::vector<std::string> Utility::GetTeamNames(int teamGroupTID, bool isShort) {
    std::vector<int> ids;
    for (auto& team : TeamListTBL::GetTeamsByGroupTID(teamGroupTID)) {
        int id = isShort ? team.teamListShortNameTID : team.teamListFullNameTID;
        // Compares text ids, not texts, and keeps the order of first appearance: ids 7, 7, 9, 7
        // leave 7 and 9.
        if (std::ranges::find(ids, id) == ids.end()) ids.push_back(id);
    }
    std::vector<std::string> names;
    for (int id : ids) names.push_back(GetString(id));
    return names;
}

std::string Utility::GetTeamGroupName(int teamGroupTID, bool isEnglish, bool isShort) {
    auto club = GetTeamGroupData(teamGroupTID);
    return club && !isEnglish ? GetString(isShort ? club->teamNameShortNo : club->teamNameFullNo) : "";
}

std::string Utility::GetTeamGroupName(int teamGroupTID, UnitEnum::Language language, UnitEnum::Length length) {
    // Whatever isn't Korean counts as English here, and so gives an empty name.
    return GetTeamGroupName(teamGroupTID, language != UnitEnum::Language::Korean, length == UnitEnum::Length::Short);
}

std::string Utility::GetTeamNameFromTeamTID(int teamTID, bool isEnglish, bool isShort) {
    return GetTeamGroupName(GetTeamGroupTIDFromTeamTID(teamTID), isEnglish, isShort);
}

int Utility::GetTeamColorTID(int teamTID) {
    auto team = GetTeamListData(teamTID);
    return team ? team->teamColorTID : 0;
}

// A team without a row asks the colour table for id 0.
Color Utility::GetTeamColor(int teamTID) { return ContentsColorTBL::GetColor(GetTeamColorTID(teamTID)); }

int Utility::GetTeamSubColorTID(int teamGroupTID) {
    auto club = GetTeamGroupData(teamGroupTID);
    return club ? club->teamSubColorTID : 0;
}

Color Utility::GetTeamSubColor(int teamGroupTID) { return ContentsColorTBL::GetColor(GetTeamSubColorTID(teamGroupTID)); }

Color Utility::GetTeamSymbolColor(int teamGroupTID) {
    auto club = GetTeamGroupData(teamGroupTID);
    // Unlike the two colours above, a missing club gets a default Color without asking the colour
    // table.
    return club ? ContentsColorTBL::GetColor(club->teamSymbolColorTID) : Color();
}
}  // namespace Manage
