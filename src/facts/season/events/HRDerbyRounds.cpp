/*
 * Holds the bracket and moves winners through it. Pairings are added first, then entrants are
 * seated in round 1. Once the home runs are in, RoundFinish decides each pairing and seats the
 * winners in the next round. Sides point at entrants owned by HRDerbyPlayers, which must outlive
 * the bracket.
 */
#include "facts/season/events/HRDerbyRounds.h"

#include <algorithm>

namespace Match {
HRDerbyPlayerEx* HRDerbyRound::Place(std::optional<HRDerbyPlayerEx>& side, HRDerbyPlayer* entrant) {
    if (!entrant) return nullptr;
    isUserCtrl |= entrant->isUserCtrl;
    // Seating builds a fresh side, so any score from an earlier one is dropped. The pairing's
    // isUserCtrl is only ever switched on here.
    return &side.emplace(*entrant);
}

HRDerbyPlayerEx* HRDerbyRound::GetWinner() {
    if (!isValid()) return nullptr;
    // Both results are 0 until OnResult and after a draw, so neither has a winner.
    return awayPlayer->result > 0 ? &*awayPlayer : homePlayer->result > 0 ? &*homePlayer : nullptr;
}

HRDerbyPlayerEx* HRDerbyRound::SideOf(bool isUsers) {
    // Null as well for a pairing without the player's entrant, even for the computer's side.
    if (!isUserCtrl || !isValid()) return nullptr;
    if (awayPlayer->isUserCtrl() == isUsers) return &*awayPlayer;
    return homePlayer->isUserCtrl() == isUsers ? &*homePlayer : nullptr;
}

bool HRDerbyRound::OnResult() {
    if (!isValid()) return false;
    isResult = true;
    // With 7 to 5 home runs, away gets 2 and home -2, so at most one side is above 0.
    const int margin = awayPlayer->totalCount - homePlayer->totalCount;
    awayPlayer->SetResult(noRound, margin);
    homePlayer->SetResult(noRound, -margin);
    return margin != 0;
}

HRDerbyRound& HRDerbyRounds::AddRound(int noRound, int pIndex, int aIndex, int hIndex) {
    // A known pairing is returned as it is, and the new indexes are ignored.
    if (HRDerbyRound* known = GetRound(noRound, pIndex)) return *known;
    return rounds.emplace_back(noRound, pIndex, aIndex, hIndex);
}

HRDerbyRound* HRDerbyRounds::GetRound(int noRound, int pIndex) {
    for (HRDerbyRound& pairing : rounds)
        if (pairing.noRound == noRound && pairing.playIndex == pIndex) return &pairing;
    return nullptr;
}

HRDerbyRound* HRDerbyRounds::FindRound(int noRound, int noAwayPlayer, int noHomePlayer) {
    for (HRDerbyRound* pairing : GetRounds(noRound, false))
        if (pairing->isValid() && pairing->awayPlayer->number() == noAwayPlayer &&
            pairing->homePlayer->number() == noHomePlayer)
            return pairing;
    return nullptr;
}

std::vector<HRDerbyRound*> HRDerbyRounds::GetRounds(int noRound, bool isSkipUserCtrl) {
    std::vector<HRDerbyRound*> found;
    for (HRDerbyRound& pairing : rounds)
        if (pairing.noRound == noRound && !(isSkipUserCtrl && pairing.isUserCtrl)) found.push_back(&pairing);
    return found;
}

HRDerbyPlayer* HRDerbyRounds::GetRoundWinner(int noRound, int pIndex) {
    HRDerbyRound* pairing = GetRound(noRound, pIndex);
    return pairing && pairing->GetWinner() ? pairing->GetWinner()->player : nullptr;
}

bool HRDerbyRounds::IsRoundEnd(int noRound) const {
    // A round without pairings counts as ended.
    return std::ranges::all_of(rounds, [&](auto& pairing) { return pairing.noRound != noRound || pairing.isResult; });
}

bool HRDerbyRounds::Seat(int noRound, int index, HRDerbyPlayer& entrant) {
    for (HRDerbyRound* pairing : GetRounds(noRound, false)) {
        // The index is an entrant's number in round 1 and a playIndex later. The first pairing
        // that names it takes him.
        if (pairing->awayIndex == index) return pairing->SetAwayPlayer(&entrant);
        if (pairing->homeIndex == index) return pairing->SetHomePlayer(&entrant);
    }
    return false;
}

bool HRDerbyRounds::SetPlayer(HRDerbyRound& pairing) {
    const HRDerbyPlayerEx* winner = pairing.GetWinner();
    return winner && Seat(pairing.noRound + 1, pairing.playIndex, *winner->player);
}

bool HRDerbyRounds::RoundFinish(int noRound) {
    // Stops at the first pairing without a winner. Those before it are already counted for their
    // entrants.
    for (HRDerbyRound* pairing : GetRounds(noRound, false))
        if (!pairing->OnResult()) return false;
    // The last round has no next one to fill.
    if (noRound >= noMaxRound) return true;
    for (HRDerbyRound* next : GetRounds(noRound + 1, false)) {
        // A pairing with indexes 1 and 2 gets the winners of pairings 1 and 2 of this round.
        next->SetAwayPlayer(GetRoundWinner(noRound, next->awayIndex));
        next->SetHomePlayer(GetRoundWinner(noRound, next->homeIndex));
        if (!next->isValid()) return false;
    }
    return true;
}
}  // namespace Match
