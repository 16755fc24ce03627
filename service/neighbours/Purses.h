#pragma once
#include <map>

#include "service/server/Store.h"

namespace Service::Neighbours {
// The gold of the neighbours: what each has earned in the last five weeks, less what he has spent in them. The market's
// book tells what he has sold, bought and bid for. Matches among neighbours are reckoned, and only what cups have cost
// and brought is stored here. What he had before went into his club.
class Purses {
public:
    explicit Purses(Store& store) : store(store) {}
    bool Has(int account, int64_t gold);
    bool Pay(int account, int64_t gold);  // what the book will know; false when he hasn't got so much
    static void NoteCup(Store& store, int64_t account, int64_t gold, int64_t when);  // a prize, or a fee below 0

private:
    std::map<int, int64_t>& All();

    Store& store;
    std::map<int, int64_t> known;  // once somebody has asked
};
}  // namespace Service::Neighbours
