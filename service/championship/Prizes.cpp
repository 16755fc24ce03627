#include "service/championship/Prizes.h"

#include "cards/items/ItemTBL.h"
#include "service/championship/OfficialPrizeTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Purses.h"
#include "service/server/Daily.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"

namespace Service::Cups {
namespace {
Prize Money(const Cup& cup, int64_t amount) {
    return amount > 0 ? Prize{ItemTBL::GetMoneyTID(cup.fee()->guestCostType), amount} : Prize();
}
}  // namespace

Prize PrizeOf(const Cup& cup, RankType rank) {
    if (!cup.officialID) return Money(cup, PrizeOf(cup.costTID, rank, int(cup.members.size())));
    auto row = OfficialPrizeTBL::GetData(+rank);
    return row ? Prize{ItemTBL::GetMoneyTID(MoneyType::Gold), cup.week ? row->weeklyGold : row->gold} : Prize();
}

Prize FeeOf(const Cup& cup) { return Money(cup, cup.fee()->guestCost); }

void NoteFees(Store& store, const Cup& cup) {
    if (!cup.fee()->guestCost) return;
    for (auto& member : cup.members)
        if (Neighbours::isOne(member.account))
            Neighbours::Purses::NoteCup(store, member.account, -cup.fee()->guestCost, cup.deadline);
        else
            Daily::Add(store, member.account, Daily::Thing::CupWithFee);
}

void TakeFeesBack(Store& store, const Cup& cup) {
    for (auto& member : cup.members)
        Neighbours::Purses::NoteCup(store, member.account, cup.fee()->guestCost, cup.began.front());
}

void CheckMayPay(Store& store, int64_t account, const Cup& cup) {
    constexpr int mostOfADay = 2;
    if (cup.fee()->guestCost && Daily::Count(store, account, Daily::Thing::CupWithFee) >= mostOfADay)
        throw Refusal{E_CHAMP_CREATE_NOT_ENOUGH_TIME};
}

void Pay(Server& server, int64_t account, const Prize& prize) {
    if (!prize.count || Neighbours::isOne(account)) return;
    server.As(account, [&](Session& his) { Mail::Send(his, Mail::From::Championship, prize.itemTID, prize.count); });
}

void GiveFeeBack(Server& server, int64_t account, const Cup& cup) {
    if (!FeeOf(cup).count || Neighbours::isOne(account)) return;
    server.As(account, [&](Session& his) { Mail::SendGold(his, Mail::From::ChampionshipFee, FeeOf(cup).count); });
}
}  // namespace Service::Cups
