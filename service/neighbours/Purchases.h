#pragma once
#include "service/club/Cards.h"

// The cards that players have sold to neighbours. Who is better than those in the club plays there for four weeks.
// Others, and he too after that time, come back to the market.
namespace Service::Neighbours::Purchases {
void Note(Session& player, int account, Cards::Owned card, int64_t when);
std::vector<Cards::Owned> Of(Store& store, int account, int64_t when);

struct Resale {
    int account = 0;
    Cards::Owned card;
    int64_t when = 0;
};
std::vector<Resale> TakeDue(Store& store, int64_t now);  // forgets them
void ForgetAfter(Store& store, int64_t when);
}  // namespace Service::Neighbours::Purchases
