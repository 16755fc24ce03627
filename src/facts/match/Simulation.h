#pragma once
#include "runtime/object/Shared.h"

namespace Match {
class DataManager;

// Plays the game that is described there by its ratings alone. The match room fills this in.
inline void (*simulateGame)(const Shared<DataManager>& game) = nullptr;
}  // namespace Match
