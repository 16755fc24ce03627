#pragma once
#include <string>

namespace Match {
class TeamInfo;
}

namespace InGameUI::Utility {
bool IsTeamNameByGameMode();  // clubs go by their own names, and not by those of who plays them
std::string GetTeamName(const Match::TeamInfo& team, bool isEnglish = false, bool isShort = false);
bool IsOneClub();  // on both sides: there they go by those who lead them
}  // namespace InGameUI::Utility
