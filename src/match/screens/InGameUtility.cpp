#include "match/screens/InGameUtility.h"

#include "cards/utility/TeamUtility.h"
#include "facts/match/DataManager.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

namespace InGameUI::Utility {
bool IsTeamNameByGameMode() {
    using enum Match::GameMode;
    const Match::DataManager& match = *Match::Instance::dataMgr;
    if (match.gameMode == QuickMatch || match.gameMode == MyClub)
        return match.gameSubMode == Match::GameSubMode::MyClub_Season;
    return match.gameMode != Championship && match.gameMode != Challenge;
}

std::string GetTeamName(const Match::TeamInfo& team, bool isEnglish, bool isShort) {
    return IsTeamNameByGameMode() ? Manage::Utility::GetTeamName(team.teamTID, isEnglish, isShort) : team.teamName;
}

bool IsOneClub() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    return match.awayTeam->teamInfo->teamGroupTID == match.homeTeam->teamInfo->teamGroupTID;
}
}  // namespace InGameUI::Utility
