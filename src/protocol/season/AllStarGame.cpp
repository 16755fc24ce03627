#include "protocol/season/AllStarGame.h"

#include "facts/match/DataManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/events/AllStarFactory.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/AllStarPackets.h"
#include "protocol/season/SeasonMatch.h"

RECEIVE(A_SEASON_ALLSTAR_START) { return Net::GProtocol::OnRecv_A_SEASON_ALLSTAR_START(packet); }
RECEIVE(A_SEASON_ALLSTAR_END) { return Net::GProtocol::OnRecv_A_SEASON_ALLSTAR_END(packet); }

namespace Net::GProtocol {
using MyClub::Utility::scheduleMgr;

Result OnSend_R_SEASON_ALLSTAR_START(Match::PlayType type, Match::PlayStyle style, bool isSkip) {
    constexpr uint16_t noAllStars = 1001;
    const auto teams = MyClub::Season::AllStarFactory::BuildTeams(scheduleMgr().teamMgr);
    if (teams.empty()) return {0, noAllStars};
    R_SEASON_ALLSTAR_START request{ConvertPlayTypeToByte(type), uint8_t(style), isSkip};
    for (size_t side = 0; side < teams.size(); ++side)
        for (auto& star : teams[side].players)
            request.stars[side].push_back({star.cardTID, uint8_t(star.position), uint8_t(star.lineup)});
    return Request(request);
}

Result OnSend_R_SEASON_ALLSTAR_END() { return Request(R_SEASON_ALLSTAR_END()); }

Result OnRecv_A_SEASON_ALLSTAR_START(PacketRead& packet) {
    A_SEASON_ALLSTAR_START answer;
    auto result = Answer(packet, answer);
    return result.isOK() ? OnRead_SEASON_MATCH_START(answer.terms, answer.sides) : result;
}

Result OnRecv_A_SEASON_ALLSTAR_END(PacketRead& packet) {
    A_SEASON_ALLSTAR_END answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& league = scheduleMgr();
    league.scheduleInfo.allStarIndex = answer.allStarIndex;
    league.Next(league.seriesType(), league.roundNumber(), false);
    league.scheduleInfo.matchState = MyClub::Season::MatchState::Result;
    ShowOwnGame({});
    return result;
}
}  // namespace Net::GProtocol
