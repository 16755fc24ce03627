#pragma once
#include "runtime/base/Enum.h"

namespace QuickMatchSubSceneX {
ENUM(Type, vsCom = 1, vsUser, vsFriend)
}
