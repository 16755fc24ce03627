#pragma once
#include "runtime/base/Enum.h"

// How strong the computer is. User is the person's own side.
namespace Match {
ENUM(GameLevel, User, VeryEasy, Easy, Normal, Hard, VeryHard, VeryHard_2, VeryHard_3)
}  // namespace Match
