#include "facts/season/events/HRDerbyManager.h"

#include "cards/PlayerBase.h"
#include "facts/season/awards/PlayerRecRanking.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/league/SeasonTeam.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(SeasonHomerunDefineTBL)
TABLE(SeasonHomerunTournamentTBL)

namespace MyClub::Season {
bool HomerunRankers::Apply(const PlayerRecRanking& ranking, int userTeamID) {
    rankers.clear();
    size_t own = 0, others = 0;
    for (auto& record : ranking.GetBatterRecordRanking(UnitEnum::PlayerRecord::B_Homerun, false, true))
        if (record->teamTID == userTeamID ? own++ == 0 : ++others < maxCount) rankers.push_back(record);
    return rankers.size() == maxCount;
}

HRDerbyManager::HRDerbyManager() {
    hrDerby = MakeShared<Match::HRDerby>(SeasonHomerunDefineTBL::GetData(SeasonHomerunDefine::RoundMax));
    for (auto& duel : SeasonHomerunTournamentTBL::GetDatas())
        hrDerby->rounds.AddRound(duel.round, duel.index, duel.player01, duel.player02);
}

bool HRDerbyManager::ApplyRankers(const HomerunRankers& entrants, const TeamManager& teamMgr) {
    int userTeamID = teamMgr.GetUserTeam()->teamTID;
    for (int number = 0; auto& record : entrants.rankers) {
        auto card = teamMgr.FindPlayer(record->teamTID, record->uniqueID);
        if (!card) return false;
        auto& entrant = hrDerby->players.AddPlayer({card, ++number, record->teamTID, record->teamTID == userTeamID});
        if (!hrDerby->rounds.SetPlayer(entrant)) return false;
    }
    return true;
}

bool HRDerbyManager::ApplyRoundFinish() { return hrDerby->rounds.RoundFinish(hrDerby->roundNumber()); }
}  // namespace MyClub::Season
