#pragma once
#include "net/Result.h"

// The club's season and its ladders in short, for the lobby and for the club itself.
namespace Net::GProtocol {
constexpr uint8_t ownLeague = 3;  // whose standings are asked for

Result OnSend_R_MAINSCENE_SEASON_INFO();
Result OnSend_R_MAINSCENE_SEASON_TEAM_INFO(uint8_t btType = ownLeague);
Result OnSend_R_MAINSCENE_VERSUS_ACTION_INFO();
Result OnSend_R_MAINSCENE_VERSUS_HIGHLIGHT_INFO();
Result OnSend_R_MYCLUB_MAININFO();

Result OnSend_R_SEASON_BRIEF_INFO();
Result OnSend_R_SEASON_BRIEF_TEAM_INFO(uint8_t btType = ownLeague);
Result OnSend_R_VERSUS_ACTION_BRIEF_INFO();
Result OnSend_R_VERSUS_HIGHLIGHT_BRIEF_INFO();
}  // namespace Net::GProtocol
