#include "match/derby/DerbyOpponent.h"

#include "facts/season/events/HRDerby.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"

namespace Match {
namespace {
// His own place where he has one, else the lead-off man's.
Player** FindDerbySlot(Team& team, int cardTID) {
    for (Player*& batter : team.batters)
        if (batter && batter->cardTID() == cardTID) return &batter;
    for (Player*& batter : team.batters)
        if (batter && batter->batterIdx() == 0) return &batter;
    return nullptr;
}

void SendToBat(Team& team, const Shared<PlayerBase>& card) {
    Player** slot = FindDerbySlot(team, card->cardTID());
    if (!slot) return;
    Player& slugger = *team.players.emplace_back(std::make_unique<Player>(card));
    slugger.isHomeTeam = true;
    slugger.lineupData.batter_idx = (*slot)->batterIdx();
    slugger.lineupData.batter_pos = card->mainPosition();
    if (size_t position = size_t((*slot)->batterPos()); position < team.defender.size())
        team.defender[position] = &slugger;
    *slot = &slugger;
}
}  // namespace

bool AdjustAIPlayer(HRDerby& derby, GameManager* gameMgr, int noRound) {
    HRDerbyRound* pairing = derby.GetPlayerRound(noRound);
    if (!gameMgr || !gameMgr->homeTeam || !pairing || !pairing->GetAIPlayer()) return false;
    SendToBat(*gameMgr->homeTeam, pairing->GetAIPlayer()->player->player);
    return true;
}
}  // namespace Match
