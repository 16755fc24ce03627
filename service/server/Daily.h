#pragma once
#include "runtime/base/Enum.h"
#include "service/server/Store.h"

// Of some things there is only so much a day. Whoever sets his clock back finds later days counted, and moving it ahead
// brings no new one (PassedTime.h), or each of them would bring him more.
namespace Service::Daily {
ENUM(Thing, PaidGame, AddedGame, Purchase, Video, Challenge, ChallengeWon, CupWithFee, OfficialPrize, Stamp, Newcomer)

int Count(Store& store, int64_t account, Thing thing, int which = 0);  // `which` of the goods, places and so on
void Add(Store& store, int64_t account, Thing thing, int which = 0, int times = 1);
}  // namespace Service::Daily
