#pragma once
#include <string>

// The clubs and players of the real league, as the game knows them.
namespace TodayModeUtility {
int GetTeamTIDByTeamGroupTID(int teamGroupTID);  // its team of the season that is played
int GetTeamGroupTIDByTeamTID(int teamTID);
int GetLivePlayerTIDtoCardTID(int playerTID);  // 0 for a person without a card of that season

// Fills what the league hasn't told of both lineups of that game with those who usually play.
void VerifyLiveLineup(const std::string& gameKey);
}  // namespace TodayModeUtility
