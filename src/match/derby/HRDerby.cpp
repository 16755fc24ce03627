#include "match/derby/HRDerby.h"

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

void HRDerbyInfo::Reset(HRDerbyStatus newStatus, int index, bool isDraw, int hrCount) {
    status = newStatus;
    SetRoundIndex(index);
    isDrawRound = isDraw;
    homerunCount = hrCount;
}

int HRDerby::GetRoundNumber() const {
    if (roundNumber() > noMaxRound()) return noMaxRound();
    return info.isEnding() || info.isDrawRound ? roundNumber() : roundNumber() - 1;
}

HRDerbyRound* HRDerby::GetPlayerRound(int noRound) {
    for (HRDerbyRound* pairing : rounds.GetRounds(noRound, false))
        if (pairing->isUserCtrl) return pairing;
    return nullptr;
}

bool HRDerby::AdjustAIPlayer(GameManager* gameMgr, int noRound) {
    HRDerbyRound* pairing = GetPlayerRound(noRound);
    if (!gameMgr || !gameMgr->homeTeam || !pairing || !pairing->GetAIPlayer()) return false;
    SendToBat(*gameMgr->homeTeam, pairing->GetAIPlayer()->player->player);
    return true;
}
}  // namespace Match
