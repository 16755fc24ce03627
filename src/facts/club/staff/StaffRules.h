#pragma once
#include <cstdint>

namespace MyClub::StaffRules {
// What a coach or a member of the staff asks of somebody who has learned to haggle, by so many percent.
inline int64_t Haggled(int64_t price, int percent) { return price - price * percent / 100; }
}  // namespace MyClub::StaffRules
