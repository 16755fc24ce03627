#pragma once
#include "runtime/base/Enum.h"

namespace ChampionshipSubScene {
ENUM(Type, CustomLobby = 1, CustomMatchStart = 3, CustomMatchResult, OfficialLobby = 6, OfficialMatchStart = 8,
     OfficialMatchResult)
}
