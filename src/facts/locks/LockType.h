#pragma once
#include "runtime/base/Enum.h"

namespace ContentsLock {
// Why a part of the game is closed: the player's level, or the service.
ENUM(LockType, None, Level, Custom, System)
}  // namespace ContentsLock
