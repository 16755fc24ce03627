#pragma once
#include "runtime/base/Enum.h"

namespace MyClub {
ENUM(EquipType, None, Uniform, Patch)
}
