/*
 * Chooses the derby's entrants, lays out its bracket from the tournament table and restores duels
 * already decided. The constructor adds the pairings, ApplyRankers then seats the entrants in the
 * first round, and only after that can ApplyScores or ApplyRoundFinish work, since both need
 * filled pairings. A false return may leave the derby partly filled.
 */
#include "facts/season/events/HRDerbyManager.h"

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "facts/season/awards/PlayerRecRanking.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/league/SeasonTeam.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "facts/season/tables/SeasonHomerunTournamentTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(SeasonHomerunDefineTBL)
TABLE(SeasonHomerunTournamentTBL)

namespace MyClub::Season {
bool HomerunRankers::Apply(const PlayerRecRanking& ranking, int userTeamID) {
    rankers.clear();
    size_t own = 0, others = 0;
    // The player's team gets in with its first record only, the others with up to seven. Without a
    // batter of his own the list stops at seven, and Apply fails.
    for (auto& record : ranking.GetBatterRecordRanking(UnitEnum::PlayerRecord::B_Homerun, false, true))
        if (record->teamTID == userTeamID ? own++ == 0 : ++others < maxCount) rankers.push_back(record);
    return rankers.size() == maxCount;
}

HRDerbyManager::HRDerbyManager() {
    hrDerby = MakeShared<Match::HRDerby>(SeasonHomerunDefineTBL::GetData(SeasonHomerunDefine::RoundMax));
    for (auto& duel : SeasonHomerunTournamentTBL::GetDatas())
        hrDerby->rounds.AddRound(duel.round, duel.index, duel.player01, duel.player02);
}

// Who has left the club since he was chosen still hits for it.
bool HRDerbyManager::ApplyRankers(const std::vector<HRDerbyEntrant>& entrants, const TeamManager& teamMgr) {
    int userTeamID = teamMgr.GetUserTeam()->teamTID;
    for (int number = 0; auto& chosen : entrants) {
        auto known = teamMgr.FindPlayer(chosen.teamTID, chosen.cardUID);
        // The derby sets its card's condition to normal, so it gets a clone rather than the
        // roster's own card.
        auto card = known ? known->Clone() : PlayerFactory::BuildNewCard(chosen.cardUID, chosen.cardTID);
        if (!card) return false;
        // Numbers follow the order of the list from 1, and the first round's pairings look
        // entrants up by them.
        auto& entrant = hrDerby->players.AddPlayer({card, ++number, chosen.teamTID, chosen.teamTID == userTeamID});
        entrant.seasonCount = chosen.seasonCount;
        if (!hrDerby->rounds.SetPlayer(entrant)) return false;
    }
    return true;
}

bool HRDerbyManager::ApplyScores(const std::vector<HRDerbyScore>& duels) {
    auto score = duels.begin();
    while (score != duels.end()) {
        const auto round = hrDerby->rounds.GetRounds(hrDerby->roundNumber(), false);
        // A round given only in part is refused, and so are scores left over once no round
        // remains.
        if (round.empty() || size_t(duels.end() - score) < round.size()) return false;
        for (auto* duel : round) {
            if (!duel->isValid()) return false;
            duel->awayPlayer->SetHomerun(score->awayCount, score->awayDistance, 0, 0);
            duel->homePlayer->SetHomerun(score->homeCount, score->homeDistance, 0, 0);
            // A level duel isn't marked as playing, as it still has to be replayed.
            duel->isPlaying = !duel->isDraw();
            ++score;
        }
        // Nobody can move on from a draw, so no scores may follow that round.
        if (std::ranges::any_of(round, &Match::HRDerbyRound::isDraw)) return score == duels.end();
        if (!ApplyRoundFinish()) return false;
    }
    return true;
}

bool HRDerbyManager::ApplyRoundFinish() {
    if (!hrDerby->rounds.RoundFinish(hrDerby->roundNumber())) return false;
    // Moves on only when the round was decided. After the last one the number exceeds noMaxRound,
    // which is how the derby knows that it is over.
    ++hrDerby->info.roundNumber;
    return true;
}
}  // namespace MyClub::Season
