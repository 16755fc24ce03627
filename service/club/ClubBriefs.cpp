#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/RankBreakerPackets.h"
#include "service/server/Always.h"

namespace Service {
namespace {
using namespace Net;

// Nobody has a club yet, no ladder has begun and no ranker is named.
const Handler briefs[] = {Always<R_MAINSCENE_SEASON_INFO, A_MAINSCENE_SEASON_INFO>(),
                          Always<R_MAINSCENE_SEASON_TEAM_INFO, A_MAINSCENE_SEASON_TEAM_INFO>(),
                          Always<R_MAINSCENE_VERSUS_ACTION_INFO, A_MAINSCENE_VERSUS_ACTION_INFO>(),
                          Always<R_MAINSCENE_VERSUS_HIGHLIGHT_INFO, A_MAINSCENE_VERSUS_HIGHLIGHT_INFO>(),
                          Always<R_MYCLUB_MAININFO, A_MYCLUB_MAININFO>(),
                          Always<R_SEASON_BRIEF_INFO, A_SEASON_BRIEF_INFO>(),
                          Always<R_SEASON_BRIEF_TEAM_INFO, A_SEASON_BRIEF_TEAM_INFO>(),
                          Always<R_MAINSCENE_RANKERBREAK, A_MAINSCENE_RANKERBREAK>()};
}  // namespace
}  // namespace Service
