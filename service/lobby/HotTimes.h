#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "facts/lobby/BusinessEventType.h"

namespace Service {
class Session;

// Hours at which a ladder pays more. Some come every week, and pay so for a player's first matches; what an operator
// writes into the store pays so for all, and counts in place of them.
namespace HotTimes {
struct HotTime {
    BusinessEvent::Type type{};
    int rate = 1;  // so many times as much
    int64_t ends = 0;
    bool operator==(const HotTime&) const = default;
};
std::vector<HotTime> For(Session& player);  // that still pay him more

// So many times as much is paid for the match that he has just ended: usually once.
int Take(Session& player, BusinessEvent::Type type);

// What the ticker says of today's to who has a club, before and while it runs.
struct News {
    int64_t id = 0;  // of no notice that an operator writes
    std::string text;
};
std::optional<News> OfToday(Session& player);
}  // namespace HotTimes
}  // namespace Service
