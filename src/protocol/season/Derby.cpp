#include "protocol/season/Derby.h"

#include "facts/season/SeasonUtility.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/events/HRDerbyManager.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/DerbyPackets.h"

namespace Net::GProtocol {
namespace {
using DataGlobalProtocol::OrShowFailure;
using MyClub::Utility::scheduleMgr;

constexpr uint16_t derbyUnplayable = 1001;

Shared<Match::HRDerby> LayOut(const SEASON_HRDERBY& told) {
    std::vector<MyClub::Season::HRDerbyEntrant> entrants;
    for (auto& each : told.entrants) entrants.push_back({each.teamTID, each.cardUID, each.cardTID, each.homeRuns});
    std::vector<MyClub::Season::HRDerbyScore> scores;
    for (auto& duel : told.duels)
        scores.push_back({duel.awayHomeRuns, duel.homeHomeRuns, duel.awayLongest, duel.homeLongest});
    MyClub::Season::HRDerbyManager derby;
    if (!derby.ApplyRankers(entrants, scheduleMgr().teamMgr) || !derby.ApplyScores(scores)) return {};
    derby.hrDerby->seed = uint64_t(told.seed);
    return derby.hrDerby;
}

template <class Body>
Result TakeOver(PacketRead& packet) {
    Body answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    scheduleMgr().hrDerby = LayOut(answer);
    return scheduleMgr().hrDerby ? result : Result(0, derbyUnplayable);
}
}  // namespace

Result OnSend_R_SEASON_HRDERBY_INFO() { return Request(R_SEASON_HRDERBY_INFO()); }

Result OnSend_R_SEASON_HRDERBY_RESULT() {
    Match::HRDerby& derby = *scheduleMgr().hrDerby;
    R_SEASON_HRDERBY_RESULT told{uint8_t(derby.roundNumber())};
    for (auto* duel : derby.rounds.GetRounds(derby.roundNumber(), false))
        told.duels.push_back({uint8_t(duel->awayPlayer->totalCount), uint8_t(duel->homePlayer->totalCount),
                              duel->awayPlayer->maxDistance, duel->homePlayer->maxDistance});
    return Request(told);
}

RECEIVE(A_SEASON_HRDERBY_INFO) { return OrShowFailure(TakeOver<A_SEASON_HRDERBY_INFO>(packet)); }
RECEIVE(A_SEASON_HRDERBY_RESULT) { return OrShowFailure(TakeOver<A_SEASON_HRDERBY_RESULT>(packet)); }
}  // namespace Net::GProtocol
