#pragma once
#include <map>

#include "service/server/Store.h"

namespace Service::Neighbours {
// The gold of the neighbours. Nothing of it is stored: each has what he has earned in the last three months, and the
// market's book knows what he has sold, bought and bid for. What he had before went into his club.
class Purses {
public:
    explicit Purses(Store& store) : store(store) {}
    bool Has(int account, int64_t gold);
    bool Pay(int account, int64_t gold);  // what the book will know; false when he hasn't got so much

private:
    std::map<int, int64_t>& All();

    Store& store;
    std::map<int, int64_t> known;  // once somebody has asked
};
}  // namespace Service::Neighbours
