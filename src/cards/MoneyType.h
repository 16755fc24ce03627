#pragma once
#include "runtime/base/Enum.h"

ENUM(MoneyType, Gold, Cash, Mileage, MyClubTP, MyClubSP, Max, Charge, NoCost = 99)
