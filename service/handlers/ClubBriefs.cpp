#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/RankBreakerPackets.h"
#include "service/Handler.h"

namespace Service {
namespace {
// Nobody has a club yet, no ladder has begun and no ranker is named.
template <class Request, class Answer>
Handler Nothing() {
    return Handler([](Session&, const Request&, Answer&) { return S_SUCCESS; });
}
const Handler season = Nothing<Net::R_MAINSCENE_SEASON_INFO, Net::A_MAINSCENE_SEASON_INFO>();
const Handler teams = Nothing<Net::R_MAINSCENE_SEASON_TEAM_INFO, Net::A_MAINSCENE_SEASON_TEAM_INFO>();
const Handler action = Nothing<Net::R_MAINSCENE_VERSUS_ACTION_INFO, Net::A_MAINSCENE_VERSUS_ACTION_INFO>();
const Handler highlight = Nothing<Net::R_MAINSCENE_VERSUS_HIGHLIGHT_INFO, Net::A_MAINSCENE_VERSUS_HIGHLIGHT_INFO>();
const Handler rankBreaker = Nothing<Net::R_MAINSCENE_RANKERBREAK, Net::A_MAINSCENE_RANKERBREAK>();
}  // namespace
}  // namespace Service
