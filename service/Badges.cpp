#include "service/Badges.h"

namespace Service {
namespace {
constexpr int day = 24 * 3600;  // longer than anybody plays without a new login

auto& Counts() {
    static std::map<Notification::Type, int (*)(Session&)> counts;
    return counts;
}
}  // namespace

Badge::Badge(Notification::Type type, int (*count)(Session&)) { Counts()[type] = count; }

std::vector<Net::GAMENOTI> Badge::All(Session& player) {
    std::vector<Net::GAMENOTI> badges;
    for (auto& [type, count] : Counts()) badges.push_back({uint8_t(+type), count(player), 0, day});
    return badges;
}
}  // namespace Service
