#pragma once
#include <array>

#include "engine/core/EngineTypes.h"
#include "match/data/TurnRecords.h"

namespace Match {
// What the user has told his runners: to go on, or back; the one for a base, or all of them. A runner takes an order
// for the next base only once he is near the one before. One that comes earlier stands until then, like a coach's sign.
class RunnerOrders {
public:
    struct Order {
        E_PLAYER_POSITION runner{};  // none for no order
        bool isTaken = false;        // he is on his way

        bool isWaiting() const { return +runner && !isTaken; }
    };

    void Advance(BaseType base);
    void AdvanceAll();
    void Return(BaseType base);
    void ReturnAll();
    void Give();  // to whom can take one by now

    const Order& For(BaseType base) const { return orders[Index(base)]; }

private:
    static size_t Index(BaseType base) { return size_t(+base - +BaseType::Base_2); }

    std::array<Order, 3> orders;  // to second, third and home
};
}  // namespace Match
