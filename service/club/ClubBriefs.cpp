#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/RankBreakerPackets.h"
#include "service/server/Always.h"

namespace Service {
namespace {
using namespace Net;

template <class Request, class Answer>
Handler WithOverall() {
    return Handler([](Session& player, const Request&, Answer& answer) {
        answer.overall = player.store()
                             .Value<uint8_t>("SELECT overall FROM clubStanding WHERE account = ?", player.account)
                             .value_or(0);
        return S_SUCCESS;
    });
}

// No season and no ladder has begun, and no ranker is named.
const Handler briefs[] = {WithOverall<R_MAINSCENE_SEASON_INFO, A_MAINSCENE_SEASON_INFO>(),
                          Always<R_MAINSCENE_SEASON_TEAM_INFO, A_MAINSCENE_SEASON_TEAM_INFO>(),
                          Always<R_MAINSCENE_VERSUS_ACTION_INFO, A_MAINSCENE_VERSUS_ACTION_INFO>(),
                          Always<R_MAINSCENE_VERSUS_HIGHLIGHT_INFO, A_MAINSCENE_VERSUS_HIGHLIGHT_INFO>(),
                          WithOverall<R_MYCLUB_MAININFO, A_MYCLUB_MAININFO>(),
                          WithOverall<R_SEASON_BRIEF_INFO, A_SEASON_BRIEF_INFO>(),
                          Always<R_SEASON_BRIEF_TEAM_INFO, A_SEASON_BRIEF_TEAM_INFO>(),
                          Always<R_MAINSCENE_RANKERBREAK, A_MAINSCENE_RANKERBREAK>()};
}  // namespace
}  // namespace Service
