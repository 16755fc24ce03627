/*
 * Sets the derby's state and finds the round last completed and the pairing of the player's own
 * entrant.
 */
#include "facts/season/events/HRDerby.h"

namespace Match {
void HRDerbyInfo::Reset(HRDerbyStatus newStatus, int index, bool isDraw, int hrCount) {
    status = newStatus;
    SetRoundIndex(index);
    isDrawRound = isDraw;
    homerunCount = hrCount;
}

int HRDerby::GetRoundNumber() const {
    if (roundNumber() > noMaxRound()) return noMaxRound();
    // Waiting in round 3 gives 2; ending it, or replaying a draw in it, gives 3.
    return info.isEnding() || info.isDrawRound ? roundNumber() : roundNumber() - 1;
}

HRDerbyRound* HRDerby::GetPlayerRound(int noRound) {
    for (HRDerbyRound* pairing : rounds.GetRounds(noRound, false))
        if (pairing->isUserCtrl) return pairing;
    return nullptr;
}
}  // namespace Match
