#include "service/challenge/Tries.h"

#include "facts/challenge/ChallengeTables.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

namespace Service::Challenge {
namespace {
const Schema days("breakerDays",
                  {"CREATE TABLE breakerDay (account INTEGER, day INTEGER, tries INTEGER NOT NULL DEFAULT 0,"
                   " hasWon INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, day)) WITHOUT ROWID"});

int SpendTicket(Session& player, int ticketUID) {
    auto item = ticketUID > 0 ? ItemTBL::GetData(Items::Find(player, ticketUID).tid) : nullptr;
    if (!item || item->itemEffectType != ItemEffectType::ChallengeTicket)
        throw Refusal{E_CHALLENGE_NOT_ENOUGH_ENTER_COUNT};
    return Items::Use(player, ticketUID, 1).count;
}
}  // namespace

int FreeTries(Session& player) {
    const int spent =
        player.store()
            .Value<int>("SELECT tries FROM breakerDay WHERE account = ? AND day = ?", player.account, Day::Today())
            .value_or(0);
    return std::max(0, RankBreakerDefineTBL::GetData(RankBreakerDefineData::ChallengeFreeCount) - spent);
}

Net::A_RANKBREAKER_START SpendTry(Session& player, int ticketUID) {
    const int free = FreeTries(player);
    if (!free) return {0, ticketUID, SpendTicket(player, ticketUID)};
    player.store().Run(
        "INSERT INTO breakerDay (account, day, tries) VALUES (?, ?, 1) ON CONFLICT DO UPDATE SET tries = tries + 1",
        player.account, Day::Today());
    return {free - 1};
}

bool TakeFirstWin(Session& player) {
    player.store().Run(
        "INSERT INTO breakerDay (account, day, hasWon) VALUES (?, ?, 1)"
        " ON CONFLICT DO UPDATE SET hasWon = 1 WHERE NOT hasWon",
        player.account, Day::Today());
    return player.store().changed();
}
}  // namespace Service::Challenge
