#pragma once
#include "runtime/base/Enum.h"

namespace ChampionshipSubScene {
ENUM(Type, CustomLobby = 1, OfficialLobby = 6)
}
