#include "service/championship/Prizes.h"

#include "cards/items/ItemTBL.h"
#include "service/championship/OfficialPrizeTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/social/Mail.h"

namespace Service::Cups {
namespace {
Prize Money(const Cup& cup, int64_t amount) {
    return amount > 0 ? Prize{ItemTBL::GetMoneyTID(cup.fee()->guestCostType), amount} : Prize();
}
}  // namespace

Prize PrizeOf(const Cup& cup, RankType rank) {
    if (!cup.officialID) return Money(cup, PrizeOf(cup.costTID, rank, cup.people()));
    auto row = OfficialPrizeTBL::GetData(+rank);
    return row ? Prize{ItemTBL::GetMoneyTID(MoneyType::Gold), row->gold} : Prize();
}

Prize FeeOf(const Cup& cup) { return Money(cup, cup.fee()->guestCost); }

void Pay(Server& server, int64_t account, const Prize& prize) {
    if (!prize.count || Neighbours::isOne(account)) return;
    server.As(account, [&](Session& his) { Mail::Send(his, Mail::From::Championship, prize.itemTID, prize.count); });
}

void GiveFeeBack(Server& server, int64_t account, const Cup& cup) {
    if (!FeeOf(cup).count || Neighbours::isOne(account)) return;
    server.As(account, [&](Session& his) { Mail::SendGold(his, Mail::From::ChampionshipFee, FeeOf(cup).count); });
}
}  // namespace Service::Cups
