#pragma once
#include "lobby/account/UserPitchRates.h"
#include "lobby/account/UserPlayPattern.h"
#include "match/records/BatterRecord.h"
#include "match/records/PitcherRecord.h"

namespace User {
// All that an account did in one mode of the game.
struct Record {
    void Reset();  // the rates stay

    UserPlayPattern playPattern;
    PitcherRecord pitcherRecord;
    BatterRecord batterRecord;
    UserPitchHitRate userPitchHitRate;
    UserPitchUseRate userPitchUseRate;
};
}  // namespace User
