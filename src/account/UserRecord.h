#pragma once
#include "account/UserPitchRates.h"
#include "account/UserPlayPattern.h"
#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"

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
