#pragma once
#include "runtime/base/Enum.h"

namespace MyClub {
ENUM(SellType, None = -1, Bid, BuyOut, Max)  // to the highest bid, or at a fixed price
}
