#pragma once
#include "runtime/base/Enum.h"

namespace QuickMatch {
ENUM(Mode, vsCom, vsUser, vsFriend, Max)  // against the computer, anybody, a friend
}
