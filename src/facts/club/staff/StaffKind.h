#pragma once
#include "runtime/base/Enum.h"

namespace MyClub {
ENUM(StaffKind, HeadCoach, Farm, Scouter, Trainer)
}
