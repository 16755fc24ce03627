#pragma once
#include <optional>

#include "net/ConnectAddress.h"

// The game service of this run: the one that --service names, else one of the game's own.
namespace GameService {
// Starts it unless it runs. False, and logged, when that can't be.
bool Start();
// Where it is, if the command line says so.
std::optional<ConnectAddress> Given();
}  // namespace GameService
