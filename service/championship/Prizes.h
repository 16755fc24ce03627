#pragma once
#include "service/championship/Cup.h"
#include "service/server/Server.h"

// What members get. Letters bring it, once it is decided; packets only tell.
namespace Service::Cups {
struct Prize {
    int itemTID = 0;
    int64_t count = 0;
};
Prize PrizeOf(const Cup& cup, RankType rank);
Prize FeeOf(const Cup& cup);
void NoteFees(Store& store, const Cup& cup);                      // it begins: they are in the pot
void TakeFeesBack(Store& store, const Cup& cup);                  // neighbours break off what they play
void CheckMayPay(Store& store, int64_t account, const Cup& cup);  // refused for who has had enough of them today
// Invented people get no letters.
void Pay(Server& server, int64_t account, const Prize& prize);
void GiveFeeBack(Server& server, int64_t account, const Cup& cup);
}  // namespace Service::Cups
