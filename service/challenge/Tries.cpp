#include "service/challenge/Tries.h"

#include "facts/challenge/ChallengeTables.h"
#include "service/server/Daily.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

namespace Service::Challenge {
namespace {
int SpendTicket(Session& player, int ticketUID) {
    auto item = ticketUID > 0 ? ItemTBL::GetData(Items::Find(player, ticketUID).tid) : nullptr;
    if (!item || item->itemEffectType != ItemEffectType::ChallengeTicket)
        throw Refusal{E_CHALLENGE_NOT_ENOUGH_ENTER_COUNT};
    return Items::Use(player, ticketUID, 1).count;
}
}  // namespace

int FreeTries(Session& player) {
    return std::max(0, RankBreakerDefineTBL::GetData(RankBreakerDefineData::ChallengeFreeCount) -
                           Daily::Count(player.store(), player.account, Daily::Thing::Challenge));
}

Net::A_RANKBREAKER_START SpendTry(Session& player, int ticketUID) {
    const int free = FreeTries(player);
    if (!free) return {0, ticketUID, SpendTicket(player, ticketUID)};
    Daily::Add(player.store(), player.account, Daily::Thing::Challenge);
    return {free - 1};
}

bool TakeFirstWin(Session& player) {
    Daily::Add(player.store(), player.account, Daily::Thing::ChallengeWon);
    return Daily::Count(player.store(), player.account, Daily::Thing::ChallengeWon) == 1;
}
}  // namespace Service::Challenge
