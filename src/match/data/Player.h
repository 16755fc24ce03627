#pragma once
#include "cards/PlayerBase.h"
#include "match/records/BatterRecord.h"
#include "match/records/PitcherRecord.h"

namespace Match {
// A card that takes part in a match.
class Player {
public:
    explicit Player(Shared<PlayerBase> card) : playerBase(std::move(card)) {
        playerBase->playerStatus.Add(PlayerBase::Status::AddInGame, true, false);
    }

    Shared<PlayerBase> playerBase;
    bool isPitcher = false;  // he stands on the mound
    Shared<BatterRecord> sBatterRec;  // of the season
    Shared<PitcherRecord> sPitcherRec;
};
}  // namespace Match
